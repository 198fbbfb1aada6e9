import {getCurrentRouteName} from '@/store/nav/model';
import type {OrderItem} from '@/store/order/types';

import {until} from '../../../../../../test/until';
import {withApp} from '../../../../../../test/withApp';

const load = () => require('./repeatOrder') as typeof import('./repeatOrder');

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
  const {store, creators, handleRepeatOrder} = app.restart();
  await store.dispatch(creators.settings.getSettings());
  await store.dispatch(creators.auth.initialLoading());
  await store.dispatch(creators.order.reloadMenuAndValidateCart());
  const cart = () => store.getState().cart.prices.items.map(({name}) => name);
  return {store, creators, cart, repeat: (lines: OrderItem[]) => store.dispatch(handleRepeatOrder(lines, true))};
};

it('asks for the age before it repeats an order with beer', async () => {
  const {store, creators, cart, repeat} = await openMenu();

  repeat([WATER, BEER]);
  expect(getCurrentRouteName(store.getState().nav)).toBe('Modal');
  expect(store.getState().cart.pricesLoading).toBe(false);

  store.dispatch(creators.auth.setLegalAge());
  repeat([WATER, BEER]);
  await until(() => cart().length);
  expect(cart()).toEqual(['Agua', 'Cerveza']);
});

it('counts beer as missing outside its hours, also inside a combo, and repeats the rest', async () => {
  const {store, cart, repeat} = await openMenu({opening_alcohol_time: null});

  repeat([BEER, WATER, COMBO_WITH_BEER]);

  const content = store.getState().dialog.dialogs[0]!.dialogContent as {
    missingItems: OrderItem[];
    onAccept: () => void;
  };
  expect(content.missingItems).toEqual([BEER, COMBO_WITH_BEER]);
  content.onAccept();
  await until(() => cart().length);
  expect(cart()).toEqual(['Agua']);
});
