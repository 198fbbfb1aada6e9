import {rawAction} from '../../test/rawAction';
import {getOpenScreens} from '../../test/session';
import {withApp} from '../../test/withApp';

import {actions as deliveryActions} from './delivery/actions';
import {resolveHandledOpenURL} from './links';

let app: Awaited<ReturnType<typeof withApp>>;

beforeAll(async () => {
  app = await withApp();
});

afterAll(() => app.close());

beforeEach(() => app.control.reset());

/** Follows a link while a screen covers the menu. */
const follow = async (link: string, hasStore = true) => {
  const {store: running, creators} = app.restart();
  await running.dispatch(creators.auth.initialLoading());
  if (!hasStore) running.dispatch(rawAction(deliveryActions.CLEAR_VALUE, 'selectedStore'));
  running.dispatch(creators.nav.navigate('TermsAndConditions'));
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

const STAYED = ['Home > Menu', 'TermsAndConditions'];
const MENU = ['Home > Menu'];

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
