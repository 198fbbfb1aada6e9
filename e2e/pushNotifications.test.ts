import type {Page} from 'playwright-core';

import {lastVisitWithPizzaAndWater} from '../test/lastVisit';

import {sandboxOf} from './app';
import {choosePaymentMethod, confirmButton, gatewayFrame, onGateway, openCheckout, orderPlaced} from './checkout';
import {installClock} from './clock';
import {button, card, tab} from './elements';
import {rememberMember} from './memory';
import {openShop} from './shop';

const push = (page: Page, notification: object) =>
  page.evaluate(detail => void window.dispatchEvent(new CustomEvent('push', {detail})), notification);

/** The customer opens the notification. */
const open = (page: Page, notification: object) => push(page, {id: 'one', userInteraction: true, ...notification});

const openAsAna = async () => {
  const {origin, control} = await sandboxOf('cl');
  await control.options({status_seconds: 3600});
  const opened = await openShop({
    storage: {...lastVisitWithPizzaAndWater(), ...(await rememberMember(origin, 'cl', 'ana'))},
  });
  await tab(opened.page, 'Perfil').waitFor();
  return opened;
};

it('shows an order as soon as its notification arrives, and the menu when it is opened', async () => {
  const {page, control} = await openAsAna();
  await tab(page, 'Perfil').click();
  await control.placeOrder();

  await push(page, {id: 'one', type: 'tracking', status: 'created'});
  await tab(page, 'Pedidos, 1').waitFor();
  await tab(page, 'Perfil', true).waitFor();

  await open(page, {type: 'tracking'});
  await tab(page, 'Inicio', true).waitFor();
});

it('takes a customer with a forgotten cart back to the menu, and closes the dialog that an advertisement interrupts', async () => {
  const {page} = await openAsAna();
  await tab(page, 'Perfil').click();
  await open(page, {message: 'No te olvides de los productos en el carrito'});
  await tab(page, 'Inicio', true).waitFor();

  await button(page, /Tu Último pedido/).click();
  const repeat = button(page, 'Repetir pedido');
  await repeat.waitFor();
  await open(page, {type: 'marketing'});
  await repeat.waitFor({state: 'detached'});
});

it('opens the survey of a notification, but only after a payment', async () => {
  const {page, origin} = await openAsAna();
  const survey = card(page, 'Encuesta de satisfacción');
  const invitation = {type: 'nps', url: `${origin}/cl/pages/nps`};
  await open(page, invitation);
  const frame = survey.locator('iframe').contentFrame();
  await frame.getByRole('link', {name: '9'}).click();
  await frame.getByText('¡Gracias por responder!').waitFor();
  await button(page, 'Cerrar').click();
  await survey.waitFor({state: 'detached'});

  const clock = await installClock(page);
  await openCheckout(page);
  await choosePaymentMethod(page, 'Webpay');
  await confirmButton(page).click();
  await clock.skipUntil(gatewayFrame(page));
  await open(page, invitation);
  await clock.skip(2000);
  await onGateway(page, 'pay').click();
  await clock.skipUntil(orderPlaced(page));
  await button(page, 'Cerrar').click();
  await clock.skipUntil(survey);
});
