import type {Page} from 'playwright-core';

import type {Control} from '../test/control';
import {lastVisit} from '../test/lastVisit';
import {until} from '../test/until';

import {openApp, sandboxOf} from './app';
import {button, field, section, tab} from './elements';
import {signIn} from './member';
import {rememberMember} from './memory';

const NO_ADDRESS = /Ingrese su dirección/;
const START = 'Comenzar mi pedido';

const search = (page: Page) => field(page, 'Dirección');

/** The menu's header, which names where the order goes. */
const header = (page: Page, text: RegExp) => button(page, text);

const pick = async (page: Page, place: string) => {
  await search(page).fill(place);
  await button(page, new RegExp(`${place}.*,`)).click();
};

const openAddressScreen = async (options?: Parameters<typeof openApp>[0]) => {
  const opened = await openApp({width: 320, height: 640, ...options});
  await header(opened.page, NO_ADDRESS).click();
  return opened;
};

const openAsMember = async (name: string) => {
  const storage = await rememberMember((await sandboxOf('cl')).origin, 'cl', name);
  return openApp({storage});
};

const orderTo = async (page: Page, place: string) => {
  await pick(page, place);
  await button(page, START).click();
  await header(page, new RegExp(`Delivery.*${place}`)).waitFor();
};

const storedStore = (page: Page) => page.evaluate(() => localStorage.getItem('@Delivery:qz_store'));

it("takes a visitor from the menu to their store's menu in two presses after typing, and remembers it", async () => {
  const {page, control} = await openAddressScreen();
  await pick(page, 'Central 742');
  await control.forgetReceived();
  await button(page, START).dblclick();
  await header(page, /35 min aprox.*Central 742/).waitFor();

  expect(await control.received({path: '/prices'})).toMatchObject([{query: {store_id: '11'}}]);
  await page.reload();
  await header(page, /35 min aprox.*Central 742/).waitFor();
});

it('confirms on the map and asks for a note in Guatemala, in four presses after typing', async () => {
  const {page} = await openAddressScreen({country: 'gt'});
  await pick(page, 'Central 742');
  await button(page, 'Establecer ubicación').click();
  const note = field(page, 'Nota de entrega (Obligatorio)');
  await note.click();
  expect(await button(page, START).isDisabled()).toBe(true);
  await note.fill('Portón verde');
  await button(page, START).click();

  await header(page, /Central 742/).waitFor();
});

it('takes somebody who continues as a guest to the menu in three presses after typing', async () => {
  const {page} = await openApp();
  // Sign-up offers this only to somebody who has just signed out.
  await signIn(page, 'bea');
  await page.getByRole('tab', {name: 'Perfil'}).click();
  await button(page, 'Salir de la cuenta').click();
  await button(page, 'Regístrate').click();
  await button(page, 'Continuar como invitado').click();
  await pick(page, 'Central 742');
  await button(page, 'Establecer ubicación').click();
  await button(page, START).click();

  await header(page, /35 min aprox.*Central 742/).waitFor();
});

it('has a member confirm the address in their record', async () => {
  const {page, control} = await openAsMember('ana');
  await button(page, START).click();

  await header(page, /Delivery.*Central 742/).waitFor();
  expect(await control.received({method: 'PATCH', path: '/addresses/201'})).toEqual([]);
});

it('has them confirm it after signing in too, and then lets them go on', async () => {
  const {page} = await openApp();
  await signIn(page, 'ana');
  await button(page, START).click();
  await tab(page, 'Perfil').click();

  await page.getByRole('heading', {name: 'Ana Prueba'}).waitFor();
});

it('saves the address when asked to, but only once the change has gone through', async () => {
  const {page, control} = await openAsMember('bea');
  const saved = () => control.received({method: 'POST', path: '/addresses'});
  await header(page, NO_ADDRESS).click();
  await pick(page, 'Oriente 300');
  await page.getByRole('checkbox', {name: 'Quiero guardar esta dirección'}).click();
  await control.force({path: '/prices', status: 500});
  await button(page, START).click();
  await page.getByText('Por favor intenta más tarde').waitFor();
  expect(await saved()).toEqual([]);

  await page.getByRole('alertdialog').or(page.getByRole('dialog')).getByRole('button').last().click();
  await button(page, START).click();
  await header(page, /Oriente 300/).waitFor();
  await until(async () => (await saved()).length);
  expect(await saved()).toMatchObject([{body: {text_address: 'Avenida Oriente 300', kind: 'home'}}]);
});

it('keeps the former store when the screen is left while another is being confirmed', async () => {
  const {page, control} = await openAddressScreen();
  await orderTo(page, 'Central 742');
  await control.change('stores', 14, {delivery_wait_time: 50});
  await header(page, /Central 742/).click();
  await pick(page, 'Oriente 300');

  let release = () => {};
  const held = new Promise<void>(resolve => (release = resolve));
  await page.route('**/prices?*', route => held.then(() => route.continue()));
  await button(page, START).click();
  await button(page, 'Cerrar').click();
  const response = page.waitForResponse(/prices\?store_id=14/);
  release();
  await (await response).finished();

  await header(page, /35 min aprox.*Central 742/).click();
  expect(await search(page).inputValue()).toBe('Avenida Central 742');
  expect(await storedStore(page)).toBe('11');
});

it('schedules an order at a store that is closed now', async () => {
  const {page} = await openAddressScreen();
  await pick(page, 'Norte 100');
  await page.getByText('Debes elegir una hora de entrega para continuar').waitFor();
  expect(await button(page, START).isDisabled()).toBe(true);
  await button(page, 'Elige una hora').click();
  await button(page, 'Confirmar').click();
  await button(page, START).click();

  await header(page, /\d\d:\d\d - \d\d:\d\d.*Norte 100/).waitFor();
});

it('leads on from a closed store and from an address that nobody serves, to a pick-up point', async () => {
  const {page} = await openAddressScreen();
  await pick(page, 'Sur 200');
  await page.getByText('La Tienda Sur se encuentra cerrada.').waitFor();
  await pick(page, 'Lejana 500');
  await button(page, 'Intenta con otra dirección').click();
  await pick(page, 'Poniente 400');
  await page.getByRole('radio', {name: /Parque Poniente/}).click();
  await button(page, START).click();

  await header(page, /Retiro en espacio público.*Parque Poniente/).waitFor();
});

it('lets the customer choose again when their store is gone at the next start', async () => {
  const {page, control} = await openAddressScreen();
  await pick(page, 'Central 742');
  await page.getByRole('tab', {name: 'Retiro en punto'}).click();
  await page.getByRole('radio', {name: /2\. Plaza/}).click();
  await button(page, START).click();
  await header(page, /Recoger en Local.*Plaza/).waitFor();

  await control.change('stores', 17, {gone: true});
  await page.reload();
  await header(page, /Seleccione una tienda/).click();
  await button(page, START).click();

  await header(page, /Recoger en Local.*Centro/).waitFor();
});

it("asks for the store before opening a product when the saved one can't be loaded", async () => {
  const member = await rememberMember((await sandboxOf('cl')).origin, 'cl');
  const given = (control: Control) => control.force({path: '/stores/11', status: 404});
  const {page} = await openApp({storage: {...lastVisit(), ...member}, given});
  await button(page, 'Comenzar pedido').waitFor();
  await section(page, 'Postres').click();
  await page.getByText('Brownie', {exact: true}).click();
  await button(page, START).click();

  await page.getByRole('dialog', {name: 'Brownie'}).waitFor();
});

it('shows the menu that a confirmed address has loaded, although the first one failed', async () => {
  const {page} = await openApp({storage: lastVisit(), given: control => control.force({path: '/prices', status: 500})});
  await page.getByText('Sin conexión').waitFor();
  await header(page, /Central 742/).click();
  await button(page, START).click();

  await section(page, 'Postres').waitFor();
});

it('opens on a good address without showing for a moment that no store is near', async () => {
  const {page} = await openApp({storage: lastVisit()});
  // Some browsers load no screen ahead. Its first render then comes too late to hear of its own request.
  await page.addInitScript('delete window.requestIdleCallback');
  await page.reload();
  const address = button(page, /Central 742/);
  await address.waitFor();
  await page.evaluate(() => {
    const check = () => document.body.textContent.includes('No encontramos') && (document.title = 'No encontramos');
    new MutationObserver(check).observe(document.body, {childList: true, subtree: true});
  });

  await address.click();
  await page.getByText('Desde Tienda Centro').waitFor();

  expect(await page.title()).not.toBe('No encontramos');
});
