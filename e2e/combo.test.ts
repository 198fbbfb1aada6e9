import type {Locator, Page} from 'playwright-core';

import {givenCombo} from '../test/combo';
import {lastVisit} from '../test/lastVisit';

import {openApp} from './app';
import {button, section} from './elements';

const OFFER = '/offers/501';
const PRICES = '/shopping_carts/prices';

const openPromotions = async () => {
  const opened = await openApp({
    width: 320,
    height: 640,
    country: 'gt',
    storage: lastVisit('gt'),
    given: control => givenCombo(control, 'gt'),
  });
  await section(opened.page, 'Promociones').click();
  return opened;
};

const openCombo = (page: Page) => button(page, /Combo Duo/).click();
const card = (page: Page, name: string) => page.getByRole('dialog', {name, exact: true});
const option = (page: Page, name: RegExp) => page.getByRole('radio', {name});
const untilShown = (page: Page, heading: string) => page.getByRole('heading', {name: heading}).waitFor();
const untilOnMenu = (page: Page) => button(page, /Combo Duo/).click({trial: true});
const untilTotal = (page: Page, total: RegExp) =>
  card(page, 'Combo Duo').getByText('Total pedido:').locator('..').getByText(total).waitFor();

/** As slowly as a finger does it: the second press hits whatever has appeared by then. */
const pressTwice = async (page: Page, target: Locator) => {
  await target.click({trial: true});
  const {x, y, width, height} = (await target.boundingBox())!;
  await target.click();
  await page.waitForTimeout(120);
  await page.mouse.click(x + width / 2, y + height / 2);
};

it('fills a combo with its running total, and changes it from its line in the cart', async () => {
  const {page, control} = await openPromotions();
  await openCombo(page);

  await option(page, /Pepperoni/).click();
  await option(page, /^Familiar/).click();
  await button(page, /Siguiente.*14,00/).click();

  await untilShown(page, 'Elige tu acompañamiento');
  await button(page, /Continuar.*14,00/).waitFor();
  await option(page, /Alitas/).click();
  await option(page, /Salsa Picante/).click();
  await card(page, 'Alitas').getByRole('button', {name: 'Siguiente'}).click();

  await button(page, /Finalizar.*16,00/).waitFor();
  await option(page, /Cerveza/).click();
  await button(page, 'Sí, soy mayor de 18 años').click();
  await option(page, /Cerveza/).dblclick();
  await button(page, /Finalizar.*17,00/).click();

  await untilTotal(page, /17,00/);
  await card(page, 'Combo Duo').getByText('Salsa Picante', {exact: true}).waitFor();
  await control.force({path: PRICES, status: 500});
  await button(page, 'Añadir al carrito').click();
  await button(page, 'Volver').last().click();
  await button(page, 'Añadir al carrito').dblclick();

  await page.getByRole('tab', {name: /, 1$/}).click();
  await button(page, 'Sumar una unidad').click();
  await page.getByText(/34,00/).first().waitFor();
  await button(page, /^Personalizar/).click();
  await pressTwice(page, button(page, /Continuar.*17,00/));
  await untilShown(page, 'Elige tu acompañamiento');
  await page.getByRole('tab', {name: 'Bebidas, listo'}).click();
  await pressTwice(page, button(page, /Finalizar.*17,00/));
  await button(page, 'Borrar Cerveza').click();
  await button(page, 'Si, quitar').click();
  await option(page, /Agua/).click();
  await untilTotal(page, /16,00/);
  await button(page, 'Confirmar').click();

  await page.getByText(/32,00/).first().waitFor();
  const choices = [{menuable_id: 1103}, {menuable_id: 211, side: {menuable_id: 241}}, {menuable_id: 221}];
  expect((await control.received({path: PRICES})).at(-1)).toMatchObject({
    body: {shopping_cart: {items: [{offer_id: 501, quantity: 2, group_products: choices}]}},
  });
}, 60_000);

it('has a way out of a failed request, a card, a step and an offer that is no longer sold', async () => {
  const {page, control} = await openPromotions();
  await control.force({path: OFFER, status: 500});
  await openCombo(page);
  await button(page, /intentar/i).click();

  await option(page, /Vegetariana/).click();
  await button(page, /Siguiente/).waitFor();
  await page.goBack();
  await card(page, 'Vegetariana').waitFor({state: 'detached'});
  await option(page, /Vegetariana/).click();
  await button(page, /Siguiente/).click();
  await untilShown(page, 'Elige tu acompañamiento');
  await card(page, 'Vegetariana').waitFor({state: 'detached'});
  await page.goBack();
  await untilOnMenu(page);

  await openCombo(page);
  await page.getByRole('tab', {name: 'Pizzas', exact: true, selected: true}).waitFor();
  await button(page, 'Volver').click();
  await untilOnMenu(page);

  await control.change('offers', 501, {gone: true});
  await openCombo(page);
  await untilShown(page, 'Producto no disponible');
  await button(page, 'Volver').last().click();
  await section(page, 'Promociones').click();
}, 60_000);
