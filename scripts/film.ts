import type {Page} from 'playwright-core';

/** Long enough for a slow screen; a page that stands still sends no frames. */
const PATIENCE_MS = 8_000;
const FRAME_WIDTH = 200;
const COLUMNS = 8;

/** Records what the browser paints while and after it `act`s: so many frames, each with its time in milliseconds. */
const record = async (page: Page, count: number, act: () => Promise<unknown>) => {
  const session = await page.context().newCDPSession(page);
  const frames: {image: string; time: number}[] = [];
  let startedAt = Infinity;
  const enough = new Promise<void>(resolve => {
    setTimeout(resolve, PATIENCE_MS);
    session.on('Page.screencastFrame', ({data, metadata, sessionId}) => {
      const time = Math.round(metadata.timestamp! * 1000 - startedAt);
      if (time >= 0) frames.push({image: data, time});
      if (frames.length >= count) resolve();
      session.send('Page.screencastFrameAck', {sessionId}).catch(() => undefined);
    });
  });
  await session.send('Page.startScreencast', {format: 'jpeg', quality: 90});
  startedAt = Date.now();
  await act();
  await enough;
  await session.detach();
  // Some arrive in the wrong order.
  return frames.sort((one, other) => one.time - other.time).slice(0, count);
};

/** Films a transition, and saves its frames side by side in one image. */
export const film = async (page: Page, count: number, path: string, act: () => Promise<unknown>) => {
  const frames = await record(page, count, act);
  const sheet = await page.context().newPage();
  await sheet.setViewportSize({width: COLUMNS * (FRAME_WIDTH + 8), height: 100});
  await sheet.setContent(
    `<style>body {display: flex; flex-wrap: wrap; gap: 8px; margin: 0; font: 14px sans-serif; background: #888}
    img {display: block; width: ${FRAME_WIDTH}px}</style>${frames
      .map(({image, time}) => `<div>${time} ms<img src="data:image/jpeg;base64,${image}"></div>`)
      .join('')}`,
  );
  await sheet.screenshot({path, fullPage: true});
  await sheet.close();
};
