import {PASSWORD} from '@sandbox/seed/accounts';
import {withClock} from '@test/clock';
import {lastVisitWithPizzaAndWater} from '@test/lastVisit';
import {getOpenScreens, keepGuest, keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

import {isServedSelector} from '../delivery/selectors';
import type {SimpleDialogContent} from '../dialog/simple';
import {getCurrentRouteName} from '../nav/model';

const LOADING = 'InitialLoading';
const MENU = 'Home > Menu';

let {store, creators, auth} = {} as StartedApp;
const app = withFreshApp(started => ({store, creators, auth} = started));

const signIn = async (name?: string) => {
  await keepMember(auth.authService, name);
  app.restart();
};

const home = {
  textAddress: 'Central 742',
  formattedAddress: 'Central 742, Santiago, Chile',
  latitude: -33.445,
  longitude: -70.657,
  region: 'Santiago',
  commune: 'Centro',
  googlePlaceId: 'p1',
};

/** A member who ordered before. */
const comeBack = async () => {
  await signIn();
  await auth.authService.setActiveAddress(home);
  await app.device.setItem('@Delivery:qz_store', '11');
};

const initialLoading = (redirect?: boolean) => store.dispatch(creators.auth.initialLoading(redirect));

const open = () => getOpenScreens(store.getState().nav);
const getHome = () => store.getState().nav.routes[0]!.state!.routes[0]!;
const homeParams = () => getHome().params;
const menuParams = () => getHome().state!.routes[0]!.params;
const calls = (path: string) => app.control.received({path});

it('opens the menu at the first start', async () => {
  await initialLoading();

  expect(open()).toEqual([MENU]);
  expect(homeParams()).toEqual({queryParams: null});
  expect(store.getState().auth).toMatchObject({initialLoading: false, currentUser: null});
  expect(await calls('/users/me')).toHaveLength(0);
});

it('orders from the store that delivers by now, also for somebody without a session', async () => {
  await auth.authService.setActiveAddress({...home, servedBy: 12});
  await app.device.multiSet([
    ['@Delivery:qz_store', '12'],
    ['@Delivery:qz_delivery_type', '"qz_delivery"'],
  ]);
  await initialLoading();

  await until(() => store.getState().auth.activeAddress.servedBy === 11);
  expect(store.getState().delivery.selectedStore?.id).toBe(11);
});

it('orders from the store of the last visit while nobody can say which one delivers', async () => {
  await comeBack();
  await app.device.setItem('@Delivery:qz_delivery_type', '"qz_delivery"');
  await app.control.force({path: '/stores/delivery', status: 500, times: 0});
  await initialLoading();
  expect(store.getState().auth.activeAddress.servedBy).toBe(11);
});

it('still knows that no store delivers to the address while nobody can say so again', async () => {
  await comeBack();
  await auth.authService.setActiveAddress({...home, latitude: 39});
  await app.device.setItem('@Delivery:qz_delivery_type', '"qz_delivery"');
  await initialLoading();
  await until(() => !store.getState().delivery.selectedStore);

  app.restart();
  await app.control.force({path: '/stores/delivery', status: 500, times: 0});
  await initialLoading();
  expect(isServedSelector(store.getState())).toBe(false);
});

it('first requests what the menu waits for, because Android sends only five requests at a time', async () => {
  await comeBack();
  const fetch = jest.spyOn(globalThis, 'fetch');
  await Promise.all([store.dispatch(creators.settings.loadSettings()), initialLoading()]);

  const paths = fetch.mock.calls.map(([url]) => new URL(String(url)).pathname.replace('/cl/api/v1', ''));
  expect(paths.slice(0, 5).sort()).toEqual([
    '/core_settings',
    '/offers/promotions',
    '/prices',
    '/stores/11',
    '/users/me',
  ]);
});

it('does not navigate when asked not to', async () => {
  await initialLoading(false);
  expect(open()).toEqual([LOADING]);
  expect(store.getState().auth.initialLoading).toBe(false);
});

it('knows a member again', async () => {
  await signIn();
  auth.authService.setLegalAge(1);
  void auth.authService.setSocialLogin([1]);
  // An old guest token doesn't count beside a member's.
  await app.device.setItem('@Auth:guestToken', '"old"');
  await initialLoading();
  await until(() => store.getState().auth.cards.length);

  expect(store.getState().auth).toMatchObject({
    currentUser: {email: 'ana@sandbox.test', socialLogin: true},
    legalAge: true,
    cards: [{lastDigits: '4242'}, {}, {}],
  });
  expect(store.getState().loyalties.unconfirmedPoints).toBe(350);
  await auth.authService.getCards();
  expect((await calls('/users/cards')).at(-1)?.headers['x-user-email']).toBe('ana@sandbox.test');
});

it('knows a guest again, with what they have chosen and confirmed as a visitor', async () => {
  await keepGuest(auth.authService);
  await auth.authService.setActiveAddress(home);
  app.restart();
  await store.dispatch(creators.auth.setLegalAge());
  await initialLoading();
  await until(() => store.getState().auth.recentAddresses.length);
  expect(store.getState().auth).toMatchObject({
    currentUser: {email: 'gus@sandbox.test', guest: true},
    recentAddresses: [home],
    legalAge: true,
  });
  expect(open()).toEqual([MENU]);
});

it('knows a guest again who could not be signed in as a member before', async () => {
  await keepMember(auth.authService);
  await keepGuest(auth.authService);
  app.restart();
  await initialLoading();
  expect(store.getState().auth.currentUser).toMatchObject({email: 'gus@sandbox.test'});
});

describe('a member who comes back', () => {
  it('lands on the menu with what the link named, and the store is checked', async () => {
    await comeBack();
    store.dispatch(creators.auth.setDeepLinkUrl('crustline://menu?promo_id=502'));
    await initialLoading();

    expect(open()).toEqual([MENU]);
    expect(homeParams()).toEqual({queryParams: {promoId: '502'}});
    await until(() => store.getState().delivery.deliveryStore !== null);
    expect(store.getState().auth).toMatchObject({activeAddress: home, recentAddresses: [home]});
  });

  it.each([
    ['as saved in the user record', 'Central 742, Santiago, Chile'],
    ['as the geocoder returns it', ''],
  ])('confirms the address %s', async (_name, fullAddress) => {
    await signIn();
    const address = {
      text_address: 'Central 742',
      latitude: '-33.445',
      longitude: '-70.657',
      region: 'Santiago',
      commune: 'Centro',
      google_place_id: 'p1',
      full_address: fullAddress,
    };
    await app.control.change('users', 1, {address});
    store.dispatch(creators.auth.setDeepLinkUrl('crustline://menu?promo_id=502'));
    await initialLoading();

    expect(open()).toEqual([MENU, 'EditAddress']);
    // The menu follows the link once the address is confirmed.
    expect(menuParams()).toEqual({queryParams: {promoId: '502'}});
    expect(store.getState().auth.loginAddress?.formattedAddress).toMatch(/Central 742, Santiago/);
  });

  it('gets the menu and the active orders after opening a tracking notification', async () => {
    await signIn();
    store.dispatch({
      type: '@@PUSH_NOTIFICATIONS/NOTIFICATION_RECEIVED',
      payload: {notification: {id: '1', type: 'tracking', userInteraction: true}},
    });
    await initialLoading();
    expect(open()).toEqual([MENU]);
    await until(async () => (await calls('/orders/active')).length);
  });

  it('completes the profile, with no loading screen to go back to', async () => {
    await signIn('sinfono');
    store.dispatch(creators.settings.setRemoteConfigValues({show_passwordless: 'true'}));
    await initialLoading();
    expect(open()).toEqual(['GuestInformation']);
  });
});

it.each([
  ['the session has expired', {status: 401}],
  ['the session has expired, which is told in plain text', {status: 401, body: 'Access denied'}],
  ['the back end does not know them', {error: 1002}],
])('lets a member sign in again when %s', async (_name, forced) => {
  jest.spyOn(console, 'warn').mockImplementation();
  await signIn();
  await app.control.force({path: '/users/me', ...forced});
  await initialLoading();

  expect(open()).toEqual([MENU, 'Login']);
  expect(store.getState().auth).toMatchObject({currentUser: null, currentUserError: 'CLIENT_ERROR'});
  expect(await auth.authService.isLogged()).toBe(true);
});

describe('a customer whom the start could not load', () => {
  const clock = withClock();
  const sessions = {
    'ana@sandbox.test': () => keepMember(auth.authService),
    'gus@sandbox.test': () => keepGuest(auth.authService),
  };
  const isKnown = async (email: string) => {
    await store.dispatch(creators.menu.getMenu());
    return store.getState().auth.currentUser?.email === email;
  };

  it.each([
    ['the connection breaks', {path: '/users/me', drop: true}],
    ['the back end fails', {path: '/users/me', status: 500}],
    ['the back end responds with nothing', {path: '/users/me', status: 204}],
    ['a page of the network comes in between', {path: '/users/me', body: '<html>'}],
    ['a firewall refuses them', {path: '/users/me', status: 403, body: '<html>'}],
  ])('is not asked for a password, and is known once requests get through: %s', async (_name, forced) => {
    for (const [email, keepSession] of Object.entries(sessions)) {
      await app.device.clear();
      await keepSession();
      app.restart();
      await app.control.force({...forced, times: 5});
      await initialLoading();
      await until(() => isKnown(email));
      expect(open()).not.toContain('Login');
    }
  });

  it.each([
    ['the connection breaks', {drop: true}],
    ['the identity service is down', {status: 503, body: '<html>'}],
    ['the identity service is busy', {status: 400, body: {__type: 'TooManyRequestsException'}}],
  ])('is not asked for a password because the session could not be renewed in time: %s', async (_name, forced) => {
    jest.spyOn(console, 'warn').mockImplementation();
    await signIn();
    clock.advance(2 * 60 * 60 * 1000);
    await app.control.force({service: 'identity', ...forced, times: 0});
    await app.control.force({path: '/users/me', error: 1021, times: 3});
    await initialLoading();
    await until(() => isKnown('ana@sandbox.test'));
    expect(open()).not.toContain('Login');
  });

  it('can sign in as somebody else before that', async () => {
    await signIn();
    await app.control.force({path: '/users/me', status: 500, times: 0});
    await initialLoading();
    store.dispatch(creators.nav.navigate('Login'));
    await app.control.reset();
    await store.dispatch(creators.auth.loginOnboarding({email: 'bea@sandbox.test', password: PASSWORD}));
    await until(() => isKnown('bea@sandbox.test'));
  });
});

it('opens the offer of a link, also if its name speaks of a menu', async () => {
  store.dispatch(creators.auth.setDeepLinkUrl('crustline://order-builder/menu-familiar-45'));
  await initialLoading();
  expect(homeParams()).toEqual({queryParams: {promoId: '45'}});
});

it('opens the menu of the store that a link names, with the promotion that it names', async () => {
  store.dispatch(creators.auth.setDeepLinkUrl('crustline://menu?storeId=11&promoId=502'));
  await initialLoading();
  expect(store.getState().delivery.selectedStore?.id).toBe(11);
  expect(homeParams()).toMatchObject({queryParams: {promoId: '502'}});
});

it('signs a member in again who followed a link to the pizzas, and then shows them', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await signIn();
  await app.control.force({path: '/users/me', status: 401});
  store.dispatch(creators.auth.setDeepLinkUrl('crustline://pizzas'));
  await initialLoading();
  expect(open()).toEqual([MENU, 'Login']);
  await store.dispatch(creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));
  expect(open()[0]).toBe(MENU);
  expect(homeParams()).toEqual({queryParams: {goToPizzas: true}});
});

it('starts without any connection', async () => {
  await comeBack();
  await app.control.disconnect();
  await initialLoading();
  expect(open()).toEqual([MENU]);
});

describe('a late response', () => {
  /** Starts the app and opens the cart before the user has loaded. */
  const startSlowly = async (forced: object = {}) => {
    await comeBack();
    await app.control.force({path: '/users/me', delay_ms: 500, ...forced});
    const loading = initialLoading();
    await until(() => store.getState().auth.currentUserLoading);
    store.dispatch(creators.nav.reset('Home'));
    store.dispatch(creators.nav.navigate('Cart'));
    return loading;
  };

  it.each([
    ['signs the customer in', {}, 'ana@sandbox.test'],
    ['or does not', {status: 500}, undefined],
  ])('%s, without navigating', async (_name, forced, email) => {
    await startSlowly(forced);
    expect(open()).toEqual([MENU, 'Cart']);
    expect(store.getState().auth.currentUser?.email).toBe(email);
  });

  it.each([
    ['is slow', {delay_ms: 500}],
    ['fails at first', {status: 500}],
  ])('closes the sign-in of a member who took themselves for signed out: the back end %s', async (_name, forced) => {
    await comeBack();
    await app.control.force({path: '/users/me', ...forced});
    const loading = initialLoading();
    store.dispatch(creators.auth.leaveLoading());
    store.dispatch(creators.auth.loginFromGuest(() => {}));
    await loading;
    await until(async () => {
      await store.dispatch(creators.menu.getMenu());
      return store.getState().auth.currentUser;
    });
    expect([open(), await auth.authService.isLogged()]).toEqual([[MENU], true]);
  });

  it('does not undo a logout', async () => {
    const loading = startSlowly();
    await until(() => open().includes('Cart'));
    await store.dispatch(creators.auth.logout());
    await loading;
    expect(store.getState().auth.currentUser).toBeNull();
    expect(open()).toEqual([MENU, 'Login']);
  });
});

describe('a start that outlasts the loading screen', () => {
  /** Leaves the loading screen while the request to `path` is still pending. */
  const startSlowly = async (path: string, link = 'crustline://menu?promo_id=502', prepare = comeBack) => {
    await prepare();
    await app.control.forgetReceived();
    await app.control.force({path, delay_ms: 1000});
    store.dispatch(creators.auth.setDeepLinkUrl(link));
    const loading = initialLoading();
    await until(async () => (await calls(path)).length);
    store.dispatch(creators.auth.leaveLoading());
    return {loading};
  };

  it.each(['/stores/11', '/users/me'])('still takes the launch link to the menu when %s is slow', async path => {
    const {loading} = await startSlowly(path);
    await loading;
    expect(open()).toEqual([MENU]);
    expect(menuParams()).toEqual({queryParams: {promoId: '502'}});
  });

  it('hands the link to the menu without closing what the customer has opened since', async () => {
    const {loading} = await startSlowly('/stores/11', 'crustline://pizzas');
    store.dispatch(creators.nav.navigate('Cart'));
    await loading;
    expect(open()).toEqual([MENU, 'Cart']);
    expect(menuParams()).toMatchObject({queryParams: {goToPizzas: true}});
  });

  it('shows a member without an address no menu of a store that somebody else has chosen', async () => {
    const {loading} = await startSlowly('/stores/16', '', async () => {
      await comeBack();
      await auth.authService.removeActiveAddress();
    });
    expect(store.getState().delivery.selectedStore).toBeNull();
    await loading;
    expect(store.getState().delivery.selectedStore?.id).toBe(16);
    expect(await calls('/stores/11')).toEqual([]);
  });

  it('shows the member while the store is still being restored', async () => {
    const {loading} = await startSlowly('/stores/11');
    await until(() => store.getState().auth.currentUser);
    expect(store.getState().delivery.selectedStore).toBeNull();
    await loading;
  });
});

it.each([
  ['after the menu has opened', [{status: 401, delay_ms: 300}]],
  ['once the back end can be reached', [{drop: true}, {status: 401}]],
])('offers the sign-in to a member whose session is refused %s', async (_name, responses) => {
  jest.spyOn(console, 'warn').mockImplementation();
  await comeBack();
  for (const forced of responses) await app.control.force({path: '/users/me', ...forced});
  const loading = initialLoading();
  store.dispatch(creators.auth.leaveLoading());
  await loading;
  const shown = () => store.getState().dialog.dialogs[0]?.dialogContent as SimpleDialogContent | undefined;
  await until(async () => {
    await store.dispatch(creators.menu.getMenu());
    return shown();
  });

  expect(open()).toEqual([MENU]);
  expect(shown()!.message).toMatch(/^Tu sesión ha terminado/);
  shown()!.onAcceptDialog!();
  expect(open()).toEqual([MENU, 'Login']);
});

it('leaves the customer in the cart when the check of the restored store fails late', async () => {
  await comeBack();
  await app.device.setItem('@Delivery:qz_delivery_type', '"qz_delivery"');
  await app.control.force({path: '/stores/delivery', status: 404, delay_ms: 500});
  await initialLoading();
  store.dispatch(creators.nav.navigate('Cart'));
  await until(() => !store.getState().delivery.selectedStore);
  expect(open()).toEqual([MENU, 'Cart']);
});

it('opens the menu although one service is down', async () => {
  await comeBack();
  await app.control.force({path: '/deal_pictures', status: 503, times: 0});
  await app.control.force({path: '/prices', delay_ms: 500});
  const {getMenu, getBanners} = creators.menu;
  await Promise.all([initialLoading(), store.dispatch(getMenu()), store.dispatch(getBanners())]);
  expect(store.getState().auth.initialLoading).toBe(false);
  expect(open()).toEqual([MENU]);
});

describe('no failure dialog covers the maintenance screen', () => {
  const login = () => store.dispatch(creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}, true));
  const socialLogin = () =>
    store.dispatch(creators.auth.socialLogin({idToken: 'x', accessToken: 'x', refreshToken: 'x'}, 'Google'));

  const maintenance = {status: 503, times: 2};

  it.each([
    ['a sign-in by password', login, [maintenance]],
    ['a sign-in through a provider', socialLogin, [maintenance]],
    ['an earlier failure', login, [{status: 500}, maintenance]],
  ])('after %s', async (_name, attemptSignIn, responses) => {
    await initialLoading();
    for (const response of responses) {
      await app.control.force({path: '/users/me', ...response});
      await attemptSignIn();
    }
    expect(open()).toEqual(['Maintenance']);
    expect(store.getState().dialog.dialogs).toEqual([]);
  });
});

it('tells the back end where a full cart was left', async () => {
  await signIn();
  await initialLoading();
  await store.dispatch(creators.auth.abandonedCart());
  const left = {user_abandoned_cart: {date_timeout: expect.any(String), view_name: 'EditAddress'}};
  expect(await calls('/users/user_abandoned_cart')).toMatchObject([{body: left, status: 200}]);
});

describe('the maintenance screen', () => {
  const clock = withClock();

  it('opens once, only after the start, and closes when the back end is there again', async () => {
    const resets = jest.fn();
    let shown = '';
    store.subscribe(() => {
      const {key} = store.getState().nav.routes[0]!;
      if (key !== shown) resets();
      shown = key;
    });
    await app.control.force({path: '/stores/*', status: 503, times: 0});
    await app.control.force({path: '/users/cards', status: 503, times: 0});
    await initialLoading();
    expect(open()).toEqual([MENU]);

    resets.mockClear();
    await Promise.all([auth.authService.getCards(), auth.authService.getCards()]);
    expect(open()).toEqual(['Maintenance']);
    await store.dispatch(creators.auth.redirectWithAddress(null));
    expect(open()).toEqual(['Maintenance']);
    expect(resets).toHaveBeenCalledTimes(1);

    clock.run();
    await until(async () => (await calls('/users/cards')).length > 8);
    expect(open()).toEqual(['Maintenance']);
    await app.control.reset();
    await until(() => open()[0] === MENU);
  });

  it("also closes when a payment's page that has opened above it leads back to it", async () => {
    await initialLoading();
    await app.control.force({path: '/users/cards', status: 503, times: 2});
    await auth.authService.getCards();
    store.dispatch(creators.nav.navigate('OnlinePayment', {orderId: 1}));

    clock.run();
    await until(async () => (await calls('/users/cards')).length > 2);
    await clock.idle();
    expect(open()).toEqual(['Maintenance', 'OnlinePayment']);
    store.dispatch(creators.nav.back());
    await until(() => open()[0] === MENU);
  });

  it('leaves the orders open that the dialog of an order has opened above it', async () => {
    await initialLoading();
    await app.control.force({path: '/users/cards', status: 503, times: 2});
    await auth.authService.getCards();
    store.dispatch(creators.nav.navigate('ActiveOrders'));

    clock.run();
    await until(() => open().length === 1);
    expect(open()).toEqual(['Home > Orders > ActiveOrders']);
  });

  it.each(['Cart', 'CheckOrder'] as const)('waits for the back end itself, and leads back to %s', async name => {
    await app.device.multiSet(Object.entries(lastVisitWithPizzaAndWater()));
    await initialLoading();
    await store.dispatch(creators.cart.getStoredCart());
    store.dispatch(creators.nav.navigate(name));
    await app.control.force({path: '/users/cards', status: 503, times: 2});
    await app.control.force({path: '/users/cards', status: 502});
    await app.control.force({path: '/users/cards', drop: true});
    await auth.authService.getCards();
    expect(open()).toEqual(['Maintenance']);

    clock.run();
    await until(() => getCurrentRouteName(store.getState().nav) === name);
    expect(open()[0]).toBe(MENU);
    expect(await calls('/users/cards')).toHaveLength(5);
  });
});
