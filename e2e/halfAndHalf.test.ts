import type {Page} from 'playwright-core';

import {sentLines} from '../test/priceRequests';

import {button, cartReview, ingredient, radio} from './elements';
import {openSection} from './shop';

const SPECIALTY = 'Especialidad (opcional)';

const step = (page: Page, name: string, selected?: true) => page.getByRole('tab', {name, selected});
const next = (page: Page) => button(page, /Siguiente paso/);
const selector = (page: Page, name = '') => button(page, new RegExp(`^Especialidad.*: ${name}`));

const modifyLine = (page: Page) =>
  cartReview(page)
    .getByRole('button', {name: /Personalizar/})
    .click();

const fillHalf = async (page: Page, name: string) => {
  await selector(page).click();
  await page.getByRole('dialog', {name: SPECIALTY}).getByText(name, {exact: true}).click();
  await selector(page, name).waitFor();
};

it('builds a half-and-half pizza, and changes it again from its cart line', async () => {
  const {page, control} = await openSection('Pizzas');
  const confirm = async () => {
    await button(page, /Añadir al carrito/).click();
    await step(page, 'Mitad 2').waitFor({state: 'detached'});
    return sentLines(control);
  };

  await button(page, /Pizza por mitades/).click();
  await radio(page, /^Mediana/).click();
  await ingredient(page, 'Bien cocida').click();
  expect(await step(page, 'Mitad 1').isDisabled()).toBe(true);
  await next(page).click();

  await selector(page, 'Arma tu Pizza').waitFor();
  // A screen reader then says which step has appeared.
  expect(await page.locator(':focus').getAttribute('aria-label')).toBe('Mitad 1');
  expect(await next(page).isDisabled()).toBe(true);
  await fillHalf(page, 'Clásica');
  await ingredient(page, 'Jamón').click();
  expect(await radio(page, 'Doble').count()).toBe(0);
  await next(page).click();

  await step(page, 'Mitad 2', true).waitFor();
  await fillHalf(page, 'Pepperoni');
  await ingredient(page, 'Maíz').click();
  await radio(page, 'Doble').click();

  const wellDone = {name: 'Bien cocida', action: 'add'};
  const right = {ingredients: [{name: 'Maíz', action: 'add', quantity: 2}, wellDone]};
  const built = await confirm();
  expect(built).toMatchObject([{halves: {left: {ingredients: [{name: 'Jamón', action: 'remove'}, wellDone]}, right}}]);

  await button(page, 'Carrito: 1').click();
  await modifyLine(page);
  await next(page).click();
  await selector(page, 'Clásica').waitFor();
  await next(page).click();
  expect(await confirm()).toEqual(built);

  await cartReview(page).getByRole('button', {name: 'Sumar una unidad'}).click();
  await control.force({path: '/pizzas/150', status: 500});
  await modifyLine(page);
  await button(page, 'Intentar nuevamente').click();
  expect(await ingredient(page, 'Bien cocida').isChecked()).toBe(true);
  // The price is that of both units.
  await next(page).getByText('2', {exact: true}).waitFor();

  // Both halves are complete, and a double press still moves only one step.
  await next(page).dblclick();
  await selector(page, 'Clásica').waitFor();
  expect(await ingredient(page, 'Jamón').isChecked()).toBe(false);

  // The Clásica only comes in medium.
  await step(page, 'Tamaño y masa').click();
  await radio(page, /^Familiar/).click();
  await next(page).click();
  await selector(page, 'Arma tu Pizza').waitFor();
  expect(await ingredient(page, 'Champiñón').isChecked()).toBe(false);
  await fillHalf(page, 'Hawaiana');
  await next(page).click();
  await selector(page, 'Pepperoni').waitFor();

  expect(await confirm()).toMatchObject([
    {quantity: 2, halves: {left: {name: 'Hawaiana', ingredients: [wellDone]}, right}},
  ]);
  await cartReview(page)
    .getByText(/Familiar/)
    .waitFor();
});
