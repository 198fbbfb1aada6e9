import {parseArgs} from 'node:util';

import {launchBrowser, openDevice, startCountry} from '../e2e/device';
import {isCountryCode} from '../sandbox/countries';

import {buildForBrowser} from './build';
import {provideChromium} from './chromium';
import {film} from './film';

const USAGE = `npm run shot -- [--country pt] [--path /x] [--width 320] [--height 700] [--press "Entrar"]... [--frames 24] [--latency 3000] picture.png
--press presses what carries that name or text; several are pressed one after the other.
--frames films what the last press leads to: so many frames side by side, each with its time.
--latency is how many milliseconds a response takes from that press on.`;

/** Long enough for a transition. */
const REST_MS = 1000;

const readOptions = () => {
  const {values, positionals} = parseArgs({
    allowPositionals: true,
    options: {
      country: {type: 'string', default: process.env.COUNTRY ?? 'cl'},
      path: {type: 'string', default: '/'},
      width: {type: 'string', default: '390'},
      height: {type: 'string', default: '844'},
      press: {type: 'string', multiple: true, default: []},
      frames: {type: 'string'},
      latency: {type: 'string'},
    },
  });
  const {country, width, height} = values;
  const [picture] = positionals;
  if (!picture || !isCountryCode(country) || (values.frames && !values.press.length)) throw new Error(USAGE);
  return {...values, country, picture, width: Number(width), height: Number(height)};
};

const main = async () => {
  const {country, picture, press, frames, latency, ...device} = readOptions();
  const {ok, output} = await buildForBrowser(country);
  if (!ok) throw new Error(output);

  process.env.CHROMIUM = await provideChromium();
  const [browser, sandbox] = await Promise.all([launchBrowser(), startCountry(country)]);
  try {
    const {page, faults} = await openDevice(browser, sandbox.origin, {...device, scale: 2});
    const requests = new Set<unknown>();
    page.on('request', request => requests.add(request));
    page.on('requestfinished', request => requests.delete(request));
    page.on('requestfailed', request => requests.delete(request));
    /** Waits until no request has been under way for a moment. "networkidle" comes only once for each page. */
    const settle = async () => {
      // Some screens never stop asking.
      const deadline = Date.now() + 10_000;
      for (let busyAt = Date.now(); Date.now() < Math.min(busyAt + REST_MS, deadline); await page.waitForTimeout(50)) {
        if (requests.size > 0) busyAt = Date.now();
      }
    };
    await page.locator('#splash').waitFor({state: 'detached'});
    await settle();
    const pressOn = (name: string) => {
      const named = page.getByRole('button', {name}).or(page.getByRole('tab', {name})).or(page.getByText(name));
      return named.first().click({timeout: 5_000});
    };
    const last = press.at(-1);
    for (const name of last ? press.slice(0, -1) : []) {
      await pressOn(name);
      await settle();
    }
    if (latency) await sandbox.control.options({latency_ms: Number(latency)});
    if (last && frames) {
      await film(page, Number(frames), picture, () => pressOn(last));
    } else {
      if (last) await pressOn(last);
      // A slow response is there to show what the customer sees meanwhile.
      await (latency ? page.waitForTimeout(REST_MS) : settle());
      await page.screenshot({path: picture});
    }
    for (const fault of faults) console.error(fault);
  } finally {
    await Promise.all([browser.close(), sandbox.close()]);
  }
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
