import Fastify from 'fastify';

import {createPool, identityRoutes} from '@sandbox/identity';

import {GENERATOR, power, PRIME} from './group';

import {createIdentityClient} from '.';

const PASSWORD = 'Prueba-123';
const NEW_PASSWORD = 'Otra-Clave-9';
const SOCIAL_URL = 'crustline://social';

const server = Fastify();
const codes: string[] = [];
const lastCode = () => codes[codes.length - 1] ?? '';
const sent: string[] = [];

const pool = createPool({
  country: 'cl',
  clientId: 'sandboxcl',
  userPoolId: 'local-1_Sandboxcl',
  region: 'local-1',
  issuer: origin => origin,
  now: Date.now,
  tokenAge: () => 0,
  sendMail: ({code}) => codes.push(code),
});

const pooled = {clientId: 'sandboxcl', userPoolId: 'local-1_Sandboxcl', region: 'local-1'};
let client: ReturnType<typeof createIdentityClient>;

beforeAll(async () => {
  server.register(identityRoutes(pool), {prefix: '/cl/identity'});
  const url = `${await server.listen({port: 0, host: '127.0.0.1'})}/cl/identity`;
  client = createIdentityClient({
    ...pooled,
    url,
    fetch: (url, init) => {
      sent.push(String(init.body));
      return fetch(url, init);
    },
  });
});

afterAll(() => server.close());

beforeEach(() => {
  sent.length = 0;
  pool.reset();
  const user = {name: 'Ana', phone: '+56911112222', password: PASSWORD};
  pool.add({...user, username: 'user-ana', email: 'ana@sandbox.test', confirmed: true});
  pool.add({username: 'google_1', email: 'social@sandbox.test', confirmed: true, provider: 'Google'});
  pool.startSignUp({...user, username: 'user-nuevo', email: 'nuevo@sandbox.test', confirmed: false});
});

afterEach(() => {
  jest.useRealTimers();
});

it('signs in by password without sending it', async () => {
  // Numbers with leading zeros are rare, and must be encoded exactly as the pool does.
  for (let time = 0; time < 20; time++) {
    const {idToken} = await client.signIn('Ana@sandbox.test', PASSWORD);
    expect(pool.verifyToken(idToken)).toMatchObject({ok: true, username: 'user-ana'});
  }
  expect(sent.join()).not.toContain(PASSWORD);
  await expect(client.signIn('ana@sandbox.test', 'prueba-123')).rejects.toMatchObject({code: 'NotAuthorizedException'});
});

it('signs in on the first days of a month', async () => {
  jest.useFakeTimers({now: new Date('2026-01-06T09:05:00Z'), advanceTimers: true});
  await expect(client.signIn('user-ana', PASSWORD)).resolves.toHaveProperty('idToken');
});

it('signs in by an e-mailed code, after a wrong one', async () => {
  const {challenge} = await client.startCodeSignIn('user-ana');
  const again = await client.submitCode(challenge!, lastCode() === '000000' ? '111111' : '000000');
  expect(again.tokens).toBeUndefined();

  const {tokens} = await client.submitCode(again.challenge!, lastCode());
  expect(pool.verifyToken(tokens!.idToken)).toMatchObject({ok: true, username: 'user-ana'});
});

it('confirms a sign-up with a code that was sent again', async () => {
  await expect(client.signIn('nuevo@sandbox.test', PASSWORD)).rejects.toMatchObject({
    code: 'UserNotConfirmedException',
  });
  expect(await client.resendSignUpCode('nuevo@sandbox.test')).toHaveProperty('CodeDeliveryDetails');
  await client.confirmSignUp('nuevo@sandbox.test', lastCode());
  await client.signIn('nuevo@sandbox.test', PASSWORD);
});

it('recovers, then changes a password', async () => {
  await client.recoverPassword('ana@sandbox.test');
  await client.setNewPassword({username: 'ana@sandbox.test', code: lastCode(), password: NEW_PASSWORD});
  const {accessToken} = await client.signIn('ana@sandbox.test', NEW_PASSWORD);
  await client.changePassword(accessToken, {oldPassword: NEW_PASSWORD, newPassword: PASSWORD});
  await client.signIn('ana@sandbox.test', PASSWORD);
});

it('verifies the phone number', async () => {
  const {accessToken} = await client.signIn('user-ana', PASSWORD);
  await client.sendPhoneCode(accessToken);
  await expect(client.verifyPhone(accessToken, 'x')).rejects.toMatchObject({code: 'CodeMismatchException'});
  await client.verifyPhone(accessToken, lastCode());
});

it('refreshes until the customer signs out', async () => {
  const first = await client.signIn('user-ana', PASSWORD);
  const second = await client.signIn('user-ana', PASSWORD);
  const refreshed = await client.refresh(first.refreshToken);
  expect(refreshed.refreshToken).toBe(first.refreshToken);
  expect(pool.verifyToken(refreshed.idToken)).toMatchObject({ok: true});

  await client.signOut(first.refreshToken);
  await expect(client.refresh(first.refreshToken)).rejects.toMatchObject({code: 'NotAuthorizedException'});
  await client.refresh(second.refreshToken);
});

describe('the hosted page', () => {
  const visit = async (choice: string) => {
    const visited = await client.startHostedSignIn('SignInWithApple', SOCIAL_URL);
    const response = await fetch(`${visited.url}&choice=${choice}`, {redirect: 'manual'});
    return {visited, back: response.headers.get('location') ?? ''};
  };

  it('returns tokens for the chosen account', async () => {
    const {visited, back} = await visit('social');
    const {idToken} = await client.finishHostedSignIn(visited, back);
    expect(pool.verifyToken(idToken)).toMatchObject({ok: true, email: 'social@sandbox.test'});
  });

  it("tells a refusal from somebody else's link", async () => {
    const {visited, back} = await visit('refuse');
    await expect(client.finishHostedSignIn(visited, back)).rejects.toMatchObject({code: 'access_denied'});
    const stranger = await visit('social');
    await expect(client.finishHostedSignIn(visited, stranger.back)).rejects.toMatchObject({code: 'InvalidState'});
  });

  it('uses its domain unless a URL is given', async () => {
    const {startHostedSignIn} = createIdentityClient({...pooled, domain: 'login.test'});
    expect((await startHostedSignIn('Google', SOCIAL_URL)).url).toMatch(/^https:\/\/login\.test\/oauth2\/authorize\?/);
  });
});

it.each([
  ['a lost connection', () => Promise.reject(new TypeError('Failed to fetch')), 'NetworkError'],
  ["a hotel's sign-in page", async () => new Response('<html>'), 'NetworkError'],
  ['a broken service', async () => new Response('<html>', {status: 503}), 'UnknownError'],
  [
    'a name in the header alone',
    async () => new Response('', {status: 400, headers: {'x-amzn-errortype': 'ThrottlingException:http://x/'}}),
    'ThrottlingException',
  ],
  ['an unreadable question', async () => Response.json({ChallengeName: 'PASSWORD_VERIFIER'}), 'UnknownError'],
  ['a challenge of another kind', async () => Response.json({ChallengeName: 'SMS_MFA'}), 'SMS_MFA'],
])('%s fails the sign-in by name', async (_, respond, code) => {
  const urls: string[] = [];
  const fetch = (url: string) => {
    urls.push(url);
    return respond();
  };
  const {signIn} = createIdentityClient({...pooled, fetch});
  await expect(signIn('ana', PASSWORD)).rejects.toMatchObject({name: 'IdentityError', code});
  expect(urls).toEqual(['https://cognito-idp.local-1.amazonaws.com/']);
});

it("times out when the service doesn't respond", async () => {
  jest.useFakeTimers();
  const fetch = (_: string, {signal}: RequestInit) =>
    new Promise<Response>((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
  const refused = expect(createIdentityClient({...pooled, fetch}).refresh('x')).rejects.toMatchObject({
    code: 'NetworkError',
  });
  jest.runOnlyPendingTimers();
  await refused;
});

it.each([GENERATOR, 3n, PRIME - 2n, PRIME / 7n])('power keeps to the group for %s', base => {
  // Fermat's little theorem: a^(p-1) = 1 (mod p).
  expect(power(base, PRIME - 1n) === 1n).toBe(true);
});
