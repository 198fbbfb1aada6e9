import type {Page} from 'playwright-core';

import {lastVisit} from '../test/lastVisit';
import {PRICES} from '../test/priceRequests';

import {openApp} from './app';
import {button, card} from './elements';
import {openSection} from './shop';

const AGE_QUESTION = '¿Eres mayor de edad?';

const openProduct = (page: Page, name: string) => button(page, new RegExp(name)).click();
const addButton = (page: Page, name: string) => card(page, name).getByRole('button', {name: /Agregar por/});
const untilCartHolds = (page: Page, count: number) =>
  page.getByRole('tab', {name: new RegExp(`, ${count}$`)}).waitFor();

it('puts two bottles into the priced cart, once however often the button is pressed', async () => {
  const {page, control} = await openSection('Bebidas');
  await openProduct(page, 'Cola');
  await page.getByRole('radio', {name: /Botella/}).click();
  await button(page, 'Sumar una unidad').click();
  await control.force({path: PRICES, delay_ms: 300, run: true});

  await addButton(page, 'Cola').dblclick();

  await card(page, 'Cola').waitFor({state: 'detached'});
  await untilCartHolds(page, 2);
  expect(await control.received({path: PRICES})).toMatchObject([
    {body: {shopping_cart: {items: [{menuable_type: 'ComplementVariant', quantity: 2}]}}},
  ]);
});

it('keeps the choice for another try when pricing fails', async () => {
  const {page, control} = await openSection('Bebidas');
  await openProduct(page, 'Agua');
  await button(page, 'Sumar una unidad').click();
  await control.force({path: PRICES, status: 500});
  await addButton(page, 'Agua').click();
  await button(page, 'Volver').click();

  await addButton(page, 'Agua').click();

  await untilCartHolds(page, 2);
});

it('sells beer only once the customer has confirmed being of age', async () => {
  const {page} = await openSection('Bebidas');
  await openProduct(page, 'Cerveza');
  await page.getByRole('link', {name: 'términos y condiciones'}).click();
  await page.getByRole('heading', {name: 'Términos y condiciones'}).first().waitFor();
  await page.goBack();
  await card(page, AGE_QUESTION).getByRole('button', {name: /^No/}).click();
  await card(page, AGE_QUESTION).waitFor({state: 'detached'});

  for (const reply of ['No, soy menor de edad', 'Sí, soy mayor de 18 años']) {
    await openProduct(page, 'Cerveza');
    await card(page, AGE_QUESTION).getByRole('button', {name: reply}).click();
    await card(page, AGE_QUESTION).waitFor({state: 'detached'});
  }

  await openProduct(page, 'Cerveza');
  await addButton(page, 'Cerveza').click();

  await untilCartHolds(page, 1);
});

it('stops selling beer when its hours end while the menu is open', async () => {
  const hours = {opening_alcohol_time: '11:00', closing_alcohol_time: '22:00'};
  const {page} = await openApp({storage: lastVisit(), given: control => control.change('settings', 'core', hours)});
  const setTime = (hour: number, minute: number) => page.clock.setSystemTime(new Date().setHours(hour, minute));
  await setTime(21, 50);
  await page.getByRole('tab', {name: 'Bebidas'}).click();
  await button(page, /Cerveza/).click({trial: true});

  await setTime(22, 1);
  await page.getByText('Cerveza', {exact: true}).click();
  await openProduct(page, 'Agua');

  await card(page, 'Agua').waitFor();
  expect(await card(page, AGE_QUESTION).count()).toBe(0);
  await page.getByText('Disponible entre 11:00 - 22:00 hrs.').waitFor({state: 'attached'});
});
