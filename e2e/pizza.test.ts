import type {Page} from 'playwright-core';

import {PRICES, sentLines} from '../test/priceRequests';

import {button, card, cartReview, ingredient, radio} from './elements';
import {openSection} from './shop';

const priceButton = (page: Page, title: string, amount = '') =>
  page.getByRole('dialog').getByRole('button', {name: new RegExp(`^${title}( por)? \\$\\s?${amount}`)});

const modifyLine = async (page: Page) => {
  await cartReview(page)
    .getByRole('button', {name: /Personalizar/})
    .click();
  await priceButton(page, 'Guardar').waitFor();
};

const save = async (page: Page, amount: string) => {
  await priceButton(page, 'Guardar', amount).click();
  await radio(page, /^Mediana/).waitFor({state: 'detached'});
};

it('changes a pizza, adds it once, and finds it again in its cart line', async () => {
  const {page, control} = await openSection('Pizzas');
  await button(page, /^Vegetariana/).click();
  await priceButton(page, 'Agregar', '10.000').waitFor();
  await radio(page, /^Fina/).click();
  await button(page, 'Agrega o quita ingredientes').click();
  await ingredient(page, 'Aceituna').click();
  await ingredient(page, 'Jamón').click();
  await card(page, 'Vegetariana').getByRole('button', {name: 'Sumar una unidad'}).click();
  await priceButton(page, 'Agregar', '23.000').dblclick();
  await card(page, 'Vegetariana').waitFor({state: 'detached'});

  const built = await sentLines(control);
  const ham = {name: 'Jamón', action: 'add'};
  expect(built).toMatchObject([{quantity: 2, ingredients: [ham, {name: 'Aceituna', action: 'remove'}]}]);

  await button(page, 'Carrito: 2').click();
  await modifyLine(page);
  expect(await radio(page, /^Fina/).isChecked()).toBe(true);
  expect(await ingredient(page, 'Aceituna').isChecked()).toBe(false);
  await save(page, '23.000');
  expect(await sentLines(control)).toEqual(built);

  await modifyLine(page);
  await ingredient(page, 'Aceituna').click();
  await page.getByRole('radiogroup', {name: 'Jamón'}).getByRole('radio', {name: 'Doble'}).click();
  await save(page, '25.000');
  expect(await sentLines(control)).toMatchObject([{quantity: 2, ingredients: [{...ham, quantity: 2}]}]);
});

it('shows a pizza and takes its size before the recipe arrives, and sells it only then', async () => {
  const {page, control} = await openSection('Pizzas');
  await control.force({path: '/pizzas/*', delay_ms: 2000});
  await button(page, /^Vegetariana/).click();

  await radio(page, /^Familiar/).click();
  expect(
    await card(page, 'Vegetariana')
      .getByRole('button', {name: /^Agregar/})
      .isDisabled(),
  ).toBe(true);

  await priceButton(page, 'Agregar', '13.000').click();
  await card(page, 'Vegetariana').waitFor({state: 'detached'});
  expect(await sentLines(control)).toMatchObject([{menuable_id: 1203}]);
});

it('sells one’s own creation once it has an ingredient, the first two for free', async () => {
  const {page, control} = await openSection('Pizzas');
  await button(page, /^Arma tu Pizza/).click();
  await priceButton(page, 'Agregar', '8.000').waitFor();
  expect(await priceButton(page, 'Agregar').isDisabled()).toBe(true);

  for (const name of ['Pollo', 'Maíz', 'Tomate']) await ingredient(page, name).click();
  await page.getByText('Has agregado 3').waitFor();
  await priceButton(page, 'Agregar', '9.000').click();
  await card(page, 'Arma tu Pizza').waitFor({state: 'detached'});
  const built = await sentLines(control);

  await button(page, 'Carrito: 1').click();
  await modifyLine(page);
  await page.getByText('Has agregado 3').waitFor();
  await save(page, '9.000');
  expect(await sentLines(control)).toEqual(built);
});

it('replaces an ingredient that has run out, and keeps the replacement when the line is changed', async () => {
  const {page, control} = await openSection('Pizzas');
  const JALAPENO = 826;
  await control.change('ingredients', JALAPENO, {disabled: true});
  await button(page, /^Diabla/).click();
  // The second press doesn't answer the question that the first one opens.
  await priceButton(page, 'Agregar', '11.000').dblclick();
  await radio(page, /^Continuar sin Cebolla/).waitFor();
  expect(await radio(page, /^(Cebolla|Jalapeño)/).count()).toBe(0);
  await button(page, 'Quitar el producto').click();
  await card(page, 'Diabla').waitFor({state: 'detached'});

  await button(page, /^Diabla/).click();
  await priceButton(page, 'Agregar').click();
  await radio(page, /^Tomate/).click();
  await button(page, 'Continuar').click();
  await radio(page, /^Continuar sin Jalapeño/).waitFor();
  expect(await page.locator(':focus').textContent()).toBe('Diabla');
  await button(page, 'Continuar').click();
  await card(page, 'Diabla').waitFor({state: 'detached'});
  const replaced = [
    {name: 'Cebolla', action: 'remove'},
    {name: 'Tomate', action: 'add', free_ingredient: true},
    {name: 'Jalapeño', action: 'remove'},
  ];
  expect(await sentLines(control)).toMatchObject([{quantity: 1, ingredients: replaced}]);

  await button(page, 'Carrito: 1').click();
  await modifyLine(page);
  await ingredient(page, 'Pollo').click();
  await save(page, '12.000');
  expect(await sentLines(control)).toMatchObject([{ingredients: [{name: 'Pollo'}, ...replaced]}]);
});

it('sells nothing that is still loading, or failed to load or to be priced, and offers to try again', async () => {
  const {page, control} = await openSection('Pizzas');
  await control.force({path: '/pizzas/140', delay_ms: 10_000, run: true});
  await button(page, /^Diabla/).click();
  await radio(page, /^Familiar/).click();
  expect(await button(page, 'Agregar').isDisabled()).toBe(true);
  await card(page, 'Diabla').getByRole('button', {name: 'Cerrar'}).click();

  await page.context().setOffline(true);
  await button(page, /^Vegetariana/).click();
  await page.getByRole('heading', {name: 'Sin conexión'}).waitFor();
  await page.context().setOffline(false);
  await control.force({path: '/pizzas/120', status: 500});
  for (let attempt = 0; attempt < 2; attempt++) await button(page, 'Intentar nuevamente').click();
  await priceButton(page, 'Agregar', '10.000').waitFor();

  await control.force({path: PRICES, status: 500});
  await radio(page, /^Familiar/).click();
  await page.getByText('No pudimos calcular el precio').waitFor();
  expect(await button(page, 'Agregar').isDisabled()).toBe(true);

  await button(page, 'Intentar nuevamente').click();
  await priceButton(page, 'Agregar', '13.000').waitFor();
  await control.force({path: PRICES, delay_ms: 2000});
  await radio(page, /^Mediana/).click();
  expect(await button(page, /^Agregar/).isDisabled()).toBe(true);
  await priceButton(page, 'Agregar', '10.000').click();
  await button(page, 'Carrito: 1').click();
  await cartReview(page).getByText('Vegetariana').waitFor();
});
