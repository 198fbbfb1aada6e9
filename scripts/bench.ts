import type {Browser, CDPSession, Page as BrowserPage} from 'playwright-core';

import {launchBrowser, startCountry} from '../e2e/device';
import {section} from '../e2e/elements';
import {lastVisit} from '../test/lastVisit';

import {measureControls} from './benchmarks/controls';
import {median, press, rest, SLOWDOWN, start, waitFor} from './benchmarks/page';
import {buildForBrowser, type Page} from './build';
import {provideChromium} from './chromium';

// Measures the app against a bare page that the same tools made, in one run, so that the ratios mean the same on every
// machine. It only reports, and never fails on a number.

interface Press {
  name: string;
  /** The text to press, or the name of a button in the section `from`. */
  press: string | RegExp;
  /** The text that shows as a result. */
  shows: string;
  /** The section of the menu to press in. */
  from?: string;
  /** The text to press to go back; without it, the browser's back button is used. False where there is no going back. */
  leave?: string | false;
}

interface Subject {
  page: Page;
  /** A text that shows on the first screen once its data has arrived. */
  landing: string;
  presses: Press[];
}

const SECTION_SWITCH: Press = {
  name: 'A section',
  from: 'Promociones',
  press: 'Pizzas',
  shows: 'Arma tu Pizza',
  leave: false,
};

const APP: Subject = {
  page: 'app',
  // This tab exists only once the menu's products have arrived.
  landing: 'Pizzas',
  presses: [
    {name: 'A card', from: 'Bebidas', press: 'Cola', shows: 'Elige tu opción'},
    {name: 'A pizza', from: 'Pizzas', press: /^Pepperoni/, shows: 'Tamaño'},
    {name: 'A combo', from: 'Promociones', press: /^Combo Duo/, shows: 'Elige tu pizza'},
    SECTION_SWITCH,
    {name: 'Orders', press: 'Pedidos', shows: 'Pedidos pasados', leave: 'Inicio'},
    {name: 'Sign in', press: 'Ingresar', shows: 'Olvidé mi contraseña'},
  ],
};

const BARE: Subject = {
  page: 'bare',
  landing: 'Crustline',
  presses: [{name: 'A text', press: 'Crustline', shows: 'Pressed', leave: 'Pressed'}],
};

// The tool attaches a debugger, and then V8 parses the whole bundle again for the first exception that any code catches.
// That takes a tenth of the start, which no customer waits for. With this flag it notes the positions at once.
const LIKE_WITHOUT_DEBUGGER = ['--js-flags=--no-enable-lazy-source-positions'];

const STARTS = 5;
const REPEATED_PRESSES = 5;
const VISITS = 50;
const MENU_FACTOR = 10;

const visit = async (page: BrowserPage, {landing}: Subject, {press: text, shows, from, leave}: Press) => {
  if (from) {
    await section(page, from).click();
    await rest(page);
  }
  const times = await press(page, text, shows);
  if (leave) await press(page, leave, landing);
  else if (leave !== false) {
    await page.evaluate(() => window.history.back());
    await waitFor(page, from ?? String(text));
  }
  await rest(page);
  return times;
};

const measureMemory = async (session: CDPSession) => {
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
};

interface Site {
  subject: Subject;
  origin: string;
}

/** Alternates between the sites, so that other load on the machine slows them equally. */
const measureStarts = async (browser: Browser, sites: Site[]) => {
  const starts = sites.map((): number[] => []);
  for (let count = 0; count < STARTS; count += 1) {
    for (const [index, {origin, subject}] of sites.entries()) {
      const {time, close} = await start(browser, origin, subject.landing);
      starts[index]!.push(time);
      await close();
    }
  }
  return starts.map(median);
};

/** Presses as a customer who has an address. */
const measureUse = async (browser: Browser, {origin, subject}: Site, visits = VISITS) => {
  const {page, session, close} = await start(browser, origin, subject.landing, lastVisit());
  await page.waitForTimeout(1000);
  const presses = [];
  for (const wanted of subject.presses) {
    const first = await visit(page, subject, wanted);
    const repeats = [];
    for (let count = 0; count < REPEATED_PRESSES; count += 1) repeats.push(await visit(page, subject, wanted));
    const repeated = {
      firstFrame: median(repeats.map(({firstFrame}) => firstFrame)),
      result: median(repeats.map(({result}) => result)),
    };
    presses.push({name: wanted.name, first, repeated});
  }

  const memory = await measureMemory(session);
  for (let count = 0; count < visits; count += 1) {
    await visit(page, subject, subject.presses[count % subject.presses.length]!);
  }
  const memoryAfterVisits = await measureMemory(session);
  await close();
  return {presses, memory, memoryAfterVisits};
};

const main = async () => {
  const builds = await Promise.all([APP, BARE].map(({page}) => buildForBrowser('cl', page)));
  for (const {ok, output} of builds) if (!ok) throw new Error(output);
  process.env.CHROMIUM = await provideChromium();

  const browser = await launchBrowser(LIKE_WITHOUT_DEBUGGER);
  const sandboxes = await Promise.all([startCountry('cl', APP.page), startCountry('cl', BARE.page)]);
  try {
    const sites = [APP, BARE].map((subject, index) => ({subject, origin: sandboxes[index]!.origin}));
    const {control} = sandboxes[0];
    // It would cover the section tabs for a few seconds.
    await control.remote({show_nearby_location_tooltip: false});
    const [appStart, bareStart] = await measureStarts(browser, sites);
    const app = await measureUse(browser, sites[0]!);
    const bare = await measureUse(browser, sites[1]!);
    const controls = await measureControls(browser, sites[0]!.origin, APP.landing);
    await control.options({menu_factor: MENU_FACTOR});
    const large = await measureUse(browser, {...sites[0]!, subject: {...APP, presses: [SECTION_SWITCH]}}, 0);

    const row = (name: string, unit: string, value: number, base?: number) => {
      const ratio = base ? `  ${(value / base).toFixed(1).padStart(5)} ×` : '';
      console.log(`${name.padEnd(46)} ${value.toFixed(0).padStart(6)} ${unit}${ratio}`);
    };
    console.log(`On a processor slowed ${SLOWDOWN} times, with the ratio to a bare page:`);
    row('Time to the first screen', 'ms', appStart!, bareStart);
    const [base] = bare.presses;
    for (const {name, ...times} of app.presses) {
      for (const kind of ['first', 'repeated'] as const) {
        row(`${name}, ${kind} press: to the first frame`, 'ms', times[kind].firstFrame, base![kind].firstFrame);
        row(`${name}, ${kind} press: to the result`, 'ms', times[kind].result, base![kind].result);
      }
    }
    for (const {name, first, repeated} of controls) {
      row(`${name}, first press`, 'ms', first, base!.first.result);
      row(`${name}, repeated press`, 'ms', repeated, base!.repeated.result);
    }
    row('Memory after the first presses', 'MB', app.memory, bare.memory);
    row(`Memory after ${VISITS} more visits`, 'MB', app.memoryAfterVisits, bare.memoryAfterVisits);
    console.log(`With ${MENU_FACTOR} times the products, with the ratio to the usual menu:`);
    const usual = app.presses[APP.presses.indexOf(SECTION_SWITCH)]!;
    row('A section, repeated press: to the result', 'ms', large.presses[0]!.repeated.result, usual.repeated.result);
  } finally {
    await Promise.all([browser.close(), ...sandboxes.map(({close}) => close())]);
  }
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
