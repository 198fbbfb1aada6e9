import {parseArgs} from 'node:util';

import {launchBrowser, openDevice, startCountry} from '../e2e/device';
import {isCountryCode} from '../sandbox/countries';

import {buildForBrowser} from './build';
import {provideChromium} from './chromium';

const USAGE = `npm run shot -- [--country pt] [--path /x] [--width 320] [--height 700] [--press "Entrar"]... picture.png
--press presses what carries that name or text; several are pressed one after the other.`;

const readOptions = () => {
  const {values, positionals} = parseArgs({
    allowPositionals: true,
    options: {
      country: {type: 'string', default: process.env.COUNTRY ?? 'cl'},
      path: {type: 'string', default: '/'},
      width: {type: 'string', default: '390'},
      height: {type: 'string', default: '844'},
      press: {type: 'string', multiple: true, default: []},
    },
  });
  const {country, width, height} = values;
  const [picture] = positionals;
  if (!picture || !isCountryCode(country)) throw new Error(USAGE);
  return {...values, country, picture, width: Number(width), height: Number(height)};
};

const main = async () => {
  const {country, picture, press, ...device} = readOptions();
  const {ok, output} = await buildForBrowser(country);
  if (!ok) throw new Error(output);

  process.env.CHROMIUM = await provideChromium();
  const [browser, sandbox] = await Promise.all([launchBrowser(), startCountry(country)]);
  try {
    const {page, faults} = await openDevice(browser, sandbox.origin, {...device, scale: 2});
    // Some screens never stop asking.
    const settle = () => page.waitForLoadState('networkidle', {timeout: 10_000}).catch(() => {});
    await page.locator('#splash').waitFor({state: 'detached'});
    await settle();
    for (const name of press) {
      const named = page.getByRole('button', {name}).or(page.getByRole('tab', {name})).or(page.getByText(name));
      await named.first().click({timeout: 5_000});
      await settle();
    }
    await page.waitForTimeout(500);
    await page.screenshot({path: picture});
    for (const fault of faults) console.error(fault);
  } finally {
    await Promise.all([browser.close(), sandbox.close()]);
  }
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
