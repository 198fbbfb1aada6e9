import {PASSWORD} from '@sandbox/seed/accounts';
import {until} from '@test/until';
import {withApp} from '@test/withApp';

import type {RawCard, RawUser} from '../types';

const ANA = {Username: 'ana@sandbox.test', Password: PASSWORD};
const BEA = {Username: 'bea@sandbox.test', Password: PASSWORD};
const TOO_OLD = 3600;

let app: Awaited<ReturnType<typeof withApp>>;
let {authService, checkSession} = {} as (typeof app)['auth'];

beforeAll(async () => {
  app = await withApp();
});

afterAll(() => app.close());

beforeEach(async () => {
  await app.clear();
  Object.assign(app, app.restart());
  ({authService, checkSession} = app.auth);
});

/**
 * Signs in with tokens that came `age` seconds ago, to a phone whose clock may be `fast` by some seconds. The back end is
 * made to accept them this once.
 */
const signIn = async (who: typeof ANA, age: number, fast = 0) => {
  await app.control.options({token_age_s: age + fast});
  await app.control.force({path: '/users/me', status: 200, body: {id: 1, email: who.Username}});
  await authService.login(who);
  await app.control.options({token_age_s: 0});
  authService.setTokens({...(await authService.getTokens())!, receivedAt: String(Date.now() - age * 1000)});
  const tokens = (await authService.getTokens())!;
  return {tokens, request: createRequest(tokens.idToken)};
};

const createRequest = (token: string) => ({
  method: 'GET' as const,
  path: '/users/me',
  headers: {Authorization: `Bearer ${token}`} as Record<string, string>,
});

describe('the session', () => {
  it('begins with the right password alone', async () => {
    expect(await authService.login({...ANA, Password: 'Prueba-124'})).toMatchObject({
      ok: false,
      problem: {code: 'NotAuthorizedException'},
    });
    expect(await authService.isLogged()).toBe(false);

    authService.setGuestToken('guest');
    expect(await authService.login(ANA)).toMatchObject({ok: true, data: {email: 'ana@sandbox.test'}});
    expect(await authService.getTokens()).toMatchObject({username: 'ana@sandbox.test'});
    expect(await authService.isCreatedGuest()).toBe(false);
    expect(await authService.getUserInfo()).toMatchObject({ok: true});
  });

  it.each([
    [3590, 0, false],
    [TOO_OLD, 0, true],
    [3590, 3000, false],
    [TOO_OLD, -3000, true],
  ])('of tokens %i seconds old, on a phone %i seconds fast, is renewed: %s', async (age, fast, isRenewed) => {
    const {tokens, request} = await signIn(ANA, age, fast);
    await checkSession(request);
    const stored = await authService.getTokens();

    expect(request.headers.Authorization).toBe(`Bearer ${stored?.idToken}`);
    expect(stored?.idToken !== tokens.idToken).toBe(isRenewed);
    expect(stored).toMatchObject({username: 'ana@sandbox.test', refreshToken: tokens.refreshToken});
  });

  it('is renewed once for all the requests of a start', async () => {
    const {tokens} = await signIn(ANA, TOO_OLD);
    await app.control.forgetReceived();
    const requests = [1, 2, 3].map(() => createRequest(tokens.idToken));
    await Promise.all(requests.map(checkSession));

    const renewed = createRequest((await authService.getTokens())!.idToken);
    expect(requests).toEqual([renewed, renewed, renewed]);
    expect(await app.control.received({path: '/'})).toHaveLength(1);
  });

  it('is as old as its tokens, however long the member’s record takes to load', async () => {
    await app.control.force({path: '/users/me', delay_ms: 500});
    await authService.login(ANA);
    expect(Date.now() - Number((await authService.getTokens())?.receivedAt)).toBeGreaterThanOrEqual(500);
  });

  it.each([
    ['the same user', ANA, true],
    ['another user', BEA, false],
  ])(
    'picks up the newer tokens that another window stored only if they are the same user: %s',
    async (_name, who, isPickedUp) => {
      const {tokens, request} = await signIn(ANA, TOO_OLD);
      const otherWindow = app.restart().auth.authService;
      await otherWindow.login(who);
      await checkSession(request);
      expect(request).toEqual(createRequest(isPickedUp ? (await otherWindow.getTokens())!.idToken : tokens.idToken));
    },
  );

  it('is not started by a sign-in that ends after the customer has become a guest', async () => {
    await app.control.force({path: '/users/me', delay_ms: 500});
    const late = authService.login(ANA);
    await until(async () => (await app.control.received({path: '/users/me'})).length);
    authService.setGuestToken('guest');
    expect(await late).toMatchObject({ok: false});
    expect(await authService.getGuestToken()).toBe('guest');
  });

  it('leaves the token of a new sign-in alone', async () => {
    const {tokens: old} = await signIn(ANA, 60);
    const {tokens, request} = await signIn(ANA, 0);
    authService.setTokens(old);
    await checkSession(request);
    expect(request).toEqual(createRequest(tokens.idToken));
  });

  it('is renewed for the user in its token when the record names none', async () => {
    const {tokens, request} = await signIn(ANA, TOO_OLD);
    authService.setTokens({...tokens, username: ''});
    await checkSession(request);
    const claims = JSON.parse(Buffer.from(tokens.idToken.split('.')[1]!, 'base64url').toString());
    expect(await authService.getTokens()).toMatchObject({username: claims['cognito:username']});
  });

  it('stays as it was when the identity service refuses to renew it', async () => {
    const {tokens, request} = await signIn(ANA, TOO_OLD);
    authService.setTokens({...tokens, refreshToken: 'unknown'});
    await checkSession(request);
    expect(request).toEqual(createRequest(tokens.idToken));
    expect(await authService.getTokens()).toMatchObject({idToken: tokens.idToken});
  });

  it('stays ended when a refresh responds after the logout', async () => {
    const {request} = await signIn(ANA, TOO_OLD);
    const late = checkSession(request);
    authService.cleanLocalStorage();
    await late;
    expect(await authService.getTokens()).toBeNull();
  });

  it('stays the same one when it is renewed, but not when somebody else signs in', async () => {
    const {tokens: other} = await signIn(BEA, 0);
    const {request} = await signIn(ANA, TOO_OLD);
    await app.control.force({path: '/users/cards', delay_ms: 300, status: 200, body: [], times: 0});
    const cards = app.store.dispatch(app.creators.auth.getCards());
    await checkSession(request);
    expect(await cards).toMatchObject({ok: true});

    const late = app.store.dispatch(app.creators.auth.getCards());
    authService.setTokens(other);
    expect(await late).toEqual({ok: false, problem: 'STALE_RESPONSE'});
  });

  it("stays the new customer's when the previous one's refresh responds late", async () => {
    const {tokens} = await signIn(BEA, 0);
    const {request} = await signIn(ANA, TOO_OLD);
    const late = checkSession(request);
    authService.setTokens(tokens);
    await late;
    expect(await authService.getTokens()).toEqual(tokens);
    expect(await authService.getUserInfo()).toMatchObject({data: {email: 'bea@sandbox.test'}});
  });
});

describe('without a password', () => {
  const start = async (email: string) => {
    const {ok, data} = await authService.signIn(email);
    return authService.initiatePasswordlessLogin(ok ? data?.username : undefined);
  };

  it('a wrong code can be tried again', async () => {
    const {challengeNeeded, cognitoUser} = await start('ana@sandbox.test');
    expect(challengeNeeded).toBe(true);
    const wrong = await authService.completePasswordlessLogin({cognitoUser: cognitoUser!, code: 'x'});
    expect(wrong).toMatchObject({ok: false, problem: {message: expect.anything()}});
    expect(wrong.problem).not.toHaveProperty('code');

    const code = await app.control.readCode('ana@sandbox.test');
    const response = await authService.completePasswordlessLogin({cognitoUser: cognitoUser!, code});
    expect(response).toMatchObject({ok: true, data: {email: 'ana@sandbox.test'}});
  });

  it.each([
    ['nobody that the back end knows', {}, {description: 'NOT_FOUND'}],
    ['nobody without a response', {method: 'GET', path: '/users/me', status: 200, body: null}, {code: 'NetworkError'}],
    ['nobody when the back end breaks', {method: 'GET', path: '/users/me', status: 502}, {code: 'NetworkError'}],
  ])('%s is signed in', async (_, forced, problem) => {
    if ('path' in forced) await app.control.force(forced);
    const email = 'path' in forced ? 'ana@sandbox.test' : 'solopool@sandbox.test';
    const {cognitoUser} = await start(email);
    const code = await app.control.readCode(email);
    expect(await authService.completePasswordlessLogin({cognitoUser: cognitoUser!, code})).toMatchObject({
      ok: false,
      problem,
    });
  });

  it('an accepted code still works after the user failed to load', async () => {
    await app.control.force({method: 'GET', path: '/users/me', status: 502});
    const {cognitoUser} = await start('ana@sandbox.test');
    const values = {cognitoUser: cognitoUser!, code: await app.control.readCode('ana@sandbox.test')};
    expect(await authService.completePasswordlessLogin(values)).toMatchObject({ok: false});

    expect(await authService.completePasswordlessLogin(values)).toMatchObject({data: {email: 'ana@sandbox.test'}});
  });

  it('nobody is asked for a code when the back end gives no name', async () => {
    expect(await authService.initiatePasswordlessLogin(undefined)).toMatchObject({problem: {code: 'NetworkError'}});
  });
});

describe('the device', () => {
  const place = (textAddress: string) => ({textAddress});

  it("remembers each user's newest addresses and, after a logout, what belongs to members", async () => {
    for (const name of ['a', 'b', 'c', 'd', 'e', 'c']) void authService.updateRecentAddresses(place(name), 1);
    void authService.updateRecentAddresses(place('f'), -1);
    authService.setLegalAge(1);
    authService.setLegalAge(2);
    void authService.setReadTutorial([1]);
    void authService.setSocialLogin([1]);
    void authService.setActiveAddress(place('a'));
    authService.setGuestToken('guest');
    expect(await authService.getRecentAddresses()).toEqual({1: ['c', 'e', 'd', 'b'].map(place), '-1': [place('f')]});

    authService.cleanLocalStorage();
    await authService.getRecentAddresses();
    ({authService} = app.restart().auth);

    expect(await authService.getRecentAddresses()).toEqual({1: ['c', 'e', 'd', 'b'].map(place)});
    expect(await authService.getLegalAge()).toEqual({1: true, 2: true});
    expect(await authService.getActiveAddress()).toEqual(place('a'));
    expect([
      await authService.getReadTutorial(),
      await authService.getSocialLogin(),
      await authService.getGuestToken(),
    ]).toEqual([null, null, null]);
  });
});

describe('as a member', () => {
  const listCalls = async (path: string) => app.control.received({path});

  beforeEach(() => authService.login(ANA));

  it('a deleted card is gone once its job has ended', async () => {
    const cards = (await authService.getCards()).data as RawCard[];
    await app.control.force({path: '/users/cards/oneclick/*', error: 1057});
    expect(await authService.deleteCard(cards[0]!.id)).toMatchObject({ok: false});
    expect(await listCalls('/users_job')).toEqual([]);

    expect(await authService.deleteCard(cards[0]!.id)).toMatchObject({ok: true, status: 200});
    expect((await authService.getCards()).data).toHaveLength(cards.length - 1);
  });

  it('a card inscription brings the page to type the card on', async () => {
    expect(await authService.createCardInscription()).toMatchObject({
      ok: true,
      data: {url_webpay: expect.anything(), token: expect.anything()},
    });
  });

  it('only who knows the password changes the phone number', async () => {
    const change = (password: string) =>
      authService.updateUser({
        values: {user: {phone: '+56912345678'}},
        complementaryValues: {phone: '+56912345678', email: 'ana@sandbox.test', password},
      });
    expect(await change('wrong')).toMatchObject({ok: false, problem: {code: 'NotAuthorizedException'}});
    expect(await listCalls('/users/update_me')).toEqual([]);
    expect(await change(ANA.Password)).toMatchObject({ok: true, data: {phone: '+56912345678'}});

    expect(await authService.resendEmailPhoneUpdate({username: ANA.Username})).toMatchObject({ok: true});
    const code = await app.control.readCode('+56912345678');
    expect(await authService.sendCodePhoneUpdate({code: 'x'})).toMatchObject({
      problem: {code: 'CodeMismatchException'},
    });
    expect(await authService.sendCodePhoneUpdate({code})).toMatchObject({ok: true});
  });

  it("the phone of the next customer isn't changed when the password's check responds late", async () => {
    const {tokens} = await signIn(BEA, 0);
    await authService.login(ANA);
    const phone = '+56912345678';
    const late = authService.updateUser({
      values: {user: {phone}},
      complementaryValues: {phone, email: ANA.Username, password: ANA.Password},
    });
    authService.setTokens(tokens);
    expect(await late).toEqual({ok: false, problem: 'STALE_RESPONSE'});
    expect(await listCalls('/users/update_me')).toEqual([]);
  });

  it('the password changes even when the session is old', async () => {
    await signIn(ANA, TOO_OLD);
    const passwords = {oldPassword: ANA.Password, newPassword: 'Otra-Clave-9'};
    expect(await authService.updatePassword(passwords)).toMatchObject({ok: true, data: true});
    expect(await authService.login({...ANA, Password: passwords.newPassword})).toMatchObject({ok: true});
  });

  it('a logout ends the session at the identity service too', async () => {
    const tokens = (await authService.getTokens())!;
    await authService.logout();
    // The customer doesn't wait for the identity service.
    await until(async () => {
      const call = (await app.control.received({path: '/'})).at(-1);
      return call?.status && String(call.headers['x-amz-target']).endsWith('RevokeToken');
    });
    const request = createRequest(tokens.idToken);
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + TOO_OLD * 1000);
    await checkSession(request);
    jest.restoreAllMocks();
    expect(request).toEqual(createRequest(tokens.idToken));
  });
});

it('a guest whose sign-in through a provider fails stays the guest', async () => {
  const {data: guest, headers} = await authService.createGuestUser({
    user: {name: 'Gus', email: 'gus@sandbox.test', phone: '+56911223344'},
    address: {},
  });
  authService.setGuestToken(headers!['x-guest-token']!);
  expect(await authService.socialLogin({idToken: 'x', accessToken: 'x', refreshToken: 'x'})).toMatchObject({ok: false});
  expect(await authService.getUserInfo()).toMatchObject({data: {id: (guest as RawUser).id}});
});
