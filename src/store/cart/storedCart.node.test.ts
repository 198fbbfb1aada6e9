import {slotIn} from '@test/businessHours';
import {pizza, product} from '@test/cartLines';
import {withClock} from '@test/clock';
import {rawAction} from '@test/rawAction';
import {type Shop, withCart} from '@test/withCart';

import {actions} from './actionTypes';

let shop: Shop;
const restart = withCart(opened => (shop = opened));
const clock = withClock();

const DAY = 24 * 60 * 60 * 1000;

const state = () => shop.getState().cart;
const restore = () => shop.dispatch(shop.cart.getStoredCart());

/** Restarts the app with a member's cart on the device, changed as given. */
const comeBack = async (changes: object = {}) => {
  await shop.signIn();
  shop.dispatch(shop.cart.setTipValue(3));
  await shop.fill(pizza(1101), product(210, {withLoyalty: true}));
  await shop.dispatch(shop.cart.redeemCoupon('PIZZA10'));
  const {prices} = state();
  await shop.device.setItem('@Cart:cart', JSON.stringify({...(await shop.stored()), ...changes}));
  await restart();
  await shop.signIn();
  return prices;
};

it('keeps the cart of somebody who has not signed in yet, and its time, when the app is closed', async () => {
  const slot = slotIn(1);
  await shop.fill(pizza(1101));
  shop.dispatch(shop.cart.schedule(slot));
  await restart();
  await restore();
  expect([shop.contents(), state().slot]).toEqual([['1x1101'], slot]);

  await shop.dispatch(shop.cart.clearCart());
  await restart();
  await restore();
  expect(shop.lines()).toEqual([]);
});

it("removes a customer's cart from the device at the sign-out, until somebody adds to it", async () => {
  await shop.signIn();
  await shop.fill(pizza(1101));
  await shop.dispatch(shop.creators.auth.logout());
  await shop.dispatch(shop.cart.refreshPrices({always: true, isQuiet: true}));
  expect([shop.contents(), await shop.stored()]).toEqual([['1x1101'], null]);

  await shop.dispatch(shop.cart.addCartItem(product(210)));
  expect((await shop.stored())?.prices.quantity).toBe(2);
});

it('restores the lines, the code and the points left, but no tip and nothing that was loading', async () => {
  const prices = await comeBack({pricesLoading: true, promotedProductsLoading: true, loadingOrder: true});
  await restore();
  expect(state().prices).toEqual(prices);
  expect(state()).toMatchObject({
    coupon: 'PIZZA10',
    tipValue: 0,
    pricesLoading: false,
    promotedProductsLoading: false,
    loadingOrder: false,
  });
  const {auth, loyalties} = shop.getState();
  expect(loyalties.unconfirmedPoints).toBe(auth.currentUser!.totalPoints! - 100);
});

it.each([
  ['is still ahead', 1, {}, 1, undefined],
  ['has passed, which the customer is told', -1, {}, 1, /La hora que elegiste ya pasó/],
  ['is ahead of a cart that has expired', 1, {updatedAt: new Date(Date.now() - 2 * DAY)}, 0, undefined],
])('comes back with the time that it is wanted at, which %s', async (_when, days, changes, lines, message) => {
  const slot = slotIn(days);
  await comeBack({...changes, slot});
  await restore();
  expect([shop.lines().length > 0, state().slot]).toEqual([lines > 0, slot]);

  await shop.dispatch(shop.creators.order.validateOrder());
  expect(shop.message() ?? '').toMatch(message ?? /^$/);
  shop.dispatch(shop.creators.order.cancelOrder());
});

it('keeps the time while the customer empties the cart to fill it anew, also if the app is closed meanwhile', async () => {
  const slot = slotIn(1);
  await shop.signIn();
  shop.dispatch(shop.cart.schedule(slot));
  await shop.fill(pizza(1101));
  await shop.fill();
  expect([shop.lines(), state().slot]).toEqual([[], slot]);

  await shop.dispatch(shop.creators.auth.logout());
  await shop.signIn();
  await restart();
  await restore();
  expect([shop.lines(), state().slot]).toEqual([[], slot]);
});

it.each([
  [0, 1],
  [2, 0],
])('at start-up, a cart in memory that is %i days old keeps %i lines', async (days, lines) => {
  await shop.fill(pizza(1101));
  shop.dispatch(rawAction(actions.SET_UPDATED_AT, 'updatedAt', new Date(Date.now() - days * DAY)));
  shop.dispatch(shop.cart.setUp());
  expect(shop.lines()).toHaveLength(lines);
});

it('gives back the points of a cart that has expired in memory', async () => {
  await shop.signIn();
  await shop.dispatch(shop.creators.loyalties.redeemLoyalty(product(210)));
  const {totalPoints} = shop.getState().auth.currentUser!;
  expect(shop.getState().loyalties.unconfirmedPoints).toBe(totalPoints! - 100);

  shop.dispatch(rawAction(actions.SET_UPDATED_AT, 'updatedAt', new Date(Date.now() - 2 * DAY)));
  shop.dispatch(shop.cart.setUp());
  expect(shop.getState().loyalties.unconfirmedPoints).toBe(totalPoints);
});

it('still knows the order that was being paid after a visit without a connection', async () => {
  const prices = await comeBack();
  await shop.device.setItem('@Payment:open', JSON.stringify([{orderId: 7, startedAt: new Date(), prices}]));
  await shop.control.force({path: '/orders/last', drop: true});
  await shop.force({drop: true});
  await restore();

  expect(await shop.dispatch(shop.cart.refreshPrices({isQuiet: true}))).toBe(false);
  expect(await shop.device.getItem('@Payment:open')).toContain('"orderId":7');
  // The app goes on asking for the order. The clock drops that timer, which would keep Jest from exiting.
  await clock.idle();
});

it.each([
  ['with its tax number', {electronicBillRequired: true}],
  ['by a version that kept only the number', {electronicBillRequired: undefined}],
])('still knows the invoice that was asked for, saved %s', async (_how, changes) => {
  await comeBack({electronicBillInput: '123456789', ...changes});
  await restore();
  expect(state()).toMatchObject({electronicBillRequired: true, electronicBillInput: '123456789'});
});

it("clears yesterday's cart", async () => {
  await comeBack({updatedAt: new Date(Date.now() - 2 * DAY)});
  await restore();
  expect([shop.lines(), await shop.stored()]).toEqual([[], null]);
});

it.each([
  [{prices: null}, 0],
  [{prices: {items: 'many'}}, 0],
  [{prices: {items: [null], appliedPromos: [], total: 1, quantity: 1}}, 0],
  [{promotedProducts: null, coupon: 7, fromAnotherVersion: true}, 2],
])('takes only what is usable from a cart with %j', async (changes, lines) => {
  await comeBack(changes);
  await restore();
  expect(shop.lines()).toHaveLength(lines);
  expect(state()).toMatchObject({promotedProducts: [], coupon: null});
  expect(state()).not.toHaveProperty('fromAnotherVersion');
});

it('keeps the tip when the menu is created anew while the app runs', async () => {
  await shop.signIn();
  await shop.fill(pizza(1101));
  shop.dispatch(shop.cart.setTipValue(10));
  await restore();
  expect(state().tipValue).toBe(10);
});

it("doesn't replace a cart that is newer", async () => {
  await comeBack();
  await shop.force({delay_ms: 100});
  await Promise.all([restore(), shop.fill(product(221))]);
  expect(state()).toMatchObject({coupon: null, prices: {quantity: 1}});
});
