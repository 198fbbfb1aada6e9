import type {Page} from 'playwright-core';

import {openApp, sandboxOf} from './app';
import {tab} from './elements';
import {rememberMember} from './memory';

const press = (page: Page, name: string) => tab(page, name).click();
const selected = (page: Page, name: string) => tab(page, name, true).waitFor();
const goBack = (page: Page) => page.evaluate(() => history.back());
const focused = (page: Page) => page.locator(':focus').getAttribute('aria-label');

it('lets a member open each of their tabs', async () => {
  const {origin} = await sandboxOf('cl');
  const {page} = await openApp({storage: await rememberMember(origin, 'cl')});

  for (const [name, title] of [
    ['Forno Puntos', 'Mis Forno Puntos'],
    ['Pedidos', 'Mis Pedidos'],
    ['Perfil', 'Mi Perfil'],
  ] as const) {
    await press(page, name);
    await selected(page, name);
    await page.getByRole('heading', {name: title}).waitFor();
  }
});

it('opens the cart over everything, for the keyboard too, and closes it with the back button', async () => {
  const {page} = await openApp();
  await press(page, 'Pedidos');
  await page.getByRole('tab', {name: 'Carrito'}).press('Enter');
  const cart = page.getByRole('dialog');
  await cart.waitFor();

  await page.keyboard.press('Shift+Tab');
  expect(await page.getByRole('tab').and(page.locator(':focus')).count()).toBe(0);
  await page.keyboard.press('Tab');
  expect(await focused(page)).toBe('Cerrar');

  await goBack(page);
  await cart.waitFor({state: 'detached'});
  await selected(page, 'Pedidos');
  expect(await focused(page)).toBe('Carrito');
});

it('closes a card with Escape, which leaves the screen beneath alone', async () => {
  const {page} = await openApp();
  await press(page, 'Pedidos');
  await page.getByRole('tab', {name: 'Carrito'}).press('Enter');
  const cart = page.getByRole('dialog');
  await cart.waitFor();

  for (let presses = 0; presses < 2; presses++) await page.keyboard.press('Escape');

  await cart.waitFor({state: 'detached'});
  await selected(page, 'Pedidos');
  expect(await focused(page)).toBe('Carrito');
});

it('goes back screen by screen, and leaves the page only from the first', async () => {
  const {page} = await openApp();
  const forgotten = page.getByText('Olvidé mi contraseña');
  await press(page, 'Pedidos');
  await press(page, 'Ingresar');
  await forgotten.click();
  await page.getByText('Verificar cuenta').waitFor();

  await goBack(page);
  await forgotten.click({trial: true});
  await page.getByRole('button', {name: 'Cerrar'}).click();
  await selected(page, 'Pedidos');
  await press(page, 'Ingresar');
  await goBack(page);
  await selected(page, 'Pedidos');

  await Promise.all([page.waitForURL('about:blank'), goBack(page).catch(() => {})]);
});

it.each([
  ['hostile', 'crustline://order-builder/..%2F..%2Fusers%2Fme-1%00', 'La promoción no existe en esta tienda'],
  ['very long', `crustline://menu?storeId=${'9'.repeat(5000)}`, 'Comenzar pedido'],
])('starts on the menu from a link that is %s', async (_kind, link, text) => {
  const {page, control} = await openApp({path: `/?link=${encodeURIComponent(link)}`});
  await page.getByText(text).waitFor();
  await tab(page, 'Inicio', true).waitFor();
  expect(await control.received({path: '/users/me'})).toEqual([]);
});

it('follows a link that arrives while the app is open, unless it makes no sense', async () => {
  const {page} = await openApp();
  const receive = (link: string) =>
    page.evaluate(detail => window.dispatchEvent(new CustomEvent('link', {detail})), link);
  await press(page, 'Pedidos');
  await press(page, 'Carrito');

  await receive('crustline://nowhere/%zz');
  await receive('https://example.com/pizzas');
  await page.getByRole('dialog').waitFor();

  await receive('crustline://pizzas');
  await tab(page, 'Inicio', true).waitFor();
  await page.getByRole('dialog').waitFor({state: 'detached'});
});

it('offers a retry when a screen fails to load', async () => {
  const {page} = await openApp();
  await page.getByRole('tab', {name: 'Ingresar'}).click();
  await page.getByText('Olvidé mi contraseña').waitFor();
  await page.route('**/*.js', route => route.abort());

  await page.getByText('Olvidé mi contraseña').click();
  const retry = page.getByRole('button', {name: 'Intentar nuevamente'});
  await retry.waitFor();
  await page.unroute('**/*.js');
  await retry.click();

  await page.getByRole('button', {name: 'Enviar'}).waitFor();
});
