import {withApp} from '../../../test/withApp';

import {EVENTS} from './events';

const start = () =>
  withApp('cl', () => ({analytics: require('@/platform/analytics') as typeof import('@/platform/analytics')}));

type App = Awaited<ReturnType<typeof start>>;

let app: App;
let {store, creators, analytics} = {} as ReturnType<App['restart']>;

beforeAll(async () => {
  app = await start();
});

afterAll(() => app.close());

beforeEach(async () => {
  await app.clear();
  ({store, creators, analytics} = app.restart());
});

let reported: unknown[];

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
