import type {Locator, Page} from 'playwright-core';

import {until} from '../test/until';

import {openExample} from './example';

const openList = async (name: string) => {
  const opened = await openExample('SwipeLists', name);
  // Rows unfold when they first appear.
  await opened.page.waitForTimeout(700);
  return opened;
};

/** Moves a finger sideways over an element; it stays on the screen until the returned function lifts it. */
const drag = async (page: Page, element: Locator, distance: number) => {
  const box = (await element.boundingBox())!;
  const start = {x: box.x + 150, y: box.y + box.height / 2};
  const touch = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: {x: number; y: number}[]) =>
    touch.send('Input.dispatchTouchEvent', {type, touchPoints});

  await send('touchStart', [start]);
  for (let step = 1; step <= 5; step++) await send('touchMove', [{...start, x: start.x + (distance * step) / 5}]);
  return async () => {
    // After a fling the browser takes the next press for what stops it.
    await page.waitForTimeout(150);
    await send('touchEnd', []);
    await page.waitForTimeout(400);
  };
};

const swipe = async (page: Page, element: Locator, distance: number) => (await drag(page, element, distance))();

const leftOf = async (element: Locator) => Math.round((await element.boundingBox())!.x);

it('slides a row half as far as the finger, and opens it past 40 points', async () => {
  const {page, example} = await openList('Addresses');
  const row = example.getByRole('button', {name: 'Merced'});

  const release = await drag(page, row, -70);
  expect(await leftOf(row)).toBe(-35);
  await release();
  expect(await leftOf(row)).toBe(0);

  await swipe(page, row, -90);
  expect(await leftOf(row)).toBe(-70);
  await swipe(page, row, 70);
  expect(await leftOf(row)).toBe(-70);
  await swipe(page, row, 90);
  expect(await leftOf(row)).toBe(0);
});

it('keeps one row open, which a press on another closes', async () => {
  const {page, example} = await openList('Addresses');
  const [first, second] = ['Providencia', 'Merced'].map(name => example.getByRole('button', {name}));

  await swipe(page, first!, -100);
  await swipe(page, second!, -100);
  expect(await leftOf(first!)).toBe(0);
  expect(await leftOf(second!)).toBe(-70);

  await first!.tap();
  await until(async () => (await leftOf(second!)) === 0);
  expect(await example.getByText('Elegida').count()).toBe(0);
  await first!.tap();
  await example.getByText('Elegida: Avenida Providencia').waitFor();
});

it('folds a deleted row away before it is gone', async () => {
  const {page, example} = await openList('Addresses');
  const row = example.getByRole('button', {name: 'Merced'});
  const {height} = (await row.boundingBox())!;

  await swipe(page, row, -100);
  const {x, y, width} = (await row.boundingBox())!;
  await page.touchscreen.tap(x + width + 35, y + height / 2);
  await page.touchscreen.tap(x + width + 35, y + height / 2);
  expect(await example.getByText('Borrada').count()).toBe(0);

  await example.getByText('Borrada: Merced 301', {exact: true}).waitFor();
  expect(await row.count()).toBe(0);
});

it('deletes by keyboard, and leaves the next row ready for a press', async () => {
  const {page, example} = await openList('Addresses');
  const row = example.getByRole('button', {name: 'Providencia'});

  await row.focus();
  await page.keyboard.press('Tab');
  await page.waitForTimeout(400);
  expect(await leftOf(row)).toBe(-70);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await example.getByText('Elegida: Merced').waitFor();
  await page.waitForTimeout(400);
  expect(await leftOf(row)).toBe(0);

  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  await example.getByText('Borrada: Avenida Providencia').waitFor();
});

it('unfolds a row whose deletion was refused', async () => {
  const {page, example} = await openList('Refused');
  const row = example.getByText('Pepperoni');
  await example.getByRole('button', {name: 'Menos'}).first().tap();
  await page.waitForTimeout(400);

  await example.getByRole('button', {name: 'Borrar'}).first().tap();
  await example.getByText('Intentos: 1').waitFor();
  await row.waitFor();
  await page.waitForTimeout(700);
  expect(await example.getByText('Intentos: 1').count()).toBe(1);
});

it('deletes nothing from a disabled list', async () => {
  const {page, example} = await openList('Disabled');
  const row = example.getByText('Pepperoni');
  await swipe(page, row, -100);

  await example.getByRole('button', {name: 'Borrar'}).first().tap({force: true});
  await page.waitForTimeout(700);
  expect(await row.isVisible()).toBe(true);
});
