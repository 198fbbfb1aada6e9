import type {Page} from 'playwright-core';

import {givenCombo} from '../test/combo';
import {sentLines} from '../test/priceRequests';

import {button, radio, section} from './elements';
import {openRoute} from './openRoute';
import {openShop} from './shop';

const promotion = (page: Page, name: string) => page.getByRole('group', {name, exact: true});
const add = (page: Page, name: string) => promotion(page, name).getByRole('button').click();

const openPromotions = async (hasOrderBuilder: boolean) => {
  const opened = await openShop({
    country: 'gt',
    given: control => Promise.all([givenCombo(control, 'gt'), control.remote({show_order_builder: hasOrderBuilder})]),
  });
  await section(opened.page, 'Promociones').waitFor();
  await openRoute(opened.page, 'Promotions');
  return opened;
};

it('fills a combo step by step from the promotions tab, and changes it from its line in the cart', async () => {
  const {page, control} = await openPromotions(false);
  await add(page, 'Combo Duo');
  await button(page, 'Saltar').click();

  await radio(page, /Familiar/).click();
  await button(page, /Siguiente.*14,00/).dblclick();
  await radio(page, /Alitas/).click();
  await radio(page, /Salsa Picante/).click();
  await button(page, /Siguiente.*16,00/).click();

  await radio(page, /Agua/).waitFor();
  await page.goBack();
  await radio(page, /Salsa Picante/, true).waitFor();
  await button(page, /Siguiente/).click();

  await radio(page, /Cerveza/).click();
  await button(page, 'Sí, soy mayor de 18 años').click();
  await radio(page, /Cerveza/).click();
  await button(page, /Finalizar.*17,00/).dblclick();

  await page.getByRole('tab', {name: /, 1$/}).click();
  await button(page, 'Sumar una unidad').click();
  await page.getByText(/34,00/).first().waitFor();
  await button(page, /^Personalizar/).click();
  await button(page, /Siguiente.*14,00/).click();
  await button(page, /Siguiente.*16,00/).click();
  await radio(page, /Agua/).click();
  await button(page, /Personalizar.*16,00/).click();

  await page.getByText(/32,00/).first().waitFor();
  const choices = [{menuable_id: 1103}, {menuable_id: 211, side: {menuable_id: 241}}, {menuable_id: 221}];
  expect(await sentLines(control)).toMatchObject([{offer_id: 501, quantity: 2, group_products: choices}]);
});

it('opens the chosen variant in the classic steps beside the order builder, with a way out of each failure', async () => {
  const {page, control} = await openPromotions(true);
  await page.getByRole('tab', {name: '2x1'}).click();
  await radio(page, /Familiares/).click();
  await control.force({path: '/offers/503', status: 500});
  await add(page, '2x1');
  await button(page, /intentar/i).click();
  await button(page, 'Saltar').click();

  await button(page, /Pepperoni/).click();
  await page.getByText('Vegetariana').filter({visible: true}).click();
  await button(page, /Vegetariana/).waitFor();
  await control.force({path: '/pizzas/110', status: 500});
  await button(page, /Siguiente.*15,00/).click();
  await button(page, /intentar/i).click();
  await button(page, /Finalizar/).click();

  await page.getByRole('tab', {name: /, 1$/}).waitFor();
  expect(await sentLines(control)).toMatchObject([
    {offer_id: 503, group_products: [{menuable_id: 1203}, {menuable_id: 1103}]},
  ]);

  await control.change('offers', 503, {gone: true});
  await add(page, '2x1');
  await page.getByRole('heading', {name: 'Producto no disponible'}).waitFor();
  await button(page, 'Volver').last().click();
  await page.getByRole('tab', {name: '2x1', selected: true}).waitFor();
});
