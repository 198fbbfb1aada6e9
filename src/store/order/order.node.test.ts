import {keepGuest} from '../../../test/session';
import {until} from '../../../test/until';
import {withApp} from '../../../test/withApp';

import type {RawOrder} from './types';

type App = Awaited<ReturnType<typeof withApp>>;

let app: App;
let {store, creators, auth} = {} as ReturnType<App['restart']>;

beforeAll(async () => {
  app = await withApp();
});

afterAll(() => app.close());

beforeEach(async () => {
  await app.clear();
  ({store, creators, auth} = app.restart());
});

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
    return !storeLoading && activeOrders.every(({storeId}) => stores.some(({id}) => id === storeId));
  });
  return (await app.control.received()).map(({path}) => path).sort();
};

it('requests no orders for an unknown customer', async () => {
  expect(await load([order(1, 11)])).toEqual([]);
});

it('requests each store of the orders once', async () => {
  await keepGuest(auth.authService);
  const orders = [order(1, 11), order(2, 11), order(3, 12)];

  expect(await load(orders)).toEqual(['/orders/active', '/stores/11', '/stores/12']);
  expect(await load(orders)).toEqual(['/orders/active']);
  expect(store.getState().order.stores.map(({id}) => id).sort()).toEqual([11, 12]);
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
