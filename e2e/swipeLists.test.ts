import type {Locator, Page} from 'playwright-core';

import {until} from '../test/until';

import {openExample} from './example';
import {drag, untilAt} from './gestures';

const OPEN = -70;
// Longer than a row takes to fold away.
const FOLDING_MS = 1000;

/** Rows unfold when they first appear. Until then a row's height is 0 or held by an inline style. */
const untilUnfolded = (list: Locator) =>
  until(() =>
    list.evaluate(element => {
      const rows = [...element.querySelectorAll<HTMLElement>('[style*=translateX]:has([style*=pan-y])')];
      return (
        rows.length > 0 &&
        rows.every(row => row.offsetHeight > 0 && !row.querySelector('[style*=pan-y] > * > [style*=height]'))
      );
    }),
  );

const openList = async (name: string) => {
  const opened = await openExample('SwipeLists', name);
  // The lists above this one move it while they unfold.
  await untilUnfolded(opened.page.locator('body'));
  await opened.example.scrollIntoViewIfNeeded();
  return opened;
};

const dragRow = async (page: Page, row: Locator, distance: number) => {
  const {x, y, height} = (await row.boundingBox())!;
  return drag(page, {x: x + 150, y: y + height / 2}, {x: distance});
};

const swipe = async (page: Page, row: Locator, distance: number) => (await dragRow(page, row, distance))();

it('slides a row half as far as the finger, and opens it past 40 points', async () => {
  const {page, example} = await openList('Addresses');
  const row = example.getByRole('button', {name: 'Merced'});

  const release = await dragRow(page, row, -70);
  await untilAt(row, 'x', -35);
  await release();
  await untilAt(row, 'x', 0);

  await swipe(page, row, -90);
  await untilAt(row, 'x', OPEN);
  await swipe(page, row, 70);
  await untilAt(row, 'x', OPEN);
  await swipe(page, row, 90);
  await untilAt(row, 'x', 0);
});

it('keeps one row open, which a press on another closes', async () => {
  const {page, example} = await openList('Addresses');
  const [first, second] = ['Providencia', 'Merced'].map(name => example.getByRole('button', {name}));

  await swipe(page, first!, -100);
  await swipe(page, second!, -100);
  await untilAt(first!, 'x', 0);
  await untilAt(second!, 'x', OPEN);

  await first!.tap();
  await untilAt(second!, 'x', 0);
  expect(await example.getByText('Elegida').count()).toBe(0);
  await first!.tap();
  await example.getByText('Elegida: Avenida Providencia').waitFor();
});

it('folds a deleted row away before it is gone', async () => {
  const {page, example} = await openList('Addresses');
  const row = example.getByRole('button', {name: 'Merced'});
  const {height} = (await row.boundingBox())!;

  await swipe(page, row, -100);
  await untilAt(row, 'x', OPEN);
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
  await untilAt(row, 'x', OPEN);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await example.getByText('Elegida: Merced').waitFor();
  await untilAt(row, 'x', 0);

  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  await example.getByText('Borrada: Avenida Providencia').waitFor();
});

it('unfolds a row whose deletion was refused', async () => {
  const {example} = await openList('Refused');
  const row = example.getByText('Pepperoni');
  await example.getByRole('button', {name: 'Menos'}).first().tap();

  await example.getByRole('button', {name: 'Borrar'}).first().tap();
  await example.getByText('Intentos: 1').waitFor();
  await row.waitFor();
  await untilUnfolded(example);
  expect(await example.getByText('Intentos: 1').count()).toBe(1);
});

it('deletes nothing from a disabled list', async () => {
  const {page, example} = await openList('Disabled');
  const row = example.getByText('Pepperoni');
  const {x} = (await row.boundingBox())!;
  await swipe(page, row, -100);
  await untilAt(row, 'x', x + OPEN);

  await page.clock.install();
  await example.getByRole('button', {name: 'Borrar'}).first().tap({force: true});
  await page.clock.runFor(FOLDING_MS);
  expect(await row.isVisible()).toBe(true);
});
