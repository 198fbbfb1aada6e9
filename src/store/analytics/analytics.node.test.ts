import {product} from '@test/cartLines';
import {type StartedApp, withFreshApp} from '@test/withApp';

import {getScreenKey} from '../nav/model';

import {EVENTS} from './events';

let {store, creators} = {} as StartedApp;
withFreshApp(started => ({store, creators} = started));

/** What the page hears: each service, the event's name and its parameters. */
let reported: [service: string, name: string, parameters: unknown][];
let brokenService: string | undefined;

beforeAll(() => {
  globalThis.dispatchEvent = event => {
    const {service, name, parameters} = (event as CustomEvent).detail;
    if (service === brokenService) throw new Error('out of order');
    return Boolean(reported.push([service, name, parameters]));
  };
});

beforeEach(() => {
  reported = [];
  brokenService = undefined;
});

it('reports the screen that the customer leaves, even while another service fails', async () => {
  brokenService = 'pixie';
  jest.spyOn(console, 'warn').mockImplementation();
  await store.dispatch(creators.nav.reset('Home'));
  await store.dispatch(creators.nav.navigate('Cart'));
  expect(reported).toEqual([
    ['firebase', 'screen_view', {screen_class: 'InitialLoading', screen_name: 'InitialLoading'}],
    ['firebase', 'screen_view', {screen_class: 'Menu', screen_name: 'Menu'}],
  ]);
});

it('reports a screen that a swipe closes, and none that closes underneath', () => {
  const open = (route: 'Cart' | 'MyCoupons') => {
    store.dispatch(creators.nav.navigate(route));
    return getScreenKey(store.getState().nav);
  };
  const keys = [open('Cart'), open('MyCoupons')];
  reported = [];

  for (const key of keys) store.dispatch(creators.nav.closed([key]));

  expect(reported.filter(([, name]) => name === 'screen_view')).toEqual([
    ['firebase', 'screen_view', {screen_class: 'MyCoupons', screen_name: 'MyCoupons'}],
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
      'firebase',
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
    reported = [];
  });

  it('reports the whole line when one is added, and no addition when one is removed', async () => {
    const line = () => ({...store.getState().cart.prices.items[0], cartIndex: 0});
    await store.dispatch(creators.cart.addCartItem(line()));
    const {total, price} = line();
    await store.dispatch(creators.cart.removeCartItem(line()));

    expect(reported.filter(([, name]) => /^add/i.test(name))).toEqual([
      [
        'firebase',
        'add_to_cart',
        expect.objectContaining({value: total, items: [expect.objectContaining({quantity: 2})]}),
      ],
      ['pixie', 'AddToCart', expect.objectContaining({value: String(price), itemId: String(WATER)})],
    ]);
  });

  it.each([
    [
      'in order',
      {items: []},
      ['facebook purchase', 'firebase add_payment_info', 'firebase purchase', 'pixie Purchase'],
    ],
    ['as far as the order can be read', {}, ['facebook purchase', 'pixie Purchase']],
  ])('reports a purchase %s', (_name, order, names) => {
    jest.spyOn(console, 'warn').mockImplementation();
    const payload = {...store.getState().cart.prices, order: {id: 1, totalPrice: 990, ...order}};
    store.dispatch({type: '@@PAYMENT/LOG_SUCCESSFUL_PAYMENT', payload});
    expect(reported.map(([service, name]) => `${service} ${name}`)).toEqual(names);
  });
});
