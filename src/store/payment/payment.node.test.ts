import type {CountryCode} from '@/config/country';
import type {ForcedResponse} from '@sandbox/country';
import {PASSWORD} from '@sandbox/seed/accounts';
import {slotIn} from '@test/businessHours';
import {giftCard, pizza, product} from '@test/cartLines';
import {withClock} from '@test/clock';
import {openGatewayPage} from '@test/gatewayPage';
import {rawAction} from '@test/rawAction';
import {getOpenScreens, keepGuest, keepMember} from '@test/session';
import {until} from '@test/until';
import {withApp} from '@test/withApp';
import {ADDRESS} from '@test/withCart';

import type {SimpleDialogContent} from '../dialog/simple';
import {findRouteByName} from '../nav/model';

const [MEDIUM_PIZZA, FAMILY_PIZZA, COLA, WATER] = [1101, 1103, 2202, 221];
// Ana's saved cards.
const [GOOD_CARD, SECURE_CARD, DECLINED_CARD] = [401, 402, 403];
const JOB = '/orders_job';
const LAST_ORDER = '/orders/last';
const PAYMENTS = '/orders/*/payments/*';

const TOMORROW = slotIn(1);
const MENU = 'Home > Menu';
const ORDERS = ['Home > Orders > ActiveOrders'];
const CHECKOUT = [MENU, 'Cart'];
const PAGE = [...CHECKOUT, 'OnlinePayment'];

const load = () => ({
  pages: require('./gatewayPages') as typeof import('./gatewayPages'),
  analytics: require('@/platform/analytics') as typeof import('@/platform/analytics'),
  monitoring: require('@/platform/monitoring') as typeof import('@/platform/monitoring'),
  cartService: require('../cart/service') as typeof import('../cart/service'),
  setUp: require('../apiSetup') as typeof import('../apiSetup'),
  catalogue: require('../dialog/catalogue') as typeof import('../dialog/catalogue'),
});

const clock = withClock();
let app: Awaited<ReturnType<typeof withApp<ReturnType<typeof load>>>>;
let orderId: number;

afterEach(() => app.close());

const state = () => app.store.getState();
const screens = () => getOpenScreens(state().nav);
const force = (path: string, response: Partial<ForcedResponse>) => app.control.force({path, ...response});
const count = async (path: string) => (await app.control.received({path})).length;
const sentPayment = async () =>
  (await app.control.received({method: 'POST'})).findLast(({path}) => /payments/.test(path));

const chooseStore = async () => {
  const {auth, delivery} = app.creators;
  await app.store.dispatch(delivery.setStoreFromLinkParams(11));
  await app.store.dispatch(delivery.setDeliveryType('qz_delivery'));
  await app.store.dispatch(auth.setActiveAddress(ADDRESS));
};

const noteNewOrder = (totalPrice: number) =>
  app.store.dispatch(rawAction('@@ORDER/CREATE_ORDER_SUCCESS', 'newOrder', {totalPrice, items: []}));

/** The customer is on the checkout with a full cart, and the order has just been created. */
const checkOut = async (country: CountryCode, method: string, {isGuest = false, coupon = ''} = {}) => {
  app = await withApp(country, load);
  const {store, creators, control, auth} = app;
  const {dispatch} = store;
  await control.options({latency_ms: 0, status_seconds: 0});
  await (isGuest ? keepGuest : keepMember)(auth.authService);
  await dispatch(creators.auth.getUserInfo());
  await chooseStore();
  if (coupon) dispatch(creators.cart.setCouponFromQrCode(coupon));
  await dispatch(creators.cart.replaceCartItems([pizza(FAMILY_PIZZA), product(COLA)]));
  dispatch(creators.payment.updatePaymentMethod(method));
  dispatch(creators.nav.reset('Home'));
  dispatch(creators.nav.navigate('Cart'));
  dispatch(creators.cart.orderLoading());
  dispatch(creators.dialog.showDialog(app.catalogue.getDialog('loading')));
  const kind = method === 'cash' || method === 'credit' ? 'cash' : 'online';
  ({id: orderId} = await control.placeOrder({payment_method: kind, ...(isGuest && {email: 'gus@sandbox.test'})}));
  noteNewOrder(12);
  clock.run();
};

const start = (extra = '123') => app.store.dispatch(app.creators.payment.startPayment(orderId, extra));
const confirm = (data: unknown) => app.store.dispatch(app.creators.payment.confirmOnlinePayment(data, orderId));

/** Loads the page as the web view would and follows one of its links. The result reports the return to the app. */
const pressOnPage = async (link: string) => {
  const {paymentMethod, onlinePayment} = state().payment;
  const gateway = app.pages.getGatewayPage(paymentMethod)!;
  const htmlForm = findRouteByName(state().nav, 'OnlinePayment')!.params!.htmlForm as string | undefined;
  const follow = await openGatewayPage(htmlForm ? {html: htmlForm} : gateway.source!(onlinePayment!));
  const url = await follow(link);

  return async () => {
    if (gateway.isSuccesfullPayment(url)) await confirm(gateway.confirmData(url));
    else await app.store.dispatch(app.creators.payment.cancelOnlinePayment(app.pages.getReturnAction(url)!, orderId));
  };
};

const startAndPress = async (link: string) => {
  await start();
  return pressOnPage(link);
};

/** What the customer is left with, and how often they were charged. */
const outcome = async () => {
  // A paid order's payment ends with the reloaded list.
  const isPaid = state().dialog.dialogs[0]?.dialogType === 'orderCreated';
  if (isPaid) await until(() => state().payment.paymentProcessingIds.length === 0);
  const {cart, dialog, payment} = state();
  const {message, responseError} = dialog.dialogs[0]?.dialogContent ?? {};
  return {
    dialog: message ?? responseError ?? dialog.dialogs[0]?.dialogType,
    screens: screens(),
    hasCart: cart.prices.items.length > 0,
    isBusy: cart.loadingOrder || payment.paymentProcessingIds.length > 0,
    charges: (await app.control.orders()).find(({id}) => id === orderId)!.payments_taken,
  };
};

const PAID = {dialog: 'orderCreated', screens: ORDERS, hasCart: false, isBusy: false, charges: 1};
const GIVEN_UP = {dialog: undefined, screens: CHECKOUT, hasCart: true, isBusy: false, charges: 0};
const failed = (name: string, on: string[]) => ({...GIVEN_UP, dialog: expect.stringMatching(` ${name}$`), screens: on});

describe.each<[CountryCode, string, string, string[]]>([
  ['cl', 'webpay', 'Webpay', ORDERS],
  ['cl', 'apple_pay', 'Apple Pay', ORDERS],
  ['es', 'paypal', 'Paypal', ORDERS],
  ['es', 'bizum', 'Bizum', ORDERS],
  ['es', 'apple_pay', 'Apple Pay', ORDERS],
  ['es', 'direct_click_to_pay', 'Direct Click To Pay', ORDERS],
  ['es', 'direct_click_to_pay_edenred', 'Direct Click To Pay Edenred', ORDERS],
  ['es', 'direct_click_to_pay_sodexo', 'Direct Click To Pay Sodexo', ORDERS],
  ['es', 'sodexo', 'Sodexo', ORDERS],
  ['es', 'ingenico', 'Ingenico', CHECKOUT],
  ['es', `ingenico${SECURE_CARD}`, 'Ingenico', CHECKOUT],
  ['pt', 'paypal', 'Paypal', ORDERS],
  ['pt', 'direct_click_to_pay', 'Direct Click To Pay', ORDERS],
  ['pt', 'ingenico', 'Ingenico', CHECKOUT],
  ['pt', `ingenico${SECURE_CARD}`, 'Ingenico', CHECKOUT],
  ['pa', `powertranz${GOOD_CARD}`, 'Powertranz', ORDERS],
  ['cr', `powertranz${GOOD_CARD}`, 'Powertranz', ORDERS],
  ['gt', `powertranz${GOOD_CARD}`, 'Powertranz', ORDERS],
])('on the gateway page in %s with %s', (country, method, name, afterRefusal) => {
  it.each([
    ['pay', PAID],
    ['refuse', failed(name, afterRefusal)],
    ['cancel', GIVEN_UP],
  ])('the customer can %s', async (link, expected) => {
    await checkOut(country, method);
    await start();
    expect(await outcome()).toEqual({...GIVEN_UP, screens: PAGE, isBusy: true});
    expect(state().cart.loadingOrder).toBe(false);

    const report = await pressOnPage(link);
    await report();

    expect(await outcome()).toEqual(expected);
  });
});

it.each<[CountryCode, string, string, object]>([
  ['cl', `oneclick${GOOD_CARD}`, '', PAID],
  ['cl', `oneclick${DECLINED_CARD}`, '', failed('Oneclick', CHECKOUT)],
  ['es', `ingenico${GOOD_CARD}`, '', PAID],
  ['es', `ingenico${DECLINED_CARD}`, '', {...GIVEN_UP, dialog: 'insufficient_funds', screens: ORDERS}],
  ['pt', `ingenico${GOOD_CARD}`, '', PAID],
  ['pt', `ingenico${DECLINED_CARD}`, '', {...GIVEN_UP, dialog: 'insufficient_funds', screens: ORDERS}],
  ['cr', 'sinpe_movil', '112345678', PAID],
  [
    'cr',
    'sinpe_movil',
    '112340002',
    {...failed('', CHECKOUT), dialog: expect.stringMatching(/ Sinpe Movil\. Si ya hiciste el SINPE, no transfieras/)},
  ],
  ['cl', 'voucher', '', failed('Voucher', CHECKOUT)],
])('ends a payment without a page in %s with %s %s', async (country, method, extra, expected) => {
  await checkOut(country, method);
  await start(extra);
  expect(await outcome()).toEqual(expected);
});

it("doesn't show a paid order as unpaid while the list is out of date", async () => {
  await checkOut('cl', 'webpay');
  const report = await startAndPress('pay');
  await until(() => state().order.activeOrders.length);
  await force('/orders/active', {status: 500});

  await report();
  await until(() => state().order.activeOrdersError);

  expect(state().order.activeOrders).toMatchObject([{status: 'pending_online_payment'}]);
  expect(state().payment.paymentProcessingIds).toEqual([orderId]);
  expect(state().cart.loadingOrder).toBe(false);

  await app.store.dispatch(app.creators.order.getActiveOrders({silent: true}));
  expect(state().order.activeOrders).toMatchObject([{status: 'created'}]);
  expect(state().payment.paymentProcessingIds).toEqual([]);
});

it('shows no empty list while the order that a saved card has paid is still to load', async () => {
  await checkOut('cl', `oneclick${GOOD_CARD}`);
  await force('/orders/active', {delay_ms: 300});
  await start();
  expect(state()).toMatchObject({order: {activeOrdersLoading: true}, payment: {paymentProcessingIds: [orderId]}});

  await until(() => state().order.activeOrders.length);
  await until(() => state().payment.paymentProcessingIds.length === 0);
});

describe('an order that is paid at the door', () => {
  const ORDERED = {...GIVEN_UP, dialog: 'orderCreated'};

  it.each<[CountryCode, string, string, object]>([
    ['cl', 'cash', '', ORDERED],
    ['gt', 'credit', '', ORDERED],
    ['es', `ingenico${GOOD_CARD}`, 'GRATIS', ORDERED],
    ['cl', 'webpay', 'GRATIS', {...PAID, charges: 0}],
  ])('or is free needs no request: %s, %s %s', async (country, method, coupon, expected) => {
    await checkOut(country, method, {coupon});
    await start();

    expect(await outcome()).toEqual(expected);
    expect(await sentPayment()).toBeUndefined();
    expect(await app.cartService.getCart()).toBeNull();
  });

  it.each([
    ['closed', () => app.creators.dialog.closeDialog()],
    ['replaced', () => app.creators.dialog.showDialog(app.catalogue.getDialog('loading'))],
  ])('leaves the cart when its dialog is %s without a press', async (_how, dismiss) => {
    await checkOut('cl', 'cash');
    await start();
    app.store.dispatch(dismiss());
    expect(await outcome()).toMatchObject({hasCart: false, screens: ORDERS});
  });
});

it.each<CountryCode>(['pa', 'cr', 'gt'])("sends a guest's card once and forgets it in %s", async country => {
  await checkOut(country, 'powertranz', {isGuest: true});
  app.store.dispatch(app.creators.payment.guestCardDetails({cardNumber: '4111 1111 1111 1111', expiryDate: '3512'}));

  const report = await startAndPress('pay');
  expect(JSON.stringify(state())).not.toContain('4111111');
  await report();

  expect((await sentPayment())!.body).toEqual({card_number: '4111111111111111', expiration: '3512', cvc: '123'});
  expect(await outcome()).toEqual(PAID);
});

it.each([
  ['ingenico', {create_card: false, ingenico_parameters: {browser_language: 'es'}}],
  [`ingenico${GOOD_CARD}`, {card_id: String(GOOD_CARD), ingenico_parameters: {browser_language: 'es'}}],
  ['direct_click_to_pay', {device: {browserData: {colorDepth: 24}}}],
])('describes the browser to the bank, which may ask for it before it charges a card: %s', async (method, body) => {
  await checkOut('es', method);
  await start();
  expect(await sentPayment()).toMatchObject({body});
});

it('selects the card that Ingenico has saved', async () => {
  await checkOut('es', 'ingenico');
  app.store.dispatch(app.creators.payment.tokenizeCard(true));
  const report = await startAndPress('pay');
  await report();

  await until(() => state().payment.paymentMethod !== 'ingenico');
  expect(state().auth.cards).toHaveLength(4);
  expect(state().payment).toMatchObject({paymentMethod: `ingenico${state().auth.cards[3]!.id}`, tokenizeCard: false});
});

it.each<[CountryCode, string]>([
  ['cl', 'oneclick'],
  ['es', 'ingenico'],
  ['pa', 'powertranz'],
])('offers no card again that has failed because another device has deleted it, in %s', async (country, gateway) => {
  await checkOut(country, `${gateway}${GOOD_CARD}`);
  await until(() => state().auth.cards.length === 3);
  await app.auth.authService.deleteCard(GOOD_CARD);
  await start();

  await until(() => state().payment.paymentMethod === null);
  expect(state().auth.cards.map(({id}) => id)).toEqual([SECURE_CARD, DECLINED_CARD]);
});

describe('Mercado Pago', () => {
  it.each([
    ['450995', '450995'],
    ['PIZZA10', ''],
  ])("limits the cards only for a campaign's coupon: %s", async (coupon, bin) => {
    await checkOut('cl', 'mercado_pago', {coupon});
    await start();
    expect(state().payment.onlinePayment).toEqual({amount: state().cart.prices.total, bin});
  });

  it('takes one submission at a time, and another card after a refusal', async () => {
    await checkOut('cl', 'mercado_pago');
    await start();

    await Promise.all([confirm({token: 'card-0002'}), confirm({token: 'card-4242'})]);
    expect(await outcome()).toEqual(failed('Mercado Pago', PAGE));

    await confirm({token: 'card-4242'});
    await confirm({token: 'card-4242'});
    expect(await outcome()).toEqual(PAID);
    expect(await app.control.orders()).toMatchObject([{payments_started: 2}]);
  });

  it('lets the customer order anew if the order was cancelled while they filled in the form', async () => {
    await checkOut('cl', 'mercado_pago');
    await start();
    await app.control.advance(orderId, {status: 'canceled'});
    await confirm({token: 'card-4242'});
    expect(await outcome()).toEqual({...GIVEN_UP, dialog: 'Tu pedido fue cancelado'});
  });

  it("charges the second card once, although the order's record still tells of the refused one", async () => {
    await checkOut('cl', 'mercado_pago');
    await start();
    await confirm({token: 'card-0002'});

    await force(LAST_ORDER, {body: {id: orderId, status: 'payment_failed', payment_status: 'unauthorized'}, times: 2});
    await confirm({token: 'card-4242'});
    expect(await outcome()).toEqual(PAID);
  });
});

describe.each<[CountryCode, string, string, string]>([
  ['cl', 'webpay', 'Webpay', PAYMENTS],
  ['es', 'ingenico', 'Ingenico', `${PAYMENTS}/*`],
  ['cr', `powertranz${GOOD_CARD}`, 'Powertranz', PAYMENTS],
  ['cl', `oneclick${GOOD_CARD}`, 'Oneclick', PAYMENTS],
])('a start in %s with %s', (country, method, name, path) => {
  it.each([
    ['is refused', {error: 1010}],
    ['never arrives', {drop: true}],
    ['has no result', {status: 204}],
  ])('that %s leaves the customer on the checkout', async (_what, response) => {
    await checkOut(country, method);
    await force(path, response);
    await start();
    expect(await outcome()).toEqual(failed(name, CHECKOUT));
  });
});

it('tells a customer at once that a firewall has refused to charge their card', async () => {
  await checkOut('cl', `oneclick${GOOD_CARD}`);
  await force(PAYMENTS, {status: 403, body: '<html>'});
  const startedAt = Date.now();
  await start();
  expect(Date.now() - startedAt).toBeLessThan(2000);
  expect(await outcome()).toEqual(failed('Oneclick', CHECKOUT));
});

describe('when the money is taken and the response is lost', () => {
  it.each<[CountryCode, string, string]>([
    ['cl', `oneclick${GOOD_CARD}`, PAYMENTS],
    ['cr', 'sinpe_movil', `${PAYMENTS}/notification`],
    ['es', `ingenico${GOOD_CARD}`, `${PAYMENTS}/create_oneclick`],
  ])('the order shows as paid in %s with %s', async (country, method, path) => {
    await checkOut(country, method);
    await force(path, {run: true, drop: true});
    await start();
    expect(await outcome()).toEqual(PAID);
    expect(await count(LAST_ORDER)).toBeGreaterThan(0);
  });

  it.each<[CountryCode, string, string, Partial<ForcedResponse>]>([
    ['cl', 'webpay', JOB, {drop: true, times: 0}],
    ['cl', 'webpay', JOB, {error: 1022}],
    ['cr', `powertranz${GOOD_CARD}`, JOB, {status: 504, times: 0}],
    ['es', 'ingenico', LAST_ORDER, {drop: true, times: 3}],
    ['es', 'ingenico', LAST_ORDER, {status: 500}],
    ['es', 'ingenico', LAST_ORDER, {status: 401}],
    ['es', 'sodexo', LAST_ORDER, {body: {id: 1, payment_status: 'failed'}, times: 3}],
  ])('the order shows as paid in %s with %s, whatever %s responds: %j', async (country, method, path, response) => {
    await checkOut(country, method);
    const report = await startAndPress('pay');
    await force(path, response);
    await report();
    expect(await outcome()).toEqual(PAID);
  });

  it('a 503 leaves the customer on the maintenance screen, without the paid cart', async () => {
    await checkOut('es', 'ingenico');
    app.store.dispatch(app.creators.auth.setAppReady());
    app.setUp.apiSetup(app.store.dispatch, {showMaintenance: app.creators.auth.showMaintenance});
    const report = await startAndPress('pay');
    await force(LAST_ORDER, {status: 503, times: 2});
    await report();
    expect(await outcome()).toEqual({...PAID, screens: ['Maintenance']});
  });
});

describe("the back end's record of the order decides", () => {
  const settle = (payment_status: string) =>
    app.control.advance(orderId, {payment_status, ...(payment_status === 'failed' && {status: 'payment_failed'})});
  const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));
  const isToldToWait = () => state().dialog.dialogs[0]?.dialogContent?.title === 'Estamos comprobando tu pago';
  const restart = async () => {
    app = {...app, ...app.restart()};
    await app.store.dispatch(app.creators.auth.setUp(false));
    await app.store.dispatch(app.creators.cart.getStoredCart());
  };

  it('when a card takes the bank a minute', async () => {
    await checkOut('cl', `oneclick${GOOD_CARD}`);
    await force(JOB, {status: 204, times: 40});
    await force('/orders/last', {
      body: {id: orderId, status: 'pending_online_payment', payment_status: 'created'},
      times: 3,
    });
    await start();
    expect(await outcome()).toEqual(PAID);
  });

  it.each([
    [3, false],
    [20, true],
  ])('when a card takes the bank %i s, which the customer hears: %s', async (seconds, expected) => {
    await checkOut('es', `ingenico${GOOD_CARD}`);
    await app.control.options({charge_seconds: seconds});
    let isTold = false;
    app.store.subscribe(() => (isTold ||= isToldToWait()));
    await start();
    expect([isTold, await outcome()]).toEqual([expected, PAID]);
  });

  it('when the phone is locked while the app waits', async () => {
    await checkOut('es', 'ingenico');
    const report = await startAndPress('pay');
    await force(LAST_ORDER, {drop: true});
    const confirming = report();
    clock.advance(300_000);
    await confirming;
    expect(await outcome()).toEqual(PAID);
  });

  it.each(['exception', 'cancel'])('when a paid page returns to "%s"', async action => {
    await checkOut('es', 'ingenico');
    await startAndPress('pay');
    await app.store.dispatch(app.creators.payment.cancelOnlinePayment(action, orderId));
    expect(await outcome()).toEqual(PAID);
  });

  it('when the shop has cancelled the order that was just paid', async () => {
    await checkOut('cl', 'webpay');
    const report = await startAndPress('pay');
    await app.control.advance(orderId, {status: 'canceled'});
    await report();
    expect(await outcome()).toEqual({...PAID, dialog: 'Tu pedido fue cancelado', hasCart: true});
  });

  it('when the gateway has given the money back for an order that can be paid again', async () => {
    await checkOut('cl', 'webpay');
    const report = await startAndPress('pay');
    await app.control.advance(orderId, {status: 'payment_failed', payment_status: 'reversed'});
    await report();
    expect(await outcome()).toEqual({...failed('Webpay', ORDERS), charges: 1});
  });

  it('when the page returns with the token of another payment', async () => {
    await checkOut('cl', 'webpay');
    const report = await startAndPress('pay');
    const {token} = state().payment.onlinePayment!;
    await report();
    app.store.dispatch(app.creators.dialog.closeDialog());

    await app.store.dispatch(app.creators.cart.replaceCartItems([product(COLA)]));
    ({id: orderId} = await app.control.placeOrder({payment_method: 'online'}));
    await start();
    await confirm(token);
    expect(await outcome()).toEqual(failed('Webpay', ORDERS));
  });

  describe('however long it takes:', () => {
    /**
     * Returns from the gateway, whose result doesn't reach the back end, adds a drink, and waits until the app lets go of
     * the cart.
     */
    const returnWithoutResult = async (added = 0, coupon = '') => {
      await checkOut('es', 'ingenico', {coupon});
      app.store.dispatch(app.creators.cart.schedule(TOMORROW));
      app.store.dispatch(app.creators.cart.setElectronicBillRequired(true));
      app.store.dispatch(app.creators.cart.setTip(3));
      await start();
      void confirm(undefined);
      await until(isToldToWait);
      expect(state().cart).toMatchObject({loadingOrder: true, prices: {items: [{}, {}]}});
      if (added) await app.store.dispatch(app.creators.cart.addCartItem(product(added)));
      await until(() => !state().cart.loadingOrder);
    };

    it.each([
      ['completed', {dialog: 'orderCreated', hasCart: false}],
      ['failed', {dialog: expect.stringMatching(/ Ingenico$/), hasCart: true}],
    ])('%s', async (status, expected) => {
      await returnWithoutResult();
      expect(await outcome()).toMatchObject({screens: ORDERS, hasCart: false, isBusy: true});
      expect(isToldToWait()).toBe(true);

      await settle(status);
      await until(() => !isToldToWait());
      await until(() => state().payment.paymentProcessingIds.length === 0);
      await until(() => !state().cart.pricesLoading);
      expect(await outcome()).toMatchObject({...expected, isBusy: false});
    });

    const ORDERED = [
      [FAMILY_PIZZA, 1],
      [COLA, 1],
    ];
    it.each([
      ['refused', 'failed', COLA, false, [ORDERED[0], [COLA, 2]]],
      ['refused', 'failed', WATER, true, [...ORDERED, [WATER, 1]]],
      ['paid', 'completed', COLA, true, [[COLA, 1]]],
    ])('%s, with what was added meanwhile in the cart: %s, %i', async (_what, status, added, isSeen, expected) => {
      await returnWithoutResult(added);
      if (isSeen) app.store.dispatch(app.creators.dialog.closeDialog());
      await settle(status);
      await until(() => state().payment.paymentProcessingIds.length === 0);
      app.store.dispatch(app.creators.dialog.closeDialog());
      await until(() => state().cart.prices.items.length === expected.length);
      expect(state().cart.prices.items.map(({menuableId, quantity}) => [menuableId, quantity])).toEqual(expected);
    });

    it("refused, with the next order's tax number still in the cart", async () => {
      await returnWithoutResult(WATER);
      const {cart} = app.creators;
      app.store.dispatch(cart.setElectronicBillRequired(true));
      app.store.dispatch(cart.setElectronicBillInput('222222222'));
      await settle('failed');
      await until(() => state().cart.prices.items.length === 3);
      expect(state().cart.electronicBillInput).toBe('222222222');
    });

    it('refused, with its code back in the cart', async () => {
      await returnWithoutResult(0, 'PIZZA10');
      await settle('failed');
      await until(() => state().cart.prices.items.length === 2);
      await until(() => !state().cart.pricesLoading);
      expect(state().cart).toMatchObject({coupon: 'PIZZA10', prices: {pricedFor: {code: 'PIZZA10'}}});
    });

    describe('while the customer orders something else,', () => {
      const orderSomethingElse = async () => {
        await returnWithoutResult();
        app.store.dispatch(app.creators.dialog.closeDialog());
        await app.store.dispatch(app.creators.cart.replaceCartItems([product(WATER)]));
      };

      it('paid, which they are told once the next order is out', async () => {
        await orderSomethingElse();
        app.store.dispatch(app.creators.cart.orderLoading());
        await settle('completed');
        const polls = await count(LAST_ORDER);
        await until(async () => (await count(LAST_ORDER)) > polls + 2);
        expect(state()).toMatchObject({dialog: {dialogs: []}, cart: {loadingOrder: true, prices: {quantity: 1}}});

        const logPurchase = jest.spyOn(app.analytics, 'logPurchase');
        noteNewOrder(2);
        app.store.dispatch(app.creators.cart.orderLoaded());
        await until(() => state().dialog.dialogs[0]?.dialogType === 'orderCreated');
        expect(state().cart.prices.items).toMatchObject([{menuableId: WATER}]);
        expect(logPurchase.mock.calls.map(([total]) => total)).toEqual([12]);
      });

      it('refused, without its lines in the next cart', async () => {
        await orderSomethingElse();
        await settle('failed');
        await until(() => state().payment.paymentProcessingIds.length === 0);
        await until(() => !state().cart.pricesLoading);
        expect(state().cart.prices.items).toMatchObject([{menuableId: WATER, quantity: 1}]);
      });
    });

    describe('after another member has signed in,', () => {
      const handOver = async () => {
        await returnWithoutResult();
        clock.slowDown();
        await app.store.dispatch(app.creators.auth.clearUserSession());
        await keepMember(app.auth.authService, 'bea');
        await app.store.dispatch(app.creators.auth.getUserInfo());
      };

      it('without unlocking the checkout in which they are paying', async () => {
        await handOver();
        app.store.dispatch(app.creators.cart.orderLoading());
        clock.run();
        await wait(30_000);
        expect(state().cart.loadingOrder).toBe(true);
      });

      it.each([
        ['at once', async () => {}],
        ['after a restart', restart],
      ])('without putting its lines in their cart: %s', async (_when, goOn) => {
        await handOver();
        const {id} = await app.control.placeOrder({email: 'bea@sandbox.test'});
        app.store.dispatch(app.creators.payment.updatePaymentMethod('cash'));
        await app.store.dispatch(app.creators.payment.startPayment(id));

        await goOn();
        clock.run();
        await wait(200_000);
        expect(state().cart.prices.items).toEqual([]);
      });
    });

    it('refused, while the dialog of the next order still covers its cart', async () => {
      await returnWithoutResult();
      const {cart, payment} = app.creators;
      await app.store.dispatch(cart.replaceCartItems([product(WATER)]));
      app.store.dispatch(payment.updatePaymentMethod('cash'));
      const {id} = await app.control.placeOrder({payment_method: 'cash'});
      await app.store.dispatch(payment.startPayment(id));
      expect(state().dialog.dialogs[0]?.dialogType).toBe('orderCreated');

      await settle('failed');
      await until(() => state().dialog.dialogs[0]?.dialogType !== 'orderCreated');
      await until(() => !state().cart.pricesLoading);
      expect(state().cart.prices.items.map(({menuableId}) => menuableId)).toEqual([FAMILY_PIZZA, COLA]);
    });

    it('refused, with everything in the cart and the time it is wanted at, although the app was closed and prices fail', async () => {
      await returnWithoutResult(WATER);
      expect(state().cart.slot).toBeNull();
      await force('/shopping_carts/prices', {status: 500, times: 3});
      await restart();
      await settle('failed');
      await until(() => state().cart.prices.items.length === 3);
      expect(state().cart).toMatchObject({
        slot: TOMORROW,
        electronicBillRequired: true,
        tip: 3,
        prices: {quantity: 3, items: [FAMILY_PIZZA, COLA, WATER].map(menuableId => ({menuableId}))},
      });
    });

    it.each([
      ['completed', {dialog: 'orderCreated', hasCart: false}, [12]],
      ['failed', {dialog: expect.stringMatching(/ Ingenico$/), hasCart: true}, []],
    ])('%s after a restart', async (status, expected, purchases) => {
      await returnWithoutResult();
      await restart();
      const logPurchase = jest.spyOn(app.analytics, 'logPurchase');
      await until(isToldToWait);
      await settle(status);
      await until(() => !isToldToWait());
      await until(() => !state().cart.pricesLoading);
      expect(await outcome()).toMatchObject(expected);
      expect(logPurchase.mock.calls.map(([total]) => total)).toEqual(purchases);
    });
  });

  it('but an order that was paid yesterday is no news', async () => {
    await checkOut('es', 'ingenico');
    await startAndPress('pay');
    clock.advance(24 * 60 * 60 * 1000);
    await restart();
    await until(() => !state().cart.loadingOrder);
    expect(await outcome()).toMatchObject({dialog: undefined, isBusy: false, charges: 1});
  });

  it.each([
    ['other food', 'cash', [pizza(FAMILY_PIZZA), product(COLA)], [pizza(MEDIUM_PIZZA)]],
    [
      'a gift card for somebody else',
      `oneclick${GOOD_CARD}`,
      [giftCard(0, 20_000)],
      [{...giftCard(0, 20_000), receiver: {name: 'Eva', email: 'eva@sandbox.test'}}],
    ],
  ])('but a payment that went through unseen takes no order of %s away', async (_what, method, paid, next) => {
    await checkOut('cl', 'webpay');
    await app.store.dispatch(app.creators.cart.replaceCartItems(paid));
    await app.control.options({charge_seconds: 7});
    await startAndPress('pay');
    clock.slowDown();
    app.store.dispatch(app.creators.nav.back());
    await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));
    await clock.idle();
    clock.suspend(30 * 60 * 1000);
    await app.control.advance(orderId, {status: 'fulfilled', payment_status: 'completed'});

    await app.store.dispatch(app.creators.cart.replaceCartItems(next));
    app.store.dispatch(app.creators.payment.updatePaymentMethod(method));
    await app.store.dispatch(app.creators.order.validateOrder());
    clock.run();
    await until(() => state().dialog.dialogs[0]?.dialogType === 'orderCreated');
    expect(await app.control.orders()).toHaveLength(2);
  });

  it('but a page that was left without a network holds nobody up, also after a restart', async () => {
    await checkOut('cl', 'webpay');
    await start();
    await force(LAST_ORDER, {status: 500, times: 60});
    app.store.dispatch(app.creators.nav.back());
    await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));
    expect(await outcome()).toEqual(GIVEN_UP);

    await restart();
    await until(() => !state().cart.loadingOrder);
    expect(await outcome()).toMatchObject({dialog: undefined, hasCart: true, isBusy: false});
  });

  it('when the bank charges only after the customer has left its page without a network', async () => {
    await checkOut('cl', 'webpay');
    await app.control.options({charge_seconds: 3600});
    await startAndPress('pay');
    await force(LAST_ORDER, {status: 500, times: 10});
    app.store.dispatch(app.creators.nav.back());
    await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));
    expect(await outcome()).toEqual(GIVEN_UP);

    await settle('completed');
    await until(() => state().dialog.dialogs[0]?.dialogType === 'orderCreated');
    expect(await outcome()).toMatchObject({hasCart: false, isBusy: false});
  });

  it('after a guest has left an unpaid page, signed in as a member without orders and closed the app', async () => {
    await checkOut('es', 'ingenico', {isGuest: true});
    await start();
    app.store.dispatch(app.creators.nav.back());
    await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));
    await until(() => state().order.activeOrders.length);
    await app.store.dispatch(app.creators.auth.login({email: 'sinfono@sandbox.test', password: PASSWORD}));

    await restart();
    await until(() => !state().cart.loadingOrder);
    expect(await outcome()).toMatchObject({dialog: undefined, hasCart: true, isBusy: false});
  });

  describe('while a charge is open, its cart cannot be paid again', () => {
    const isPayable = () => !state().cart.loadingOrder && state().cart.prices.items.length > 0;

    it('after a restart, though the page of an earlier order had been left', async () => {
      await checkOut('cl', 'webpay');
      await start();
      app.store.dispatch(app.creators.nav.back());
      await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));

      app.store.dispatch(app.creators.payment.updatePaymentMethod(`oneclick${GOOD_CARD}`));
      app.store.dispatch(app.creators.cart.orderLoading());
      ({id: orderId} = await app.control.placeOrder({payment_method: 'online'}));
      await app.control.options({charge_seconds: 60});
      void start();
      await until(sentPayment);
      await until(async () => /oneclick/.test((await sentPayment())!.path));

      await restart();
      await wait(20_000);
      expect(isPayable()).toBe(false);
      await until(() => state().dialog.dialogs[0]?.dialogType === 'orderCreated');
      expect(await outcome()).toMatchObject({hasCart: false, charges: 1});
    });

    /** The customer goes back from the gateway's page, and confirms the same cart with a saved card. */
    const leaveAndConfirm = async () => {
      app.store.dispatch(app.creators.nav.back());
      await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));
      app.store.dispatch(app.creators.payment.updatePaymentMethod(`oneclick${GOOD_CARD}`));
      await app.store.dispatch(app.creators.order.validateOrder());
      return state().dialog.dialogs[0]!;
    };

    it('unasked after the customer has left a page that may still charge them', async () => {
      await checkOut('cl', 'webpay');
      await app.control.options({charge_seconds: 7});
      await startAndPress('pay');
      const {title, message, onAcceptDialog} = (await leaveAndConfirm()).dialogContent as SimpleDialogContent;
      expect([title, message]).toEqual(['¿Ya pagaste este pedido?', expect.stringMatching(/se te cobrarán los dos/)]);

      app.store.dispatch(app.creators.dialog.closeDialog());
      onAcceptDialog!();
      await until(() => state().dialog.dialogs[0]?.dialogType === 'orderCreated');
      expect(await outcome()).toEqual(PAID);
      expect(await app.control.orders()).toHaveLength(1);
    });

    it('and once it is paid, the customer is told so once, and the next cart stays as it is', async () => {
      await checkOut('cl', 'webpay');
      await app.control.options({charge_seconds: 7});
      await startAndPress('pay');
      // The app, which still watches the payment, must not find out first.
      clock.slowDown();
      app.store.dispatch(app.creators.nav.back());
      await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));
      // It looks once right away.
      await clock.idle();
      await app.control.advance(orderId, {status: 'created', payment_status: 'completed'});
      // The customer has undone a confirmation during its last check, and confirms again.
      const lookAgain = () => app.store.dispatch(app.creators.payment.endLatePayment());
      expect(await Promise.all([lookAgain(), lookAgain()])).toEqual([true, false]);
      clock.run();
      expect(await outcome()).toMatchObject({dialog: 'orderCreated', hasCart: false});

      app.store.dispatch(app.creators.dialog.closeDialog());
      await app.store.dispatch(app.creators.cart.replaceCartItems([pizza(FAMILY_PIZZA)]));
      await wait(30_000);
      expect(state()).toMatchObject({dialog: {dialogs: []}, cart: {prices: {quantity: 1}}});
    });

    const signInAgain = async () => {
      await app.store.dispatch(app.creators.auth.logout());
      await app.store.dispatch(app.creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));
      await wait(20_000);
    };

    it.each([
      ['while the bank is charging', 10_000, undefined],
      ['after the app has let go of the cart', 110_000, undefined],
      ['after signing out and in', 10_000, signInAgain],
      ['after signing out and in, once the app has let go of the cart', 110_000, signInAgain],
    ])('unasked by whoever empties the cart and fills it again %s', async (_when, patience, act) => {
      await checkOut('cl', `oneclick${GOOD_CARD}`);
      await app.control.options({charge_seconds: 300});
      void start();
      await until(isToldToWait);
      await wait(patience);
      await act?.();

      const {cart, order, payment} = app.creators;
      app.store.dispatch(cart.clearCart());
      app.store.dispatch(payment.updatePaymentMethod('cash'));
      await app.store.dispatch(cart.addCartItem(pizza(FAMILY_PIZZA)));
      await app.store.dispatch(order.validateOrder());
      expect(state().dialog.dialogs[0]?.dialogContent?.message).toMatch(/se te cobrarán los dos/);
    });

    it.each([
      ['cl', 'webpay', false],
      ['es', 'ingenico', true],
    ] as const)('unasked by whoever signs in after leaving such a page: %s, %s, as a guest: %s', async (...visit) => {
      const [country, method, isGuest] = visit;
      await checkOut(country, method, {isGuest});
      await app.control.options({charge_seconds: 20});
      await startAndPress('pay');
      app.store.dispatch(app.creators.nav.back());
      await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));

      if (!isGuest) await app.store.dispatch(app.creators.auth.logout());
      await app.store.dispatch(app.creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));
      await app.store.dispatch(app.creators.auth.setActiveAddress(ADDRESS));
      app.store.dispatch(app.creators.payment.updatePaymentMethod('cash'));
      await app.store.dispatch(app.creators.order.validateOrder());
      expect(state().dialog.dialogs[0]?.dialogContent?.message).toMatch(/se te cobrarán los dos/);
    });

    it('unasked by a guest who has signed in since, however often the app was closed', async () => {
      await checkOut('es', 'ingenico', {isGuest: true});
      await app.control.options({charge_seconds: 20});
      await startAndPress('pay');
      await restart();
      await app.store.dispatch(app.creators.auth.logout());
      await app.store.dispatch(app.creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));
      await restart();

      await chooseStore();
      app.store.dispatch(app.creators.payment.updatePaymentMethod('cash'));
      await until(() => !state().cart.loadingOrder);
      await app.store.dispatch(app.creators.order.validateOrder());
      expect(state().dialog.dialogs[0]?.dialogContent?.message).toMatch(/se te cobrarán los dos/);
    });

    it.each([
      ['cl', 'webpay'],
      ['es', 'ingenico'],
    ] as const)('by whoever had to sign in again on its page: %s, %s', async (country, method) => {
      await checkOut(country, method);
      await app.control.options({charge_seconds: 20});
      const report = await startAndPress('pay');
      app.store.dispatch(app.creators.auth.signInAgain());
      await app.store.dispatch(app.creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));
      expect(screens()).toEqual(PAGE);

      await report();
      expect(await outcome()).toMatchObject({dialog: 'orderCreated', hasCart: false, isBusy: false, charges: 1});
    });

    it.each([
      ['the gateway has refused', 'webpay', 'refuse'],
      ['the card form was left empty', 'mercado_pago', ''],
    ])('but at once if %s', async (_why, method, link) => {
      await checkOut('cl', method);
      await start();
      if (link) await pressOnPage(link);
      expect((await leaveAndConfirm()).dialogType).toBe('creatingOrder');
    });

    it('by a guest who wants to sign in, and who hears that the card was refused', async () => {
      await checkOut('es', 'ingenico', {isGuest: true});
      await app.control.options({charge_seconds: 3600});
      void (await startAndPress('pay'))();
      await until(isToldToWait);
      app.store.dispatch(app.creators.dialog.closeDialog());
      clock.slowDown();

      await app.store.dispatch(app.creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));
      expect([isToldToWait(), isPayable(), state().auth.currentUser?.email]).toEqual([true, false, 'gus@sandbox.test']);
      await settle('failed');
      clock.run();
      await until(() => !isToldToWait());
      expect(await outcome()).toMatchObject({
        dialog: expect.stringMatching(/ Ingenico$/),
        hasCart: true,
        isBusy: false,
      });
    });

    it('after a restart during the request that charges a saved card', async () => {
      await checkOut('es', `ingenico${GOOD_CARD}`);
      await app.control.options({charge_seconds: 60});
      await force(`${PAYMENTS}/create_oneclick`, {run: true, delay_ms: 4000});
      void start();
      await until(sentPayment);

      await restart();
      await wait(900);
      // The orders don't say that the payment has failed.
      expect([isPayable(), state().payment.paymentProcessingIds]).toEqual([false, [orderId]]);
      await until(() => state().dialog.dialogs[0]?.dialogType === 'orderCreated');
      expect(await outcome()).toMatchObject({hasCart: false, charges: 1});
    });

    it.each<[CountryCode, string]>([
      ['es', 'ingenico'],
      ['cl', 'webpay'],
      ['cl', `oneclick${GOOD_CARD}`],
    ])('by whoever signs in meanwhile: %s, %s', async (country, method) => {
      await checkOut(country, method);
      await app.control.options({charge_seconds: 150});
      if (method.startsWith('oneclick')) void start();
      else void (await startAndPress('pay'))();
      await until(isToldToWait);

      await app.store.dispatch(app.creators.auth.clearUserSession());
      await keepMember(app.auth.authService);
      await app.store.dispatch(app.creators.auth.getUserInfo());
      await wait(10_000);
      expect(isPayable()).toBe(false);
      await wait(200_000);
      expect(await outcome()).toMatchObject({hasCart: false, isBusy: false, charges: 1});
    });
  });
});

describe('while a confirmation runs', () => {
  it('the cart cannot be ordered again, and a repeated return counts for nothing', async () => {
    await checkOut('es', 'ingenico');
    const logEvent = jest.spyOn(app.analytics, 'logEvent');
    const setTag = jest.spyOn(app.monitoring, 'setRecordingTag');
    const report = await startAndPress('pay');

    const confirming = report();
    await report();
    void app.store.dispatch(app.creators.payment.cancelOnlinePayment('cancel', orderId));
    expect([screens(), state().cart.loadingOrder]).toEqual([CHECKOUT, true]);
    await confirming;
    await report();

    expect(await outcome()).toEqual(PAID);
    expect(logEvent.mock.calls.filter(([name]) => name === 'order_generated')).toHaveLength(1);
    expect(setTag.mock.calls).toEqual([['Pago', 'Éxito']]);
  });

  it.each([
    ['pay', {...PAID, screens: [MENU]}],
    ['refuse', failed('Webpay', [MENU])],
  ])('the customer can go on and select another method: %s', async (link, expected) => {
    await checkOut('cl', 'webpay');
    const report = await startAndPress(link);

    const confirming = report();
    app.store.dispatch(app.creators.nav.navigate('Menu'));
    app.store.dispatch(app.creators.payment.updatePaymentMethod('cash'));
    await confirming;

    expect(await outcome()).toEqual(expected);
    expect(state().dialog.dialogs[0]!.dialogContent!.isOnline).not.toBe(false);
  });

  it('a sign-out keeps the result from the next customer, and the paid cart too', async () => {
    await checkOut('cl', 'webpay');
    const report = await startAndPress('pay');
    await force(JOB, {run: true, body: {status: 'completed'}, delay_ms: 300});

    await Promise.all([report(), app.store.dispatch(app.creators.auth.clearUserSession())]);

    expect(await outcome()).toEqual({...PAID, dialog: undefined});
    expect(state().payment.onlinePayment).toBeNull();
  });
});

describe('the cart', () => {
  const contents = () => state().cart.prices.items.map(({menuableId, quantity}) => [menuableId, quantity]);

  it('keeps what was added while the payment was confirmed, and the dialog counts only the points of the order', async () => {
    await checkOut('es', 'ingenico');
    const {dispatch} = app.store;
    const {cart, dialog, settings} = app.creators;
    await dispatch(settings.getOrderSettings());
    const points = Math.floor(state().cart.prices.total * state().settings.orderSettings.pointsConvertFactor!);
    const report = await startAndPress('pay');
    await force('/shopping_carts/prices', {delay_ms: 500});

    await Promise.all([report(), dispatch(cart.addCartItem(product(COLA)))]);
    expect(points).toBeGreaterThan(0);
    expect(state().dialog.dialogs[0]!.dialogContent).toMatchObject({points});
    dispatch(dialog.closeDialog());

    await until(() => contents().length);
    expect(contents()).toEqual([[COLA, 1]]);
  });

  describe('while the bank charges a card,', () => {
    let charged: Promise<void>;
    beforeEach(async () => {
      await checkOut('es', `ingenico${GOOD_CARD}`);
      await app.control.options({charge_seconds: 20});
      charged = start();
      await until(sentPayment);
    });

    it('takes no change of what is being paid, which would be paid twice', async () => {
      const {cart} = app.creators;
      expect(await app.store.dispatch(cart.replaceCartItem(pizza(MEDIUM_PIZZA), {}, 0))).toBe(false);
      expect(state().dialog.dialogs[0]?.dialogContent?.title).toBe('Estamos comprobando tu pago');
      await charged;
      expect(contents()).toEqual([]);
    });

    it('takes what is ordered next, with its time and code', async () => {
      const {cart} = app.creators;
      await app.store.dispatch(cart.addCartItem(product(WATER)));
      app.store.dispatch(cart.schedule(TOMORROW));
      await app.store.dispatch(cart.redeemCoupon('PIZZA10'));
      await charged;
      await until(() => !state().cart.pricesLoading);
      expect([contents(), state().cart.slot, state().cart.coupon]).toEqual([[[WATER, 1]], TOMORROW, 'PIZZA10']);
    });
  });

  it('stays empty if the customer has emptied it before their card is refused', async () => {
    await checkOut('cl', `oneclick${DECLINED_CARD}`);
    const charging = start();
    app.store.dispatch(app.creators.cart.clearCart());
    await charging;
    expect(await outcome()).toEqual({...failed('Oneclick', CHECKOUT), hasCart: false});
  });

  it.each([
    ['pay', PAID],
    ['refuse', GIVEN_UP],
  ])('goes only if it was paid when the customer goes back before the page returns: %s', async (link, expected) => {
    await checkOut('cl', 'webpay');
    await startAndPress(link);

    app.store.dispatch(app.creators.nav.back());
    await app.store.dispatch(app.creators.payment.leaveOnlinePayment(orderId));

    expect(await outcome()).toEqual(expected);
    expect(state().cart.loadingOrder).toBe(false);
  });

  it.each([
    ['pay', 0],
    ['refuse', 2],
  ])('comes back only if it was not paid when the app is closed before the page returns: %s', async (link, lines) => {
    await checkOut('cl', 'webpay');
    await startAndPress(link);

    app = {...app, ...app.restart()};
    await app.store.dispatch(app.creators.auth.setUp(false));
    await app.store.dispatch(app.creators.cart.getStoredCart());
    await until(() => !state().cart.loadingOrder);

    expect(contents()).toHaveLength(lines);
  });
});

it('opens no page for a customer who has signed out during the start', async () => {
  await checkOut('cl', 'webpay');
  await force(JOB, {body: {url: 'https://gateway.test', token: 'token'}, delay_ms: 300});
  const starting = start();
  await until(() => count(JOB));

  await Promise.all([starting, app.store.dispatch(app.creators.auth.clearUserSession())]);

  expect(await outcome()).toEqual(GIVEN_UP);
});

it.each([
  ['pay', 250],
  ['refuse', 350],
  ['cancel', 350],
  ['go back', 350],
])("counts a reward's points once when the customer chooses to %s", async (link, total) => {
  await checkOut('cl', 'webpay');
  const {dispatch} = app.store;
  const {loyalties, nav} = app.creators;
  await dispatch(loyalties.getLoyalties());
  await dispatch(loyalties.redeemLoyalty(state().loyalties.loyalties.loyaltiesList[0]!));
  await start();

  if (link === 'go back') dispatch(nav.back());
  else await (await pressOnPage(link))();
  await dispatch(loyalties.getLoyalties());

  expect([state().auth.currentUser!.totalPoints, state().loyalties.unconfirmedPoints]).toEqual([total, 250]);
});

it.each([
  ['right away after one for tomorrow', 'cash', [], null],
  [
    'tomorrow, as chosen, when only gift cards have been bought',
    `oneclick${GOOD_CARD}`,
    [giftCard(1, 20_000)],
    TOMORROW,
  ],
])('starts the next order %s', async (_when, method, mailed, expected) => {
  await checkOut('cl', method);
  const {cart} = app.creators;
  app.store.dispatch(cart.schedule(TOMORROW));
  if (mailed.length) await app.store.dispatch(cart.replaceCartItems(mailed));
  await start();

  expect(state().dialog.dialogs[0]?.dialogType).toBe('orderCreated');
  expect(state().cart.slot).toEqual(expected);
  expect(state().delivery.scheduledDelivery).toEqual(expected ?? {});
});
