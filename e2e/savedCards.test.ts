import type {CountryCode} from '../sandbox/countries';
import {lastVisit} from '../test/lastVisit';

import {sandboxOf} from './app';
import {onGateway} from './checkout';
import {button, card, field, tab} from './elements';
import {rememberMember} from './memory';
import {openShop} from './shop';

/** Bea has seen the invitation at start-up often enough. */
const INVITATION_SEEN = {'@Share:shareWithFriends': JSON.stringify({2: 3})};

const openCards = async (country: CountryCode) => {
  const {origin} = await sandboxOf(country);
  const storage = {...lastVisit(country), ...INVITATION_SEEN, ...(await rememberMember(origin, country))};
  const opened = await openShop({country, storage});
  await tab(opened.page, 'Perfil').click();
  await button(opened.page, /tarjetas/i).click();
  return opened;
};

it("adds a card on the gateway's page in Chile, and deletes one", async () => {
  const {page, origin, control} = await openCards('cl');

  await button(page, 'Agregar Tarjeta').click();
  await onGateway(page, 'refuse').waitFor();
  // Only the frame itself is believed.
  await page.evaluate(url => window.postMessage({source: 'sandbox', url}, '*'), `${origin}/oneclick?error=false`);
  await onGateway(page, 'refuse').click();
  await page.getByText(/se rechazó el pago de verificación/).waitFor();
  await page.getByRole('dialog').getByRole('button').click();

  await control.forgetReceived();
  await button(page, 'Agregar Tarjeta').click();
  await onGateway(page, 'pay').click();
  await button(page, 'Visa ···· 1111').waitFor();
  expect(await control.received({method: 'GET', path: '/users/cards'})).toHaveLength(1);

  await button(page, 'Modificar').click();
  await button(page, 'Eliminar tarjeta Visa ···· 1111').click();
  await card(page, 'Eliminar tarjeta').getByRole('button', {name: 'Si, eliminar esta tarjeta'}).click();
  await button(page, 'Visa ···· 1111').waitFor({state: 'detached'});

  // The gateway's pages leave no steps in the browser's history.
  await page.evaluate(() => history.back());
  await button(page, 'Agregar Tarjeta').waitFor({state: 'detached'});
});

it('adds a card in a dialog in Guatemala, once for a double press', async () => {
  const {page, control} = await openCards('gt');

  await button(page, 'Agregar Tarjeta').click();
  await field(page, 'Número en la tarjeta').fill('4111111111111111');
  await button(page, 'Guardar').click();
  await page.getByText('Campo requerido').waitFor();
  expect(await field(page, 'Número en la tarjeta').inputValue()).toBe('4111 1111 1111 1111');

  await field(page, 'Vencimiento').fill('1230');
  await button(page, 'Guardar').evaluate((save: HTMLElement) => [save.click(), save.click()]);
  await button(page, 'Visa ···· 1111').waitFor();
  expect(await control.received({method: 'POST', path: '/users/cards/powertranz'})).toHaveLength(1);
});
