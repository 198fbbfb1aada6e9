import type {Page} from 'playwright-core';

import {PASSWORD} from '../sandbox/seed/accounts';
import {lastVisit} from '../test/lastVisit';

import {openApp, sandboxOf} from './app';
import {button, field, tab} from './elements';
import {rememberMember} from './memory';

const EMAIL = 'bea@sandbox.test';

const email = (page: Page) => field(page, 'Email');
const password = (page: Page) => field(page, 'Contraseña');

const openLogin = async () => {
  const opened = await openApp({width: 320});
  await opened.page.getByRole('tab', {name: 'Ingresar'}).click();
  await email(opened.page).waitFor();
  return opened;
};

const signIn = async (page: Page, name: string, secret: string) => {
  await email(page).fill(name);
  await password(page).fill(secret);
  await button(page, 'Ingresar').click();
};

const untilSignedIn = (page: Page) => page.getByRole('tab', {name: 'Perfil'}).waitFor();

it('signs in by keyboard alone, once, and neither sends nor stores the password', async () => {
  const {page, control} = await openLogin();
  // By these names password managers know what to fill in.
  expect(await email(page).getAttribute('autocomplete')).toBe('username');
  expect(await password(page).getAttribute('autocomplete')).toBe('current-password');

  await email(page).focus();
  await page.keyboard.type(`${EMAIL} `);
  await page.keyboard.press('Enter');
  await page.keyboard.type(PASSWORD);
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await untilSignedIn(page);

  expect(await control.received({path: '/legacy_users/retrieve_data'})).toHaveLength(1);
  expect(JSON.stringify(await control.received())).not.toContain(PASSWORD);
  expect(await page.evaluate(() => JSON.stringify({...localStorage, ...sessionStorage}))).not.toContain(PASSWORD);
});

it('says that e-mail or password are wrong, and accepts the next try', async () => {
  const {page} = await openLogin();

  await signIn(page, EMAIL, 'Otra-456');
  await page.getByText('Email y/o contraseña incorrecta').waitFor();
  // A screen reader announces the message, because it describes the focused field.
  const heard = await page.evaluate(() => {
    const field = document.activeElement;
    return document.getElementById(field?.getAttribute('aria-describedby') ?? '')?.textContent;
  });
  expect(heard).toBe('Email y/o contraseña incorrecta');
  expect(await email(page).inputValue()).toBe(EMAIL);

  await page.keyboard.press('Control+A');
  await page.keyboard.type('P');
  await page.getByText('Email y/o contraseña incorrecta').waitFor({state: 'detached'});
  await page.keyboard.type(PASSWORD.slice(1));
  await page.keyboard.press('Enter');
  await untilSignedIn(page);
});

it.each([
  ['the phone is offline', {drop: true}, '/legacy_users/retrieve_data', /conexión/],
  ['loading the profile fails', {status: 500}, '/users/me', /error en el servidor/],
])('says so when %s, and signs in later', async (_name, response, path, message) => {
  const {page, control} = await openLogin();
  await control.force({path, ...response});

  await signIn(page, EMAIL, PASSWORD);
  const dialog = page.getByRole('dialog').filter({hasText: message});
  await dialog.getByRole('button').last().click();
  await dialog.waitFor({state: 'detached'});

  await button(page, 'Ingresar').click();
  await untilSignedIn(page);
});

it('redirects a legacy account to the sign-up, with what was typed', async () => {
  const {page} = await openLogin();

  await signIn(page, 'antiguo@sandbox.test', PASSWORD);
  await button(page, 'Vincular cuenta').click();

  const signUp = field(page, 'Teléfono');
  await signUp.waitFor();
  expect(await email(page).last().inputValue()).toBe('antiguo@sandbox.test');
  expect(await password(page).last().inputValue()).toBe(PASSWORD);
});

describe('through a provider', () => {
  const openProvider = async () => {
    const {page, control} = await openLogin();
    const opened = page.waitForEvent('popup');
    await button(page, 'Continuar con Google').dblclick();
    return {page, control, provider: await opened};
  };

  it('signs a new customer in', async () => {
    const {page, provider} = await openProvider();
    expect(page.context().pages()).toHaveLength(2);

    await provider.locator('#new').click();

    await untilSignedIn(page);
    expect(provider.isClosed()).toBe(true);
  });

  it('tells a customer who declines to try again', async () => {
    const {page, provider} = await openProvider();

    await provider.locator('#refuse').click();

    const alert = page.getByRole('alertdialog', {name: 'Hubo un error al iniciar sesión'});
    await alert.getByText('Vuelve a intentarlo').waitFor();
    await alert.getByRole('button').click();
    await button(page, 'Ingresar').click({trial: true});
  });
});

it('leads a member whose session has ended back to where they were', async () => {
  const {origin} = await sandboxOf('cl');
  const storage = {...lastVisit(), ...(await rememberMember(origin, 'cl', 'ana'))};
  const {page, control} = await openApp({storage, width: 320, height: 640});
  await page.getByRole('tab', {name: 'Perfil'}).click();
  await control.force({path: '/addresses', error: 1021});
  await button(page, 'Mis Direcciones').click();
  await page.getByText(/^Tu sesión ha terminado/).waitFor();

  await button(page, 'Iniciar Sesión').click();
  await signIn(page, 'ana@sandbox.test', PASSWORD);

  await button(page, /^Mi casa/).waitFor();
  await button(page, /^Mi casa/).click();
  await field(page, 'Piso/Oficina').fill('9Z');
  await control.force({path: '/addresses/201', error: 1021});
  await button(page, 'Guardar').click();
  await page
    .getByRole('dialog')
    .getByText(/^Tu sesión ha terminado/)
    .waitFor();
  await button(page, 'Iniciar Sesión').click();
  await signIn(page, 'ana@sandbox.test', PASSWORD);

  await button(page, 'Guardar').click();
  await field(page, 'Piso/Oficina').waitFor({state: 'detached'});
  const [, saved] = await control.received({method: 'PATCH', path: '/addresses/201'});
  expect(JSON.stringify(saved?.body)).toContain('9Z');
});

it.each(['Cerrar', 'Continuar como invitado'])('goes back to the menu with "%s"', async name => {
  const {page} = await openLogin();

  await button(page, name).click();

  await email(page).waitFor({state: 'detached'});
  await tab(page, 'Inicio', true).click({trial: true});
});
