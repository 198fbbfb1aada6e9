import {buildForBrowser} from '../scripts/build';
import {provideChromium} from '../scripts/chromium';

/** The countries whose app the tests open. */
export const ROAD_COUNTRIES = ['cl', 'pt'];

/** Before the first browser test: a browser, and a build a country. */
export default async () => {
  process.env.CHROMIUM = await provideChromium();
  const builds = await Promise.all(ROAD_COUNTRIES.map(buildForBrowser));
  const broken = builds.find(({ok}) => !ok);
  if (broken) throw new Error(`The browser build fails:\n${broken.output}`);
};
