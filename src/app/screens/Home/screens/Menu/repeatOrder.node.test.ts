import type {ReactElement} from 'react';

import {toRequestedTime} from '@/store/delivery/windows';
import type {MissingItemsContent} from '@/store/dialog/catalogue/cart';
import {findRoute, getScreenKey} from '@/store/nav/model';
import type {Order, OrderItem} from '@/store/order/types';
import {slotIn} from '@test/businessHours';
import {giftCard, product} from '@test/cartLines';
import {keepMember} from '@test/session';
import {until} from '@test/until';
import {withApp} from '@test/withApp';

const load = () => ({
  ...(require('./repeatOrder') as typeof import('./repeatOrder')),
  ...(require('../Orders/retryOrder') as typeof import('../Orders/retryOrder')),
});

let app: Awaited<ReturnType<typeof withApp<ReturnType<typeof load>>>>;

beforeAll(async () => {
  app = await withApp('cl', load);
});

afterAll(() => app.close());

const WATER: OrderItem = {menuableId: 221, menuableType: 'Complement', name: 'Agua', quantity: 2};
const BEER: OrderItem = {menuableId: 222, menuableType: 'Complement', name: 'Cerveza', quantity: 1};
const COMBO_WITH_BEER = {offerId: 501, name: 'Combo Duo', quantity: 1, groupProducts: [BEER]} as OrderItem;

const openMenu = async (settings = {}) => {
  await app.clear();
  await app.control.change('settings', 'core', settings);
  const {store, creators, auth, handleRepeatOrder, retryOrder} = app.restart();
  await store.dispatch(creators.settings.getSettings());
  await store.dispatch(creators.auth.initialLoading());
  await store.dispatch(creators.order.reloadMenuAndValidateCart());
  const cart = () => store.getState().cart.prices.items.map(({name}) => name);
  const repeat = (lines: OrderItem[]) => store.dispatch(handleRepeatOrder(lines, true));
  return {store, creators, auth, cart, repeat, retry: (order: Order) => store.dispatch(retryOrder(order))};
};

it('asks for the age before it repeats an order with beer, and goes on once it is confirmed', async () => {
  const {store, creators, cart, repeat} = await openMenu();

  repeat([WATER, BEER]);
  const question = findRoute(store.getState().nav, getScreenKey(store.getState().nav))!;
  expect(question.name).toBe('Modal');
  expect(store.getState().cart.pricesLoading).toBe(false);

  store.dispatch(creators.auth.setLegalAge());
  store.dispatch(creators.nav.back());
  (question.params!.content as ReactElement<{onConfirm: () => void}>).props.onConfirm();
  await until(() => cart().length);
  expect(cart()).toEqual(['Agua', 'Cerveza']);
});

it('says when beer is sold outside its hours, also inside a combo, and repeats the rest', async () => {
  // A window that ends before it begins is always closed.
  const {store, cart, repeat} = await openMenu({opening_alcohol_time: '20:00', closing_alcohol_time: '02:00'});

  repeat([BEER, WATER, COMBO_WITH_BEER]);

  const content = store.getState().dialog.dialogs[0]!.dialogContent as MissingItemsContent;
  expect(content).toMatchObject({
    type: 'notSoldNow',
    missingItems: [
      {name: 'Cerveza: Disponible entre 20:00 - 02:00 hrs.'},
      {name: 'Combo Duo: Disponible entre 20:00 - 02:00 hrs.'},
    ],
  });
  content.onAccept();
  await until(() => cart().length);
  expect(cart()).toEqual(['Agua']);
});

describe('after a refused payment', () => {
  const GIFT_CARD = {
    name: 'Gift Card',
    price: 20_000,
    amount: 20_000,
    receiver_name: 'Bea',
    receiver_email: 'bea@sandbox.test',
  };

  /** Ana's order of a gift card and a brownie that she redeemed points for. */
  const openWithOrder = async () => {
    const {store, creators, auth, retry} = await openMenu();
    await keepMember(auth.authService);
    await store.dispatch(creators.auth.getUserInfo());
    await store.dispatch(creators.cart.replaceCartItems([product(210, {withLoyalty: true}), giftCard(0, 20_000)]));
    await app.control.placeOrder({
      payment_method: 'online',
      items_attributes: [{menuable_id: 210, with_loyalty: true}],
      gift_card_items_attributes: [GIFT_CARD],
    });
    await store.dispatch(creators.order.getActiveOrders());
    const [order] = store.getState().order.activeOrders;
    return {store, creators, retry: () => retry(order!)};
  };

  it('opens the checkout with the cart as it was, and its prices', async () => {
    const {store, retry} = await openWithOrder();
    const {prices} = store.getState().cart;
    retry();
    expect(store.getState().cart.prices).toBe(prices);
    expect(findRoute(store.getState().nav, getScreenKey(store.getState().nav))!.name).toBe('Cart');
  });

  it('puts the order back into a cart that has been emptied, gift cards too', async () => {
    const {store, creators, retry} = await openWithOrder();
    store.dispatch(creators.cart.clearCart());
    retry();
    await until(() => store.getState().cart.prices.items.length);
    expect(store.getState().cart.prices.items).toMatchObject([
      {menuableId: 210},
      {isGiftCard: true, amount: 20_000, receiver: {name: 'Bea'}, buyer: {email: 'ana@sandbox.test'}},
    ]);
  });

  it.each([
    ['its code and its time', 1, '13:50 - 14:00'],
    ['its code, but not a time that has passed', -1, undefined],
  ])('gives the order back with %s', async (_what, days, expected) => {
    const {store, creators, auth, cart, retry} = await openMenu();
    await keepMember(auth.authService);
    await store.dispatch(creators.auth.getUserInfo());
    await app.control.placeOrder({
      payment_method: 'online',
      items_attributes: [{menuable_id: 1103, menuable_type: 'PizzaVariant', quantity: 1}],
      coupon: {code: 'PIZZA10'},
      requested_time: toRequestedTime(slotIn(days)),
    });
    await store.dispatch(creators.order.getActiveOrders());
    retry(store.getState().order.activeOrders[0]!);
    await until(() => store.getState().cart.prices.pricedFor?.code);

    const {coupon, slot} = store.getState().cart;
    expect([cart().length, coupon, slot?.scheduledDeliveryTime.format]).toEqual([1, 'PIZZA10', expected]);
    if (slot) expect(toRequestedTime(slot)).toBe(toRequestedTime(slotIn(days)));
  });
});
