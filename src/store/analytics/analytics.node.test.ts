import {product} from '../../../test/cartLines';
import {rawAction} from '../../../test/rawAction';
import {withApp} from '../../../test/withApp';

import {EVENTS} from './events';

const start = () =>
  withApp('cl', () => ({
    analytics: require('@/platform/analytics') as typeof import('@/platform/analytics'),
    pixie: require('@/platform/pixie') as typeof import('@/platform/pixie'),
  }));

type App = Awaited<ReturnType<typeof start>>;

let app: App;
let {store, creators, analytics, pixie} = {} as ReturnType<App['restart']>;

beforeAll(async () => {
  app = await start();
});

afterAll(() => app.close());

beforeEach(async () => {
  await app.clear();
  ({store, creators, analytics, pixie} = app.restart());
});

let reported: [name: string, parameters?: unknown][];

beforeEach(() => {
  reported = [];
  analytics.connectAnalytics({
    logEvent: () => {
      throw new Error('out of order');
    },
    setUserProperty: () => {},
  });
  analytics.connectAnalytics({
    logEvent: (name, parameters) => reported.push([name, parameters]),
    setUserProperty: (name, value) => reported.push([name, value]),
    logPurchase: (amount, currency) => reported.push(['advertised purchase', {amount, currency}]),
  });
  jest.spyOn(console, 'warn').mockImplementation();
});

it('reports the screen that the customer leaves, even while another service fails', async () => {
  await store.dispatch(creators.nav.reset('Home'));
  await store.dispatch(creators.nav.navigate('Cart'));
  expect(reported).toEqual([
    ['screen_view', {screen_class: 'InitialLoading', screen_name: 'InitialLoading'}],
    ['screen_view', {screen_class: 'Menu', screen_name: 'Menu'}],
  ]);
});

it('names an event by what was pressed and sends the details beside it', async () => {
  const event = EVENTS.PRESS_ITEM({
    currentRoute: 'Cart',
    itemType: 'modal',
    name: 'Menú del DÍA, para dos personas y más',
  });
  await store.dispatch(creators.analytics.logEvent(event));
  expect(reported).toEqual([
    [
      'cart_modal_menu_del_dia_para_dos_persona',
      expect.objectContaining({itemType: 'modal', step: 'cart', eventType: 'active'}),
    ],
  ]);
});

describe('in the cart', () => {
  const WATER = 221;

  beforeEach(async () => {
    await store.dispatch(creators.delivery.setStoreFromLinkParams(11));
    await store.dispatch(creators.menu.getMenu());
    await store.dispatch(creators.cart.addCartItem(product(WATER)));
    jest.spyOn(pixie, 'pixieFireEvent').mockImplementation((...event) => reported.push(event));
    reported = [];
  });

  it('reports the whole line when one is added, and no addition when one is removed', async () => {
    const line = () => ({...store.getState().cart.prices.items[0], cartIndex: 0});
    await store.dispatch(creators.cart.addCartItem(line()));
    const {total, price} = line();
    await store.dispatch(creators.cart.removeCartItem(line()));

    expect(reported.filter(([name]) => /^add/i.test(name))).toEqual([
      ['add_to_cart', expect.objectContaining({value: total, items: [expect.objectContaining({quantity: 2})]})],
      ['AddToCart', expect.objectContaining({value: String(price), itemId: String(WATER)})],
    ]);
  });

  it.each([
    ['in order', {items: []}, ['advertised purchase', 'add_payment_info', 'purchase', 'Purchase']],
    ['as far as the order can be read', {}, ['advertised purchase', 'Purchase']],
  ])('reports a purchase %s', (_name, order, names) => {
    store.dispatch(rawAction('@@ORDER/CREATE_ORDER_SUCCESS', 'newOrder', {id: 1, totalPrice: 990, ...order}));
    store.dispatch({type: '@@PAYMENT/LOG_SUCCESSFUL_PAYMENT', payload: store.getState().cart.prices});
    expect(reported.map(([name]) => name)).toEqual(names);
  });
});
