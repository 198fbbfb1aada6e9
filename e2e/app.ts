import {mkdirSync} from 'node:fs';

import type {Browser} from 'playwright-core';

import type {CountryCode} from '../sandbox/countries';

import type {Control} from './control';
import {launchBrowser, openDevice, startCountry, type Device} from './device';

interface Options extends Device {
  country?: CountryCode;
  /** Prepares the sandbox before the app opens. */
  given?: (control: Control) => Promise<unknown>;
}

const PICTURES = 'dist/pictures';

let browser: Promise<Browser> | undefined;
const countries = new Map<CountryCode, ReturnType<typeof startCountry>>();
let devices: Awaited<ReturnType<typeof openDevice>>[] = [];

const countryOf = (code: CountryCode) => {
  const running = countries.get(code) ?? startCountry(code);
  countries.set(code, running);
  return running;
};

/**
 * Opens the app as a customer does. Each test finds the sandbox and the phone as new, and fails when an error escapes
 * the app. A second call within a test opens a second phone.
 */
export const openApp = async ({country = 'cl', given, ...device}: Options = {}) => {
  browser ??= launchBrowser();
  const {origin, control} = await countryOf(country);
  await given?.(control);
  const opened = await openDevice(await browser, origin, device);
  devices.push(opened);

  const {page} = opened;
  const screenshot = async (name: string) => {
    mkdirSync(PICTURES, {recursive: true});
    const path = `${PICTURES}/${name}.png`;
    await page.screenshot({path});
    return path;
  };
  return {page, control, origin, screenshot};
};

afterEach(async () => {
  const faults = devices.flatMap(device => device.faults);
  await Promise.all(devices.map(device => device.close()));
  devices = [];
  for (const running of countries.values()) await (await running).control.reset();
  expect(faults).toEqual([]);
});

afterAll(async () => {
  await (await browser)?.close();
  for (const running of countries.values()) await (await running).close();
});
