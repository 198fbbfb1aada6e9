import store, {neighbours} from '@/store';

import type {RawOrder} from './types';

const order = (id: number, storeId: number, more: Partial<RawOrder> = {}): RawOrder => ({
  id,
  store_id: storeId,
  dispatch_method: 'in_store',
  status: 'cooking',
  created_at: '2024-05-10T12:00:00Z',
  total_price: 9000,
  ...more,
});

const requests: string[] = [];
let orders: RawOrder[];

beforeAll(() => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async address => {
    const {pathname} = new URL(String(address));
    requests.push(pathname.replace(/^.*\/v1/, ''));
    const found = pathname.endsWith('/active') ? orders : {id: Number(pathname.split('/').pop()), name: 'Centro'};
    return new Response(JSON.stringify(found));
  });
});

const load = async (isGuest: boolean) => {
  Object.assign(neighbours, {auth: {...neighbours.auth, isGuestUser: () => async () => isGuest}});
  await store.dispatch(neighbours.order.getActiveOrders());
  await new Promise(resolve => setTimeout(resolve, 20));
  return requests.splice(0);
};

it('requests orders only for a known customer, and each new store once', async () => {
  orders = [order(1, 7), order(2, 7), order(3, 8)];
  expect(await load(false)).toEqual([]);
  expect(await load(true)).toEqual(['/orders/active', '/stores/7', '/stores/8']);
  expect(await load(true)).toEqual(['/orders/active']);
  expect(store.getState().order.stores.map(({id}) => id)).toEqual([7, 8]);
});

it('reads lines, tip and payment method as the rest of the app names them', async () => {
  const product = {name: 'Pizza', quantity: 1, variant_name: 'Mediana'};
  orders = [
    order(1, 7, {
      payment_method: 'webpay_payment',
      tip: 1000,
      items: [product, {...product, description: null}],
      offer_items: [{name: 'Combo', variant_name: 'Dos pizzas'}],
    }),
  ];
  await load(true);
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
