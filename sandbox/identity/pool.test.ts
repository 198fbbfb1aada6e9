/*
 * Tests the identity pool over real HTTP, both through the vendor's client library and through
 * hand-written requests. One server and one pool serve the whole file; what changes between tests
 * is the pool's content, the captured mail and social users, and the two variables that shift the
 * clock and the age of tokens. The hook before each test puts all of these back, so tests don't
 * depend on their order. Codes are read from the captured mail, as a user would read them.
 */
import {AuthenticationDetails, CognitoUser, CognitoUserPool, type CognitoUserSession} from 'amazon-cognito-identity-js';
import Fastify from 'fastify';

import type {Pool, PoolOptions, PoolUser} from './types';

import {createPool, identityRoutes} from '.';

const PASSWORD = 'Prueba-123';
const NEW_PASSWORD = 'Otra-Clave-9';
const HOUR = 3_600_000;

const server = Fastify();
/**
 * Filled by the pool's sendMail callback, in the order of sending.
 */
const mail: Parameters<PoolOptions['sendMail']>[0][] = [];
const socialUsers: PoolUser[] = [];
/**
 * Milliseconds added to the real time. Raising it lets codes, limits and tokens expire without
 * waiting.
 */
let clock = 0;
/**
 * In seconds, unlike clock.
 */
let tokenAge = 0;
let origin = '';

/**
 * The callbacks read clock and tokenAge when they are called, so a test can assign them after the
 * pool exists.
 */
const pool: Pool = createPool({
  country: 'cl',
  clientId: 'sandboxcl',
  userPoolId: 'local-1_Sandboxcl',
  region: 'local-1',
  issuer: baseUrl => `${baseUrl}/cl/identity`,
  now: () => Date.now() + clock,
  tokenAge: () => tokenAge,
  sendMail: message => mail.push(message),
  onSocialUser: user => socialUsers.push(user),
});

/**
 * The newest message to that address or phone number. Since filter returns a new array, pop
 * doesn't remove anything from mail. Without a message the result is an empty string.
 */
const lastCode = (to: string) => mail.filter(message => message.to === to).pop()?.code ?? '';
/**
 * Yields a well-formed code that is certain to differ from the given one, even if that happens to
 * be all zeros.
 */
const wrong = (code: string) => (code === '000000' ? '111111' : '000000');

/**
 * Sends one operation in the vendor's JSON protocol, where a header names the operation. The body
 * is spread after ClientId, so a test can override the client.
 */
const call = async (operation: string, body: object) => {
  const response = await fetch(`${origin}/cl/identity/`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/x-amz-json-1.1',
      'X-Amz-Target': `AWSCognitoIdentityProviderService.${operation}`,
    },
    body: JSON.stringify({ClientId: 'sandboxcl', ...body}),
  });
  const result = await response.json();
  // The name of a failure, or the response body.
  return response.ok ? result : response.headers.get('x-amzn-errortype');
};

/**
 * Returns the tokens on success. Otherwise it passes on what call gave, such as the name of the
 * failure.
 */
const signInByScript = async (name: string, password = PASSWORD) => {
  const AuthParameters = {USERNAME: name, PASSWORD: password};
  const result = await call('InitiateAuth', {AuthFlow: 'USER_PASSWORD_AUTH', AuthParameters});
  return result.AuthenticationResult ?? result;
};

beforeAll(async () => {
  server.register(identityRoutes(pool), {prefix: '/cl/identity'});
  // Port 0 lets the system choose a free port, so the origin is known only once the server
  // listens.
  origin = (await server.listen({port: 0, host: '127.0.0.1'})).replace('127.0.0.1', 'localhost');
});

afterAll(() => server.close());

beforeEach(() => {
  clock = 0;
  tokenAge = 0;
  // Emptied in place, because the pool's callback keeps pushing into this same array.
  mail.length = 0;
  socialUsers.length = 0;
  pool.reset();
  const member = {password: PASSWORD, confirmed: true};
  // The ordinary member: confirmed, with a password and a phone number.
  pool.add({...member, username: 'user-ana', email: 'ana@sandbox.test', name: 'Ana', phone: '+56911112222'});
  // Its password is right but must be changed before it can sign in.
  pool.add({...member, username: 'user-clave', email: 'clave@sandbox.test', mustReset: true});
  // Has no password, since it came from a social provider.
  pool.add({username: 'google_1', email: 'social@sandbox.test', confirmed: true, provider: 'Google'});
  // Must come after the mail is cleared: starting the sign-up sends a code that a later test
  // reads. The account stays unconfirmed in spite of the confirmed flag in member.
  pool.startSignUp({...member, username: 'user-nuevo', email: 'nuevo@sandbox.test'});
});

describe("the vendor's own client", () => {
  // Makes a new client object per call, with the endpoint pointed at the local server instead of
  // the vendor's cloud.
  const userOf = (name: string) => {
    const endpoint = `${origin}/cl/identity/`;
    const vendorPool = new CognitoUserPool({UserPoolId: 'local-1_Sandboxcl', ClientId: 'sandboxcl', endpoint});
    return new CognitoUser({Username: name, Pool: vendorPool});
  };

  // Turns the client's callbacks into a promise. A rejection carries the exception name in its
  // code property.
  const signIn = (user: CognitoUser, password: string) =>
    new Promise<CognitoUserSession>((onSuccess, onFailure) =>
      user.authenticateUser(new AuthenticationDetails({Username: user.getUsername(), Password: password}), {
        onSuccess,
        onFailure,
      }),
    );

  it('signs in by password, refreshes, changes the password and signs out everywhere', async () => {
    // The case differs from the seeded address on purpose: the lookup ignores it, and the token
    // must still name 'user-ana'.
    const user = userOf('Ana@Sandbox.test');
    const session = await signIn(user, PASSWORD);
    expect(session.isValid()).toBe(true);
    expect(session.getIdToken().payload).toMatchObject({email: 'ana@sandbox.test', 'cognito:username': 'user-ana'});

    // Kept for the end of the test, where it must no longer work after the global sign-out.
    const refreshToken = session.getRefreshToken();
    const refreshed = await new Promise<CognitoUserSession>((resolve, reject) =>
      user.refreshSession(refreshToken, (error, result) => (error ? reject(error) : resolve(result))),
    );
    expect(pool.verifyToken(refreshed.getIdToken().getJwtToken())).toMatchObject({ok: true, username: 'user-ana'});

    await new Promise<void>((resolve, reject) =>
      user.changePassword(PASSWORD, NEW_PASSWORD, error => (error ? reject(error) : resolve())),
    );
    // Proves that the old password is refused before the new one is tried.
    await expect(signIn(userOf('ana@sandbox.test'), PASSWORD)).rejects.toMatchObject({code: 'NotAuthorizedException'});
    await signIn(userOf('ana@sandbox.test'), NEW_PASSWORD);

    await new Promise((onSuccess, onFailure) => user.globalSignOut({onSuccess, onFailure}));
    // The token is replayed by hand to check that the server itself revoked it, not just that the
    // client forgot it.
    const AuthParameters = {REFRESH_TOKEN: refreshToken.getToken()};
    expect(await call('InitiateAuth', {AuthFlow: 'REFRESH_TOKEN_AUTH', AuthParameters})).toBe('NotAuthorizedException');
  });

  it('signs in by an e-mailed code, after a wrong one', async () => {
    const user = userOf('user-ana');
    const details = new AuthenticationDetails({Username: 'user-ana'});
    // The promise's arguments are named after the client's callbacks to allow the shorthand.
    // Reaching onSuccess here would mean a sign-in without a code, so it rejects.
    await new Promise((customChallenge, onFailure) =>
      user.initiateAuth(details, {customChallenge, onFailure, onSuccess: onFailure}),
    );
    const code = lastCode('ana@sandbox.test');
    // Both outcomes resolve, with different texts, so that the test can tell a repeated question
    // from a finished sign-in.
    const submitCode = (text: string) =>
      new Promise((resolve, onFailure) =>
        user.sendCustomChallengeAnswer(text, {
          onSuccess: () => resolve('signed in'),
          customChallenge: () => resolve('asked again'),
          onFailure,
        }),
      );

    // A wrong answer doesn't invalidate the code: the same one is accepted right after.
    expect(await submitCode(wrong(code))).toBe('asked again');
    expect(await submitCode(code)).toBe('signed in');
  });

  it('recovers a password that must be reset', async () => {
    const user = userOf('clave@sandbox.test');
    // The correct password is refused with its own exception, which tells the app to start the
    // recovery.
    await expect(signIn(user, PASSWORD)).rejects.toMatchObject({code: 'PasswordResetRequiredException'});

    await new Promise((onSuccess, onFailure) => user.forgotPassword({onSuccess, onFailure}));
    const code = lastCode('clave@sandbox.test');
    await new Promise((onSuccess, onFailure) => user.confirmPassword(code, NEW_PASSWORD, {onSuccess, onFailure}));

    expect((await signIn(user, NEW_PASSWORD)).isValid()).toBe(true);
  });

  it('confirms a sign-up', async () => {
    const user = userOf('nuevo@sandbox.test');
    await expect(signIn(user, PASSWORD)).rejects.toMatchObject({code: 'UserNotConfirmedException'});

    // No code is requested here; this is the one mailed when the hook started the sign-up.
    const code = lastCode('nuevo@sandbox.test');
    await new Promise<void>((resolve, reject) =>
      user.confirmRegistration(code, true, error => (error ? reject(error) : resolve())),
    );

    expect((await signIn(user, PASSWORD)).isValid()).toBe(true);
  });
});

describe('codes', () => {
  // Each row holds the operation that consumes a code, the user, the operation that sends a code,
  // and extra parameters of the first.
  it.each([
    ['ConfirmSignUp', 'nuevo@sandbox.test', 'ResendConfirmationCode', {}],
    ['ConfirmForgotPassword', 'ana@sandbox.test', 'ForgotPassword', {Password: NEW_PASSWORD}],
  ])('%s takes only the last code, for ten minutes, once', async (operation, Username, ask, more) => {
    const confirm = (ConfirmationCode: string) => call(operation, {Username, ConfirmationCode, ...more});
    await call(ask, {Username});
    const code = lastCode(Username);
    expect(await confirm(wrong(code))).toBe('CodeMismatchException');

    // An hour divided by six is 600,000 ms, exactly the life of a code. The limit itself counts as
    // expired.
    clock = HOUR / 6;
    expect(await confirm(code)).toBe('ExpiredCodeException');
    // Going back in time shows that neither the wrong nor the late attempt used the code up.
    clock = 0;
    expect(await confirm(code)).toEqual({});
    // The second use fails differently per row: the user is already confirmed in the first, and
    // the code is gone in the second.
    expect(await confirm(code)).toMatch(/ExpiredCodeException|NotAuthorizedException/);
  });

  it('are limited to five an hour', async () => {
    const ask = () => call('ForgotPassword', {Username: 'ana@sandbox.test'});
    // These five requests fill the hourly quota, so the next one is refused.
    for (let count = 0; count < 5; count++) expect(await ask()).toHaveProperty('CodeDeliveryDetails');
    expect(await ask()).toBe('LimitExceededException');
    // One millisecond past the hour, the five earlier requests have left the window.
    clock = HOUR + 1;
    expect(await ask()).toHaveProperty('CodeDeliveryDetails');
  });

  it('end the sign-in at the third wrong one', async () => {
    const Username = 'user-ana';
    // Reassigned after the first two answers, because respond takes the session from the latest
    // result.
    let result = await call('InitiateAuth', {AuthFlow: 'CUSTOM_AUTH', AuthParameters: {USERNAME: Username}});
    const code = lastCode('ana@sandbox.test');
    const respond = (ANSWER: string) =>
      call('RespondToAuthChallenge', {
        ChallengeName: 'CUSTOM_CHALLENGE',
        Session: result.Session,
        ChallengeResponses: {USERNAME: Username, ANSWER},
      });

    for (let count = 0; count < 2; count++) result = await respond(wrong(code));
    expect(result.ChallengeName).toBe('CUSTOM_CHALLENGE');
    // The result isn't stored, so the correct code below goes out with the session of the second
    // answer. It must fail as well: the sign-in is over.
    expect(await respond(wrong(code))).toBe('NotAuthorizedException');
    expect(await respond(code)).toBe('NotAuthorizedException');
  });

  it('verify the phone number', async () => {
    const {AccessToken} = await signInByScript('ana@sandbox.test');
    const attribute = {AccessToken, AttributeName: 'phone_number'};
    await call('GetUserAttributeVerificationCode', attribute);
    // This code goes to the phone, so it is looked up by number instead of by e-mail.
    expect(await call('VerifyUserAttribute', {...attribute, Code: lastCode('+56911112222')})).toEqual({});
    const {UserAttributes} = await call('GetUser', {AccessToken});
    expect(UserAttributes).toContainEqual({Name: 'phone_number_verified', Value: 'true'});
  });
});

// Each row is an operation, its parameters and the expected exception. The 'constructor' row
// checks that a name inherited from Object.prototype isn't mistaken for an operation.
it.each([
  ['InitiateAuth', {AuthFlow: 'CUSTOM_AUTH', AuthParameters: {USERNAME: 'nadie'}}, 'UserNotFoundException'],
  ['InitiateAuth', {AuthFlow: 'CUSTOM_AUTH', AuthParameters: {USERNAME: 'user-nuevo'}}, 'UserNotConfirmedException'],
  [
    'InitiateAuth',
    {AuthFlow: 'USER_SRP_AUTH', AuthParameters: {USERNAME: 'user-ana', SRP_A: '0'}},
    'InvalidParameterException',
  ],
  ['InitiateAuth', {AuthFlow: 'CUSTOM_AUTH'}, 'InvalidParameterException'],
  ['InitiateAuth', {ClientId: 'sandboxes'}, 'ResourceNotFoundException'],
  ['SignUp', {Username: 'ANA@sandbox.test', Password: PASSWORD}, 'UsernameExistsException'],
  ['SignUp', {Username: 'otra@sandbox.test', Password: 'prueba-123'}, 'InvalidPasswordException'],
  ['SignUp', {Username: 'otra', Password: PASSWORD}, 'UserLambdaValidationException'],
  ['ConfirmSignUp', {Username: 'user-ana', ConfirmationCode: '123456'}, 'NotAuthorizedException'],
  ['ResendConfirmationCode', {Username: 'user-ana'}, 'InvalidParameterException'],
  ['ForgotPassword', {Username: 'user-nuevo'}, 'InvalidParameterException'],
  ['GetUser', {AccessToken: 'a.b.c'}, 'NotAuthorizedException'],
  ['constructor', {}, 'UnknownOperationException'],
])('%s %j is rejected with %s', async (operation, body, failure) => {
  expect(await call(operation, body)).toBe(failure);
});

it('rejects a password change after five failed ones', async () => {
  const {AccessToken} = await signInByScript('ana@sandbox.test');
  // The access token is valid and the previous password is wrong, so the failures come from the
  // password check alone.
  const change = () =>
    call('ChangePassword', {AccessToken, PreviousPassword: 'Nada-1234', ProposedPassword: NEW_PASSWORD});
  for (let count = 0; count < 5; count++) expect(await change()).toBe('NotAuthorizedException');
  // The sixth attempt gets another exception, from the limit on failed changes.
  expect(await change()).toBe('LimitExceededException');
});

it('accepts its own ID tokens for an hour, and no other token', async () => {
  const {IdToken, AccessToken} = await signInByScript('ana@sandbox.test');
  expect(pool.verifyToken(IdToken)).toEqual({ok: true, username: 'user-ana', email: 'ana@sandbox.test'});
  // Keeps the genuine header and signature and drops the payload.
  const [head, , signature] = IdToken.split('.');
  // The expiry of 9e9 seconds lies far in the future, so this token can't be refused for its age,
  // only for a signature that doesn't fit its payload.
  const forged = Buffer.from(JSON.stringify({token_use: 'id', exp: 9e9})).toString('base64url');
  // The access token comes from the same pool and sign-in but isn't an ID token, so it must be
  // refused too.
  for (const token of [AccessToken, `${head}.${forged}.${signature}`, 'guest', ''])
    expect(pool.verifyToken(token)).toEqual({ok: false, reason: 'invalid'});
  // Tokens last 3600 seconds and are expired at the very end of that time.
  clock = HOUR;
  expect(pool.verifyToken(IdToken)).toEqual({ok: false, reason: 'expired'});
});

it('issues backdated tokens, and fresh ones on refresh', async () => {
  // Backdating by the full lifetime makes the ID token expired from the start, which forces a
  // client to refresh.
  tokenAge = 3600;
  const {IdToken, RefreshToken} = await signInByScript('ana@sandbox.test');
  expect(pool.verifyToken(IdToken)).toEqual({ok: false, reason: 'expired'});

  const AuthParameters = {REFRESH_TOKEN: RefreshToken};
  const {AuthenticationResult} = await call('InitiateAuth', {AuthFlow: 'REFRESH_TOKEN_AUTH', AuthParameters});
  // The age setting is still 3600, so a valid token here shows that refreshing ignores it.
  // Otherwise a client would refresh forever.
  expect(pool.verifyToken(AuthenticationResult.IdToken)).toMatchObject({ok: true});
  // The client has to keep using the refresh token it already holds.
  expect(AuthenticationResult).not.toHaveProperty('RefreshToken');

  await call('RevokeToken', {Token: RefreshToken});
  // Uses the other accepted name of the same flow.
  expect(await call('InitiateAuth', {AuthFlow: 'REFRESH_TOKEN', AuthParameters})).toBe('NotAuthorizedException');
});

describe('the hosted page', () => {
  // Requests the page with valid defaults that a test can override one by one. Redirects aren't
  // followed, so the test sees the status itself.
  const open = async (query: object) => {
    const search = new URLSearchParams({
      client_id: 'sandboxcl',
      response_type: 'code',
      redirect_uri: 'crustline://social',
      identity_provider: 'Facebook',
      state: 'a&b',
      ...query,
    });
    return fetch(`${origin}/cl/identity/oauth2/authorize?${search}`, {redirect: 'manual'});
  };

  // Imitates a click: loads the page, finds the link by its id, undoes the escaping of ampersands
  // and requests it. The result is the URL that the app would be sent to. If there is no redirect,
  // new URL throws and the test fails.
  const press = async (id: string, query = {}) => {
    const page = await (await open(query)).text();
    const link = new RegExp(`id="${id}" href="([^"]+)"`).exec(page)?.[1]?.replaceAll('&amp;', '&') ?? '';
    const response = await fetch(`${origin}/cl/identity/oauth2/${link}`, {redirect: 'manual'});
    return new URL(response.headers.get('location') ?? '');
  };

  // A URLSearchParams body makes fetch send the form encoding that an OAuth token endpoint
  // expects.
  const exchange = (form: Record<string, string>) =>
    fetch(`${origin}/cl/identity/oauth2/token`, {
      method: 'POST',
      body: new URLSearchParams({
        grant_type: 'authorization_code',
        client_id: 'sandboxcl',
        redirect_uri: 'crustline://social',
        ...form,
      }),
    });

  it('signs the seeded account in, once per code', async () => {
    const url = await press('social');
    expect(url.href).toMatch(/^crustline:\/\/social\?code=/);
    // The ampersand in the state shows that it is encoded on the way through the page and the
    // redirect; unencoded, it would be cut to 'a'.
    expect(url.searchParams.get('state')).toBe('a&b');

    const code = url.searchParams.get('code') ?? '';
    const tokens = await (await exchange({code})).json();
    expect(pool.verifyToken(tokens.id_token)).toMatchObject({ok: true, email: 'social@sandbox.test'});
    // Repeats the identical request, so the only reason for the refusal is that the code was used.
    const again = await exchange({code});
    expect([again.status, await again.json()]).toEqual([400, {error: 'invalid_grant'}]);
  });

  it('registers a new account with the back end', async () => {
    const url = await press('new', {redirect_uri: `${origin}/social`});
    expect(url.href).toContain(`${origin}/social?code=`);
    // Exactly one user, so the callback ran once.
    expect(socialUsers).toEqual([expect.objectContaining({provider: 'Facebook', confirmed: true})]);
  });

  it('redirects with an error when access is denied', async () => {
    const {searchParams} = await press('refuse');
    // The state comes back on failure too, so the app can match the answer to its request.
    expect(Object.fromEntries(searchParams)).toMatchObject({error: 'access_denied', state: 'a&b'});
  });

  it('rejects a code exchange without the right PKCE verifier', async () => {
    const code_challenge = 'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM';
    // This exchange will leave out the verifier, as another app that caught the redirect would
    // have to.
    const steal = {code: (await press('social', {code_challenge})).searchParams.get('code') ?? ''};
    expect((await exchange(steal)).status).toBe(400);
    // Gets a new code, so the outcome doesn't depend on whether the refused exchange used up the
    // first.
    const code = (await press('social', {code_challenge})).searchParams.get('code') ?? '';
    const code_verifier = 'dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk';
    expect((await exchange({code, code_verifier})).status).toBe(200);
  });

  it('redirects only to the app', async () => {
    // An unknown target is answered with 400 instead of a redirect that carries an error.
    expect((await open({redirect_uri: 'https://elsewhere.test/social'})).status).toBe(400);
    // The logout address is checked in the same way, with one accepted and one refused target.
    const logout = (to: string) =>
      fetch(`${origin}/cl/identity/logout?client_id=sandboxcl&logout_uri=${encodeURIComponent(to)}`, {
        redirect: 'manual',
      });
    expect((await logout('crustline://social')).headers.get('location')).toBe('crustline://social');
    expect((await logout('https://elsewhere.test')).status).toBe(400);
  });
});
