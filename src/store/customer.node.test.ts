import {PASSWORD} from '../../sandbox/seed/accounts';
import {slotIn} from '../../test/businessHours';
import {giftCard, pizza, product} from '../../test/cartLines';
import {PRICES} from '../../test/priceRequests';
import {until} from '../../test/until';
import {ADDRESS, type Shop, withCart} from '../../test/withCart';

import {findRouteByName, getCurrentRouteName} from './nav/model';

let shop: Shop;
let redirects: typeof import('./auth/userFlowHelpers');
const restart = withCart(
  opened => (shop = opened),
  () => {
    redirects = require('./auth/userFlowHelpers');
  },
);

const PEPPERONI = pizza(1103);
const STICKS = product(210, {withLoyalty: true});

const state = () => shop.getState();
const hasSettled = () =>
  !state().cart.pricesLoading && (!shop.lines().length || state().cart.prices.pricedFor?.customer === customer());
const customer = () => state().auth.currentUser?.externalId;

const signIn = async (name: string) => {
  shop.dispatch(shop.creators.nav.navigate('Login'));
  await shop.dispatch(shop.creators.auth.login({email: `${name}@sandbox.test`, password: PASSWORD}));
  await until(hasSettled);
};
const signOut = async () => {
  await shop.dispatch(shop.creators.auth.logout());
  await until(hasSettled);
};

it('prices the cart for whoever has it now', async () => {
  await shop.control.change('users', 1, {loyalty_level: 2});
  await shop.fill(PEPPERONI);
  const price = state().cart.prices.total;
  await signIn('ana');
  const reduced = state().cart.prices.total;
  expect(reduced).toBeLessThan(price);
  expect((await shop.stored())?.prices).toMatchObject({total: reduced});

  await signOut();
  expect(state().cart.prices.total).toBe(price);
});

it("takes a member's rewards and code off the cart with them, and leaves the next one theirs", async () => {
  await signIn('ana');
  await shop.fill(PEPPERONI, STICKS);
  await shop.dispatch(shop.cart.redeemCoupon('GF20'));
  expect(state().cart.prices.giftCard).toBeTruthy();

  await signOut();
  expect([shop.contents(), state().cart.coupon]).toEqual([['1x1103'], null]);

  await shop.dispatch(shop.cart.redeemCoupon('PIZZA10'));
  await signIn('bea');
  expect(state().cart).toMatchObject({coupon: 'PIZZA10', prices: {pricedFor: {code: 'PIZZA10'}}});
});

describe('a gift card, a tax number and a tip, chosen but not paid,', () => {
  const type = async () => {
    shop.dispatch(shop.cart.setElectronicBillInput('123456789'));
    shop.dispatch(shop.cart.setTip(3));
    await shop.fill(PEPPERONI, giftCard(1));
  };
  const left = () => [shop.contents(), state().cart.electronicBillInput, state().cart.tip];
  const all: unknown[] = [['1x1103', '1xgift'], '123456789', 3];
  const food: unknown[] = [['1x1103'], null, 0];

  it.each<[string, unknown[], () => unknown]>([
    ['leave with the member who signs out', food, () => shop.dispatch(shop.creators.auth.logout())],
    [
      'leave when another member signs in after the session has ended',
      food,
      async () => {
        shop.dispatch(shop.creators.auth.signInAgain());
        await shop.dispatch(shop.creators.auth.login({email: 'bea@sandbox.test', password: PASSWORD}));
      },
    ],
    [
      'stay for the same member, who has to sign in again',
      all,
      async () => {
        shop.dispatch(shop.creators.auth.signInAgain());
        await signIn('ana');
      },
    ],
  ])('%s', async (_name, expected, change) => {
    await signIn('ana');
    await type();
    await shop.control.force({path: PRICES, status: 500, times: 2});
    await change();
    expect(left()).toEqual(expected);
  });

  it('stay for a guest who signs in', async () => {
    await shop.signIn('guest');
    await type();
    await signIn('ana');
    expect(left()).toEqual(all);
  });

  it.each([
    ['somebody goes on as a guest', () => shop.dispatch(shop.creators.auth.continueAsGuest(true))],
    [
      'another member signs in',
      () => shop.dispatch(shop.creators.auth.login({email: 'bea@sandbox.test', password: PASSWORD})),
    ],
  ])('leave when the app starts again, the session is refused and %s', async (_who, goOn) => {
    await signIn('ana');
    await type();
    await restart();
    await shop.control.force({path: '/users/me', status: 401, times: 1});
    await shop.dispatch(shop.creators.auth.setUp());
    await shop.dispatch(shop.cart.getStoredCart());
    await shop.dispatch(shop.cart.refreshPrices({always: true, isQuiet: true}));
    // The tip is chosen anew after each start.
    expect(left()).toEqual([...all.slice(0, 2), 0]);
    await goOn();
    await until(() => shop.contents().length === 1);
    expect(left()).toEqual(food);
  });
});

it.each<[string, object]>([
  [PRICES, {status: 500}],
  [PRICES, {body: ''}],
  ['/stores/*', {status: 500}],
])("leaves nobody a member's prices and rewards because %s gets %j at first", async (path, fault) => {
  await shop.dispatch(shop.creators.auth.initialLoading(false));
  await shop.control.change('users', 1, {loyalty_level: 2});
  await signIn('ana');
  await shop.fill(PEPPERONI, STICKS);
  const reduced = state().cart.prices.total;

  await shop.control.force({path, ...fault, times: 2});
  await shop.dispatch(shop.creators.auth.logout());
  await until(async () => {
    await shop.dispatch(shop.creators.settings.getOrderSettings());
    return hasSettled();
  });
  expect(shop.contents()).toEqual(['1x1103']);
  expect(state().cart.prices.total).toBeGreaterThan(reduced);
});

it('knows the points, cards and orders of a member, also if the sign-in was closed before it ended', async () => {
  await shop.fill(PEPPERONI);
  shop.dispatch(shop.creators.nav.navigate('Login'));
  await shop.control.force({path: '/users/me', delay_ms: 300});
  const signedIn = shop.dispatch(shop.creators.auth.login({email: 'bea@sandbox.test', password: PASSWORD}));
  shop.dispatch(shop.creators.nav.back());
  await signedIn;

  expect(state().loyalties.unconfirmedPoints).toBe(900);
  await until(async () => (await shop.control.received({path: '/orders/active'})).length);
  await until(async () => (await shop.control.received({path: '/users/cards'})).length);
});

it("sends no member's pizza to the door of the one before", async () => {
  const door = {...state().auth.activeAddress, id: 201, kind: 'home' as const, apartmentDetails: '4B'};
  await signIn('ana');
  await shop.dispatch(shop.creators.auth.setActiveAddress(door));
  shop.dispatch(shop.cart.schedule(slotIn(2)));

  await signOut();
  expect(state().auth.activeAddress).toMatchObject({textAddress: door.textAddress, apartmentDetails: '4B'});
  expect(state().auth.activeAddress).not.toHaveProperty('id');

  // A visitor who orders there doesn't make it theirs.
  await shop.dispatch(shop.creators.auth.setActiveAddress(state().auth.activeAddress));
  await signIn('bea');
  expect(state().auth.activeAddress.textAddress).toBeFalsy();
  expect(state().cart.slot).toBeNull();
  expect(state().delivery.selectedStore?.id).not.toBe(door.servedBy);
  await until(() => state().menu.menuChoice?.storeId === state().delivery.selectedStore?.id);
  await shop.fill(PEPPERONI);
  shop.dispatch(shop.creators.nav.navigate('Cart'));
  await shop.dispatch(shop.creators.order.validateOrder());
  expect(getCurrentRouteName(state().nav)).toBe('EditAddress');
  expect(state().order.attempt).toBeNull();
});

describe("a guest's door", () => {
  const order = async () => {
    shop.dispatch(shop.creators.payment.updatePaymentMethod('cash'));
    const {id} = await shop.control.placeOrder({payment_method: 'cash', email: 'gus@sandbox.test'});
    await shop.dispatch(shop.creators.payment.startPayment(id));
    await shop.control.advance(id, {status: 'fulfilled'});
    await shop.dispatch(shop.creators.order.getActiveOrders());
  };
  const chooseAnother = () =>
    shop.dispatch(shop.creators.auth.setActiveAddress({...ADDRESS, textAddress: 'Gran Vía 2'}));
  const signInToPay = () => shop.dispatch(shop.creators.auth.loginFromGuest(redirects.redirectToCart));
  const signInForCode = () => shop.dispatch(shop.creators.auth.signInHere(redirects.redirectToCheckOrder));
  const signInForPoints = () => shop.dispatch(shop.creators.auth.signInHere(redirects.redirectToFornoPoints));
  const signUpFromProfile = () => shop.dispatch(shop.creators.auth.logout({toSignUp: true}));
  /** With the guest's e-mail, it is the same person. */
  const becomeMember = () => shop.control.change('users', 1, {email: 'gus@sandbox.test'});

  it.each<[string, string | undefined, (() => unknown)[]]>([
    ['goes to whoever signs in halfway through the order', 'Gran Vía 1', []],
    ['stays theirs once their order is paid', undefined, [order]],
    ['stays theirs after they have signed out', undefined, [signOut]],
    ['stays theirs when the next customer signs in to use a code', undefined, [signOut, signInForCode]],
    ['stays theirs when somebody signs in to see their points', undefined, [order, signInForPoints]],
    ['goes to whoever signs in after choosing it for the next order', 'Gran Vía 2', [order, chooseAnother]],
    ['goes to whoever signs in to pay for the next order', 'Gran Vía 1', [order, signInToPay]],
    ['goes to whoever signs in to use a code on the next order', 'Gran Vía 1', [order, signInForCode]],
    ['goes to the member that they become after their order', 'Gran Vía 1', [order, becomeMember]],
    ['goes to the member that they become from their profile', 'Gran Vía 1', [order, becomeMember, signUpFromProfile]],
  ])('%s', async (_name, expected, steps) => {
    await shop.signIn('guest');
    await shop.fill(PEPPERONI);
    for (const step of steps) await step();
    await signIn('ana');
    expect(state().auth.activeAddress.textAddress || undefined).toBe(expected);
  });
});

it("sends no member's pizza to the flat of a guest who has chosen the same street since", async () => {
  await signIn('ana');
  await shop.dispatch(shop.creators.auth.setActiveAddress(ADDRESS));
  const left = state().auth.activeAddress;
  await signOut();
  await shop.signIn('guest');
  const choice = {store: state().delivery.selectedStore!, type: 'qz_delivery' as const};
  await shop.dispatch(shop.creators.delivery.changeDelivery(choice, {...left, apartmentDetails: '9Z'}));
  await signOut();
  expect(state().auth.activeAddress.apartmentDetails).toBe('9Z');
  await signIn('ana');
  expect(state().auth.activeAddress.apartmentDetails).not.toBe('9Z');
});

it('shows no member the account of one whose session has ended', async () => {
  await signIn('ana');
  await shop.dispatch(shop.creators.auth.getCompanies());
  await until(() => state().auth.cards.length && state().auth.addresses.length);
  await until(() => state().order.pastOrders.orders.length);

  for (const path of ['/users/cards', '/addresses', '/orders', '/orders/active'])
    await shop.control.force({path, status: 500});
  shop.dispatch(shop.creators.auth.signInAgain());
  await signIn('bea');
  expect(state().auth).toMatchObject({addresses: [], cards: [], companies: []});
  expect(state().order).toMatchObject({activeOrders: [], pastOrders: {orders: []}});
});

it('shows nobody what arrives for a member who has signed out', async () => {
  await signIn('ana');
  await shop.control.placeOrder();
  for (const path of ['/users/*', '/addresses', '/orders', '/orders/*', '/loyalty_levels'])
    await shop.control.force({path, run: true, delay_ms: 500, times: 0});
  const {dispatch, creators} = shop;
  const {auth, loyalties, order} = creators;
  const late = Promise.all([
    dispatch(auth.getCards()),
    dispatch(auth.getUserAddresses()),
    dispatch(auth.getCompanies()),
    dispatch(auth.getCoupons()),
    dispatch(loyalties.getLoyaltyLevels()),
    dispatch(order.getActiveOrders()),
    dispatch(order.getPastOrders()),
    dispatch(order.updatePastOrders()),
    dispatch(order.getLastOrder()),
  ]);
  await dispatch(auth.logout());
  const left = state();
  await late;

  expect(state().auth).toEqual(left.auth);
  expect(state().loyalties).toEqual(left.loyalties);
  expect(state().order).toEqual(left.order);
});

it("knows the benefits of a member's level when the flag for it comes later than they do", async () => {
  await signIn('bea');
  expect(state().loyalties.loyaltyLevels).toEqual([]);
  shop.dispatch(shop.creators.settings.setRemoteConfigValues({show_loyalty: true}));
  await until(() => state().loyalties.loyaltyLevels.length);
});

it.each([
  ['ana', 'ingenico402'],
  ['bea', null],
])("leaves a member's card selected only for them: %s", async (next, expected) => {
  await signIn('ana');
  shop.dispatch(shop.creators.payment.updatePaymentMethod('ingenico402'));
  shop.dispatch(shop.creators.auth.signInAgain());
  await signIn(next);
  await until(() => !state().auth.cardsLoading);
  expect(state().payment.paymentMethod).toBe(expected);
});

it('lets a guest whose session is refused order as another one', async () => {
  await shop.signIn('guest');
  await shop.fill(PEPPERONI);
  shop.dispatch(shop.creators.auth.signInAgain());
  const {hasSessionEnded} = findRouteByName(state().nav, 'Login')!.params!;
  shop.dispatch(shop.creators.auth.continueAsGuest(hasSessionEnded as boolean));

  await until(() => !customer() && state().menu.menuChoice);
  expect(getCurrentRouteName(state().nav)).toBe('Menu');
  expect(await shop.dispatch(shop.creators.auth.hasSession())).toBe(false);
  expect(shop.contents()).toEqual(['1x1103']);
});
