import type {Page} from 'playwright-core';

import {lastVisit} from '../test/lastVisit';

import {openApp} from './app';
import {button} from './elements';
import {centreOf, swipe} from './gestures';

const PRICES = '/shopping_carts/prices';
const STORE = '/stores/11';

const review = (page: Page) => page.getByRole('dialog', {name: 'Tu pedido'});
const inReview = (page: Page, name: string | RegExp) => review(page).getByRole('button', {name});
const untilTotal = (page: Page, subtotal: string) =>
  review(page).getByText('Subtotal:').locator('..').getByText(`$ ${subtotal}`).waitFor();

const openWithWater = async () => {
  const opened = await openApp({width: 320, height: 640, storage: lastVisit()});
  const {page} = opened;
  await page.getByRole('tab', {name: 'Bebidas'}).click();
  await button(page, /Agua/).click();
  await page
    .getByRole('dialog', {name: 'Agua'})
    .getByRole('button', {name: /Agregar por/})
    .click();
  await button(page, 'Carrito: 1').click();
  await untilTotal(page, '2.000');
  return opened;
};

it('edits the cart past a failing price, and continues to the checkout once it reaches the minimum', async () => {
  const {page, control} = await openWithWater();
  await page.getByText('Te faltan $6.000 para llegar al pedido mínimo de domicilio.').waitFor();
  expect(await inReview(page, /Continuar al pago/).isDisabled()).toBe(true);

  await control.force({path: PRICES, status: 500});
  await inReview(page, 'Sumar una unidad').click();
  await button(page, 'Volver').click();
  await untilTotal(page, '2.000');

  for (const subtotal of ['4.000', '6.000', '8.000']) {
    await inReview(page, 'Sumar una unidad').click();
    await untilTotal(page, subtotal);
  }
  await inReview(page, 'Quitar una unidad').click();
  await untilTotal(page, '6.000');

  await inReview(page, /Brownie/).click();
  await untilTotal(page, '8.400');
  expect(await inReview(page, /20% OFF.*Brownie/).count()).toBe(0);

  await control.force({path: STORE, status: 500});
  await inReview(page, /Continuar al pago/).click();
  await button(page, 'Volver').click();

  await control.forgetReceived();
  await control.force({path: STORE, delay_ms: 300, run: true});
  await inReview(page, /Continuar al pago/).dblclick();
  await review(page).waitFor({state: 'detached'});
  await page.getByRole('heading', {name: 'Carrito', exact: true}).waitFor();
  expect(await control.received({path: STORE})).toHaveLength(1);
});

it('deletes lines by minus and by swipe until the cart is empty, and returns to the menu', async () => {
  const {page} = await openWithWater();
  await inReview(page, /Palitos/).click();
  await untilTotal(page, '5.000');

  await inReview(page, 'Quitar una unidad').last().click();
  await inReview(page, 'Borrar').last().click();
  await untilTotal(page, '2.000');
  await inReview(page, /Palitos/).waitFor();

  await swipe(page, await centreOf(review(page).getByText('Agua', {exact: true})), {x: -100});
  await inReview(page, 'Borrar').click();
  await inReview(page, 'Explora el menú ahora').click();

  await review(page).waitFor({state: 'detached'});
  await button(page, 'Carrito: 0').waitFor();
});
