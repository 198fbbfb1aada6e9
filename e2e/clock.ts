import type {Locator, Page} from 'playwright-core';

import {until} from '../test/until';

const STEP_MS = 500;

/** Takes over the page's timers, so that a test can skip grace periods and poll intervals. */
export const installClock = async (page: Page) => {
  const requests = new Set<unknown>();
  page.on('request', request => requests.add(request));
  page.on('requestfinished', request => requests.delete(request));
  page.on('requestfailed', request => requests.delete(request));
  await page.clock.install();

  // Time doesn't jump while a request is under way, so that none times out.
  const step = async () => {
    if (requests.size > 0) return 0;
    await page.clock.fastForward(STEP_MS);
    return STEP_MS;
  };

  return {
    skip: (milliseconds: number) => {
      let skipped = 0;
      return until(async () => (skipped += await step()) >= milliseconds);
    },
    skipUntil: (element: Locator) =>
      until(async () => {
        await step();
        return element.isVisible();
      }),
  };
};
