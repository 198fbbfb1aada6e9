import {PASSWORD} from '@sandbox/seed/accounts';
import {withClock} from '@test/clock';
import {getOpenScreens, keepGuest, keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

import type {DialogDescriptor} from '../dialog/types';
import {timers} from '../order/timers';

import type {GuestInformation} from './types';

const NEW_PASSWORD = 'Nueva-456';
const emailOf = (name: string) => `${name}@sandbox.test`;
const newMember = {name: 'Eva Nueva', email: 'Eva@sandbox.test', phone: '+56912345678', password: NEW_PASSWORD};

let {store, creators, auth: service} = {} as StartedApp;
/** Every state that the app was in. */
let states: ReturnType<typeof store.getState>[];

const app = withFreshApp(started => {
  ({store, creators, auth: service} = started);
  states = [];
  store.subscribe(() => states.push(store.getState()));
  store.dispatch(creators.nav.reset('Login'));
});

afterEach(async () => {
  // The store's contents reach crash reports and session recordings.
  const {idToken, accessToken, refreshToken} = (await service.authService.getTokens()) ?? {};
  const secrets = [
    PASSWORD,
    NEW_PASSWORD,
    idToken,
    accessToken,
    refreshToken,
    await service.authService.getGuestToken(),
  ];
  const seen = JSON.stringify(states);
  expect(secrets.filter(secret => secret && seen.includes(secret))).toEqual([]);
});

const getScreens = () => getOpenScreens(store.getState().nav);
const getParams = () => store.getState().nav.routes[0]!.state!.routes.at(-1)!.params;
const getUser = () => store.getState().auth.currentUser;
const getContent = () => (store.getState().dialog.dialogs[0] as DialogDescriptor | undefined)?.dialogContent;

const force = (path: string, response: object, method = 'GET') => app.control.force({method, path, ...response});
const forceIdentity = (response: object) => app.control.force({service: 'identity', path: '/', ...response});

const getReceived = (path: string) => app.control.received({path});

/** Until everything that follows a sign-in has been asked for. */
const untilSignedIn = (email: string) =>
  until(async () => getUser()?.email === email && (await getReceived('/users/add_device_token')).length);

const logIn = (email: string, password = PASSWORD) => store.dispatch(creators.auth.loginOnboarding({email, password}));

describe('by password', () => {
  it('a member signs in, has the saved address to confirm and is remembered', async () => {
    await service.authService.setLegalAge(1);
    await logIn('Ana@Sandbox.test');
    await until(() => getScreens().includes('EditAddress'));
    await untilSignedIn(emailOf('ana'));
    await until(() => store.getState().auth.cards.length);

    expect(await getReceived('/legacy_users/retrieve_data')).toMatchObject([{query: {email: emailOf('ana')}}]);
    expect(getScreens()).toEqual(['Home > Menu', 'EditAddress']);
    expect(getUser()).toMatchObject({name: 'Ana Prueba', method: 'QZ', socialLogin: false});
    expect(store.getState().auth).toMatchObject({currentUserLoading: false, legalAge: true});
    expect(await service.authService.isLogged()).toBe(true);
  });

  it('a member sees the loader until the redirect, however long the address lookup takes', async () => {
    await app.control.change('users', 1, {address: {full_address: null}});
    await force('/geocode/json', {service: 'maps', delay_ms: 300});
    await logIn(emailOf('ana'));
    await until(getUser);
    expect(getScreens()).toEqual(['Home > Menu', 'EditAddress']);
  });

  it('a member who signs in again by another way is still named to the back end', async () => {
    await logIn(emailOf('ana'));
    await untilSignedIn(emailOf('ana'));
    service.authService.setTokens({...(await service.authService.getTokens())!, idToken: 'of another provider'});
    await store.dispatch(creators.auth.login({email: emailOf('ana'), password: PASSWORD}));
    await service.authService.getCards();
    expect((await getReceived('/users/cards')).at(-1)!.headers['x-user-email']).toBe(emailOf('ana'));
  });

  it('an unconfirmed member confirms the account first, without typing the password again', async () => {
    await logIn('Nuevo@sandbox.test');
    await until(() => getScreens().includes('CodeVerification'));
    expect(getParams()).toEqual({userData: {email: emailOf('nuevo')}});

    const code = await app.control.readCode(emailOf('nuevo'));
    await store.dispatch(creators.auth.sendVerificationCode('000000', {email: emailOf('nuevo')}));
    expect(store.getState().auth.verificationError).toMatchObject({code: 'CodeMismatchException'});

    await store.dispatch(creators.auth.sendVerificationCode(code, {email: emailOf('nuevo')}));
    await untilSignedIn(emailOf('nuevo'));
    expect(getScreens()).toEqual(['Home > Menu']);
  });

  it('an unconfirmed member who has forgotten the password gets another code, and then a new password', async () => {
    const email = emailOf('nuevo');
    store.dispatch(creators.nav.navigate('RecoverPassword', {email}));
    await store.dispatch(creators.auth.recoverPassword('Nuevo@sandbox.test'));
    expect(getScreens()).toEqual(['Login', 'RecoverPassword', 'CodeVerification']);
    expect(store.getState().auth.recoverPasswordError).toBeNull();

    expect(await app.control.mail(email)).toHaveLength(2);
    await store.dispatch(creators.auth.sendVerificationCode(await app.control.readCode(email), {email}));
    expect(getScreens()).toEqual(['Login', 'RecoverPassword']);
    await store.dispatch(creators.auth.recoverPassword(email));
    expect(getScreens()).toEqual(['Login', 'RecoverPassword', 'RecoverPasswordCodeVerification']);
  });

  it('a customer with a legacy account is sent to the sign-up', async () => {
    await logIn('Antiguo@sandbox.test');
    const {title, acceptText, onAcceptDialog} = getContent() as Record<string, string> & {onAcceptDialog: () => void};
    expect([title, acceptText]).toEqual([expect.stringMatching(/^¡Hola, .+!$/), 'Vincular cuenta']);
    expect(await app.control.received({path: '/'})).toEqual([]);

    onAcceptDialog();
    expect(getScreens()).toEqual(['Login', 'SignUp']);
    expect(getParams()).toEqual({userData: {email: emailOf('antiguo'), name: expect.any(String)}});
  });

  it.each([
    ['finds nobody', {status: 404, body: {code: 1002, description: 'NOT_FOUND'}}],
    ['responds with nothing', {status: 200, body: {}}],
  ])('a member signs in when the legacy account lookup %s', async (_, response) => {
    await force('/legacy_users/retrieve_data', response);
    await logIn(emailOf('bea'));
    await untilSignedIn(emailOf('bea'));
    expect(store.getState().auth.onboardingUser).toBeNull();
  });

  it.each([
    ['the legacy account lookup is out of reach', '/legacy_users/retrieve_data', {drop: true}, /conexión/],
    ['the legacy account lookup breaks', '/legacy_users/retrieve_data', {status: 500}, /servidor/],
    ['the member cannot be loaded', '/users/me', {status: 500}, /servidor/],
    ['the member cannot be reached', '/users/me', {drop: true}, /conexión/],
    ['the member comes without a record', '/users/me', {status: 200, body: null}, /conexión/],
  ])('the customer is told when %s', async (_, path, response, text) => {
    await force(path, response);
    await logIn(emailOf('bea'));
    await until(getContent);
    expect(getContent()).toMatchObject({message: expect.stringMatching(text)});
    expect(getScreens()).toEqual(['Login']);
    expect(store.getState().auth).toMatchObject({
      currentUser: null,
      currentUserLoading: false,
      onboardingUserLoading: false,
    });
  });

  it.each([
    [emailOf('ana'), 'NotAuthorizedException'],
    [emailOf('clave'), 'PasswordResetRequiredException'],
  ])('the login screen is left to tell %s of %s', async (email, code) => {
    await logIn(email, email === emailOf('ana') ? 'Otra-123' : PASSWORD);
    await until(() => store.getState().auth.currentUserError);
    expect(store.getState().auth.currentUserError).toMatchObject({code});
    expect(getContent()).toBeUndefined();
  });
});

describe('by a sign-up', () => {
  const email = emailOf('eva');

  it('a new member confirms the e-mail and is in, no longer a guest', async () => {
    service.authService.setGuestToken('guest');
    await store.dispatch(creators.auth.signUp(newMember));
    expect(getScreens()).toEqual(['Login', 'CodeVerification']);
    expect(getParams()).toEqual({userData: {email}, goToOrders: {goToCurrentOrder: false}});

    await store.dispatch(creators.auth.resendEmail(email));
    expect(store.getState().auth.resendEmail).toBeTruthy();
    await store.dispatch(creators.auth.sendVerificationCode(await app.control.readCode(email), {email}));
    await untilSignedIn(email);
    expect(getUser()).toMatchObject({name: 'Eva Nueva', phone: '+56912345678'});
    expect(await service.authService.isCreatedGuest()).toBe(false);
  });

  it('a new member is in with the next try when the response to the code was lost', async () => {
    await store.dispatch(creators.auth.signUp(newMember));
    const code = await app.control.readCode(email);
    await forceIdentity({method: 'POST', drop: true, run: true});
    await store.dispatch(creators.auth.sendVerificationCode(code, {email}));
    expect(store.getState().auth.verificationError).toMatchObject({code: 'NetworkError'});

    await store.dispatch(creators.auth.sendVerificationCode(code, {email}));
    await untilSignedIn(email);
  });

  it.each([true, false])(
    'a confirmed member who cannot be signed in then is sent to the login: open %s',
    async isOpen => {
      if (!isOpen) store.dispatch(creators.nav.reset('Home'));
      await store.dispatch(creators.auth.signUp(newMember));
      const code = await app.control.readCode(email);
      await forceIdentity({method: 'POST', skip: 1, drop: true});
      await store.dispatch(creators.auth.sendVerificationCode(code, {email}));
      await until(() => getScreens().at(-1) === 'Login');
      expect(store.getState().auth.currentUserError).toMatchObject({code: 'NetworkError'});
      // An open login screen shows the error itself.
      expect(getContent()).toEqual(
        isOpen ? undefined : expect.objectContaining({message: expect.stringMatching(/conexión/)}),
      );
    },
  );

  it.each([
    [{phone: '+56900000001'}, undefined, {code: 1037, message: 'PHONE_TAKEN'}, /ese teléfono/],
    [{email: emailOf('ana')}, undefined, {code: 1028}, /ese mail/],
    [{}, {drop: true}, {code: 'NetworkError'}, /conexión/],
    [{}, {status: 500}, {code: 'UnknownError'}, /error al registrarse/],
  ])('a refusal of %j is told, after an order in a dialog', async (changes, response, error, text) => {
    for (const isAfterOrder of [false, true]) {
      if (response) await force('/users/sign_up', response, 'POST');
      await store.dispatch(creators.auth.signUp({...newMember, ...changes}, isAfterOrder));
      expect(store.getState().auth.registeredUserError).toMatchObject(error);
      expect(store.getState().auth.registeredUserLoading).toBe(false);
      expect(getContent()?.message).toEqual(isAfterOrder ? expect.stringMatching(text) : undefined);
    }
  });
});

it('by a new password, when the old one is forgotten', async () => {
  const email = emailOf('clave');
  await logIn(email);
  await until(() => store.getState().auth.currentUserError);
  await store.dispatch(creators.auth.recoverPassword('Clave@sandbox.test'));
  expect(getScreens().at(-1)).toBe('RecoverPasswordCodeVerification');

  await store.dispatch(creators.auth.recoverPassword(email, true));
  expect(getScreens()).toHaveLength(2);

  await store.dispatch(creators.auth.setNewPassword(email, NEW_PASSWORD, 'x'));
  expect(store.getState().auth.recoverPasswordVerificationError).toMatchObject({code: 'CodeMismatchException'});
  await store.dispatch(creators.auth.setNewPassword(email, NEW_PASSWORD, await app.control.readCode(email)));
  expect(getScreens().at(-1)).toBe('PasswordRecoverySuccess');
  expect(store.getState().auth.currentUserError).toBeNull();

  await logIn(email, NEW_PASSWORD);
  await untilSignedIn(email);
});

it.each<[string, () => Promise<unknown>]>([
  ['forgot the password', () => store.dispatch(creators.auth.recoverPassword(emailOf('clave')))],
  ['signed up', () => store.dispatch(creators.auth.signUp(newMember))],
  [
    'has yet to confirm the account',
    () => store.dispatch(creators.auth.login({email: emailOf('nuevo'), password: PASSWORD})),
  ],
])('does not move a customer who has gone on before the response: %s', async (_, send) => {
  const sending = send();
  store.dispatch(creators.nav.reset('Cart'));
  await sending;
  expect(getScreens()).toEqual(['Cart']);
});

describe('by code', () => {
  const start = async (email: string) => {
    store.dispatch(creators.nav.reset('Home'));
    store.dispatch(creators.nav.navigate('Login'));
    store.dispatch(creators.nav.navigate('PasswordlessLogin'));
    const {cognitoUser} = await store.dispatch(creators.auth.passwordlessLoginInitiate(email));
    return (code: string) => store.dispatch(creators.auth.passwordlessLoginComplete(cognitoUser!, code));
  };

  it('a member signs in after a wrong try', async () => {
    const submitCode = await start('Bea@sandbox.test');
    expect(await getReceived('/users/sign_in')).toMatchObject([{body: {email: 'Bea@sandbox.test'}}]);
    await submitCode('000000');
    expect(store.getState().auth.passwordlessLoginError).toMatchObject({type: 'invalidCode'});

    const submission = submitCode(await app.control.readCode(emailOf('bea')));
    await until(() => store.getState().auth.passwordlessLoginLoading);
    await submission;
    await untilSignedIn(emailOf('bea'));
    expect(store.getState().auth.passwordlessLoginLoading).toBe(false);
    expect(getScreens()).toEqual(['Home > Menu']);
  });

  it.each([
    ['nuevo', 'CodeVerification'],
    ['clave', 'RecoverPasswordCodeVerification'],
  ])('a member whose account takes no code yet first does what it needs: %s', async (name, screen) => {
    store.dispatch(creators.nav.navigate('PasswordlessLogin'));
    await store.dispatch(creators.auth.passwordlessLoginInitiate(emailOf(name)));
    expect(getScreens()).toEqual(['Login', 'PasswordlessLogin', screen]);
    expect(store.getState().auth.passwordlessLoginError).toBeNull();
  });

  describe('a member with an incomplete profile', () => {
    const email = emailOf('sinfono');
    const profile = {name: 'Sin Fono', email, phone: '+56987654321', privacyPolicies: true, isCompleteUserInfo: true};

    beforeEach(async () => {
      const submitCode = await start(email);
      store.dispatch(creators.auth.setRedirectGuestUser(dispatch => dispatch(creators.nav.reset('Cart'))));
      await submitCode(await app.control.readCode(email));
      await untilSignedIn(email);
    });

    it('completes it before the pending redirect runs', async () => {
      expect(getScreens()).toEqual(['Home > Menu', 'GuestInformation']);
      expect(getParams()).toMatchObject({isCompleteUserInfo: true, userData: {email}});

      await store.dispatch(creators.auth.updateUserData({...profile, email: emailOf('simon')}));
      await until(() => getScreens().includes('Cart'));
      expect(getUser()).toMatchObject({phone: profile.phone, email: emailOf('simon')});
      expect((await getReceived('/users/me')).at(-1)!.headers['x-user-email']).toBe(emailOf('simon'));
    });

    it('is not redirected from where a link has led before it is saved', async () => {
      const saving = store.dispatch(creators.auth.updateUserData(profile));
      store.dispatch(creators.nav.reset('Home'));
      await saving;
      await until(async () => (await getReceived('/users/me')).length > 1 && !store.getState().auth.currentUserLoading);
      expect(getScreens()).toEqual(['Home > Menu']);
    });
  });

  it('somebody whom the back end does not know is told so', async () => {
    const submitCode = await start(emailOf('solopool'));
    await submitCode(await app.control.readCode(emailOf('solopool')));
    expect(getScreens()).toEqual(['UserNotFound']);
  });

  it.each([
    [true, ['Home > Menu']],
    [false, ['Home > Menu', 'Login']],
  ])('a guest whom the back end does not know is still the guest (noNavigation: %s)', async (noNavigation, screens) => {
    await keepGuest(service.authService);
    await store.dispatch(creators.auth.getUserInfo());
    const token = await service.authService.getGuestToken();
    const submitCode = await start(emailOf('solopool'));
    await submitCode(await app.control.readCode(emailOf('solopool')));

    await store.dispatch(creators.auth.abandonLogin({noNavigation}));
    await service.authService.getUserInfo();

    expect(getScreens()).toEqual(screens);
    expect(getUser()).toMatchObject({email: emailOf('gus')});
    expect(await service.authService.getGuestToken()).toBe(token);
    expect((await getReceived('/users/me')).at(-1)?.headers).toMatchObject({
      authorization: `Bearer ${token}`,
      'x-user-email': emailOf('gus'),
    });
  });

  it("giving up clears a member's session whose user never loaded", async () => {
    await keepMember(service.authService);
    await store.dispatch(creators.auth.abandonLogin({noNavigation: true}));

    expect(getScreens()).toEqual(['Home > Menu']);
    expect(await service.authService.isLogged()).toBe(false);
  });

  it('a customer without connection is told so', async () => {
    await force('/users/sign_in', {drop: true}, 'POST');
    expect(await store.dispatch(creators.auth.passwordlessLoginInitiate(emailOf('bea')))).toMatchObject({ok: false});
    expect(store.getState().auth.passwordlessLoginError).toMatchObject({type: 'networkError'});
  });
});

describe('a customer who has closed the sign-in before it ends', () => {
  const flows: [string, () => Promise<unknown>][] = [
    ['by password', () => logIn(emailOf('sinfono'))],
    [
      'by code',
      async () => {
        store.dispatch(creators.nav.navigate('PasswordlessLogin'));
        const {cognitoUser} = await store.dispatch(creators.auth.passwordlessLoginInitiate(emailOf('sinfono')));
        const code = await app.control.readCode(emailOf('sinfono'));
        return store.dispatch(creators.auth.passwordlessLoginComplete(cognitoUser!, code));
      },
    ],
    [
      'through a provider',
      async () => {
        await service.authService.login({Username: emailOf('sinfono'), Password: PASSWORD});
        return store.dispatch(creators.auth.socialLogin(await service.authService.getTokens(), 'Google'));
      },
    ],
  ];

  it.each(flows)('is signed in without being redirected: %s', async (_, signIn) => {
    store.dispatch(creators.auth.setRedirectGuestUser(dispatch => dispatch(creators.nav.reset('CheckOrder'))));
    await force('/users/me', {delay_ms: 500, times: 0});
    const end = signIn();
    await until(async () => (await getReceived('/users/me')).length);

    store.dispatch(creators.nav.reset('Cart'));
    await end;
    await untilSignedIn(emailOf('sinfono'));

    expect(getScreens()).toEqual(['Cart']);
    expect(store.getState().auth.redirectGuestUser).toBeNull();
  });
});

describe('a guest whose sign-in fails at the back end', () => {
  const email = emailOf('nuevo');

  it.each<[string, () => Promise<unknown>]>([
    ['by password', () => store.dispatch(creators.auth.login({email: emailOf('bea'), password: PASSWORD}))],
    [
      'by code',
      async () => {
        const {cognitoUser} = await store.dispatch(creators.auth.passwordlessLoginInitiate(emailOf('bea')));
        const code = await app.control.readCode(emailOf('bea'));
        await store.dispatch(creators.auth.passwordlessLoginComplete(cognitoUser!, code));
      },
    ],
    [
      'after confirming the account',
      async () => {
        await store.dispatch(creators.auth.login({email, password: PASSWORD}));
        await store.dispatch(creators.auth.sendVerificationCode(await app.control.readCode(email), {email}));
        await until(getContent);
      },
    ],
  ])('is still the guest: %s', async (_, signIn) => {
    await keepGuest(service.authService);
    await store.dispatch(creators.auth.getUserInfo());
    await until(getUser);
    const token = await service.authService.getGuestToken();
    await force('/users/me', {status: 500});
    await signIn();
    await service.authService.getUserInfo();

    const [, asMember, asGuest] = await getReceived('/users/me');
    expect(asMember?.headers).not.toHaveProperty('x-user-email');
    expect(asGuest?.headers).toMatchObject({authorization: `Bearer ${token}`, 'x-user-email': emailOf('gus')});
    expect(await service.authService.getGuestToken()).toBe(token);
    expect(await service.authService.isLogged()).toBe(false);
  });
});

describe('through a provider', () => {
  it('a member signs in and is remembered once', async () => {
    await service.authService.login({Username: emailOf('bea'), Password: PASSWORD});
    const session = await service.authService.getTokens();
    for (let visits = 0; visits < 2; visits += 1) {
      await store.dispatch(creators.auth.socialLogin(session, 'Google'));
      await untilSignedIn(emailOf('bea'));
      expect(getUser()).toMatchObject({socialLogin: true, method: 'Google'});
      expect(await service.authService.getSocialLogin()).toEqual([2]);
      app.restart();
    }
  });

  it.each([undefined, {status: 200, body: null}])('a failure is shown once: %j', async response => {
    if (response) await force('/users/me', response);
    const session = response ? {idToken: 'id', accessToken: 'access', refreshToken: 'refresh'} : null;
    await store.dispatch(creators.auth.socialLogin(session, 'Google'));
    expect(getContent()).toMatchObject({message: expect.stringMatching(/red social/)});
    // The login screen shows every error that has a code.
    expect(store.getState().auth.currentUserError ?? {}).not.toHaveProperty('code');
  });
});

describe('as a guest', () => {
  const guest = {name: 'Gil Guest', email: 'Gil@sandbox.test', phone: '+56911112222', newsletterSubscription: true};
  const orderData = {companyId: 3};
  const clock = withClock();
  const isConfirmed = () => store.getState().dialog.dialogs[0]?.dialogType === 'creatingOrder';

  const order = async (guestInfo: GuestInformation) => {
    store.dispatch(creators.nav.reset('Cart'));
    store.dispatch(creators.nav.navigate('GuestInformation'));
    store.dispatch(creators.order.cancelOrder());
    store.dispatch(creators.dialog.closeDialog());
    void store.dispatch(creators.auth.confirmDataGuestUser({guestInfo, address: {textAddress: 'Central 742'}}));
    await until(() => getContent());
  };

  it('a customer orders, and orders again with other contact data', async () => {
    await order({...guest, ...orderData});
    clock.advance(timers.orderGeneration);
    await until(() => !store.getState().cart.loadingOrder);
    expect(await app.control.received({method: 'POST', path: '/orders'})).toMatchObject([
      {body: {order: {user_name: guest.name, user_email: guest.email, user_phone: guest.phone, company_id: 3}}},
    ]);
    expect(getScreens()).toEqual(['Cart']);
    expect(getUser()).toMatchObject({...guest, externalId: expect.stringContaining('guest')});
    for (const data of [getUser(), (await getReceived('/users'))[0]?.body]) {
      expect(JSON.stringify(data)).not.toMatch(/company_?id/i);
    }

    const token = await service.authService.getGuestToken();
    expect(token).toBeTruthy();
    await order({...guest, email: 'gil@sandbox.test'});
    expect(await getReceived('/users')).toHaveLength(1);

    await order({...guest, phone: '+56933334444'});
    expect(getUser()).toMatchObject({phone: '+56933334444', externalId: expect.stringContaining('guest')});
    expect(isConfirmed()).toBe(true);
    expect(getScreens()).toEqual(['Cart']);
    expect(await service.authService.getGuestToken()).toBe(token);
  });

  it('a member is asked to sign in, and comes back to the cart', async () => {
    await order({...guest, email: emailOf('bea')});
    expect(isConfirmed()).toBe(false);
    expect(getUser()).toBeNull();
    expect(getScreens()).toEqual(['Cart', 'GuestInformation']);

    (getContent() as {onAcceptDialog: () => void}).onAcceptDialog();
    await until(() => store.getState().auth.redirectGuestUser);
    await logIn(emailOf('bea'));
    await untilSignedIn(emailOf('bea'));
    await until(() => getScreens().includes('Cart'));
    expect(getScreens()).toEqual(['Home > Menu', 'Cart']);
  });

  it("a guest who takes a member's phone is asked to sign in, too", async () => {
    await order(guest);
    await order({...guest, phone: '+56900000001'});
    expect(getContent()).toMatchObject({acceptText: 'Iniciar sesión'});
    expect(getUser()).toMatchObject({phone: guest.phone});
  });

  it.each([{error: 1096}, {body: ''}])('a failure is shown: %j', async response => {
    await force('/users', response, 'POST');
    await order(guest);
    expect(isConfirmed()).toBe(false);
    expect(getContent()).toMatchObject({message: 'Por favor intenta más tarde'});
    await until(() => !store.getState().cart.loadingOrder);
  });

  it('a guest who closes the form before the response orders nothing, and can use the checkout again', async () => {
    store.dispatch(creators.nav.reset('Cart'));
    store.dispatch(creators.nav.navigate('GuestInformation'));
    const submitted = store.dispatch(creators.auth.confirmDataGuestUser({guestInfo: guest}));
    expect(store.getState().cart.loadingOrder).toBe(true);
    store.dispatch(creators.nav.back());
    await submitted;

    expect(isConfirmed()).toBe(false);
    expect(store.getState().cart.loadingOrder).toBe(false);
    expect(getScreens()).toEqual(['Cart']);
  });
});
