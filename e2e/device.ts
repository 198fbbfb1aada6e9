import {existsSync} from 'node:fs';

import {chromium, type Browser} from 'playwright-core';

import type {CountryCode} from '../sandbox/countries';
import {startSandbox} from '../sandbox/server';
import {buildFolder, type Page} from '../scripts/build';
import {findChromium} from '../scripts/chromium';
import {controlOf} from '../test/control';

export interface Device {
  /** Where the app is opened. */
  path?: string;
  width?: number;
  height?: number;
  /** Pixels per point, for sharper screenshots. */
  scale?: number;
  /** What earlier visits left in local storage. */
  storage?: Record<string, string>;
}

export const launchBrowser = (args: string[] = []) => chromium.launch({executablePath: findChromium(), args});

/** A sandbox of its own on free ports, with the country's browser build. */
export const startCountry = async (country: CountryCode, page: Page = 'app') => {
  const app = buildFolder(country, page);
  if (!existsSync(`${app}/index.html`))
    throw new Error(`${app} isn't built: leave out COUNTRY, or see BUILDS in e2e/setup.ts.`);
  const {origin, close} = await startSandbox({port: 0, app});
  return {origin, close, control: controlOf(origin, country)};
};

/** A phone that opens the app for the first time, unless it is given a storage. */
export const openDevice = async (browser: Browser, origin: string, device: Device = {}) => {
  const {path = '/', width = 390, height = 844, scale = 1, storage = {}} = device;
  const localStorage = Object.entries(storage).map(([name, value]) => ({name, value}));
  const context = await browser.newContext({
    viewport: {width, height},
    deviceScaleFactor: scale,
    hasTouch: true,
    storageState: {cookies: [], origins: [{origin, localStorage}]},
  });

  // Shorter than a test may take, so that a failure names the step that timed out.
  context.setDefaultTimeout(30_000);
  // Loading the app takes longest on a small or busy machine.
  context.setDefaultNavigationTimeout(120_000);

  const faults: string[] = [];
  context.on('weberror', error => faults.push(String(error.error().stack)));
  context.on('request', request => {
    const {protocol, hostname} = new URL(request.url());
    // The sandbox stands in for everything, so a call to anywhere else would fail on most machines.
    if (/^(https?|wss?):$/.test(protocol) && hostname !== 'localhost') faults.push(`The app calls ${request.url()}`);
  });

  const page = await context.newPage();
  await page.goto(`${origin}${path}`);
  return {page, faults, close: () => context.close()};
};
