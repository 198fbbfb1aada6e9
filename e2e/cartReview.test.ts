import type {Page} from 'playwright-core';

import {PRICES} from '../test/priceRequests';
import {until} from '../test/until';

import {button, cartReview, radio, section} from './elements';
import {centreOf, swipe, untilAt} from './gestures';
import {openReviewWithWater, openSection} from './shop';

const STORE = '/stores/11';

const inReview = (page: Page, name: string | RegExp) => cartReview(page).getByRole('button', {name});
const untilTotal = (page: Page, subtotal: string) =>
  cartReview(page).getByText('Subtotal:').locator('..').getByText(`$ ${subtotal}`).waitFor();

const openWithWater = async () => {
  const opened = await openReviewWithWater();
  await untilTotal(opened.page, '2.000');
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
  await cartReview(page).waitFor({state: 'detached'});
  await page.getByRole('heading', {name: 'Carrito', exact: true}).waitFor();
  // One for the button and one for the checkout, however often it is pressed.
  await until(async () => (await control.received({path: STORE})).length >= 2);
  expect(await control.received({path: STORE})).toHaveLength(2);
});

it('deletes lines by minus and by swipe until the cart is empty, and returns to the menu', async () => {
  const {page} = await openWithWater();
  await inReview(page, /Palitos/).click();
  await untilTotal(page, '5.000');

  await inReview(page, 'Quitar una unidad').last().click();
  await inReview(page, 'Borrar').last().click();
  await untilTotal(page, '2.000');
  await inReview(page, /Palitos/).waitFor();

  await swipe(page, await centreOf(cartReview(page).getByText('Agua', {exact: true})), {x: -100});
  await inReview(page, 'Borrar').click();
  await inReview(page, 'Explora el menú ahora').click();

  await cartReview(page).waitFor({state: 'detached'});
  await button(page, 'Carrito: 0').waitFor();
});

it('takes and undoes upgrades, and returns from each editor to the review, also after a visit to the checkout', async () => {
  const {page, control} = await openSection('Pizzas');
  const line = (name: string) => cartReview(page).getByRole('group', {name});
  const inLine = (title: string, name: string | RegExp) => line(title).first().getByRole('button', {name});
  const choose = (name: RegExp) => radio(page, name).click();

  for (const crust of [/^Tradicional/, /^Fina/]) {
    await button(page, /^Vegetariana/).click();
    await choose(crust);
    await button(page, /^Agregar.*10\./).click();
    await page.getByRole('dialog').waitFor({state: 'detached'});
  }
  await section(page, 'Promociones').click();
  await button(page, /Combo Duo/).click();
  await choose(/Pepperoni/);
  await button(page, /^Siguiente/).click();
  await choose(/Agua/);
  await button(page, /^Finalizar/).click();
  await button(page, 'Añadir al carrito').click();
  await button(page, 'Carrito: 3').click();
  await inReview(page, /Continuar al pago/).click();
  await cartReview(page).waitFor({state: 'detached'});
  await button(page, 'Volver').click();
  await button(page, 'Carrito: 3').click();
  await control.force({path: PRICES, delay_ms: 200, run: true, times: 0});

  await inLine('Vegetariana', /^Agranda tu pizza a Familiar/).dblclick();
  await untilTotal(page, '34.500');
  await inLine('Combo Duo', /^Agranda tu pizza Pepperoni/).click();
  await untilTotal(page, '37.500');
  await inLine('Vegetariana', 'Deshacer').click();
  await untilTotal(page, '34.500');

  await inLine('Combo Duo', 'Personalizar').click();
  await button(page, /^Continuar.*14\.000/).click();
  await button(page, /^Finalizar/).click();
  await button(page, 'Confirmar').click();
  await untilTotal(page, '34.500');
  expect(await inLine('Combo Duo', 'Deshacer').count()).toBe(0);

  await inLine('Vegetariana', 'Personalizar').click();
  await choose(/^Fina/);
  await button(page, /^Guardar.*10\.500/).click();
  await untilTotal(page, '35.000');

  // The two pizzas are now equal, so the second takes over the row of the first.
  const {x} = (await line('Combo Duo').boundingBox())!;
  await inLine('Vegetariana', 'Quitar una unidad').click();
  await inReview(page, 'Borrar').first().click();
  await untilTotal(page, '24.500');
  await untilAt(line('Vegetariana'), 'x', x);
});
