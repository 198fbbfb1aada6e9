import type {Page} from 'playwright-core';

import {openApp} from './app';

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

  // This one has to be answered, however often somebody asks to close it.
  for (let presses = 0; presses < 3; presses++) await page.keyboard.press('Escape');
  await page.mouse.click(50, 400);
  await dialog.getByRole('heading', {name: 'Estás por eliminar tu cuenta...'}).waitFor();

  await page.keyboard.press('Tab');
  expect(await focused(page)).toBe('Volver');
  await page.keyboard.press('Enter');
  await dialog.waitFor({state: 'detached'});
  expect(await focused(page)).toBe('deleteAccount');
});

it('leaves neither the dialog nor the app by the back button', async () => {
  const {page} = await openApp({path: `/?link=${encodeURIComponent('crustline://menu?storeId=987654')}`});
  const dialog = page.getByRole('dialog', {name: 'Lo sentimos, ocurrió un error'});
  await dialog.waitFor();

  await page.evaluate(() => history.back());
  await page.waitForTimeout(300);

  await dialog.getByRole('button', {name: 'Volver'}).click();
  await dialog.waitFor({state: 'detached'});
});

it('swipes a sheet away, but scrolls its list first', async () => {
  const {page} = await openApp({build: 'catalogue', path: '/#Dialogs'});
  const devTools = await page.context().newCDPSession(page);
  const swipe = async (from: number, to: number) => {
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ys: number[]) =>
      devTools.send('Input.dispatchTouchEvent', {type, touchPoints: ys.map(y => ({x: 195, y}))});
    await touch('touchStart', from);
    for (let step = 1; step <= 10; step++) {
      await touch('touchMove', from + ((to - from) * step) / 10);
      await page.waitForTimeout(16);
    }
    await touch('touchEnd');
    await page.waitForTimeout(400);
  };
  const sheet = await openDialog(page, 'Armar');
  const title = sheet.getByText('Arma tu pizza');
  await page.waitForTimeout(400);

  await swipe(650, 500);
  await swipe(480, 700);
  expect(await title.isVisible()).toBe(true);

  const {y} = (await title.boundingBox())!;
  await swipe(y + 10, y + 200);
  expect(await title.isVisible()).toBe(false);
});
