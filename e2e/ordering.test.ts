import type {Page} from 'playwright-core';

import {COUNTRIES, type CountryCode} from '../sandbox/countries';
import {lastVisitWithPizzaAndWater} from '../test/lastVisit';

import {openApp} from './app';
import {
  choosePaymentMethod,
  confirmButton,
  gatewayFrame,
  giveContactDetails,
  onGateway,
  openCheckout,
  orderPlaced,
} from './checkout';
import {installClock} from './clock';
import {button, card, field, section, tab} from './elements';
import {signIn} from './member';
import {openShop} from './shop';

interface Method {
  /** Its tile in the chooser. */
  tile: string | RegExp;
  /** Its name in the sandbox's order. */
  key: string;
  /** Fills in the dialog that comes last before the order. */
  giveDetails?: (page: Page) => Promise<void>;
  hasPage?: boolean;
}

const giveCard = async (page: Page) => {
  await field(page, 'Número en la tarjeta').fill('4111111111111111');
  await field(page, 'Vencimiento').fill('1240');
  await field(page, 'Código de seguridad').fill('123');
  await button(page, 'Guardar').click();
};

const giveSecurityCode = async (page: Page) => {
  await page.getByRole('dialog').getByRole('textbox').fill('123');
  await button(page, 'Continuar').click();
};

const givePayer = async (page: Page) => {
  await button(page, /Tipo de identificación/).click();
  await button(page, 'Cédula Identidad').click();
  await field(page, 'Número de identificación').fill('112345678');
  await button(page, /Completar Pedido/).click();
};

const METHODS = {
  cash: {tile: 'Efectivo', key: 'cash'},
  'a saved Ingenico card': {tile: /4242/, key: 'ingenico_payment'},
  'SINPE Móvil': {tile: 'Sinpe Móvil', key: 'sinpe_movil', giveDetails: givePayer},
  // The app posts a form to these.
  Webpay: {tile: 'Webpay', key: 'webpay_payment', hasPage: true},
  PayPal: {tile: 'PayPal', key: 'paypal', hasPage: true},
  // A plain URL.
  'a new Ingenico card': {tile: 'Tarjeta*', key: 'ingenico_payment', hasPage: true},
  // The back end returns the HTML of these pages.
  'a card with 3-D Secure': {tile: /0003/, key: 'ingenico_payment', hasPage: true},
  'a new PowerTranz card': {tile: 'Pago Online', key: 'powertranz', giveDetails: giveCard, hasPage: true},
  'a saved PowerTranz card': {tile: /4242/, key: 'powertranz', giveDetails: giveSecurityCode, hasPage: true},
  // The app's own page, with the gateway's card form.
  'Mercado Pago': {tile: /Débito y crédito/, key: 'mercado_pago', hasPage: true},
} satisfies Record<string, Method>;

const SPANISH = {
  noAddress: /Ingrese su dirección/,
  address: 'Dirección',
  start: 'Comenzar mi pedido',
  add: /^(Agregar|Añadir)\b.*\d/,
  received: 'Tu pedido ha sido recibido.',
  inOven: 'Tu pedido está en el horno.',
};

const PORTUGUESE: typeof SPANISH = {
  noAddress: /Digite seu endereço/,
  address: 'Morada',
  start: 'Começar meu pedido',
  add: /^Adicionar\b.*\d/,
  received: 'O teu pedido foi recebido',
  inOven: 'O teu pedido está no forno',
};

const CENTRAL_AMERICA: CountryCode[] = ['pa', 'cr', 'gt'];
const ASKS_FOR_CONSENT: CountryCode[] = ['es', 'pt'];

const GUEST = 'gil@sandbox.test';
const MEMBER = 'ana@sandbox.test';

const guestIn = (country: CountryCode) => {
  const {phoneCode, phoneLength} = COUNTRIES[country];
  return {email: GUEST, phone: `${phoneCode}9`.padEnd(phoneLength, '1')};
};

const textsOf = (country: CountryCode) => (country === 'pt' ? PORTUGUESE : SPANISH);

const enterAddress = async (page: Page, country: CountryCode) => {
  const texts = textsOf(country);
  await button(page, texts.noAddress).click();
  await field(page, texts.address).fill('Central 742');
  await button(page, /Central,? 742,/).click();
  if (CENTRAL_AMERICA.includes(country)) {
    await button(page, 'Establecer ubicación').click();
    await field(page, 'Nota de entrega (Obligatorio)').fill('Portón verde');
  }
  await button(page, texts.start).click();
};

const signInAndConfirmAddress = async (page: Page, country: CountryCode) => {
  await signIn(page, 'ana');
  await button(page, textsOf(country).start).click();
};

it.each<[CountryCode, 'guest' | 'member', keyof typeof METHODS]>([
  ['cl', 'guest', 'Mercado Pago'],
  ['cl', 'member', 'Webpay'],
  ['es', 'guest', 'a new Ingenico card'],
  ['es', 'member', 'a card with 3-D Secure'],
  ['pt', 'guest', 'PayPal'],
  ['pt', 'member', 'a saved Ingenico card'],
  ['pa', 'guest', 'a new PowerTranz card'],
  ['pa', 'member', 'cash'],
  ['cr', 'guest', 'SINPE Móvil'],
  ['cr', 'member', 'a saved PowerTranz card'],
  ['gt', 'guest', 'cash'],
  ['gt', 'member', 'a saved PowerTranz card'],
])('in %s, a %s orders a pizza on the first visit, pays with %s and follows it', async (country, customer, name) => {
  const {tile, key, giveDetails, hasPage}: Method = METHODS[name];
  const texts = textsOf(country);
  const isGuest = customer === 'guest';
  const {page, control} = await openApp({
    country,
    width: 320,
    height: 640,
    given: sandbox => sandbox.options({status_seconds: 0}),
  });

  await (isGuest ? enterAddress : signInAndConfirmAddress)(page, country);
  await section(page, 'Pizzas').click();
  await button(page, /^Pepperoni, /).click();
  await card(page, 'Pepperoni').getByRole('button', {name: texts.add}).click();

  await openCheckout(page);
  await choosePaymentMethod(page, tile);
  if (isGuest && ASKS_FOR_CONSENT.includes(country)) await page.getByRole('switch').click();
  const clock = await installClock(page);
  await confirmButton(page).click();
  if (isGuest) await giveContactDetails(page, guestIn(country));
  await giveDetails?.(page);
  const shownTotal = await page
    .getByRole('dialog')
    .getByText(/^Total:/)
    .innerText();
  if (hasPage) {
    await clock.skipUntil(gatewayFrame(page));
    await onGateway(page, 'pay').click();
  }

  await clock.skipUntil(orderPlaced(page));
  await orderPlaced(page).getByRole('button').click();
  await page.getByText(texts.received).waitFor();
  const [order] = await control.orders(isGuest ? GUEST : MEMBER);
  await control.advance(order!.id, {status: 'prepared'});
  await clock.skipUntil(page.getByText(texts.inOven));

  const payments = key === 'cash' ? 0 : 1;
  expect(await control.orders()).toMatchObject([
    {
      items: [{name: 'Pepperoni'}],
      user_address: expect.stringMatching(/Central,? 742/),
      payment_method: key,
      payments_started: payments,
      payments_taken: payments,
    },
  ]);
  const charged = (order!.total_price + order!.tip) * 10 ** COUNTRIES[country].decimals;
  expect(Math.round(charged)).toBe(Number(shownTotal.replace(/\D/g, '')));
  await tab(page, 'Inicio').click();
  await button(page, /^Carr(ito|inho): 0/).waitFor();
});

/** Collects what the app reports about purchases from now on. */
const hearPurchases = (page: Page) =>
  page.evaluateHandle(() => {
    const heard: string[] = [];
    window.addEventListener('report', event => {
      const {service, name} = (event as CustomEvent<{service: string; name: string}>).detail;
      if (/purchase|payment/i.test(name)) heard.push(`${service} ${name}`);
    });
    return heard;
  });

it('charges a guest once, after a refused payment and one that they gave up', async () => {
  const {page, control} = await openShop({storage: lastVisitWithPizzaAndWater()});
  const reports = await hearPurchases(page);
  await openCheckout(page);
  await choosePaymentMethod(page, 'Webpay');
  const clock = await installClock(page);
  const endOnGateway = async (link: 'refuse' | 'cancel' | 'pay') => {
    await clock.skipUntil(gatewayFrame(page));
    await onGateway(page, link).click();
    await gatewayFrame(page).waitFor({state: 'detached'});
  };

  await confirmButton(page).click();
  await giveContactDetails(page, guestIn('cl'));
  await endOnGateway('refuse');
  await page.getByRole('dialog').getByRole('button').last().click();
  await button(page, 'Volver a intentar').click();
  await confirmButton(page).click();
  await endOnGateway('cancel');

  await confirmButton(page).click();
  await endOnGateway('pay');
  await orderPlaced(page).getByRole('button').click();
  await page.getByText(SPANISH.received).waitFor();
  expect(await control.orders()).toMatchObject([
    {status: 'created', items: [{name: 'Pepperoni'}, {name: 'Agua'}], payments_taken: 1},
    {payments_taken: 0},
    {payments_taken: 0},
  ]);
  expect(await reports.jsonValue()).toEqual([
    'facebook purchase',
    'firebase add_payment_info',
    'firebase purchase',
    'pixie Purchase',
  ]);
});
