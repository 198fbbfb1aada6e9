import type {CountryCode} from '@/config/country';
import {PASSWORD} from '@sandbox/seed/accounts';
import {rawAction} from '@test/rawAction';
import {getOpenScreens, keepGuest, keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withApp, withFreshApp} from '@test/withApp';

import {countries} from '../../../../env/load';
import {redirectToProfile} from '../../auth/userFlowHelpers';
import {actions as cartActions} from '../../cart/actions';
import {actions as deliveryActions} from '../../delivery/actions';
import {actions as menuActions} from '../../menu/actions';
import {dialogTypes, type DialogDescriptor} from '../types';

const mockAskForRating = jest.fn();
jest.mock('@/platform/rateApp', () => ({showRateModal: () => mockAskForRating()}));

interface Content {
  isOnline?: boolean;
  acceptText?: string;
  onAccept?: () => void;
  onAcceptDialog?: () => void;
  onRejectDialog?: () => void;
  titleBeggining?: string;
  titleMiddle?: string;
  titleEnd?: string;
}

type Build = (...args: unknown[]) => DialogDescriptor<Content>;

const MENU = 'Home > Menu';
const ACTIVE_ORDERS = 'Home > Orders > ActiveOrders';
const TOTAL = 9990;

const load = () => ({
  catalogue: require('.') as typeof import('.'),
  analytics: require('@/platform/analytics') as typeof import('@/platform/analytics'),
});

let {store, creators, auth, catalogue, analytics} = {} as StartedApp<ReturnType<typeof load>>;
const app = withFreshApp(started => ({store, creators, auth, catalogue, analytics} = started), 'cl', load);

beforeEach(() => {
  mockAskForRating.mockClear();
  store.dispatch(creators.nav.reset('Home'));
  store.dispatch(creators.nav.navigate('Cart'));
  store.dispatch({type: cartActions.GET_STORED_CART, payload: {prices: {...state().cart.prices, total: TOTAL}}});
});

const state = () => store.getState();
const open = () => getOpenScreens(state().nav);
const shownParams = () => state().nav.routes[0]!.state!.routes.at(-1)!.params;
const isCartEmpty = () => state().cart.prices.total === 0;
const set = (type: string, target: string, payload: unknown) => store.dispatch(rawAction(type, target, payload));

const contentOf = (name: Parameters<typeof catalogue.getDialog>[0], ...args: unknown[]) =>
  (catalogue.getDialog(name) as Build)(...args).dialogContent!;

const signIn = async (keep: typeof keepGuest) => {
  await keep(auth.authService);
  await store.dispatch(creators.auth.getUserInfo());
  await until(() => state().auth.currentUser);
};

it.each(countries)('has every text of every dialog in %s', async country => {
  const {
    catalogue: {getDialog, dialogNames},
    close,
  } = await withApp(country as CountryCode, load);
  await close();
  const types: string[] = Object.values(dialogTypes);

  for (const name of Object.values(dialogNames)) {
    const entry = getDialog(name) as DialogDescriptor | Build;
    const {dialogType, dialogContent} = typeof entry === 'function' ? entry({cartItems: []}, {name: 'Cola'}) : entry;
    const texts = Object.entries(dialogContent ?? {}).filter(([, value]) => typeof value === 'string');

    expect(types).toContain(dialogType);
    expect(texts.filter(([, text]) => !text || /\[missing/.test(text as string))).toEqual([]);
  }
});

describe('a guest', () => {
  const redirect = () => {};
  const placeOrder = async () => {
    await app.control.placeOrder({email: 'gus@sandbox.test'});
    await store.dispatch(creators.order.getActiveOrders());
  };

  beforeEach(() => signIn(keepGuest));

  it.each([
    ['SignUp', {name: 'Ana'}],
    ['Login', undefined],
  ])('is signed out on the way to %s, without a second question about a running order', async (route, userData) => {
    await placeOrder();
    const {onAcceptDialog, onRejectDialog} = contentOf('logGuestUser', route, userData);
    onAcceptDialog!();

    await until(() => open().at(-1) === route);
    expect(open()).toEqual([MENU, route]);
    expect(shownParams() ?? {}).toEqual({userData});
    expect(state().auth.currentUser).toBeNull();
    expect(onRejectDialog).toBeUndefined();
  });

  it.each([
    ['logGuestUserWithCart', {redirect}, [MENU, 'Login']],
    ['guestLoginDialog', redirect, [MENU, 'Cart', 'Login']],
  ] as const)('goes from %s to the login with the cart and a redirect', async (name, argument, screens) => {
    const {onAcceptDialog, onRejectDialog} = contentOf(name, argument);
    onAcceptDialog!();

    await until(() => open().at(-1) === 'Login' && state().auth.redirectGuestUser);
    expect(open()).toEqual(screens);
    expect(state().auth.redirectGuestUser).toBe(redirect);
    expect(isCartEmpty()).toBe(false);
    expect(onRejectDialog).toBeUndefined();
  });

  it('stays the guest on the way to the sign-up from the invitation, and after going back', () => {
    catalogue.getDialog('fornoPointGuest').dialogContent!.onSignIn();
    expect(open()).toEqual([MENU, 'Cart', 'Login', 'SignUp']);

    store.dispatch(creators.nav.back());
    store.dispatch(creators.nav.back());
    expect([open(), state().auth.currentUser?.name]).toEqual([[MENU, 'Cart'], 'Gus']);
  });

  it('logs in over the open screen where a code is enough, without a second question either', async () => {
    await placeOrder();
    store.dispatch(creators.settings.setRemoteConfigValues({show_passwordless: 'true'}));

    contentOf('logGuestUser', 'Login').onAcceptDialog!();

    expect(open()).toEqual([MENU, 'Cart', 'Login']);
    expect(shownParams()).toEqual({isGuestUser: true});
    expect(state().auth.redirectGuestUser?.name).toBe(redirectToProfile.name);

    await store.dispatch(creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));
    expect(state().auth.currentUser?.name).toBe('Ana Prueba');
  });
});

it.each([
  ['onAcceptDialog', 'Login'],
  ['onRejectDialog', ACTIVE_ORDERS],
] as const)('leaves the simple dialog by %s for %s', (button, screen) => {
  contentOf('simpleDialog', 'Taken')[button]!();
  expect(open()).toEqual([screen]);
});

it.each([
  ['onAcceptDialog', true],
  ['onRejectDialog', false],
] as const)('records whether to save the card and goes back: %s', (button, save) => {
  store.dispatch(creators.payment.tokenizeCard(!save));

  contentOf('tokenizeCard')[button]!();

  expect(state().payment.tokenizeCard).toBe(save);
  expect(open()).toEqual([MENU]);
});

it('deletes the account by the second button only', async () => {
  await signIn(keepMember);
  await app.control.force({service: 'desk', status: 201});
  const {onAcceptDialog, onRejectDialog} = contentOf('deleteAccount', () =>
    store.dispatch(creators.help.deleteAccount()),
  );
  expect(onAcceptDialog).toBeUndefined();

  onRejectDialog!();

  await until(() => open().at(-1) === 'Login' && !state().help.contactFormLoading);
  expect(state().auth.currentUser).toBeNull();
  const [ticket] = await app.control.received({path: '/requests.json'});
  expect(JSON.stringify(ticket?.body)).toContain('ana@sandbox.test');
});

describe('a second order while one is active', () => {
  const values = {companyId: 7};
  let logEvent: jest.SpyInstance;

  beforeEach(() => {
    logEvent = jest.spyOn(analytics, 'logEvent');
    store.dispatch(creators.cart.orderLoading());
  });

  it.each([
    ['a member', false],
    ['a guest', true],
  ])('first asks %s for what the profile lacks', (_who, guest) => {
    contentOf('activeOrder', values, {user: {id: 1}, guest, shouldCompleteUserInfo: true}).onAcceptDialog!();

    expect(logEvent.mock.calls.map(([name]) => name)).not.toContain('confirm_order');
    expect(open().at(-1)).toBe('GuestInformation');
    expect(shownParams()).toEqual({isUpdate: !guest, ...values});
    expect(state().cart.loadingOrder).toBe(false);
  });
});

it.each([
  ['open', true, true, true],
  ['closed, without a scheduled order', false, true, false],
  ['closed, with a scheduled order', false, false, true],
])('leaves without an address while the store is %s', (_case, isOpen, futureOrderNotSetted, isCleared) => {
  set(menuActions.SET_SELECTED_MENU_ITEM, 'selectedMenuItem', {id: 1});
  set(deliveryActions.SET_STORE, 'selectedStore', {open: isOpen});
  set(deliveryActions.SET_FUTURE_ORDER_NOT_SETTED, 'futureOrderNotSetted', futureOrderNotSetted);
  const {dialogContent} = catalogue.getDialog('exitWithoutEnteringAddress')();
  // What counts is the state when the dialog opened.
  set(deliveryActions.SET_STORE, 'selectedStore', {open: !isOpen});
  set(deliveryActions.SET_FUTURE_ORDER_NOT_SETTED, 'futureOrderNotSetted', true);

  dialogContent?.onAcceptDialog?.();

  expect(isCartEmpty()).toBe(isCleared);
  expect(state().menu.selectedMenuItem).toBeNull();
  expect(open()).toEqual([MENU]);
});

it.each([
  [false, ACTIVE_ORDERS],
  [true, 'Cart'],
])('goes from a created order to the orders, unless it was paid in the app: %s', (isOnline, screen) => {
  const content = contentOf('orderCreated', {isOnline});

  content.onAccept!();

  expect(isCartEmpty()).toBe(!isOnline);
  expect(open().at(-1)).toBe(screen);
  expect(mockAskForRating).toHaveBeenCalled();
});

it.each([
  [{type: 'offerCompletions', itemName: 'Cola', price: 0}, 'Agrega Cola gratis y desbloquea una promoción.'],
  [
    {type: 'offerCompletions', itemName: 'Cola', price: 990},
    'Agrega Cola por sólo $\u00a0990 más y desbloquea una promoción.',
  ],
  [
    {type: 'appliedPromos', itemName: 'Cola', price: 990},
    'Por solo $\u00a0990 agregar Cola y modifica tu pedido a una promoción',
  ],
  [{type: 'comboDetected', itemsNames: 'Cola', price: 990, offersAmount: 2}, '¡Desbloqueaste varias promociones!'],
])('announces a better price: %j', (found, title) => {
  const {titleBeggining, titleMiddle = '', titleEnd = ''} = contentOf('dynamicPrices', found);
  expect(`${titleBeggining}${titleMiddle}${titleEnd}`).toBe(title);
});
