import type {Page} from 'playwright-core';

import {lastVisit, lastVisitWithPizzaAndWater} from '../test/lastVisit';

import {sandboxOf} from './app';
import {confirmButton, openCheckout, orderPlaced} from './checkout';
import {installClock} from './clock';
import {button, codeField, field, tab} from './elements';
import {rememberMember} from './memory';
import {openShop} from './shop';

/** Longer than most. */
const GUEST_EMAIL = 'gil.guest.de.las.pizzas.del.viernes@sandbox.test';

const toggle = (page: Page, name: RegExp) => page.getByRole('switch', {name}).click();

const signedInWithoutPhone = async () => rememberMember((await sandboxOf('cl')).origin, 'cl', 'sinfono');

const confirmCashOrder = async (session = {}, hasPasswordless = false) => {
  const storage = {...lastVisitWithPizzaAndWater(), '@Payment:paymentMethod': '"cash"', ...session};
  const opened = await openShop({
    storage,
    given: control =>
      Promise.all([control.remote({show_passwordless: hasPasswordless}), control.change('users', 3, {name: 'Li'})]),
  });
  const {page} = opened;
  await openCheckout(page);
  await confirmButton(page).click();
  await page.getByText('Necesitamos tus datos para realizar el pedido').waitFor();
  return {...opened, clock: await installClock(page)};
};

it("lets a guest correct a short phone and a member's e-mail, and then orders once", async () => {
  const {page, control, clock} = await confirmCashOrder();
  await field(page, 'Nombre').fill('Gil Guest ');
  await field(page, 'Email').fill('bea@sandbox.test');
  await field(page, 'Teléfono').fill('91111222');
  await button(page, 'CONTINUAR').click();
  await page.getByText('Formato incorrecto. Debe tener 11 números').waitFor();

  await field(page, 'Teléfono').fill('911112222');
  await toggle(page, /No deseo recibir correos/);
  await button(page, 'CONTINUAR').click();
  await button(page, 'Cambiar datos de contacto').click();
  await field(page, 'Email').fill(GUEST_EMAIL);
  await button(page, 'CONTINUAR').dblclick();

  await clock.skipUntil(orderPlaced(page));
  expect(await control.orders(GUEST_EMAIL)).toHaveLength(1);
  expect(await control.received({method: 'POST', path: '/users'})).toMatchObject([
    {},
    {body: {user: {name: 'Gil Guest', phone: '+56911112222', accept_poll: false, newsletter_subscription: true}}},
  ]);
});

it('asks a member only for the missing phone, even if their stored name is too short', async () => {
  const {page, control, clock} = await confirmCashOrder(await signedInWithoutPhone());
  expect(await field(page, 'Nombre').inputValue()).toBe('Li');
  expect(await field(page, 'Nombre').isEditable()).toBe(false);
  expect(await field(page, 'Email').isEditable()).toBe(false);
  await field(page, 'Teléfono').fill('911112222');
  await button(page, 'CONTINUAR').click();

  await clock.skipUntil(orderPlaced(page));
  expect(await control.received({method: 'POST', path: '/orders'})).toMatchObject([
    {body: {order: {user_phone: '+56911112222'}}},
  ]);
  expect(await control.received({path: '/users/update_me'})).toEqual([]);
});

describe('an incomplete profile', () => {
  const open = async () =>
    openShop({
      storage: {...lastVisit(), ...(await signedInWithoutPhone())},
      given: control => control.remote({show_passwordless: true}),
    });

  it('is saved only with the consent', async () => {
    const {page, control} = await open();
    await field(page, 'Teléfono').fill('911112222');
    await toggle(page, /Acepto las Políticas/);
    await button(page, 'Ingresar').click();
    await page.getByText('Debe aceptar las Políticas de Privacidad para registrarse').waitFor();

    await toggle(page, /Acepto las Políticas/);
    await button(page, 'Ingresar').click();
    await page.getByText('¡Un último paso!').waitFor({state: 'detached'});
    await page.getByText(/^¡Hola, Simón/).waitFor();
    expect(await control.received({path: '/users/update_me'})).toMatchObject([
      {body: {user: {phone: '+56911112222', privacy_policies: {accept: true}}}},
    ]);
  });

  it("begins with the member's own details, not with those typed as a guest before the sign-in", async () => {
    const {page, control} = await confirmCashOrder({}, true);
    await field(page, 'Nombre').fill('Gil Guest');
    await field(page, 'Email').fill('sinfono@sandbox.test');
    await field(page, 'Teléfono').fill('911112222');
    await button(page, 'CONTINUAR').click();
    await button(page, 'Iniciar sesión').click();
    await button(page, 'Continuar con email').click();
    await field(page, 'Email').last().fill('sinfono@sandbox.test');
    await button(page, 'Continuar').click();
    await codeField(page).waitFor();
    await codeField(page).fill(await control.readCode('sinfono@sandbox.test'));
    await button(page, 'Continuar').click();

    await page.getByText('¡Un último paso!').waitFor();
    expect(await field(page, 'Nombre').inputValue()).toBe('Li');
  });

  it('can be left by continuing as a guest', async () => {
    const {page} = await open();
    await button(page, 'Continuar como invitado').click();
    await page.getByText('¡Un último paso!').waitFor({state: 'detached'});
    await tab(page, 'Ingresar').waitFor();
  });
});
