import {keepGuest, keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

import type {RawOrder} from './types';

let {store, creators, auth} = {} as StartedApp;
const app = withFreshApp(started => ({store, creators, auth} = started));

const order = (id: number, storeId: number, more: Partial<RawOrder> = {}): RawOrder => ({
  id,
  store_id: storeId,
  dispatch_method: 'in_store',
  status: 'cooking',
  created_at: '2024-05-10T12:00:00Z',
  total_price: 9000,
  ...more,
});

/** Loads the active orders and their stores, and returns the paths that this requested. */
const load = async (orders: RawOrder[]) => {
  await app.control.force({path: '/orders/active', body: orders});
  await app.control.forgetReceived();
  await store.dispatch(creators.order.getActiveOrders());
  await until(() => {
    const {activeOrders, stores, storeLoading} = store.getState().order;
    return !storeLoading && activeOrders.every(({id}) => stores[id]);
  });
  return (await app.control.received()).map(({path}) => path).sort();
};

it('requests no orders for an unknown customer', async () => {
  expect(await load([order(1, 11)])).toEqual([]);
});

it('expects each order in the wait that its store had then', async () => {
  await keepGuest(auth.authService);
  const earlier = [order(1, 11), order(2, 12)];
  const all = [...earlier, order(3, 11)];

  expect(await load(earlier)).toEqual(['/orders/active', '/stores/11', '/stores/12']);
  await app.control.change('stores', 11, {pick_up_wait_time: 60});
  expect(await load(all)).toEqual(['/orders/active', '/stores/11']);
  expect(await load(all)).toEqual(['/orders/active']);
  expect(store.getState().order.stores).toMatchObject({
    1: {id: 11, pickUpWaitTime: 15},
    2: {id: 12},
    3: {id: 11, pickUpWaitTime: 60},
  });
});

it('names the present store of an order that another one has taken over', async () => {
  await keepGuest(auth.authService);
  await load([order(1, 11)]);

  expect(await load([order(1, 12)])).toEqual(['/orders/active', '/stores/12']);
  expect(store.getState().order.stores[1]).toMatchObject({id: 12});
});

it('normalises the items, the tip and the payment method', async () => {
  await keepGuest(auth.authService);
  const product = {name: 'Pizza', quantity: 1, variant_name: 'Mediana'};
  await load([
    order(1, 11, {
      payment_method: 'webpay_payment',
      tip: 1000,
      items: [product, {...product, description: null}],
      offer_items: [{name: 'Combo', variant_name: 'Dos pizzas'}],
    }),
  ]);
  expect(store.getState().order.activeOrders[0]).toEqual(
    expect.objectContaining({
      paymentMethod: 'webpay',
      totalPrice: 10000,
      items: [
        {name: 'Pizza', quantity: 1, description: 'Mediana'},
        {name: 'Pizza', quantity: 1, description: null},
        {name: 'Combo', variantName: 'Dos pizzas'},
      ],
    }),
  );
});

it('keeps the same list when a poll changes nothing', async () => {
  await keepGuest(auth.authService);
  await load([order(1, 11), order(2, 11)]);
  const before = store.getState().order.activeOrders;

  await load([order(1, 11), order(2, 11)]);
  expect(store.getState().order.activeOrders).toBe(before);
  await load([order(1, 11), order(2, 11, {status: 'ready'})]);
  expect(store.getState().order.activeOrders[0]).toBe(before[0]);
  expect(store.getState().order.activeOrders[1]?.status).toBe('ready');
});

it('keeps the newer list when a slow poll arrives after it', async () => {
  await keepGuest(auth.authService);
  await app.control.force({path: '/orders/active', body: [order(1, 11)], delay_ms: 400});
  const slowPoll = store.dispatch(creators.order.getActiveOrders({silent: true}));
  await until(async () => (await app.control.received({path: '/orders/active'})).length);

  await load([order(1, 11, {status: 'ready'})]);
  await slowPoll;

  expect(store.getState().order.activeOrders).toMatchObject([{status: 'ready'}]);
});

describe("a member's orders", () => {
  const history = () => store.getState().order.pastOrders.orders.map(({id}) => id);
  const loadPage = (isFirst?: boolean) => store.dispatch(creators.order.getPastOrders(isFirst));
  const FIRST_PAGE = [3012, 3011, 3010, 3009, 3008];

  beforeEach(async () => {
    await keepMember(auth.authService);
    await store.dispatch(creators.auth.setUp());
    await until(() => store.getState().auth.currentUser);
  });

  it('come page by page, once each and without the failed one', async () => {
    await loadPage();
    await Promise.all([loadPage(false), loadPage(false)]);
    await loadPage(false);
    await app.control.forgetReceived();
    await loadPage(false);

    expect(history()).toEqual([...FIRST_PAGE, 3006, 3005, 3004, 3003, 3002, 3001]);
    expect(await app.control.received({path: '/orders'})).toEqual([]);
  });

  it('lose no page when a refresh overtakes a later one', async () => {
    await loadPage();
    await loadPage(false);
    await app.control.force({path: '/orders', delay_ms: 400});
    await app.control.forgetReceived();
    const thirdPage = loadPage(false);
    await until(async () => (await app.control.received({path: '/orders'})).length);
    await Promise.all([thirdPage, loadPage()]);

    expect(history()).toEqual(FIRST_PAGE);
    expect(store.getState().order).toMatchObject({pastOrders: {nextPage: 2}, pastOrdersLoading: false});
  });

  it('bring their points once they are delivered', async () => {
    const points = () => store.getState().auth.currentUser!.totalPoints!;
    const before = points();
    const {id} = await app.control.placeOrder();
    await store.dispatch(creators.order.getActiveOrders());
    await app.control.advance(id, {status: 'fulfilled'});
    await store.dispatch(creators.order.getActiveOrders({silent: true}));
    await until(() => points() > before);
  });
});
