import type {Locator, Page} from 'playwright-core';

import {until} from '../test/until';

interface Point {
  x: number;
  y: number;
}

const STEPS = 10;
const STEP_MS = 30;
const REST_MS = 200;

/**
 * Moves a finger, and leaves it on the screen until the returned function lifts it. The events carry their own times, in
 * which the finger rests before it lifts: otherwise the machine's load would decide whether the browser sees a fling.
 */
export const drag = async (page: Page, from: Point, {x = 0, y = 0}: Partial<Point>) => {
  const session = await page.context().newCDPSession(page);
  const startedAt = Date.now() - STEPS * STEP_MS - REST_MS;
  for (let step = 0; step <= STEPS; step++) {
    await session.send('Input.dispatchTouchEvent', {
      type: step === 0 ? 'touchStart' : 'touchMove',
      touchPoints: [{x: from.x + (x * step) / STEPS, y: from.y + (y * step) / STEPS}],
      timestamp: (startedAt + step * STEP_MS) / 1000,
    });
  }
  return async () => void (await session.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []}));
};

export const swipe = async (page: Page, from: Point, by: Partial<Point>) => (await drag(page, from, by))();

/** Where the element is once it has stopped moving. */
export const centreOf = async (element: Locator): Promise<Point> => {
  await element.scrollIntoViewIfNeeded();
  const {x, y, width, height} = (await element.boundingBox())!;
  return {x: x + width / 2, y: y + height / 2};
};

/** Waits until the element's left or top edge is at this position of the window. */
export const untilAt = (element: Locator, axis: keyof Point, position: number) =>
  until(async () => Math.abs((await element.boundingBox())![axis] - position) < 0.01);
