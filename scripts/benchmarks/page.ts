import type {Browser, Page} from 'playwright-core';

import {openDevice} from '../../e2e/device';
import {button} from '../../e2e/elements';

export const SLOWDOWN = 4;
const TIMEOUT_MS = 30_000;

declare global {
  interface Window {
    /** When the text was painted, in milliseconds since the page was requested. */
    whenPainted: (text: string) => Promise<number>;
    /** When the next change to a control's state was painted: it is checked, selected or disabled. */
    whenControlChanged: () => Promise<number>;
    pressedAt: number;
    /** When the first frame after the last press's handlers was painted. */
    firstFrameAt: Promise<number>;
  }
}

/** Runs in the page before its own scripts. */
const watchScreen = () => {
  const isOnTop = ({parentElement}: Node) => {
    const {left, top, width, height} = parentElement!.getBoundingClientRect();
    return parentElement!.contains(document.elementFromPoint(left + width / 2, top + height / 2));
  };

  const isShown = (text: string) => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      if (texts.currentNode.nodeValue?.toLowerCase() === text && isOnTop(texts.currentNode)) return true;
    }
    return false;
  };

  const nextFrame = () => new Promise(requestAnimationFrame);

  // A frame has been painted when the next task runs. This one goes ahead of those that the app put off until then.
  const afterPaint = () => window.scheduler.postTask(() => performance.now(), {priority: 'user-blocking'});

  window.whenPainted = async text => {
    do await nextFrame();
    while (!document.body || !isShown(text.toLowerCase()));
    return afterPaint();
  };

  window.whenControlChanged = () =>
    new Promise(resolve => {
      const observer = new MutationObserver(() => {
        observer.disconnect();
        resolve(nextFrame().then(afterPaint));
      });
      observer.observe(document.body, {
        subtree: true,
        attributeFilter: ['aria-checked', 'aria-selected', 'aria-disabled'],
      });
    });

  window.addEventListener('pointerup', ({timeStamp}) => (window.pressedAt = timeStamp), true);
  window.addEventListener('click', () => (window.firstFrameAt = nextFrame().then(afterPaint)), true);
};

export const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

const slowDown = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', {rate: SLOWDOWN});
  return session;
};

export const waitFor = async (page: Page, text: string) => {
  const timeout = new Promise<never>((_resolve, reject) => {
    setTimeout(
      () => reject(new Error(`"${text}" doesn't show: see the table in scripts/bench.ts.`)),
      TIMEOUT_MS,
    ).unref();
  });
  return Promise.race([page.evaluate(wanted => window.whenPainted(wanted), text), timeout]);
};

/** Opens the page as if for the first time. */
export const start = async (browser: Browser, origin: string, landing: string, storage: object = {}) => {
  const {page, close} = await openDevice(browser, 'about:blank', {path: ''});
  await page.addInitScript(values => Object.assign(localStorage, values), storage);
  const session = await slowDown(page);
  // The compiler names functions with a helper of its own, which the page lacks.
  await page.addInitScript('globalThis.__name = marked => marked');
  await page.addInitScript(watchScreen);
  await page.goto(origin, {waitUntil: 'commit'});
  const time = await waitFor(page, landing);
  return {page, session, close, time};
};

/** Presses, and returns the times until the first frame and until the result is painted. */
export const press = async (page: Page, text: string | RegExp, shows: string) => {
  const matches = typeof text === 'string' ? page.getByText(text, {exact: true}) : button(page, text);
  const target = matches.filter({visible: true}).last();
  const {x, y, width, height} = (await target.boundingBox())!;
  const painted = waitFor(page, shows);
  await page.mouse.click(x + width / 2, y + height / 2);
  const resultAt = await painted;
  const [pressedAt, firstFrameAt] = await page.evaluate(() => Promise.all([window.pressedAt, window.firstFrameAt]));
  return {firstFrame: firstFrameAt - pressedAt, result: resultAt - pressedAt};
};

// Lets animations and deferred work finish, so that they don't count towards the next press.
export const rest = (page: Page) => page.waitForTimeout(500);
