import type {Page, Request} from 'playwright-core';

import {lastVisit, storedCart} from '../test/lastVisit';

import {openApp, sandboxOf} from './app';
import {choosePaymentMethod, confirmButton, openCheckout, orderPlaced} from './checkout';
import {installClock} from './clock';
import {button, card, field, tab} from './elements';
import {rememberMember} from './memory';

const PIZZAS = {menuableId: 1101, menuableType: 'PizzaVariant', name: 'Pepperoni', quantity: 2, price: 80, total: 160};

const COMPANY = {
  'Nombre o razón social': 'Taller',
  'Número de identificación': '7600001-1',
  Teléfono: '+50255554444',
  'Nombre cliente': 'Taller Prueba',
  Correo: 'taller@sandbox.test',
  Dirección: 'Calle 1',
  'Código postal': '01001',
};

const openAs = async (name: 'ana' | 'bea') => {
  const {origin} = await sandboxOf('gt');
  return openApp({
    country: 'gt',
    width: 320,
    height: 640,
    given: sandbox => sandbox.remote({show_electronicbill: true, show_member_get_member: false}),
    storage: {
      ...lastVisit('gt'),
      ...storedCart([PIZZAS]),
      ...(await rememberMember(origin, 'gt', name)),
    },
  });
};

const fillIn = async (page: Page, company: Record<string, string>) => {
  for (const [name, value] of Object.entries(company)) await field(page, name).fill(value);
};

const isPost = (request: Request, path: string) => request.method() === 'POST' && request.url().endsWith(path);

it('lets a member add, edit and delete companies, and bills the order to the chosen one', async () => {
  const {page, control} = await openAs('ana');
  const company = (name: string) => page.getByRole('group', {name});

  await tab(page, 'Perfil').click();
  await button(page, 'Mis Empresas').click();
  await button(page, 'Agregar empresa').click();
  await fillIn(page, COMPANY);
  await button(page, 'GUARDAR').click();
  await page.getByText('Número de Identicación no valido').waitFor();
  await field(page, 'Número de identificación').fill('7600 001-k');
  const created = page.waitForResponse(response => isPost(response.request(), '/companies'));
  await button(page, 'GUARDAR').dblclick();
  const {id} = await (await created).json();
  await company('Taller').getByText('NIT Nº 7600001-K').waitFor();
  expect(await control.received({method: 'POST', path: '/users/companies'})).toHaveLength(1);

  // Deleting the main company leaves none to bill.
  await button(page, 'Personalizar Panadería Prueba').click();
  expect(await page.getByRole('switch').isDisabled()).toBe(true);
  await control.force({method: 'DELETE', path: '/users/companies/301', status: 500, delay_ms: 1000});
  await button(page, 'Eliminar empresa').click();
  expect(await button(page, 'GUARDAR').isDisabled()).toBe(true);
  await page.getByRole('dialog').getByRole('button').last().click();
  await button(page, 'Eliminar empresa').click();
  await company('Taller').waitFor();
  expect(await company('Panadería Prueba').count()).toBe(0);
  await button(page, 'Volver').click();

  await tab(page, 'Inicio').click();
  await openCheckout(page);
  await choosePaymentMethod(page, 'Efectivo');
  expect(await button(page, 'Seleccione una empresa').isDisabled()).toBe(true);
  await page.getByRole('checkbox', {name: 'Factura electrónica'}).click();
  expect(await confirmButton(page).isDisabled()).toBe(true);

  await button(page, 'Seleccione una empresa').click();
  await button(page, 'Personalizar Imprenta Prueba').click();
  await card(page, 'Elegir otra opción').getByRole('button', {name: 'Volver'}).click();
  await button(page, 'Personalizar Taller').click();
  await field(page, 'Nombre o razón social').fill('Taller Norte');
  await page.getByRole('switch', {name: 'Elegir como principal'}).click();
  await button(page, 'GUARDAR').click();
  await button(page, 'Taller Norte - NIT Nº 7600001-K').waitFor();

  const clock = await installClock(page);
  const ordered = page.waitForRequest(request => isPost(request, '/orders'));
  await confirmButton(page).click();
  await clock.skipUntil(orderPlaced(page));
  expect((await ordered).postDataJSON()).toMatchObject({order: {company_id: id}});
});

it('bills the order to the only company as soon as it is added', async () => {
  const {page} = await openAs('bea');
  await openCheckout(page);
  await choosePaymentMethod(page, 'Efectivo');
  await page.getByRole('checkbox', {name: 'Factura electrónica'}).click();
  await button(page, 'Seleccione una empresa').click();
  await button(page, 'Agregar empresa').click();
  await fillIn(page, {...COMPANY, 'Número de identificación': '7600001-K'});
  await button(page, 'GUARDAR').click();
  await button(page, 'Taller - NIT Nº 7600001-K').waitFor();
  await confirmButton(page).click({trial: true});
});
