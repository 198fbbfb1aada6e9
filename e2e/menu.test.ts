import type {Page} from 'playwright-core';

import type {Control} from '../test/control';
import {lastVisit} from '../test/lastVisit';
import {until} from '../test/until';

import {openApp, sandboxOf} from './app';
import {button, section} from './elements';
import {swipe} from './gestures';
import {rememberMember} from './memory';

const isActive = (page: Page, name: string) => section(page, name, true).waitFor();
const heading = (page: Page, name: string) => page.getByRole('heading', {name, exact: true});
const withLink = (link: string) => `/?link=${encodeURIComponent(`crustline://${link}`)}`;
const pullDown = (page: Page) => swipe(page, {x: 200, y: 250}, {y: 200});

it("shows a visitor the default store's menu, section by section", async () => {
  const {page} = await openApp();
  await button(page, 'Comenzar pedido').waitFor();

  await button(page, 'Postres').click();
  await isActive(page, 'Postres');
  await page.getByText('Brownie', {exact: true}).waitFor();

  await section(page, 'Inicio').click();
  await button(page, 'Ver todas').click();
  await isActive(page, 'Promociones');
});

it('renders a long section as far as the customer scrolls, also with the mouse beside the column of a wide window', async () => {
  const given = (control: Control) => control.options({menu_factor: 10});
  const {page} = await openApp({width: 1000, storage: lastVisit(), given});
  await section(page, 'Postres').click();
  const brownies = button(page, /^Brownie/);
  await brownies.first().waitFor();
  expect(await brownies.count()).toBeLessThan(10);

  await page.mouse.move(100, 500);
  await until(async () => {
    await page.mouse.wheel(0, 1000);
    return (await brownies.count()) === 10;
  });

  await section(page, 'Bebidas').click();
  await section(page, 'Postres').click();
  expect((await heading(page, 'Postres').boundingBox())?.y).toBeGreaterThan(0);
});

it('shows each banner for its own time, plays a video only on its page, and opens what a banner advertises', async () => {
  const {page} = await openApp({storage: lastVisit()});
  const banners = page.getByTestId('banners');
  const untilPage = (index: number) => until(() => banners.evaluate((node, x) => node.scrollLeft === x, index * 390));
  const isPlaying = () => page.locator('video').evaluate((video: HTMLVideoElement) => !video.paused);
  await page.clock.install();
  await page.reload();
  await banners.waitFor();

  await page.clock.fastForward(5000);
  await untilPage(1);
  expect(await isPlaying()).toBe(false);
  await page.clock.fastForward(8000);
  await untilPage(2);
  await until(isPlaying);

  await banners.getByRole('button', {name: 'Combo Duo'}).click();
  await heading(page, 'Combo Duo').waitFor();
  expect(await isPlaying()).toBe(false);
});

it('puts in what arrives late without moving what is below it', async () => {
  const {origin} = await sandboxOf('cl');
  const storage = {...lastVisit(), ...(await rememberMember(origin, 'cl', 'ana'))};
  const {page} = await openApp({path: '/icon.svg', storage});
  let release = () => {};
  const held = new Promise<void>(resolve => (release = resolve));
  await page.route(/deal_pictures|core_settings|\/orders/, route => held.then(() => route.continue()));
  await page.goto(origin);
  const below = heading(page, 'Promos destacadas');
  await below.waitFor();
  const place = await below.boundingBox();

  release();

  await page.getByTestId('banners').getByRole('button').first().waitFor();
  await button(page, /regalo/).waitFor();
  await button(page, /Tu Último pedido/).waitFor();
  expect(await below.boundingBox()).toEqual(place);
});

it('keeps the section on screen while a pull refreshes it', async () => {
  const {page, control} = await openApp();
  await section(page, 'Postres').click();
  await button(page, /^Brownie/).waitFor();
  await control.change('products', 230, {name: 'Brownie nuevo'});
  await control.force({path: '/prices', delay_ms: 500});

  await pullDown(page);

  await page.getByRole('progressbar', {name: 'Cargando'}).waitFor();
  await isActive(page, 'Postres');
  await page.getByText('Brownie nuevo').waitFor();
});

it('recovers the member, their stored address and its menu after a start without a network', async () => {
  const {origin} = await sandboxOf('cl');
  const storage = {...lastVisit(), ...(await rememberMember(origin, 'cl'))};
  const {page, control} = await openApp({storage, given: sandbox => sandbox.disconnect()});
  const retry = button(page, /reintentar|intentar/i);
  await retry.waitFor();
  await control.reset();

  await retry.click();

  await section(page, 'Pizzas').waitFor();
  await button(page, /min aprox.*Central 742/).waitFor();
  await page.getByRole('tab', {name: 'Perfil'}).waitFor();
  expect(await control.received({path: '/prices'})).toMatchObject([{query: {store_id: '11'}}]);
});

it('greets a member and puts their last order back into the cart', async () => {
  const {origin} = await sandboxOf('cl');
  const {page} = await openApp({storage: {...lastVisit(), ...(await rememberMember(origin, 'cl', 'ana'))}});
  await page.getByText(/^¡Hola, Ana/).waitFor();

  await button(page, /Tu Último pedido/).click();
  await button(page, 'Agregar al carrito').click();

  await page.getByText('Tus productos han sido añadidos').waitFor();
  await button(page, 'CERRAR').click();
  await button(page, /^Carrito: [1-9]/).waitFor();
});

it('shows the maintenance screen after a second 503, and the menu again once the back end is back', async () => {
  const {page, control} = await openApp({storage: lastVisit()});
  // A pull counts only once the menu has loaded and nothing covers it.
  await section(page, 'Pizzas').click();
  await heading(page, 'Pizzas').waitFor();
  await control.force({path: '/prices', status: 503, times: 2});

  await pullDown(page);
  await page.getByText('Estamos trabajando para mejorar nuestros servicios').waitFor();
  await button(page, /min aprox.*Central 742/).waitFor();
});

describe('a link', () => {
  it('opens its offer once the menu has loaded, and not again when the customer comes back', async () => {
    const {page} = await openApp({path: withLink('order-builder/combo-501')});
    await heading(page, 'Combo Duo').waitFor();

    await page.goBack();
    await section(page, 'Bebidas').click();
    await isActive(page, 'Bebidas');
  });

  it("doesn't open its offer again when the customer refreshes the menu", async () => {
    const {page, control} = await openApp({path: withLink('order-builder/combo-501')});
    await heading(page, 'Combo Duo').waitFor();
    await page.goBack();
    await section(page, 'Postres').click();
    await button(page, /^Brownie/).waitFor();
    await control.change('products', 230, {name: 'Brownie nuevo'});

    await pullDown(page);
    await page.getByText('Brownie nuevo').waitFor();

    await section(page, 'Bebidas').click();
    await isActive(page, 'Bebidas');
  });

  it("says so when its number is a menu entry's and no offer's", async () => {
    const {page} = await openApp({path: withLink('menu?promo_id=9110')});
    await page.getByText('La promoción no existe en esta tienda').waitFor();
  });

  it('leads to the pizzas', async () => {
    const {page} = await openApp({path: withLink('pizzas')});
    await isActive(page, 'Pizzas');
  });
});
