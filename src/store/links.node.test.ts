import {rawAction} from '../../test/rawAction';
import {getOpenScreens} from '../../test/session';
import {until} from '../../test/until';
import {withApp} from '../../test/withApp';

import {actions as deliveryActions} from './delivery/actions';
import {resolveHandledOpenURL} from './links';

let app: Awaited<ReturnType<typeof withApp>>;

beforeAll(async () => {
  app = await withApp();
});

afterAll(() => app.close());

beforeEach(() => app.clear());

/** Follows a link while a screen covers the menu. */
const follow = async (link: string, hasStore = true) => {
  const {store: running, creators} = app.restart();
  await running.dispatch(creators.auth.initialLoading());
  if (!hasStore) running.dispatch(rawAction(deliveryActions.CLEAR_VALUE, 'selectedStore'));
  running.dispatch(creators.nav.navigate('MyCoupons'));
  await app.control.forgetReceived();

  await resolveHandledOpenURL(running.dispatch, link);

  const {nav, auth, delivery, dialog} = running.getState();
  const calls = await app.control.received();
  return {
    calls: calls.map(({path}) => path),
    screens: getOpenScreens(nav),
    params: nav.routes[0]!.state!.routes[0]!.params,
    kept: auth.deepLinkParams,
    store: delivery.selectedStore?.id,
    hasDialog: dialog.dialogs.length > 0,
  };
};

const STAYED = ['Home > Menu', 'MyCoupons'];
const MENU = ['Home > Menu'];
const GHOST_STORE = 16;

it.each([
  ['crustline://pizzas', {goToPizzas: true}],
  ['crustline://menu?next=pizzas', {goToPizzas: true}],
  ['crustline://menu?promo_id=502', {promoId: '502'}],
  ['crustline://app?promo_id=502', {promoId: '502'}],
  ['crustline://order-builder/two-pizzas-45?x=2', {promoId: '45'}],
  ['crustline://order-builder/combo-45#s2', {promoId: '45'}],
  ['crustline://menu?promo_id=502#pizzas', {promoId: '502'}],
  ['crustline://pizzas#top', {goToPizzas: true}],
])('%s opens the menu with %j', async (link, queryParams) => {
  expect(await follow(link)).toMatchObject({screens: MENU, params: {queryParams}, kept: queryParams});
});

it('selects the store that a link names', async () => {
  const result = await follow('crustline://menu?storeId=11&menuableId=7');
  expect(result).toMatchObject({screens: MENU, params: {queryParams: {storeId: '11', menuableId: '7'}}, store: 11});
});

it('shows an error when there is no such store', async () => {
  expect(await follow('crustline://menu?storeId=987654', false)).toMatchObject({screens: STAYED, hasDialog: true});
});

it('keeps an offer for later while no store is selected', async () => {
  expect(await follow('crustline://order-builder/combo-45', false)).toMatchObject({
    screens: STAYED,
    kept: {promoId: '45'},
  });
});

it.each(['crustline://pizzas', 'crustline://menu?storeId=11', 'crustline://order-builder/combo-45'])(
  'does not take the customer away from a payment: %s',
  async link => {
    const {store: running, creators} = app.restart();
    await running.dispatch(creators.auth.initialLoading());
    running.dispatch(creators.nav.navigate('OnlinePayment', {orderId: 1}));

    await resolveHandledOpenURL(running.dispatch, link);

    expect(getOpenScreens(running.getState().nav)).toEqual([...MENU, 'OnlinePayment']);
    expect(running.getState().delivery.selectedStore?.id).toBe(GHOST_STORE);
  },
);

type Running = ReturnType<typeof app.restart>;

it.each<[string, (running: Running) => unknown, string[], number]>([
  ['still counts on the menu', () => {}, MENU, 11],
  [
    'changes nothing for a customer who has gone on',
    ({store, creators}) => store.dispatch(creators.nav.navigate('MyCards')),
    [...MENU, 'MyCards'],
    GHOST_STORE,
  ],
  [
    'loses to a newer link',
    ({store}) => resolveHandledOpenURL(store.dispatch, 'crustline://menu?storeId=12'),
    MENU,
    12,
  ],
])('a link whose store loads slowly %s', async (_name, meanwhile, screens, storeId) => {
  const running = app.restart();
  await running.store.dispatch(running.creators.auth.initialLoading());
  await app.control.force({path: '/stores/11', delay_ms: 300});

  const followed = resolveHandledOpenURL(running.store.dispatch, 'crustline://menu?storeId=11');
  await until(async () => (await app.control.received({path: '/stores/11'})).length);
  await meanwhile(running);
  await followed;

  expect(getOpenScreens(running.store.getState().nav)).toEqual(screens);
  expect(running.store.getState().delivery.selectedStore?.id).toBe(storeId);
});

it.each([
  '',
  'crustline://',
  'crustline://Menu?storeId=11',
  'crustline://profile',
  'https://example.com/menu?storeId=11',
  'crustline://menu?%E0%A4%A=%&storeId=%zz',
  'crustline://menu?storeId=11/../../users/me',
  'crustline://menu?storeId[]=11&promoId[a][b]=1&__proto__[storeId]=11',
  `crustline://menu?storeId=${'9'.repeat(100_000)}`,
  `crustline://order-builder/${'-a/'.repeat(100_000)}`,
  'crustline://order-builder/combo',
  'javascript:alert(1)//crustline://menu',
])('ignores a malformed link: %#', async link => {
  const result = await follow(link);
  expect(result).toMatchObject({calls: [], screens: STAYED, kept: null, hasDialog: false});
});
