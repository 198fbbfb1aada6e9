import {PASSWORD} from '@sandbox/seed/accounts';
import {rawAction} from '@test/rawAction';
import {getOpenScreens, keepGuest, keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

import type {SimpleDialogContent} from '../dialog/simple';

const MENU = 'Home > Menu';

let {store, creators, auth} = {} as StartedApp;
const app = withFreshApp(started => ({store, creators, auth} = started));

const startAs = async (keep: typeof keepGuest) => {
  await keep(auth.authService);
  await store.dispatch(creators.auth.getUserInfo());
  await until(() => store.getState().auth.currentUser);
};

const calls = (path: string) => app.control.received({path});
const open = () => getOpenScreens(store.getState().nav);

/** Takes a guest back to the cart. */
const goToCart = jest.fn(() => store.dispatch(creators.nav.navigate('Cart')));

describe('a logout', () => {
  const kept = {
    '@Auth:legalAge': '{"1":true}',
    '@Auth:recentAddresses': '{"1":[{"textAddress":"Central 742"}]}',
  };
  const dropped = {
    '@Auth:guestToken': '"guest"',
    '@Auth:readTutorial': '[1]',
    '@Auth:socialLogin': '[1]',
    '@Payment:paymentMethod': '"cash"',
    '@Cart:cart': '{"tip":5}',
  };

  it('forgets the customer, but neither the cart nor what belongs to members', async () => {
    await startAs(keepMember);
    const records = Object.entries({...kept, ...dropped, '@Push:token': '"device"'});
    await Promise.all(records.map(([key, value]) => app.device.setItem(key, value)));
    store.dispatch(rawAction('@@CART/SET_TIP', 'tip', 5));
    store.dispatch(creators.settings.hideCrossSelling());
    await store.dispatch(creators.auth.logout());

    const {auth: session, cart, settings} = store.getState();
    expect(session).toMatchObject({currentUser: null, cards: [], initialLoading: true});
    expect(cart.tip).toBe(5);
    expect(settings.localSettings.showCrossSelling).toBe(true);
    expect(open()).toEqual([MENU, 'Login']);

    const stored = await Promise.all(Object.keys({...kept, ...dropped}).map(key => app.device.getItem(key)));
    expect(stored).toEqual([...Object.values(kept), ...Object.values(dropped).map(() => null)]);
    expect(await auth.authService.isLogged()).toBe(false);
    expect(await auth.authService.getUserInfo()).toMatchObject({status: 401});
    expect(await calls('/users/delete_device_token')).toMatchObject([{body: {device_token: 'device'}, status: 200}]);

    // Nobody can renew the session any more.
    const revoked = {
      service: 'identity',
      headers: {'x-amz-target': expect.stringMatching(/RevokeToken$/)},
      status: 200,
    };
    await until(async () => (await calls('/')).filter(({status}) => status).length > 2);
    expect((await calls('/')).at(-1)).toMatchObject(revoked);
  });

  it.each<[string, Parameters<typeof creators.auth.logout>, string[]]>([
    ['the login', [], [MENU, 'Login']],
    ['the sign-up', [{toSignUp: true, userData: {email: 'ana@sandbox.test'}}], [MENU, 'SignUp']],
    ['the menu', [{noNavigation: true}], [MENU]],
  ])('opens %s', async (_name, choices, expected) => {
    await store.dispatch(creators.auth.logout(...choices));
    expect(open()).toEqual(expected);
  });

  it('runs the pending redirect', async () => {
    await startAs(keepGuest);
    store.dispatch(creators.auth.setRedirectGuestUser(goToCart));
    await store.dispatch(creators.auth.logout());
    expect(open()).toEqual([MENU, 'Login', 'Cart']);
    expect(store.getState().auth.redirectGuestUser).toBeNull();
  });

  it('ends a session whose user never loaded, also with a redirect pending', async () => {
    await keepMember(auth.authService);
    store.dispatch(creators.auth.setRedirectGuestUser(goToCart));
    await store.dispatch(creators.auth.logout());
    expect(await auth.authService.isLogged()).toBe(false);
  });

  it('removes the push registration before it revokes a session that is due for a refresh', async () => {
    await store.dispatch(creators.auth.initialLoading());
    await keepMember(auth.authService);
    auth.authService.setTokens({...(await auth.authService.getTokens())!, receivedAt: '0'});
    await app.device.setItem('@Push:token', '"device"');
    await app.control.forgetReceived();
    await store.dispatch(creators.auth.logout());

    const getSteps = async () =>
      (await app.control.received()).filter(({path, status}) => status && /^\/$|device_token/.test(path));
    await until(async () => (await getSteps()).length === 3);
    expect(await getSteps()).toMatchObject([
      {headers: {'x-amz-target': expect.stringMatching(/InitiateAuth$/)}, status: 200},
      {body: {device_token: 'device'}, status: 200},
      {headers: {'x-amz-target': expect.stringMatching(/RevokeToken$/)}, status: 200},
    ]);
    expect(await auth.authService.isLogged()).toBe(false);
  });

  it.each<[string, Parameters<typeof creators.auth.logout>[0]]>([
    ['the login', {}],
    ['the sign-up', {toSignUp: true}],
    ['the menu', {noNavigation: true}],
  ])('that opens %s moves nobody who has gone on before the network responds', async (_name, options) => {
    await store.dispatch(creators.auth.initialLoading());
    await startAs(keepMember);
    await app.control.force({path: '/stores/*', delay_ms: 500, times: 0});
    const signedOut = store.dispatch(creators.auth.logout(options));
    await until(() => !store.getState().auth.currentUser);
    store.dispatch(creators.nav.navigate('EnterAddress'));
    await signedOut;
    expect(open().at(-1)).toBe('EnterAddress');
    expect(store.getState().delivery.selectedStore).toBeTruthy();
  });

  it('ends on the login without a connection', async () => {
    await startAs(keepMember);
    await app.control.disconnect();
    await store.dispatch(creators.auth.logout());
    expect(open()).toEqual([MENU, 'Login']);
  });
});

describe('a guest with an order on its way', () => {
  const dialog = () => store.getState().dialog.dialogs[0];
  const signIn = () => store.dispatch(creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}));

  beforeEach(async () => {
    await startAs(keepGuest);
    await app.control.placeOrder({email: 'gus@sandbox.test'});
    await store.dispatch(creators.order.getActiveOrders());
    store.dispatch(creators.nav.navigate('Login'));
  });

  it.each([
    ['signs in only if they go on all the same', true, 'ana@sandbox.test'],
    ['stays the guest who can follow it otherwise', false, 'gus@sandbox.test'],
  ])('%s', async (_name, goesOn, expected) => {
    const signedIn = signIn();
    await until(dialog);
    const {acceptText, message, onAcceptDialog} = dialog()!.dialogContent as SimpleDialogContent;
    expect([acceptText, message]).toEqual(['Confirmar', 'Si continúas, ya no podrás seguir tu pedido en la app.']);
    store.dispatch(creators.dialog.closeDialog());
    if (goesOn) onAcceptDialog!();
    await signedIn;
    expect(store.getState().auth.currentUser?.email).toBe(expected);
    expect(open().includes('Login')).toBe(!goesOn);
    expect(store.getState().order.activeOrders).toHaveLength(goesOn ? 0 : 1);
  });

  it('signs in unasked once it has been delivered', async () => {
    await app.control.advance((await app.control.orders())[0]!.id, {status: 'fulfilled'});
    await signIn();
    expect([dialog(), store.getState().auth.currentUser?.email]).toEqual([undefined, 'ana@sandbox.test']);
  });

  it('can sign in later if they stay the guest after confirming a sign-up, whose code works only once', async () => {
    store.dispatch(creators.nav.navigate('CodeVerification', {userData: {email: 'ana@sandbox.test'}}));
    const signedIn = store.dispatch(creators.auth.login({email: 'ana@sandbox.test', password: PASSWORD}, true));
    await until(dialog);
    store.dispatch(creators.dialog.closeDialog());
    await signedIn;
    expect([open().at(-1), dialog()]).toEqual(['Login', undefined]);
  });
});

describe('a guest who goes to sign in', () => {
  it('returns to the screen they left, once', async () => {
    await startAs(keepGuest);
    store.dispatch(creators.auth.loginFromGuest(goToCart));
    expect(open().at(-1)).toBe('Login');
    await until(() => store.getState().auth.redirectGuestUser);

    goToCart.mockClear();
    store.dispatch(creators.auth.redirectGuestUser());
    store.dispatch(creators.auth.redirectGuestUser());
    expect(goToCart).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['at once', false],
    ['while a sign-in is failing', true],
  ])('can try again after closing the sign-in %s', async (_name, isSending) => {
    await startAs(keepGuest);
    store.dispatch(creators.nav.reset('Home'));
    store.dispatch(creators.auth.loginFromGuest(goToCart));
    store.dispatch(creators.nav.navigate('SignUp'));
    store.dispatch(creators.nav.back());
    await until(() => store.getState().auth.redirectGuestUser);

    const sending = isSending && store.dispatch(creators.auth.login({email: 'ana@sandbox.test', password: 'wrong'}));
    store.dispatch(creators.nav.back());
    await sending;
    await store.dispatch(creators.auth.logout());
    expect(open()).toEqual([MENU, 'Login']);
  });

  it('can give up and continue as the guest', async () => {
    await startAs(keepGuest);
    await store.dispatch(creators.auth.clearUserSession(goToCart));
    expect(await auth.authService.getUserInfo()).toMatchObject({ok: true, data: {email: 'gus@sandbox.test'}});
  });

  it('keeps only the latest redirect', async () => {
    store.dispatch(creators.auth.setRedirectGuestUser(jest.fn()));
    await store.dispatch(creators.auth.clearUserSession(goToCart));
    expect(store.getState().auth.redirectGuestUser).toBe(goToCart);
  });
});
