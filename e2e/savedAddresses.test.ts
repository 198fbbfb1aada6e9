import type {Page} from 'playwright-core';

import {until} from '../test/until';

import {openApp} from './app';
import {button, field} from './elements';
import {centreOf, swipe} from './gestures';
import {signIn} from './member';

const HOME = /^Mi casa.*Avenida Central 742/;

const pick = async (page: Page, text: string) => {
  await field(page, 'Dirección').fill(text);
  await button(page, new RegExp(`${text}.*Chile`)).click();
};

/** The list of a member who has just saved their home. */
const openAddresses = async () => {
  const opened = await openApp({width: 320, height: 640});
  const {page, control} = opened;
  await signIn(page, 'bea');
  await page.getByRole('tab', {name: 'Perfil'}).click();
  await button(page, 'Mis Direcciones').click();
  await button(page, 'Agregar nueva dirección').click();
  await pick(page, 'Central');
  await page.getByRole('radio', {name: 'Mi Casa'}).click();
  await button(page, 'Guardar').click();
  await button(page, HOME).waitFor();
  await field(page, 'Dirección').waitFor({state: 'detached'});
  await control.forgetReceived();
  return opened;
};

/** Swipes again if the row stays closed, as it once did on a busy machine just after the form had closed. */
const deleteHome = async (page: Page) => {
  const remove = button(page, 'Borrar');
  await until(async () => {
    await swipe(page, await centreOf(button(page, HOME)), {x: -100});
    return remove.click({timeout: 2000}).then(
      () => true,
      () => false,
    );
  });
};

it('adds an address once it has a street number and a free kind', async () => {
  const {page, control} = await openAddresses();
  await button(page, 'Agregar nueva dirección').click();

  await pick(page, 'Sin Número');
  await page.getByText('Dirección completa requerida').waitFor();
  await page.getByRole('radio', {name: 'Otro'}).click();
  expect(await button(page, 'Guardar').isDisabled()).toBe(true);
  expect(await page.getByRole('radio', {name: 'Mi Casa', disabled: false}).count()).toBe(0);
  await pick(page, 'Norte');
  await field(page, 'Piso/Oficina').fill('4B');
  await button(page, 'Guardar').dblclick();

  await button(page, /^Otro.*Avenida Norte 100/).waitFor();
  expect(await control.received({method: 'POST', path: '/addresses'})).toMatchObject([
    {body: {kind: 'other', text_address: 'Avenida Norte 100', apartment_details: '4B', google_place_id: 'p2'}},
  ]);
});

it('edits an address, and keeps the form when saving fails', async () => {
  const {page, control} = await openAddresses();
  await control.force({method: 'PATCH', status: 500});
  await button(page, HOME).click();
  expect(await button(page, 'Guardar').isDisabled()).toBe(true);

  await pick(page, 'Poniente');
  await button(page, 'Guardar').click();
  await page.getByRole('dialog').getByRole('button').last().click();
  await button(page, 'Guardar').click();

  await button(page, /^Mi casa.*Avenida Poniente 400/).waitFor();
});

it('deletes an address by swiping, and brings its row back when that fails', async () => {
  const {page, control} = await openAddresses();
  await control.force({method: 'DELETE', status: 500});

  await deleteHome(page);
  await page.getByRole('dialog').getByRole('button').last().click();
  await deleteHome(page);

  await page.getByText('No tienes direcciones guardadas').waitFor();
});
