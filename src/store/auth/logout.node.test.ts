import {rawAction} from '../../../test/rawAction';
import {getOpenScreens, keepGuest, keepMember} from '../../../test/session';
import {until} from '../../../test/until';
import {withApp} from '../../../test/withApp';

type App = Awaited<ReturnType<typeof withApp>>;

const MENU = 'Home > Menu';

let app: App;
let {store, creators, auth} = {} as ReturnType<App['restart']>;

beforeAll(async () => {
  app = await withApp();
});

afterAll(() => app.close());

beforeEach(async () => {
  await app.clear();
  ({store, creators, auth} = app.restart());
});

const comeIn = async (keep: typeof keepGuest) => {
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
    await comeIn(keepMember);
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
    await until(async () => (await calls('/')).length > 2);
    expect((await calls('/')).at(-1)).toMatchObject(revoked);
  });

  it.each<[string, Parameters<typeof creators.auth.logout>, string[]]>([
    ['the login', [], [MENU, 'Login']],
    ['the sign-up', [true, {email: 'ana@sandbox.test'}], [MENU, 'SignUp']],
    ['the menu', [null, null, null, true], [MENU]],
  ])('leads to %s', async (_name, choices, expected) => {
    await store.dispatch(creators.auth.logout(...choices));
    expect(open()).toEqual(expected);
  });

  it('goes back to where signing in was decided', async () => {
    await comeIn(keepGuest);
    store.dispatch(creators.auth.setRedirectGuestUser(goToCart));
    await store.dispatch(creators.auth.logout());
    expect(open()).toEqual([MENU, 'Login', 'Cart']);
    expect(store.getState().auth.redirectGuestUser).toBeNull();
  });

  it('ends a session whose customer never got known, also while he is on his way to sign in', async () => {
    await keepMember(auth.authService);
    store.dispatch(creators.auth.setRedirectGuestUser(goToCart));
    await store.dispatch(creators.auth.logout());
    expect(await auth.authService.isLogged()).toBe(false);
  });

  it('ends on the login without a connection', async () => {
    await comeIn(keepMember);
    await app.control.disconnect();
    await store.dispatch(creators.auth.logout());
    expect(open()).toEqual([MENU, 'Login']);
  });
});

describe('a guest who goes to sign in', () => {
  it('comes back to where he was, once', async () => {
    await comeIn(keepGuest);
    store.dispatch(creators.auth.loginFromGuest(goToCart));
    expect(open().at(-1)).toBe('Login');
    await until(() => store.getState().auth.redirectGuestUser);

    goToCart.mockClear();
    store.dispatch(creators.auth.redirectGuestUser());
    store.dispatch(creators.auth.redirectGuestUser());
    expect(goToCart).toHaveBeenCalledTimes(1);
  });

  it('can give up and go on as the guest', async () => {
    await comeIn(keepGuest);
    await store.dispatch(creators.auth.clearUserSession(goToCart));
    expect(await auth.authService.getUserInfo()).toMatchObject({ok: true, data: {email: 'gus@sandbox.test'}});
  });

  it('comes back to where he went from last', async () => {
    store.dispatch(creators.auth.setRedirectGuestUser(jest.fn()));
    await store.dispatch(creators.auth.clearUserSession(goToCart));
    expect(store.getState().auth.redirectGuestUser).toBe(goToCart);
  });
});
