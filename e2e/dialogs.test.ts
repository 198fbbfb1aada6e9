import type {Page} from 'playwright-core';

import {until} from '../test/until';

import {openApp} from './app';
import {centreOf, drag, swipe} from './gestures';

const openDialog = async (page: Page, name: string) => {
  await page.getByRole('button', {name, exact: true}).click();
  const dialog = page.getByRole('dialog');
  await dialog.waitFor();
  return dialog;
};

const focused = (page: Page) => page.evaluate(() => document.activeElement?.textContent);

it('keeps a dialog within the app, and the keyboard within the dialog', async () => {
  const {page} = await openApp({build: 'catalogue', path: '/#Dialogs', width: 1200});
  const dialog = await openDialog(page, 'deleteAccount');
  expect(await dialog.boundingBox()).toMatchObject({x: 385, width: 430});

  // This one stays open until one of its buttons is pressed.
  for (let presses = 0; presses < 3; presses++) await page.keyboard.press('Escape');
  await page.mouse.click(50, 400);
  await dialog.getByRole('heading', {name: 'Estás por eliminar tu cuenta...'}).waitFor();

  await page.keyboard.press('Tab');
  expect(await focused(page)).toBe('Volver');
  await page.keyboard.press('Enter');
  await dialog.waitFor({state: 'detached'});
  expect(await focused(page)).toBe('deleteAccount');
});

it('keeps the second half of a double press from what is under a dialog', async () => {
  const {page} = await openApp({build: 'catalogue', path: '/#Dialogs'});
  const dialog = await openDialog(page, 'deleteAccount');
  const {x, y} = await centreOf(dialog.getByRole('button', {name: 'Volver'}));
  await page.mouse.dblclick(x, y);
  await dialog.waitFor({state: 'detached'});

  // A press of its own does reach it.
  await until(async () => {
    await page.mouse.click(x, y);
    return dialog.isVisible();
  });
});

it('leaves neither the dialog nor the app by the back button', async () => {
  const {page} = await openApp({path: `/?link=${encodeURIComponent('crustline://menu?storeId=987654')}`});
  const dialog = page.getByRole('dialog', {name: 'Lo sentimos, ocurrió un error'});
  await dialog.waitFor();

  await page.waitForFunction(() => history.state?.depth === 1);

  await page.evaluate(
    () =>
      new Promise(resolve => {
        addEventListener('popstate', () => resolve(undefined), {once: true});
        history.back();
      }),
  );
  // The app has handled the press once it has restored the history entry.
  await page.waitForFunction(() => history.state?.depth === 1);

  await dialog.getByRole('button', {name: 'Volver'}).click();
  await dialog.waitFor({state: 'detached'});
});

it('swipes a sheet away, but scrolls its list first', async () => {
  const {page} = await openApp({build: 'catalogue', path: '/#Dialogs'});
  const sheet = await openDialog(page, 'Armar');
  const title = sheet.getByText('Arma tu pizza');
  const list = sheet.getByText('Ingrediente 1', {exact: true}).locator('../..');
  const scrollTop = () => list.evaluate(element => element.scrollTop);
  await until(() => title.locator('..').evaluate(element => element.getBoundingClientRect().bottom === innerHeight));
  const {y: titleY} = await centreOf(title);
  const {x, y} = await centreOf(list);

  await swipe(page, {x, y}, {y: -100});
  await until(async () => (await scrollTop()) > 50);

  const release = await drag(page, {x, y}, {y: 200});
  await until(async () => (await scrollTop()) === 0);
  expect((await centreOf(title)).y).toBe(titleY);
  await release();

  // The list reports its last scroll position late, and until then the sheet takes it for scrolled.
  await until(async () => {
    const lift = await drag(page, {x, y: titleY}, {y: 200});
    const hasMoved = (await title.boundingBox())!.y > titleY;
    await lift();
    return hasMoved;
  });
  await sheet.waitFor({state: 'detached'});
});
