import {PASSWORD} from '@sandbox/seed/accounts';
import {createAppProcess} from '@test/appProcess';
import {slotIn} from '@test/businessHours';
import {added, giftCard, HAM, halves, offer, pizza, product} from '@test/cartLines';
import {withClock} from '@test/clock';
import {rawAction} from '@test/rawAction';
import {getOpenScreens} from '@test/session';
import {until} from '@test/until';
import {ADDRESS, type Shop, withCart} from '@test/withCart';

import type {CartItem} from '../cart/types';
import {toRequestedTime} from '../delivery/windows';
import type {SimpleDialogContent} from '../dialog/simple';

import {timers} from './timers';
import type {OrderValues} from './types';

const PEPPERONI = pizza(1103);
const COLA = product(2202, {menuableType: 'ComplementVariant'});
const GIL = {name: 'Gil Guest', email: 'gil@sandbox.test', phone: '+34611112222'};
const JOB_DEADLINE = 25_000;

let shop: Shop;
const restart = withCart(opened => (shop = opened));
const clock = withClock();

const state = () => shop.getState();
const shown = () => state().dialog.dialogs[0];
const isShown = (type: string) => shown()?.dialogType === type;
const isBusy = () => state().cart.loadingOrder;
const screen = () => getOpenScreens(state().nav).at(-1);
const posts = () => shop.control.received({method: 'POST', path: '/orders'});
const polls = () => shop.control.received({path: '/orders_job'});
const sentBody = async () => (await posts())[0]!.body as {order: Record<string, unknown>; requested_time?: string};
const setFlags = (flags: Record<string, boolean>) => shop.dispatch(shop.creators.settings.setRemoteConfigValues(flags));
const selectMethod = (method: string) => shop.dispatch(shop.creators.payment.updatePaymentMethod(method));
const validate = (values?: OrderValues, isOneClick?: boolean) =>
  shop.dispatch(shop.creators.order.validateOrder(values, isOneClick));
const cancel = () => shop.dispatch(shop.creators.order.cancelOrder());
const showOtherDialog = () => shop.dispatch(shop.creators.dialog.showDialog(shop.catalogue.getDialog('couponSteps')));

/** What the host does for a dialog's button. */
const close = (descriptor = shown()!) => {
  descriptor.onCloseDialog?.();
  shop.dispatch(shop.creators.dialog.closeDialog(0, descriptor));
};

const finish = async () => {
  clock.run();
  await until(() => !isBusy());
};

const order = async (values?: OrderValues) => {
  await validate(values);
  await finish();
};

/** Confirms, and waits until the order's job is being polled. */
const startJob = async () => {
  await validate();
  clock.advance(timers.orderGeneration);
  await until(async () => (await polls()).length);
};

const expectNothingSent = async () => {
  clock.advance(timers.orderGeneration);
  // A request that the timer had started would have arrived before this one returns.
  await shop.dispatch(shop.creators.order.getLastOrder());
  expect(await posts()).toEqual([]);
  expect(isBusy()).toBe(false);
};

const schedule = (slot = slotIn(2)) => shop.dispatch(shop.cart.schedule(slot));

const openCheckout = async () => {
  await shop.fill(PEPPERONI, COLA);
  selectMethod('cash');
  shop.dispatch(shop.creators.nav.navigate('Cart'));
};

beforeEach(async () => {
  await shop.control.options({latency_ms: 0});
  await shop.signIn();
  await openCheckout();
});

describe('the order that is sent', () => {
  it('has the cart, the customer and the values of the checkout', async () => {
    setFlags({showCheckoutSauces: true});
    const door = {apartmentDetails: '4B', dispatchNote: 'Timbre roto'};
    await shop.dispatch(shop.creators.auth.setActiveAddress({...ADDRESS, ...door}));
    schedule();
    await order({companyId: 7, privacyPolicies: true, freeGarlicSauces: true});

    expect(await sentBody()).toMatchObject({
      requested_time: toRequestedTime(slotIn(2)),
      order: {
        user_email: 'ana@sandbox.test',
        user_phone: state().auth.currentUser!.phone,
        user_address: ADDRESS.textAddress,
        delivery_latitude: ADDRESS.latitude,
        delivery_longitude: ADDRESS.longitude,
        apartment_details: '4B',
        dispatch_note: 'Timbre roto',
        dispatch_method: 'qz_delivery',
        store_id: 11,
        hotspot_id: null,
        items_attributes: [{menuable_id: 1103}, {menuable_id: 2202}],
        payment_method: 'cash',
        company_id: 7,
        privacy_policies: true,
        free_garlic_sauces: true,
        tip: false,
      },
    });
    expect(await shop.control.orders()).toMatchObject([{id: state().order.newOrder!.id}]);
    expect(isShown('orderCreated')).toBe(true);
  });

  it.each<[string, CartItem[]]>([
    ["a product at a cart rule's price", [PEPPERONI, product(230, {ruleId: 601})]],
    ['a promoted product', [PEPPERONI, product(230, {promoted: true})]],
    ['a reward', [PEPPERONI, product(210, {withLoyalty: true})]],
    ['a combo and two halves', [offer(501, pizza(1103), product(221)), pizza(1013, halves([added(HAM)]))]],
  ])('costs what the checkout shows for %s', async (_what, lines) => {
    await shop.fill(...lines);
    const {total, pointsSpent} = state().cart.prices;
    await order();

    expect(await shop.control.orders()).toMatchObject([{total_price: total, points_spent: pointsSpent}]);
  });

  it('earns the points that the checkout has promised for an offer that doubles them', async () => {
    await shop.dispatch(shop.creators.settings.getOrderSettings());
    await shop.fill(offer(508, PEPPERONI, product(211), product(214)));
    await order();

    expect(shown()?.dialogContent).toMatchObject({points: 340});
  });

  it('is still for the window that the checkout shows when it follows an abandoned payment', async () => {
    schedule();
    selectMethod('webpay');
    await validate();
    clock.advance(timers.orderGeneration);
    await until(() => screen() === 'OnlinePayment');
    shop.dispatch(shop.creators.nav.back());

    shop.dispatch(shop.creators.order.confirmOrder({}));
    clock.advance(timers.orderGeneration);
    await until(async () => (await posts()).length === 2);

    const scheduled = {body: {requested_time: toRequestedTime(slotIn(2))}};
    expect(await posts()).toMatchObject([scheduled, scheduled]);
  });

  it.each([
    ['the store that has closed', 11, 'qz_delivery', 11],
    ["the nearest one, as the customer's own has no counter", 15, 'hotspot', 11],
  ] as const)('is a pick-up from %s when there are only gift cards', async (_which, chosen, method, ordered) => {
    const closed = {open: false, delivery_open: false, pick_up_open: false, future_orders_enabled: false};
    for (const id of [chosen, ordered]) await shop.control.change('stores', id, closed);
    await shop.dispatch(shop.creators.delivery.setStoreFromLinkParams(chosen));
    await shop.dispatch(shop.creators.delivery.setDeliveryType(method));
    await shop.fill(giftCard(1));
    shop.dispatch(shop.creators.nav.reset('Home'));
    await shop.dispatch(shop.creators.delivery.confirmOpenStore());
    expect(screen()).toBe('Cart');
    await order();

    expect((await sentBody()).order).toMatchObject({dispatch_method: 'in_store', store_id: ordered});
    expect(state().delivery).toMatchObject({deliveryType: method, selectedStore: {id: chosen}});
  });

  it('lists offers and gift cards apart, and carries no code beside a gift card', async () => {
    await shop.fill(PEPPERONI, {...offer(501, pizza(1101), product(221)), variantName: 'Pepperoni, Agua'}, giftCard(1));
    shop.dispatch(shop.cart.setCouponFromQrCode('PIZZA10'));
    await order();

    const {order: sent} = await sentBody();
    expect(sent).toMatchObject({
      items_attributes: [{menuable_id: 1103}],
      offer_items_attributes: [{offer_id: 501, description: 'Pepperoni, Agua'}],
      gift_card_items_attributes: [
        {
          amount: 20,
          buyer_name: 'Ana',
          buyer_email: 'ana@sandbox.test',
          receiver_name: 'Bea',
          message: '¡Felicidades!',
        },
      ],
    });
    expect(sent).not.toHaveProperty('coupon');
  });

  it.each([
    ['a coupon', 'PIZZA10', {coupon: {code: 'PIZZA10'}}],
    ['a gift card', 'GF20', {gift_card_code: 'GF20'}],
    ['a scanned URL', 'https://example.test/?a=1', {}],
  ])('with %s carries what the back end expects of it', async (_what, code, expected) => {
    shop.dispatch(shop.cart.setCouponFromQrCode(code));
    await shop.dispatch(shop.cart.refreshPrices());
    await order();

    const {coupon, gift_card_code} = (await sentBody()).order;
    expect({coupon, gift_card_code}).toEqual(expected);
  });

  it('is a cash order when a gift card covers it, though the device keeps the chosen method', async () => {
    await shop.dispatch(shop.creators.delivery.setDeliveryType('in_store'));
    await shop.dispatch(shop.cart.redeemCoupon('GF100'));
    expect(state().cart.prices.total).toBe(0);
    selectMethod('ingenico');
    await order();

    expect((await sentBody()).order.payment_method).toBe('cash');
    expect(await shop.device.getItem('@Payment:paymentMethod')).toContain('ingenico');
    expect(isShown('orderCreated')).toBe(true);
  });

  it('has the tip when it is paid online, and goes on to the payment page', async () => {
    setFlags({showTip: true});
    selectMethod('paypal');
    shop.dispatch(shop.cart.setTip(2));
    await order();

    expect(await shop.control.orders()).toMatchObject([{tip: 2, payments_started: 1}]);
    expect([screen(), shown()]).toEqual(['OnlinePayment', undefined]);
  });

  it.each([
    ['hotspot', 'qz_delivery'],
    ['fornocar', 'in_store'],
  ] as const)('to a %s point names the point instead of the address', async (type, dispatchMethod) => {
    const store = {...state().delivery.selectedStore!, hotspotId: 72, textAddress: 'Parque 1'};
    await shop.dispatch(shop.creators.delivery.setDeliveryType(type));
    shop.dispatch(shop.creators.delivery.setSelectedPointDelivery({type, store}));
    await shop.dispatch(shop.creators.cart.refreshPrices());
    await order();

    expect((await sentBody()).order).toMatchObject({
      dispatch_method: dispatchMethod,
      hotspot_id: 72,
      user_address: 'Parque 1',
      delivery_latitude: null,
      apartment_details: null,
    });
  });
});

describe('the checks', () => {
  it("wait for a member's record, which may come after the menu", async () => {
    shop.dispatch(rawAction('@@AUTH/SET_ACTIVE_ADDRESS', 'currentUser', null));
    await shop.control.force({path: '/users/me', delay_ms: 300});
    void shop.dispatch(shop.creators.auth.setUp(false));
    await until(() => state().auth.currentUserLoading);
    await validate();

    expect([screen(), state().order.attempt?.phase]).toEqual(['Cart', 'waiting']);
  });

  it('make no guest of a member whose record is missing, and go on once it has loaded', async () => {
    shop.dispatch(rawAction('@@AUTH/SET_ACTIVE_ADDRESS', 'currentUser', null));
    await shop.control.force({path: '/users/me', status: 500});
    await validate();
    expect([screen(), state().order.attempt, shop.message()]).toEqual([
      'Cart',
      null,
      expect.stringMatching(/error en el servidor/),
    ]);

    close();
    await validate();
    expect([screen(), state().order.attempt?.phase]).toEqual(['Cart', 'waiting']);
  });

  it('let a member whose session has ended order as a guest, also after a sign-in that failed', async () => {
    shop.dispatch(rawAction('@@AUTH/SET_ACTIVE_ADDRESS', 'currentUser', null));
    await shop.control.force({path: '/users/me', error: 1021, times: 0});
    await shop.fill();
    await shop.dispatch(shop.creators.auth.login({email: 'ana@sandbox.test', password: 'wrong'}));
    await openCheckout();
    await validate();
    expect(screen()).toBe('GuestInformation');

    await shop.dispatch(shop.creators.auth.confirmDataGuestUser({guestInfo: GIL, address: ADDRESS}));
    await finish();
    expect((await sentBody()).order).toMatchObject({user_name: GIL.name});
  });

  it('stop at a product that is no longer sold', async () => {
    await shop.control.change('products', 110, {gone: true});
    await validate();

    expect(isShown('blockedItems')).toBe(true);
    await expectNothingSent();
  });

  it.each<[string, object, string, string | undefined]>([
    ['comes from another store now', {longitude: -3.62}, 'Cart', 'Tu pedido cambió'],
    ['has none that delivers there', {latitude: 39}, 'EditAddress', undefined],
  ])('stop at an address that has changed and %s', async (_why, moved, expected, message) => {
    await shop.dispatch(shop.creators.auth.setActiveAddress({...ADDRESS, ...moved, servedBy: undefined}));
    await validate();

    expect([screen(), shop.message()]).toEqual([expected, message && expect.stringContaining(message)]);
    await expectNothingSent();
    if (!message) return;

    close();
    await until(() => !state().cart.pricesLoading);
    await order();
    expect((await sentBody()).order).toMatchObject({store_id: 14});
  });

  it('ask a visitor for their details, and keep what they typed for the order', async () => {
    await shop.dispatch(shop.creators.auth.logout({noNavigation: true}));
    await restart();
    await openCheckout();
    // The store doesn't list the meal vouchers, which come with click-to-pay.
    selectMethod('direct_click_to_pay_edenred');
    const typed = {companyId: 3, freeGarlicSauces: false};
    await validate(typed);

    expect(state().nav.routes[0]!.state!.routes.at(-1)).toMatchObject({
      name: 'GuestInformation',
      params: {isUpdate: false, ...typed},
    });
    expect(isBusy()).toBe(false);

    await shop.dispatch(shop.creators.auth.confirmDataGuestUser({guestInfo: GIL, address: ADDRESS}));
    expect([screen(), isShown('creatingOrder'), isBusy()]).toEqual(['Cart', true, true]);
    await finish();

    expect((await sentBody()).order).toMatchObject({user_name: GIL.name, user_phone: GIL.phone});
    expect(await shop.control.orders()).toMatchObject([{payments_started: 1}]);

    await restart();
    expect(state().payment.paymentMethod).toBe('direct_click_to_pay_edenred');
  });

  it.each(['/orders/active_order', '/stores/11'])('go on when %s fails or is slow', async path => {
    await shop.control.force({path, status: 500});
    await validate();
    expect(isShown('creatingOrder')).toBe(true);
    cancel();

    await shop.control.forgetReceived();
    await shop.control.force({path, delay_ms: 2000});
    const checks = validate();
    await until(async () => (await shop.control.received({path})).length);
    clock.advance(5000);
    await checks;
    expect(isShown('creatingOrder')).toBe(true);
  });

  it('find another order under way by a late response, if the menu takes even longer', async () => {
    await shop.control.placeOrder();
    const path = '/orders/active_order';
    await shop.control.force({path, delay_ms: 500});
    await shop.control.force({path: '/prices', delay_ms: 1500});
    const checks = validate();
    await until(async () => (await shop.control.received({path})).length);
    clock.advance(5000);
    await checks;
    expect(shop.message()).toMatch(/confirmar este nuevo pedido/);
  });

  it('lead to nothing that has changed since the press', async () => {
    await shop.control.force({path: '/orders/active_order', delay_ms: 300});
    const checks = validate();
    await shop.fill(PEPPERONI, PEPPERONI);
    await checks;
    clock.advance(timers.orderGeneration);
    await until(shop.message);

    expect(shop.message()).toMatch(/Tu pedido cambió/);
    await expectNothingSent();
  });

  it('go on when the menu comes back empty, and leave the cart as it is', async () => {
    await shop.control.force({path: '/prices', body: []});
    await validate();
    expect(isShown('creatingOrder')).toBe(true);
  });

  it('lead to the times of a store that has closed, unless the order is for one of them', async () => {
    const closed = {open: false, delivery_open: false, pick_up_open: false};
    await shop.control.change('stores', 11, closed);
    selectMethod('sinpe_movil');
    await validate();
    expect([screen(), shown()]).toEqual(['EditAddress', undefined]);
    await expectNothingSent();

    shop.dispatch(shop.creators.nav.back());
    schedule();
    selectMethod('ingenico');
    await validate();
    expect([screen(), isShown('creatingOrder')]).toEqual(['Cart', true]);
  });

  it.each<[string, () => unknown]>([
    ['cancels', cancel],
    ['leaves the checkout', () => shop.dispatch(shop.creators.nav.back())],
    ['meets the maintenance screen', () => shop.dispatch(shop.creators.auth.showMaintenance())],
  ])('lead to nothing once the customer %s', async (_what, giveUp) => {
    const checks = validate();
    giveUp();
    expect(isBusy()).toBe(false);
    await checks;

    expect(shown()).toBeUndefined();
    await expectNothingSent();
  });

  it.each([
    ['another order is looked for', '/orders/active_order'],
    ['the prices are checked once more', '/shopping_carts/prices'],
  ])('lead to nothing once the customer cancels while %s', async (_when, path) => {
    await shop.control.force({path, delay_ms: 300});
    await shop.control.forgetReceived();
    const checks = validate().then(() => shop.dispatch(shop.creators.order.sendConfirmedOrder()));
    await until(async () => (await shop.control.received({path})).length);
    expect(cancel()).toBe(true);
    await checks;
    await shop.dispatch(shop.cart.waitForEdits());

    await expectNothingSent();
  });
});

describe('with an order on its way', () => {
  const content = () => shown()!.dialogContent as SimpleDialogContent;

  beforeEach(async () => {
    await shop.control.placeOrder();
    await validate({companyId: 7}, true);
    expect([content().title, isBusy()]).toEqual(['Ya tienes un pedido activo', true]);
  });

  it('a second one is placed once, however often it is accepted', async () => {
    const [question, {onAcceptDialog}] = [shown(), content()];
    for (let press = 0; press < 2; press++) {
      close(question);
      onAcceptDialog!();
    }
    expect([isShown('creatingOrder'), isBusy()]).toEqual([true, true]);
    await finish();

    expect(await posts()).toHaveLength(1);
    expect((await sentBody()).order.company_id).toBe(7);
  });

  it.each<[string, () => unknown]>([
    ['declined', () => [content().onRejectDialog!(), close()]],
    ['dismissed', () => close()],
    ['replaced by another dialog', showOtherDialog],
  ])('the checkout is free again when the question is %s', async (_how, leave) => {
    leave();
    await expectNothingSent();

    await validate();
    expect(content().title).toBe('Ya tienes un pedido activo');
  });
});

describe('a transfer', () => {
  const answer = (payer = '112345678') =>
    (shown()!.dialogContent as {onAcceptDialog: (payer: string) => void}).onAcceptDialog(payer);
  const confirm = async () => {
    void validate();
    await until(shown);
  };

  beforeEach(() => selectMethod('sinpe_movil'));

  it.each<[string, () => unknown, string | RegExp]>([
    ['a product that is gone', () => shop.control.change('products', 110, {gone: true}), 'blockedItems'],
    ['an order on its way', () => shop.control.placeOrder(), /Estás seguro/],
    [
      'new prices',
      async () => {
        await shop.control.change('products', 110, {price: 99});
        clock.advance(2 * 60 * 60 * 1000);
      },
      /Tu pedido cambió/,
    ],
  ])('is asked for only after %s', async (_what, hinder, explained) => {
    await hinder();
    await confirm();
    expect(shop.message() ?? shown()!.dialogType).toMatch(explained);
    expect(shop.message() ?? '').not.toMatch(/SINPE/);
  });

  const TRANSFERRED = /Si ya hiciste el SINPE, no transfieras otra vez/;
  const refuseOrder = (response: object) => () => shop.control.force({method: 'POST', path: '/orders', ...response});

  it.each<[string, RegExp, () => unknown]>([
    ['its price has changed', /Tu pedido cambió/, () => shop.control.change('products', 110, {price: 99})],
    ['the prices are missing', /intenta más tarde/, () => shop.force({status: 500, times: 2})],
    ['the store has closed', /cerrada/, refuseOrder({error: 1024})],
    ['a size is gone', /XXL/, refuseOrder({error: 1089})],
    ['the session has ended', /Tu sesión ha terminado/, refuseOrder({error: 1021, times: 0})],
    ['nobody knows whether there is one', /no sabemos/, refuseOrder({drop: true})],
  ])('is not left unexplained when there is no order because %s', async (why, message, hinder) => {
    await confirm();
    if (why.startsWith('nobody')) await shop.control.force({path: '/orders/last', error: 1024, times: 0});
    await hinder();
    answer();
    await finish();

    expect(isShown('creatingOrderError')).toBe(true);
    expect(shop.message()).toMatch(message);
    expect(shop.message()).toMatch(TRANSFERRED);
    expect(shop.message()).not.toMatch(/de nuevo\./);
    expect(await shop.control.orders()).toEqual([]);
  });

  it('is not asked for twice: after a refused payment, and after the app was closed meanwhile', async () => {
    const isWarned = () => shown()!.dialogContent!.mayBeTransferred;
    await confirm();
    expect(isWarned()).toBe(false);
    answer('112340002');
    await finish();
    expect(shop.message()).toMatch(TRANSFERRED);

    close();
    await shop.control.advance((await shop.control.orders())[0]!.id, {status: 'canceled'});
    await confirm();
    expect(isWarned()).toBe(true);

    await restart();
    await shop.signIn();
    await shop.dispatch(shop.cart.getStoredCart());
    selectMethod('sinpe_movil');
    await confirm();
    expect(isWarned()).toBe(true);

    close();
    const lines = shop.lines();
    await shop.fill();
    await shop.fill(...lines);
    await confirm();
    expect(isWarned()).toBe(true);

    answer();
    await finish();
    expect(isShown('orderCreated')).toBe(true);
    close();
    await shop.control.advance((await shop.control.orders())[0]!.id, {status: 'fulfilled'});
    await openCheckout();
    selectMethod('sinpe_movil');
    await confirm();
    expect(isWarned()).toBe(false);
  });

  it.each([
    ['ana', true],
    ['bea', false],
  ])('is remembered for the member who has made it, and for nobody else: %s', async (name, expected) => {
    await confirm();
    close();
    await shop.fill();
    await shop.dispatch(shop.creators.auth.logout());
    await restart();
    await shop.dispatch(shop.creators.auth.setUp(false));
    await shop.dispatch(shop.cart.getStoredCart());
    await shop.dispatch(shop.creators.auth.login({email: `${name}@sandbox.test`, password: PASSWORD}));
    await shop.dispatch(shop.creators.auth.setActiveAddress(ADDRESS));
    await openCheckout();
    await until(() => !state().cart.pricesLoading);
    selectMethod('sinpe_movil');
    await confirm();
    expect(shown()!.dialogContent!.mayBeTransferred).toBe(expected);
  });

  it('that was not found is asked about before the same is paid in another way, but not before anything else is', async () => {
    const ask = async (method: string) => {
      selectMethod(method);
      await validate();
      const message = shop.message();
      close();
      return message;
    };
    await confirm();
    answer('112340002');
    await finish();
    close();
    for (const method of ['cash', 'ingenico']) expect(await ask(method)).toMatch(/se te cobrarán los dos/);

    await shop.dispatch(shop.creators.order.getActiveOrders());
    const lines = shop.lines();
    await shop.fill();
    await shop.fill(...lines);
    expect(await ask('cash')).toMatch(/se te cobrarán los dos/);
    await shop.fill(product(221));
    expect(await ask('cash')).toBeUndefined();
    selectMethod('sinpe_movil');
    await confirm();
    expect(shown()!.dialogContent!.mayBeTransferred).toBe(false);
  });

  const accept = () => {
    const {onAcceptDialog} = shown()!.dialogContent as SimpleDialogContent;
    close();
    onAcceptDialog!();
  };

  it('that was only looked at is asked about once, whatever else the customer tries', async () => {
    await confirm();
    close();
    selectMethod('cash');
    await validate();
    expect(shop.message()).toMatch(/se te cobrarán los dos/);
    accept();
    close();

    selectMethod('ingenico');
    await validate();
    expect(isShown('creatingOrder')).toBe(true);
  });

  it('is still asked about after the customer was only asked about an order on its way', async () => {
    await confirm();
    close();
    await shop.control.placeOrder();
    await validate();
    expect(shop.message()).toMatch(/Estás seguro/);
    accept();
    cancel();

    selectMethod('cash');
    await validate();
    expect(shop.message()).toMatch(/se te cobrarán los dos/);
  });

  it.each<[string, () => unknown]>([
    ['its prices were checked', () => state().cart.pricesLoading],
    ['the last one was looked up', () => state().order.attempt?.phase === 'creating'],
    ['it was made', async () => (await posts()).length],
  ])('ends in an order although the phone was put away while %s', async (_when, hasBegun) => {
    await confirm();
    await shop.force({delay_ms: 300});
    await shop.control.force({path: '/orders/last', delay_ms: 900});
    answer();
    shop.dispatch(shop.creators.order.sendConfirmedOrder());
    await until(hasBegun);
    clock.suspend(600_000);
    await finish();
    expect([shop.message(), isShown('orderCreated')]).toEqual([undefined, true]);
  });

  it.each<[number, string, () => unknown]>([
    [2, 'its prices were checked', () => state().cart.pricesLoading],
    [20, 'its prices were checked', () => state().cart.pricesLoading],
    [2, 'it was made', async () => (await posts()).length],
    [20, 'it was made', async () => (await posts()).length],
  ])('ends in advice about the money once the phone was away for %i hours while %s', async (hours, _when, hasBegun) => {
    await confirm();
    await shop.force({delay_ms: 300});
    answer();
    shop.dispatch(shop.creators.order.sendConfirmedOrder());
    await until(hasBegun);
    clock.suspend(hours * 3_600_000);
    await finish();
    expect(shop.message()).toMatch(TRANSFERRED);
    expect((await shop.control.orders()).filter(({payments_started}) => payments_started)).toEqual([]);
  });

  it('is not spoken of after a free order that was to cost something after all', async () => {
    await shop.dispatch(shop.cart.redeemCoupon('GRATIS'));
    await shop.control.change('coupons', 'GRATIS', {percent: 50});
    await order();
    expect(shop.message()).toMatch(/Tu pedido cambió/);
    expect(shop.message()).not.toMatch(/SINPE/);
  });

  it('is still spoken of when a coupon has made the order free meanwhile', async () => {
    await shop.control.change('coupons', 'GRATIS', {percent: 50});
    await shop.dispatch(shop.cart.redeemCoupon('GRATIS'));
    await confirm();
    await shop.control.change('coupons', 'GRATIS', {percent: 100});
    answer();
    await finish();
    expect(shop.message()).toMatch(TRANSFERRED);
  });

  it('is the last step before the grace period, and is undone with the dialog', async () => {
    await confirm();
    expect([isShown('addIdentificationCard'), isBusy()]).toEqual([true, true]);
    close();
    await expectNothingSent();

    await confirm();
    answer();
    expect(isShown('creatingOrder')).toBe(true);
    await finish();
    expect(await shop.control.orders()).toMatchObject([{payments_started: 1, payments_taken: 1}]);
  });

  it('is not asked for when there is nothing to pay', async () => {
    await shop.dispatch(shop.cart.redeemCoupon('GRATIS'));
    selectMethod('sinpe_movil');
    await order();
    expect(await shop.control.orders()).toMatchObject([{payment_method: 'cash', payments_started: 0}]);
    expect(isShown('orderCreated')).toBe(true);
  });
});

describe('the grace period', () => {
  it('can be undone until it ends, and the order confirmed anew', async () => {
    await validate();
    clock.advance(timers.disableButton);
    close();

    expect(shop.logEvent.mock.calls.map(([name]) => name)).toEqual(
      expect.arrayContaining(['confirm_order', 'order_canceled']),
    );
    await expectNothingSent();

    await order();
    expect(await posts()).toHaveLength(1);
  });

  it('ends when the customer leaves the app, whose timers may stop then', async () => {
    await validate();
    shop.dispatch(shop.creators.order.sendConfirmedOrder());
    expect(state().order.orderTimeoutRef).toBeNull();
    await until(() => isShown('orderCreated'));
    clock.advance(timers.orderGeneration);
    expect(await posts()).toHaveLength(1);
  });

  it('leads to the order although a price request is lost', async () => {
    await validate();
    await shop.force({drop: true});
    await finish();
    expect(isShown('orderCreated')).toBe(true);
  });

  it('of a one-click order starts anew after a cancel during the checks', async () => {
    showOtherDialog();
    const oneClick = shown();
    const cancelled = validate({}, true);
    cancel();
    await Promise.all([cancelled, validate({}, true)]);
    expect(shown()).toBe(oneClick);

    expect(cancel()).toBe(true);
    expect(shown()).toBe(oneClick);
    await expectNothingSent();
  });

  it('gets its dialog back after another one has come between', async () => {
    await validate();
    showOtherDialog();
    close();
    expect(isShown('creatingOrder')).toBe(true);

    await finish();
    expect(await shop.control.orders()).toHaveLength(1);
  });

  it.each<[string, () => unknown]>([
    ['a sign-out', () => shop.dispatch(shop.creators.auth.logout())],
    ['the maintenance screen', () => shop.dispatch(shop.creators.auth.showMaintenance())],
  ])('ends without an order at %s', async (_what, interrupt) => {
    await validate();
    await interrupt();

    expect(shown()).toBeUndefined();
    await expectNothingSent();
  });

  it.each<[string, () => unknown]>([
    ['an edit that is still being priced', () => void shop.fill(PEPPERONI, PEPPERONI)],
    ['another store', () => shop.dispatch(shop.creators.delivery.setStoreFromLinkParams(12))],
    ['another payment method', () => selectMethod('credit')],
    ['an emptied cart', () => shop.dispatch(shop.cart.clearCart())],
  ])('orders nothing that was not confirmed: %s', async (_what, change) => {
    await validate();
    await change();
    clock.advance(timers.orderGeneration);
    await until(shop.message);

    expect(shop.message()).toMatch(/Tu pedido cambió/);
    await expectNothingSent();
  });

  it('is not disturbed when the same cart is priced again', async () => {
    await validate();
    void shop.fill(...shop.lines());
    clock.advance(timers.orderGeneration);
    await finish();
    expect(isShown('orderCreated')).toBe(true);
  });

  it.each([
    ['has passed', /La hora que elegiste ya pasó/, () => schedule(slotIn(-2))],
    [
      'the store no longer offers',
      /no recibe pedidos para la hora/,
      async () => {
        schedule();
        await shop.control.change('stores', 11, {order_method: 'in_store'});
        await shop.dispatch(shop.creators.delivery.updateStorePayments());
      },
    ],
  ])('orders nothing for a time that %s, and for now with the next press', async (_which, message, lose) => {
    await lose();
    await Promise.all([validate(), validate()]);
    expect(shop.message()).toMatch(message);
    await expectNothingSent();

    close();
    await order();
    expect(await sentBody()).not.toHaveProperty('requested_time');
    expect(isShown('orderCreated')).toBe(true);
  });
});

describe('an order that the customer has long forgotten, because their phone suspended the app', () => {
  /** The customer locks the phone during this request, and comes back after ten minutes. */
  const suspendDuring = async (path: string, method = 'GET') => {
    await shop.control.force({method, path, delay_ms: 300});
    return async () => {
      await until(async () => (await shop.control.received({method, path})).length);
      clock.suspend(600_000);
    };
  };

  it.each<[string, () => Promise<unknown>]>([
    [
      'the checks',
      async () => {
        const suspend = await suspendDuring('/orders/active_order');
        void validate();
        await suspend();
      },
    ],
    [
      'the grace period',
      async () => {
        await validate();
        clock.advance(600_000);
      },
    ],
    [
      'the last check',
      async () => {
        await validate();
        await shop.control.forgetReceived();
        const suspend = await suspendDuring('/shopping_carts/prices', 'POST');
        clock.advance(timers.orderGeneration);
        await suspend();
      },
    ],
    [
      "a guest's sign-up",
      async () => {
        await shop.dispatch(shop.creators.auth.logout({noNavigation: true}));
        await openCheckout();
        await validate();
        const suspend = await suspendDuring('/users', 'POST');
        void shop.dispatch(shop.creators.auth.confirmDataGuestUser({guestInfo: GIL, address: ADDRESS}));
        await suspend();
      },
    ],
  ])('is not sent: %s', async (_when, forget) => {
    await forget();
    await until(shop.message);
    expect(shop.message()).toMatch(/Saliste de la app/);
    await expectNothingSent();
  });

  it.each<[string, string, () => unknown, object[]]>([
    ['is not sent: while the last order is looked up', 'cash', () => state().order.attempt?.phase === 'creating', []],
    [
      'is not charged: while the order is made',
      'ingenico401',
      async () => (await posts()).length,
      [{payments_started: 0}],
    ],
  ])('%s', async (_when, method, hasBegun, orders) => {
    selectMethod(method);
    await shop.control.force({path: '/orders/last', delay_ms: 300});
    await validate();
    shop.dispatch(shop.creators.order.sendConfirmedOrder());
    await until(hasBegun);
    clock.suspend(600_000);
    await finish();
    expect(shop.message()).toMatch(/Saliste de la app/);
    expect(await shop.control.orders()).toMatchObject(orders);
  });

  it('is not sent again: between two tries', async () => {
    await shop.control.force({method: 'POST', path: '/orders', error: 1010});
    await validate();
    clock.advance(timers.orderGeneration);
    await until(async () => (await posts()).length);
    clock.suspend(600_000);
    await finish();
    expect(await posts()).toHaveLength(1);
    expect(shop.message()).toBeTruthy();
  });
});

describe.each([
  ['the checkout', false],
  ['one-click buy', true],
])('old prices at %s', (_where, isOneClick) => {
  const total = () => state().cart.prices.total;

  /** Restores the cart from the device, where it was stored at a total that is lower by this much. */
  const restore = async (rise: number) => {
    const stored = (await shop.stored())!;
    const prices = {...stored.prices, total: stored.prices.total - rise};
    await shop.device.setItem('@Cart:cart', JSON.stringify({...stored, prices}));
    await shop.dispatch(shop.cart.getStoredCart());
  };

  const leaveForHours = async (rise: number) => {
    await shop.force({body: {items: shop.lines().map(() => ({})), total: total() - rise}});
    await shop.fill(...shop.lines());
    clock.advance(2 * 60 * 60 * 1000);
  };

  const confirm = async () => {
    await validate({}, isOneClick);
    await finish();
  };

  it.each([
    ['restored from the device', restore],
    ['left open for hours', leaveForHours],
  ])('of a cart %s are corrected, and ordered only once the new total is confirmed', async (_how, age) => {
    const current = total();
    await age(2);
    expect(total()).toBe(current - 2);
    await confirm();

    expect(shop.message()).toMatch(/Tu pedido cambió/);
    expect([total(), await posts()]).toEqual([current, []]);

    close();
    await confirm();
    expect(await shop.control.orders()).toMatchObject([{total_price: current}]);
  });

  it('that still hold are ordered at once', async () => {
    await shop.fill(PEPPERONI, offer(501, pizza(1101), product(221)), product(210, {withLoyalty: true}), giftCard(1));
    await restore(0);
    await confirm();
    expect(isShown('orderCreated')).toBe(true);
  });

  it('that fail to be checked are not reported to a customer who has cancelled meanwhile', async () => {
    await restore(2);
    await shop.force({status: 500});
    await validate({}, isOneClick);
    clock.advance(timers.orderGeneration);
    expect([state().cart.pricesLoading, cancel()]).toEqual([true, true]);
    await shop.dispatch(shop.cart.waitForEdits());

    expect(shop.message()).toBeUndefined();
    await expectNothingSent();
  });

  it("that can't be checked are not ordered", async () => {
    await restore(2);
    await shop.force({status: 500, times: 2});
    await shop.dispatch(shop.cart.refreshPrices({isQuiet: true}));
    expect(shown()).toBeUndefined();
    await confirm();

    expect(shop.message()).toBeTruthy();
    await expectNothingSent();
  });
});

describe('one confirmation', () => {
  it('makes one order, whatever is pressed at each step', async () => {
    const pressEverything = async () => {
      await validate();
      shop.dispatch(shop.creators.order.confirmOrder({}));
    };
    await Promise.all([validate(), validate()]);
    await pressEverything();
    clock.advance(timers.orderGeneration);
    await until(async () => (await polls()).length);
    await pressEverything();
    expect(cancel()).toBe(false);
    await finish();
    clock.advance(timers.orderGeneration);

    expect(await shop.control.received({path: '/orders/active_order'})).toHaveLength(1);
    expect(await posts()).toHaveLength(1);
    expect(isShown('orderCreated')).toBe(true);
  });

  it.each([
    ['outlasts its deadline', {status: 204, times: 30}],
    ['loses its polls', {drop: true, times: 3}],
    ['is behind a failing proxy', {status: 502, times: 30}],
    ['is polled too often for a gateway', {status: 429, body: {message: 'Too Many Requests'}, times: 3}],
    ['is refused by a firewall', {status: 403, body: '<html>', times: 3}],
    ['is refused by a gateway in JSON', {status: 403, body: {message: 'Forbidden'}, times: 3}],
    ['gets empty responses', {body: '', times: 3}],
    ['is refused with the session', {error: 1006, times: 3}],
  ])('makes one order when the job %s', async (_what, response) => {
    await shop.control.force({path: '/orders_job', ...response});
    await order();

    expect(await posts()).toHaveLength(1);
    expect(isShown('orderCreated')).toBe(true);
  });

  it('finds the order of a job that never ends', async () => {
    await shop.control.force({path: '/orders_job', status: 204, times: 0});
    await startJob();
    const start = Date.now();
    await finish();

    expect(Date.now() - start).toBeGreaterThan(4 * JOB_DEADLINE);
    expect(isShown('orderCreated')).toBe(true);
    expect(await posts()).toHaveLength(1);
  });

  it.each([
    ['was made', {run: true}, 'orderCreated', /^/],
    ['was not made', {}, 'simpleDialog', /Error en la conexión/],
  ])('is looked up when its response is lost: it %s', async (_what, response, outcome, message) => {
    await shop.control.placeOrder();
    await shop.control.advance((await shop.control.orders())[0]!.id, {status: 'fulfilled'});
    await shop.control.force({method: 'POST', path: '/orders', drop: true, ...response});
    await order();

    expect(shown()!.dialogType).toBe(outcome);
    expect(shop.message() ?? '').toMatch(message);
    expect(await posts()).toHaveLength(1);
  });

  it('opens no maintenance screen if only the order itself is refused', async () => {
    await shop.dispatch(shop.creators.auth.initialLoading(false));
    shop.dispatch(shop.creators.auth.setAppReady());
    shop.dispatch(shop.creators.nav.reset('Cart'));
    await shop.control.force({method: 'POST', path: '/orders', status: 503});
    await order();
    expect([screen(), shown()?.dialogType]).toEqual(['Cart', 'simpleDialog']);
  });

  it('is not looked up if a firewall refuses it', async () => {
    await shop.control.force({method: 'POST', path: '/orders', status: 403, body: '<html>'});
    await order();

    expect(isShown('simpleDialog')).toBe(true);
    // The one before the order, which a lost response would need.
    expect(await shop.control.received({path: '/orders/last'})).toHaveLength(1);
  });

  it.each([
    ['was refused', {error: 1024}],
    ["got a proxy's page", {status: 404, body: '<html>'}],
  ])('takes no former order, whose request %s, for one whose response is lost', async (_what, response) => {
    await shop.control.placeOrder();
    await shop.control.advance((await shop.control.orders())[0]!.id, {status: 'fulfilled'});
    await shop.control.force({path: '/orders/last', ...response});
    await shop.control.force({method: 'POST', path: '/orders', drop: true});
    await order();
    expect(shop.message()).toMatch(/no sabemos si tu pedido llegó/);
  });

  it('may exist while the connection is down, and the customer is told so', async () => {
    await validate();
    await shop.control.force({method: 'POST', path: '/orders', drop: true, run: true});
    await shop.control.force({path: '/orders/last', drop: true, times: 0});
    await finish();
    expect(shop.message()).toMatch(/no sabemos si tu pedido llegó/);
  });

  describe('during which the app is closed before the response', () => {
    let process: ReturnType<typeof createAppProcess>;
    beforeEach(() => (process = createAppProcess(shop.control, () => undefined)));
    afterEach(() => process.remove());

    const send = async (response: object = {}) => {
      await shop.control.force({method: 'POST', path: '/orders', ...response});
      await validate();
      clock.advance(timers.orderGeneration);
      await until(async () => (await posts()).length);
      await process.kill();
    };
    const reopen = async () => {
      await restart();
      await shop.dispatch(shop.creators.auth.setUp(false));
      await shop.dispatch(shop.cart.getStoredCart());
    };
    const lookAgain = async () => {
      await shop.dispatch(shop.creators.order.getLastOrder());
      clock.advance(15_000);
      await shop.dispatch(shop.creators.order.getLastOrder());
    };

    it.each([
      ['at once', false],
      ['once the back end responds', true],
    ])('takes its lines out of the next cart %s, and leaves what was added', async (_when, isLate) => {
      await send();
      if (isLate) await shop.control.force({path: '/orders/last', drop: true});
      await reopen();
      await shop.dispatch(shop.cart.addCartItem(product(221)));
      if (isLate) await lookAgain();
      await until(() => isShown('orderCreated'));
      close();
      await until(() => shop.contents().length === 1);
      expect(shop.contents()).toEqual(['1x221']);
    });

    it('counts as a purchase', async () => {
      await send();
      await reopen();
      await until(() => isShown('orderCreated'));
      const {id, total_price: value} = (await shop.control.orders())[0]!;
      expect(shop.logEvent.mock.calls.filter(([name]) => name === 'purchase')).toEqual([
        ['purchase', expect.objectContaining({transaction_id: String(id), value})],
      ]);
    });

    it.each<[string, object, () => unknown]>([
      ['was never received', {drop: true}, () => {}],
      ['was refused', {error: 1024}, () => {}],
      [
        "was another customer's",
        {},
        async () => {
          await restart();
          await shop.dispatch(shop.creators.auth.login({email: 'bea@sandbox.test', password: PASSWORD}));
          const {id} = await shop.control.placeOrder({email: 'bea@sandbox.test'});
          await shop.control.advance(id, {status: 'fulfilled'});
        },
      ],
    ])('leaves the cart as it is if the order %s', async (_what, response, act) => {
      const {id} = await shop.control.placeOrder();
      await shop.control.advance(id, {status: 'fulfilled'});
      await send(response);
      await act();
      await reopen();
      await lookAgain();
      await lookAgain();
      expect([shop.contents(), shown(), isBusy()]).toEqual([['1x1103', '1x2202'], undefined, false]);
      await validate();
      expect(isShown('creatingOrder')).toBe(true);
    });
  });

  describe('whose card the bank is still charging when the app is closed', () => {
    let process: ReturnType<typeof createAppProcess>;
    beforeEach(async () => {
      process = createAppProcess(shop.control, () => undefined);
      await shop.control.options({charge_seconds: 3600});
      selectMethod('ingenico401');
      await validate();
      clock.run();
      const isPaymentSent = async () =>
        (await shop.control.received({method: 'POST'})).some(({path}) => /payments/.test(path));

      await until(isPaymentSent);
      clock.slowDown();
    });
    afterEach(() => process.remove());

    const signIn = (name: string) =>
      shop.dispatch(shop.creators.auth.login({email: `${name}@sandbox.test`, password: PASSWORD}));
    const reopen = async () => {
      await process.kill();
      await restart();
      await shop.dispatch(shop.creators.auth.setUp(false));
      await shop.dispatch(shop.cart.getStoredCart());
    };

    it('leaves none of its lines to whoever had just signed in', async () => {
      await signIn('bea');
      await reopen();
      clock.run();
      await until(() => !isBusy());
      expect([shop.contents(), shown()]).toEqual([[], undefined]);
    });

    it('is asked about before its customer, who had signed out, orders the same again', async () => {
      await shop.dispatch(shop.creators.auth.logout());
      await reopen();
      await signIn('ana');
      await openCheckout();
      await validate();
      expect(shop.message()).toMatch(/se te cobrarán los dos/);
    });
  });

  it('forgets the typed card of an order that is refused', async () => {
    await shop.control.force({path: '/orders', error: 1024});
    shop.dispatch(shop.creators.payment.guestCardDetails({cardNumber: '4111 1111 1111 1111', expiryDate: '3512'}));

    await order();

    expect(state().payment.guestCardDetails).toBeNull();
  });

  it.each([
    ['a service error, twice', {path: '/orders', error: 1010, times: 2}, 3, 'orderCreated'],
    ['a service error, for good', {path: '/orders', error: 1010, times: 0}, 4, 'simpleDialog'],
    ['a job that ends without an order', {path: '/orders_job', body: {}}, 2, 'orderCreated'],
    ['a refusal', {path: '/orders', error: 1024}, 1, 'simpleDialog'],
    ['a failed job', {path: '/orders_job', error: 1024}, 1, 'simpleDialog'],
    ['a lost response', {path: '/orders', drop: true, run: true}, 1, 'orderCreated'],
    ['a response without a job', {path: '/orders', body: {}}, 1, 'simpleDialog'],
  ])('is posted again only if no order was made: %s', async (_what, response, count, outcome) => {
    await shop.control.force({...response, method: response.path === '/orders' ? 'POST' : 'GET'});
    await order();

    expect(await posts()).toHaveLength(count);
    expect(state().dialog.dialogs).toMatchObject([{dialogType: outcome}]);
  });

  it('is not posted once its customer has signed out, although their last order is still being looked up', async () => {
    await shop.control.force({path: '/orders/last', delay_ms: 500, times: 2});
    await validate();
    shop.dispatch(shop.creators.order.sendConfirmedOrder());
    await until(() => state().order.attempt?.phase === 'creating');
    await shop.dispatch(shop.creators.auth.logout());
    await shop.signIn('guest');
    await shop.dispatch(shop.creators.order.getLastOrder());

    expect(await posts()).toEqual([]);
  });

  it('is neither posted again for the next customer nor left in their cart', async () => {
    await shop.control.force({path: '/orders_job', error: 1010});
    await startJob();
    await shop.dispatch(shop.creators.auth.logout());
    expect([isBusy(), shop.lines()]).toEqual([false, []]);
    await shop.signIn('guest');
    clock.advance(JOB_DEADLINE);
    await shop.dispatch(shop.creators.order.getLastOrder());

    expect(await posts()).toHaveLength(1);
    expect(shown()).toBeUndefined();
  });

  it('is charged even if the cart is emptied while the order is created', async () => {
    selectMethod('ingenico');
    await startJob();
    shop.dispatch(shop.cart.clearCart());
    clock.run();

    await until(() => screen() === 'OnlinePayment');
    expect(await shop.control.orders()).toMatchObject([{payments_started: 1}]);
  });

  it('is paid with the method that the order names', async () => {
    await startJob();
    selectMethod('paypal');
    await finish();

    expect(await shop.control.orders()).toMatchObject([{payments_started: 0}]);
    expect(isShown('orderCreated')).toBe(true);
  });
});

describe('a failure', () => {
  const refuse = (error: number) => shop.control.force({method: 'POST', path: '/orders', error});

  const deleteAddress = () => shop.dispatch(shop.creators.auth.deleteAddress({id: 201}));
  const loseOrder = async () => {
    await shop.control.force({path: '/orders/last', error: 1024});
    await order();
  };

  it.each([
    ['a refused order', {path: '/orders', error: 1010, times: 0}, order, true],
    ['an order that may have been made', {path: '/orders', drop: true}, loseOrder, false],
    ['an address that stays', {path: '/addresses/201', error: 1010}, deleteAddress, false],
  ])('is told as a failed order only if there is none: %s', async (_what, response, act, isOrderFailed) => {
    await shop.control.force({method: response.path === '/orders' ? 'POST' : 'DELETE', ...response});
    await act();
    const {title, message} = shown()!.dialogContent as SimpleDialogContent;
    const claims = [title, message].map(text => /procesar tu pedido/.test(text!));
    expect(claims).toEqual([isOrderFailed, isOrderFailed]);
  });

  it('offers the call centre where that is turned on', async () => {
    setFlags({showSupportCallcenter: true});
    await refuse(1024);
    await order();
    expect(shown()).toMatchObject({
      dialogType: 'creatingOrderError',
      dialogContent: {message: expect.stringMatching(/cerrada/)},
    });
  });

  it('of the session is told as such at once, though nobody can ask for the last order', async () => {
    await validate();
    await shop.control.force({path: '/orders/last', error: 1021, times: 0});
    await refuse(1021);
    clock.advance(timers.orderGeneration);
    await until(shop.message);
    expect(shop.message()).toMatch(/Tu sesión ha terminado/);
  });

  it('leads to the times once the customer has read that the store has closed', async () => {
    await validate();
    await shop.control.change('stores', 11, {open: false, delivery_open: false});
    await finish();
    expect([screen(), shop.message()]).toEqual(['Cart', expect.stringMatching(/cerrada/)]);
    await until(() => !state().delivery.selectedStore?.open);
    close();

    expect([screen(), isBusy()]).toEqual(['EditAddress', false]);
  });

  it('leaves no dialog over the maintenance screen', async () => {
    setFlags({showSupportCallcenter: true});
    await shop.control.force({path: '/orders_job', error: 1024, skip: 1});
    await startJob();
    void shop.dispatch(shop.creators.auth.showMaintenance());
    await finish();
    expect([screen(), shown()]).toEqual(['Maintenance', undefined]);
  });

  it.each([
    ['lists the lines that are gone', true, 'blockedItems'],
    ['is shown as an error if the menu still has every line', false, 'simpleDialog'],
  ])('for a size that was switched off %s', async (_what, isGone, outcome) => {
    await shop.control.force({method: 'POST', path: '/orders', error: 1089, delay_ms: 200});
    await validate();
    const finished = finish();
    await until(async () => (await posts()).length);
    if (isGone) await shop.control.change('products', 110, {gone: true});
    await finished;
    expect(state().dialog.dialogs).toMatchObject([{dialogType: outcome}]);
  });
});
