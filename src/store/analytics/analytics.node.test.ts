import {connectAnalytics} from '@/platform/analytics';
import store, {neighbours} from '@/store';

import {EVENTS} from './events';

const {analytics, nav} = neighbours;
const reported: unknown[] = [];

beforeAll(() => {
  connectAnalytics({
    logEvent: () => {
      throw new Error('out of order');
    },
    setUserProperty: () => {},
  });
  connectAnalytics({
    logEvent: (name, parameters) => reported.push([name, parameters]),
    setUserProperty: (name, value) => reported.push([name, value]),
  });
  jest.spyOn(console, 'warn').mockImplementation();
});

beforeEach(() => reported.splice(0));

it('reports the screen that the customer leaves, even while another service fails', async () => {
  await store.dispatch(nav.reset('Home'));
  await store.dispatch(nav.navigate('Cart'));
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
  await store.dispatch(analytics.logEvent(event));
  expect(reported).toEqual([
    [
      'cart_modal_menu_del_dia_para_dos_persona',
      expect.objectContaining({itemType: 'modal', step: 'cart', eventType: 'active'}),
    ],
  ]);
});
