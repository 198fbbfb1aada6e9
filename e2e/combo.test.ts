import type {Locator, Page} from 'playwright-core';

import {givenCombo} from '../test/combo';
import {PRICES, sentLines} from '../test/priceRequests';

import {button, card, radio, section} from './elements';
import {openSection} from './shop';

const OFFER = '/offers/501';

const openPromotions = () => openSection('Promociones', {country: 'gt', given: control => givenCombo(control, 'gt')});

const openCombo = (page: Page) => button(page, /Combo Duo/).click();
const untilShown = (page: Page, heading: string) => page.getByRole('heading', {name: heading}).waitFor();
const untilOnMenu = (page: Page) => button(page, /Combo Duo/).click({trial: true});
const untilTotal = (page: Page, total: RegExp) =>
  card(page, 'Combo Duo').getByText('Total pedido:').locator('..').getByText(total).waitFor();

/**
 * As slowly as a finger does it: the second press hits whatever has appeared by then. The page times it, so that it
 * comes before the end of the app's double-press guard however busy the machine is.
 */
const pressTwice = async (page: Page, target: Locator) => {
  const second = await page.evaluateHandle(() => ({
    pressed: new Promise(resolve => {
      window.addEventListener(
        'click',
        ({clientX, clientY}) =>
          setTimeout(() => {
            const click = new MouseEvent('click', {bubbles: true, clientX, clientY});
            resolve(document.elementFromPoint(clientX, clientY)!.dispatchEvent(click));
          }, 120),
        {capture: true, once: true},
      );
    }),
  }));
  await target.click();
  await second.evaluate(({pressed}) => pressed);
};

it('fills a combo with its running total, and changes it from its line in the cart', async () => {
  const {page, control} = await openPromotions();
  await openCombo(page);

  await radio(page, /Pepperoni/).click();
  await radio(page, /^Familiar/).click();
  await button(page, /Siguiente.*14,00/).click();

  await untilShown(page, 'Elige tu acompañamiento');
  await button(page, /Continuar.*14,00/).waitFor();
  await radio(page, /Alitas/).click();
  await radio(page, /Salsa Picante/).click();
  await card(page, 'Alitas').getByRole('button', {name: 'Siguiente'}).click();

  await button(page, /Finalizar.*16,00/).waitFor();
  await radio(page, /Cerveza/).click();
  await button(page, 'Sí, soy mayor de 18 años').click();
  await radio(page, /Cerveza/).dblclick();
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
  await radio(page, /Agua/).click();
  await untilTotal(page, /16,00/);
  await button(page, 'Confirmar').click();

  await page.getByText(/32,00/).first().waitFor();
  const choices = [{menuable_id: 1103}, {menuable_id: 211, side: {menuable_id: 241}}, {menuable_id: 221}];
  expect(await sentLines(control)).toMatchObject([{offer_id: 501, quantity: 2, group_products: choices}]);
});

it('shows a combo at once when it is opened again, and sells only what the store still has', async () => {
  const {page, control} = await openPromotions();
  await openCombo(page);
  await radio(page, /Vegetariana/).waitFor();
  await page.goBack();
  await untilOnMenu(page);

  await control.change('products', 120, {gone: true});
  await control.force({path: OFFER, delay_ms: 2000});
  await openCombo(page);
  // As a screen reader presses it.
  await radio(page, /Vegetariana/).dispatchEvent('click');
  await radio(page, /Vegetariana/).waitFor({state: 'detached'});
  expect(await page.getByRole('dialog').count()).toBe(0);

  await radio(page, /Pepperoni/).click();
  await button(page, /Siguiente/).click();
  await untilShown(page, 'Elige tu acompañamiento');
});

it('has a way out of a failed request, a card, a step and an offer that is no longer sold', async () => {
  const {page, control} = await openPromotions();
  await control.force({path: OFFER, status: 500});
  await openCombo(page);
  await button(page, /intentar/i).click();

  await radio(page, /Vegetariana/).click();
  await button(page, /Siguiente/).waitFor();
  await page.goBack();
  await card(page, 'Vegetariana').waitFor({state: 'detached'});
  await radio(page, /Vegetariana/).click();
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
});
