import {mkdirSync} from 'node:fs';

import type {Browser} from 'playwright-core';

import type {CountryCode} from '../sandbox/countries';
import type {Page} from '../scripts/build';
import type {Control} from '../test/control';

import {launchBrowser, openDevice, startCountry, type Device} from './device';

export interface Options extends Device {
  country?: CountryCode;
  /** A page other than the app. */
  build?: Page;
  /** Prepares the sandbox before the app opens. */
  given?: (control: Control) => Promise<unknown>;
}

const SCREENSHOTS = 'dist/screenshots';

let browser: Promise<Browser> | undefined;
const sandboxes = new Map<string, ReturnType<typeof startCountry>>();
let devices: Awaited<ReturnType<typeof openDevice>>[] = [];

/** The sandbox that the country's phones of this file talk to, for what a test needs before it opens one. */
export const sandboxOf = (country: CountryCode, build?: Page) => {
  const key = `${country} ${build}`;
  const running = sandboxes.get(key) ?? startCountry(country, build);
  sandboxes.set(key, running);
  return running;
};

/**
 * Opens the app as a customer does. Each test finds the sandbox and the phone as new, and fails when an error escapes
 * the app. A second call within a test opens a second phone.
 */
export const openApp = async ({country = 'cl', build, given, ...device}: Options = {}) => {
  browser ??= launchBrowser();
  const {origin, control} = await sandboxOf(country, build);
  await given?.(control);
  const opened = await openDevice(await browser, origin, device);
  devices.push(opened);

  const {page} = opened;
  const screenshot = async (name: string) => {
    mkdirSync(SCREENSHOTS, {recursive: true});
    const path = `${SCREENSHOTS}/${name}.png`;
    await page.screenshot({path});
    return path;
  };
  return {page, control, origin, screenshot};
};

afterEach(async () => {
  const errors = devices.flatMap(device => device.faults);
  await Promise.all(devices.map(device => device.close()));
  devices = [];
  for (const running of sandboxes.values()) await (await running).control.reset();
  expect(errors).toEqual([]);
});

afterAll(async () => {
  await (await browser)?.close();
  for (const running of sandboxes.values()) await (await running).close();
});
