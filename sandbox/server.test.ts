import {mkdtempSync, rmSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

import type {ReceivedCall} from './country';
import {PASSWORD} from './seed/accounts';
import {startSandbox, type Sandbox} from './server';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox({port: 0});
});
afterAll(() => sandbox.close());
beforeEach(() => post('/control/reset'));

type Headers = Record<string, string>;

const send = async (method: string, path: string, body?: unknown, headers: Headers = {}) => {
  const response = await fetch(sandbox.origin + path, {
    method,
    headers: {'content-type': 'application/json', ...headers},
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const text = await response.text();
  return {status: response.status, headers: response.headers, data: text ? JSON.parse(text) : undefined};
};
const get = (path: string, headers?: Headers) => send('GET', path, undefined, headers);
const post = (path: string, body?: unknown, headers?: Headers) => send('POST', path, body, headers);

const force = (plan: object) => post('/cl/control/force', plan);
const received = async (path: string): Promise<ReceivedCall[]> => (await get(`/cl/control/received?path=${path}`)).data;

const identity = (operation: string, input: object) =>
  post('/cl/identity/', input, {
    'content-type': 'application/x-amz-json-1.1',
    'x-amz-target': `AWSCognitoIdentityProviderService.${operation}`,
  });

const signIn = async (email: string, password = PASSWORD) => {
  const {data} = await identity('InitiateAuth', {
    AuthFlow: 'USER_PASSWORD_AUTH',
    ClientId: 'sandboxcl',
    AuthParameters: {USERNAME: email, PASSWORD: password},
  });
  return {authorization: `Bearer ${data.AuthenticationResult.IdToken}`};
};

it.each([
  ['/cl/api/v1/prices', 200],
  ['/cl/api/v2/prices', 404],
  ['/cl/api/prices', 404],
  ['/cl/api/v2/sizes_and_crusts', 200],
  ['/cl/api/v1/sizes_and_crusts', 404],
])('responds to %s with %i', async (path, status) => {
  expect((await get(path)).status).toBe(status);
});

it('names a request that it has no route for', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const {status} = await post('/cl/api/v1/orders/1/payments/unknown');

  expect(status).toBe(404);
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('POST /cl/api/v1/orders/1/payments/unknown'));
  warn.mockRestore();
});

it('allows cross-origin requests', async () => {
  const response = await fetch(`${sandbox.origin}/es/api/v1/users/me`, {
    method: 'OPTIONS',
    headers: {'access-control-request-headers': 'x-job-authorization'},
  });
  expect(response.status).toBe(204);
  expect(response.headers.get('access-control-allow-headers')).toBe('x-job-authorization');
  expect(response.headers.get('access-control-allow-methods')).toContain('PATCH');
});

describe('forced responses', () => {
  const statuses = async (times: number, path = '/cl/api/v1/prices') => {
    const list: number[] = [];
    for (let call = 0; call < times; call++) list.push((await get(path)).status);
    return list;
  };

  it('apply after `skip` calls, `times` times', async () => {
    await force({path: '/prices', status: 503, skip: 1, times: 2});
    expect(await statuses(4)).toEqual([200, 503, 503, 200]);
  });

  it('last until the reset with `times: 0`', async () => {
    await force({path: '/stores/*', status: 204, times: 0});
    expect(await statuses(3, '/cl/api/v1/stores/11')).toEqual([204, 204, 204]);
    expect(await statuses(1, '/cl/api/v1/stores')).toEqual([200]);
    await post('/cl/control/reset');
    expect(await statuses(1, '/cl/api/v1/stores/11')).toEqual([200]);
  });

  it('build a complete error body, wrapped as the route would', async () => {
    await force({path: '/shopping_carts/prices', method: 'POST', error: 1026});
    const error = {code: 1026, description: 'DELIVERY_MINIMUM_NOT_REACHED', metadata: {value: 8000}};
    const cart = await post('/cl/api/v1/shopping_carts/prices', {});
    expect(cart).toMatchObject({status: 422, data: error});

    await force({path: '/orders', error: 1026});
    expect((await post('/cl/api/v1/orders', {})).data).toMatchObject({errors: error});
  });

  it('close the connection, with or without running the route', async () => {
    const guest = (email: string) => ({user: {name: 'Luz', email, phone: '+56911111111'}});
    const {headers} = await post('/cl/api/v1/users', guest('luz@example.test'));
    const token = {authorization: `Bearer ${headers.get('x-guest-token')}`};
    const rename = (name: string) => send('PATCH', '/cl/api/v1/users/update_me', {user: {name}}, token);
    const nameNow = async () => (await get('/cl/api/v1/users/me', token)).data.name;

    await force({path: '/users/update_me', drop: true});
    await expect(rename('Undone')).rejects.toThrow();
    expect(await nameNow()).toBe('Luz');

    await force({path: '/users/update_me', drop: true, run: true});
    await expect(rename('Done')).rejects.toThrow();
    expect(await nameNow()).toBe('Done');
    expect((await received('/users/update_me')).map(({status}) => status)).toEqual([0, 0]);
  });

  it('replace the response of a call that took effect', async () => {
    await force({path: '/users', run: true, status: 500, body: {code: 1010}});
    const user = {name: 'Luz', email: 'luz@example.test', phone: '+56911111111'};
    const {status, data, headers} = await post('/cl/api/v1/users', {user});
    expect([status, data, headers.get('x-guest-token')]).toEqual([500, {code: 1010}, null]);
  });

  it('delay the real response', async () => {
    await force({path: '/prices', delay_ms: 400});
    const start = performance.now();
    expect(await get('/cl/api/v1/prices')).toMatchObject({status: 200, data: expect.any(Array)});
    expect(performance.now() - start).toBeGreaterThan(395);
  });
});

it('lists what it received, in order and with the responses', async () => {
  await get('/cl/api/v1/prices?store_id=11', {'x-platform': 'app'});
  await post('/cl/api/v1/users/sign_in', {email: 'ana@sandbox.test'});
  const calls: ReceivedCall[] = (await get('/cl/control/received')).data;
  expect(calls).toMatchObject([
    {method: 'GET', path: '/prices', query: {store_id: '11'}, headers: {'x-platform': 'app'}, status: 200},
    {method: 'POST', path: '/users/sign_in', body: {email: 'ana@sandbox.test'}, status: 200},
  ]);
});

it('keeps the countries apart', async () => {
  const patch = (country: string) => send('PATCH', `/${country}/control/remote`, {show_tip: false});
  await Promise.all([patch('cl'), patch('es'), send('PATCH', '/es/control/data/stores/11', {open: false})]);
  await post('/cl/control/reset');

  expect((await get('/cl/remote')).data).toEqual({});
  expect((await get('/es/remote')).data).toEqual({show_tip: 'false'});
  expect((await get('/es/api/v1/stores/11')).data).toMatchObject({open: false, name: 'Centro'});
  expect((await get('/cl/api/v1/stores/11')).data).toMatchObject({open: true});
});

describe('customers', () => {
  it('returns the account of a member only for their ID token', async () => {
    const me = await get('/cl/api/v1/users/me', await signIn('ana@sandbox.test'));
    expect(me.data).toMatchObject({email: 'ana@sandbox.test', total_points: 350, company: {active: true}});

    expect(await get('/cl/api/v1/users/me')).toMatchObject({status: 401, data: {code: 1006}});
    expect(await get('/cl/api/v1/users/me', await signIn('solopool@sandbox.test'))).toMatchObject({
      status: 404,
      data: {description: 'NOT_FOUND'},
    });
    await send('PATCH', '/cl/control/options', {token_age_s: 4000});
    const expired = await get('/cl/api/v1/users/me', await signIn('ana@sandbox.test'));
    expect(expired).toMatchObject({status: 401, data: {description: 'INVALID_TOKEN'}});
  });

  const newcomer = {
    name: 'Eva',
    email: 'Eva@example.test',
    phone: '+56912345678',
    password: PASSWORD,
    birthdate: '31/12/1999',
    accepted: true,
  };
  const signUp = (changes: object) => post('/cl/api/v1/users/sign_up', {user: {...newcomer, ...changes}});

  it('signs up with a code from the mail', async () => {
    expect((await signUp({})).status).toBe(200);
    const [{code}] = (await get('/cl/control/mail?to=eva@example.test')).data;
    await identity('ConfirmSignUp', {ClientId: 'sandboxcl', Username: 'eva@example.test', ConfirmationCode: code});
    const me = await get('/cl/api/v1/users/me', await signIn('eva@example.test'));
    expect(me.data).toMatchObject({name: 'Eva', birthdate: '1999-12-31', subscription: true, guest: false});
  });

  it.each([
    ['a known e-mail', {email: 'ANA@sandbox.test'}, {code: 1028}],
    ['a known phone', {phone: '+56900000001'}, {code: 1037, message: 'PHONE_TAKEN'}],
    ['a day that never was', {birthdate: '31/02/1999'}, {code: 1096}],
    ['no password', {password: ''}, {code: 1096}],
  ])('rejects a sign-up with %s', async (_reason, changes, error) => {
    expect(await signUp(changes)).toMatchObject({status: 422, data: error});
  });

  it('migrates a legacy account', async () => {
    const register = () => get('/cl/api/v1/legacy_users/retrieve_data?email=antiguo%40sandbox.test');
    expect((await register()).data).toMatchObject({cognito_status: 'FORCE_CHANGE_PASSWORD'});
    expect((await signUp({email: 'antiguo@sandbox.test'})).status).toBe(200);
    expect((await register()).data).toMatchObject({cognito_status: 'UNCONFIRMED'});
  });

  it.each([
    ['a member', {privacy_policies: {accept: true}, subscription_attributes: {accepted: true}}],
    ['a guest', {privacy_policies: true, newsletter_subscription: true}],
  ])('records consent in the form that %s sends it', async (_who, user) => {
    await send('PATCH', '/cl/control/data/users/3', {accept_privacy_policies: false});
    const token = await signIn('sinfono@sandbox.test');
    const {data} = await send('PATCH', '/cl/api/v1/users/update_me', {user}, token);
    expect(data).toMatchObject({accept_privacy_policies: true, subscription: true, name: expect.any(String)});
  });

  it('gives a guest a token, but never for the contact data of a member', async () => {
    const guest = {name: 'Luz', email: 'luz@example.test', phone: '+56911111111'};
    const created = await post('/cl/api/v1/users', {
      user: guest,
      address: {text_address: 'Central 1', latitude: -33.4},
    });
    expect(created.data).toMatchObject({guest: true, external_id: expect.stringContaining('guest')});
    expect(created.data.address).toMatchObject({text_address: 'Central 1', latitude: '-33.4'});
    expect(created.headers.get('x-guest-token')).toBeTruthy();

    for (const known of [{email: 'ana@sandbox.test'}, {phone: '+56900000001'}]) {
      const response = await post('/cl/api/v1/users', {user: {...guest, ...known}});
      expect([response.status, response.headers.get('x-guest-token')]).toEqual([200, null]);
    }
  });
});

describe('jobs', () => {
  const addCard = (number: string, token: Headers) =>
    post('/pa/api/v1/users/cards/powertranz', {card: {card_number: number, expiry_date: '3012'}}, token);
  const ask = (token: string) => get('/pa/api/v1/users_job', {'x-job-authorization': token});

  const guestOfPanama = async () => {
    const user = {name: 'Luz', email: 'luz@example.test', phone: '+50711111111'};
    const {headers} = await post('/pa/api/v1/users', {user});
    return {authorization: `Bearer ${headers.get('x-guest-token')}`};
  };

  it('finish after two empty responses, then repeat their result', async () => {
    const {data} = await addCard('4111111111111111', await guestOfPanama());
    const responses = [await ask(data.token), await ask(data.token), await ask(data.token), await ask(data.token)];
    expect(responses.map(({status}) => status)).toEqual([204, 204, 200, 200]);
    expect(responses[2]!.data).toMatchObject({last_digits: '1111', kind: 'Visa'});
    expect(responses[3]!.data).toEqual(responses[2]!.data);
  });

  it('can fail', async () => {
    await send('PATCH', '/pa/control/options', {job_pending: 0});
    const {data} = await addCard('4111111111110002', await guestOfPanama());
    expect(await ask(data.token)).toMatchObject({status: 422, data: {errors: {code: 1060}}});
    expect(await ask('unknown')).toMatchObject({status: 404, data: {errors: {code: 1022}}});
  });
});

it('registers a card through the gateway pages', async () => {
  const token = await signIn('bea@sandbox.test');
  await send('PATCH', '/cl/control/options', {job_pending: 0});
  const job = (await post('/cl/api/v1/users/cards/oneclick/init_inscription', {}, token)).data;
  const {url_webpay: address, token: inscription} = (
    await get('/cl/api/v1/users_job', {'x-job-authorization': job.token})
  ).data;
  expect(address).toBe(`${sandbox.origin}/cl/gateway/inscription`);

  const pay = await fetch(`${sandbox.origin}/cl/gateway/card`, {
    method: 'POST',
    body: new URLSearchParams({token: inscription, number: '5555 5555 5555 4444', choice: 'pay'}),
    redirect: 'manual',
  });
  expect(pay.headers.get('location')).toBe(`${sandbox.origin}/oneclick?error=false`);
  expect((await get('/cl/api/v1/users/cards', token)).data).toMatchObject([{last_digits: '4444', kind: 'MasterCard'}]);
});

it.each([
  ['in the centre', 0.005, 0.003, {delivery: 11, pickUp: [11, 17], points: []}],
  ['north, where the store is closed', 0.083, 0, {delivery: 12, pickUp: [12], points: []}],
  ['west, where only points are served', 0.002, -0.083, {delivery: undefined, pickUp: [], points: [12, 72]}],
  ['far away', 1, 1, {delivery: undefined, pickUp: [], points: []}],
])('finds the stores for a customer %s', async (_where, north, east, expected) => {
  const query = `latitude=${-33.45 + north}&longitude=${-70.66 + east}`;
  const delivery = await get(`/cl/api/v1/stores/delivery?${query}`);
  const {data: places} = await get(`/cl/api/v1/pickup_places/near_me?${query}`);
  const ids = (list: {id: number}[]) => list.map(({id}) => id);
  expect({
    delivery: delivery.data.id,
    pickUp: ids(places.pickup_stores),
    points: ids(places.public_spaces),
  }).toEqual(expected);
  if (!expected.delivery) expect(delivery).toMatchObject({status: 404, data: {code: 1005}});
});

it('takes the next pair of ports when the given one is in use', async () => {
  const taken = Number(new URL(sandbox.origin).port);
  const other = await startSandbox({port: taken});
  expect(Number(new URL(other.origin).port)).toBeGreaterThan(taken + 1);
  expect((await fetch(`${other.origin}/pt/api/v1/core_settings`)).status).toBe(200);
  await other.close();
});

it('finds places by any of their words, with or without accents', async () => {
  const search = async (query: string) => {
    const {data} = await get(`/es/maps/place/autocomplete/json?${query}`);
    return data.predictions.map((place: {place_id: string}) => place.place_id);
  };
  expect(await search('input=numero%20espana')).toEqual(['p7']);
  expect(await search('input=calle%20norte,%20100&components=country:es')).toEqual(['p2']);
  expect(await search('input=norte&components=country:pt')).toEqual([]);
});

it('serves the images that its records link to', async () => {
  const {data} = await get('/gt/api/v1/ingredients');
  const [icon] = data[0].pictures;
  const image = await fetch(icon.url);
  expect(image.headers.get('content-type')).toBe('image/svg+xml');
  expect((await fetch(`${sandbox.origin}/gt/img/photo/pizza-ham--olive_drink.svg`)).status).toBe(200);
  expect((await fetch(`${sandbox.origin}/gt/img/photo/unknown.svg`)).status).toBe(404);
});

it('serves the browser build for any path', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'build-'));
  writeFileSync(join(folder, 'index.html'), '<p>the app</p>');
  writeFileSync(join(folder, 'app.js'), 'run()');
  const withApp = await startSandbox({port: 0, app: folder});
  const viaServer = await startSandbox({port: 0, app: withApp.origin});
  const read = async (origin: string, path: string) => (await fetch(origin + path)).text();

  for (const {origin} of [withApp, viaServer]) {
    expect(await read(origin, '/')).toBe('<p>the app</p>');
    expect(await read(origin, '/app.js?v=1')).toBe('run()');
    expect(await read(origin, '/orders/12')).toBe('<p>the app</p>');
    expect(await read(origin, '/%2e%2e%2f%2e%2e%2fetc/passwd')).toBe('<p>the app</p>');
  }
  await Promise.all([withApp.close(), viaServer.close()]);
  rmSync(folder, {recursive: true});
});
