import type {Page} from 'playwright-core';

import {PASSWORD} from '../sandbox/seed/accounts';

import {openApp} from './app';
import {button, codeField, field, tab} from './elements';
import {signIn} from './member';
import {openRoute} from './openRoute';

/** Bea's own data, on a small phone. */
const openAccount = async ({birthdate}: {birthdate: string | null}) => {
  const opened = await openApp({
    width: 320,
    height: 640,
    given: control => control.change('users', 2, {birthdate}),
  });
  const {page, control, origin} = opened;
  await signIn(page, 'bea');
  await tab(page, 'Perfil').click();
  await button(page, 'Configurar cuenta').click();
  await page.getByRole('heading', {name: 'Mis datos'}).waitFor();

  /** The whole record that the back end has of her. */
  const readUser = async () => {
    const calls = await control.received({path: '/users/me'});
    const authorization = String(calls.at(-1)!.headers.authorization);
    const response = await fetch(`${origin}/cl/api/v1/users/me`, {headers: {authorization}});
    expect(response.status).toBe(200);
    return (await response.json()) as object;
  };
  return {...opened, readUser};
};

const consent = (page: Page, name: RegExp) => page.getByRole('switch', {name});

it('saves what a member adds and changes, and nothing else', async () => {
  const {page, control, readUser} = await openAccount({birthdate: null});
  const before = await readUser();
  await consent(page, /^Acepto recibir/).click();
  await field(page, 'RUT (Opcional)').fill('12.345.678-9');
  await button(page, 'Guardar').click();
  await page.getByText('Campo requerido').waitFor();
  await page.getByText('Número de Identicación no valido').waitFor();

  await button(page, /^Fecha de nacimiento/).click();
  await page.locator('input[type=date]').fill('1987-11-05');
  await button(page, 'Confirmar').click();
  await field(page, 'RUT (Opcional)').fill('12.345.678-5');
  await button(page, 'Guardar').dblclick();
  await tab(page, 'Perfil', true).waitFor();

  const saved = {birthdate: '1987-11-05', id_number: '12.345.678-5', subscription: false};
  expect(await readUser()).toEqual({...before, ...saved});
  expect(await control.received({path: '/users/update_me'})).toHaveLength(1);

  await button(page, 'Configurar cuenta').click();
  expect(await field(page, 'Fecha de nacimiento').inputValue()).toBe('05/11/1987');
  expect(await field(page, 'RUT (Opcional)').isEditable()).toBe(false);
  expect(await consent(page, /^Acepto recibir/).isChecked()).toBe(false);
});

it('keeps a consent withdrawn when the account is opened again before that has been saved', async () => {
  const {page, control, readUser} = await openAccount({birthdate: '1987-11-05'});
  await control.force({path: '/users/update_me', delay_ms: 2000});
  await consent(page, /^Acepto recibir/).click();
  await button(page, 'Guardar').click();
  await button(page, 'Volver').click();
  await button(page, 'Configurar cuenta').click();

  expect(await consent(page, /^Acepto recibir/).isChecked()).toBe(false);
  await consent(page, /^No deseo recibir/).click();
  await button(page, 'Guardar').click();
  await tab(page, 'Perfil', true).waitFor();
  expect(await readUser()).toMatchObject({subscription: false, accept_poll: true});
});

it('changes the phone for the password, and shows the new one beside what has yet to be saved', async () => {
  const {page, readUser} = await openAccount({birthdate: null});
  const before = await readUser();
  await consent(page, /^No deseo recibir/).click();
  await button(page, 'Cambiar Teléfono').click();
  await field(page, 'Teléfono').last().fill('987654321');
  await field(page, 'Contraseña').fill('Otra-123');
  await page.keyboard.press('Enter');
  await page.getByText('Contraseña incorrecta').waitFor();

  await field(page, 'Contraseña').fill(PASSWORD);
  await button(page, 'Guardar').last().click();

  await page.getByRole('heading', {name: 'Mis datos'}).waitFor();
  expect(await field(page, 'Teléfono').inputValue()).toBe('+56987654321');
  // What was changed before is still there to be saved.
  expect(await consent(page, /^No deseo recibir/).isChecked()).toBe(false);
  expect(await readUser()).toEqual({...before, phone: '+56987654321'});
});

it('sends the code for a new password, or says why not', async () => {
  const {page, control} = await openAccount({birthdate: null});
  await control.force({service: 'identity', drop: true});
  await button(page, 'Cambiar Contraseña').click();
  await page.getByText('Verifique su conexión a internet').waitFor();
  await button(page, 'Volver').last().click();

  await button(page, 'Cambiar Contraseña').click();
  await codeField(page).fill(await control.readCode('bea@sandbox.test'));
  await page.keyboard.type('Nueva-456');
  await page.keyboard.press('Enter');
  await page.getByText('Tu contraseña ha sido cambiada con éxito').waitFor();
});

it('takes a new password for the current one', async () => {
  const {page} = await openAccount({birthdate: null});
  await openRoute(page, 'PasswordConfiguration');
  await field(page, 'Contraseña actual').fill('Otra-123');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Nueva-456');
  await page.keyboard.press('Enter');
  await page.getByText('Contraseña inválida').waitFor();

  await field(page, 'Contraseña actual').fill(PASSWORD);
  await button(page, 'Guardar').last().click();

  await page.getByRole('heading', {name: 'Mis datos'}).waitFor();
});
