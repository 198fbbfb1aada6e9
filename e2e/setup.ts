import {COUNTRY_CODES} from '../sandbox/countries';
import {buildForBrowser, type Page} from '../scripts/build';
import {provideChromium} from '../scripts/chromium';

/** What the tests open. */
export const BUILDS: [country: string, page: Page][] = [
  ...COUNTRY_CODES.map((country): [string, Page] => [country, 'app']),
  ['cl', 'catalogue'],
];

/** Before the first browser test: a browser, and the builds. With `COUNTRY=cl` only those of Chile, for a quick run. */
export default async () => {
  process.env.CHROMIUM = await provideChromium();
  const only = process.env.COUNTRY;
  const wanted = BUILDS.filter(([country]) => !only || country === only);
  const results = await Promise.all(wanted.map(build => buildForBrowser(...build)));
  const broken = results.find(({ok}) => !ok);
  if (broken) throw new Error(`The browser build fails:\n${broken.output}`);
};
