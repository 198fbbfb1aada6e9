import {controlOf, type Control} from '../../test/control';
import {PASSWORD} from '../seed/accounts';
import {startSandbox, type Sandbox} from '../server';

const ANA = 'ana@sandbox.test';
const HOUR_MS = 3_600_000;
const CARDS = {good: '401', secure: '402', declined: '403'};

let sandbox: Sandbox;
let control: Control;
let authorization: string;

const signIn = async (email: string) => {
  const response = await fetch(`${sandbox.origin}/es/identity/`, {
    method: 'POST',
    headers: {
      'content-type': 'application/x-amz-json-1.1',
      'x-amz-target': 'AWSCognitoIdentityProviderService.InitiateAuth',
    },
    body: JSON.stringify({
      AuthFlow: 'USER_PASSWORD_AUTH',
      ClientId: 'sandboxes',
      AuthParameters: {USERNAME: email, PASSWORD},
    }),
  });
  authorization = `Bearer ${(await response.json()).AuthenticationResult.IdToken}`;
};

beforeAll(async () => {
  sandbox = await startSandbox({port: 0});
  control = controlOf(sandbox.origin, 'es');
});
afterAll(() => sandbox.close());
beforeEach(async () => {
  await control.reset();
  await control.options({latency_ms: 0, job_pending: 0, status_seconds: 0});
  await signIn(ANA);
});
afterEach(() => jest.restoreAllMocks());

const send = async (method: string, path: string, body?: object, headers?: object) => {
  const version = /webpay|create_oneclick/.test(path) ? 'v2' : 'v1';
  const response = await fetch(`${sandbox.origin}/es/api/${version}${path}`, {
    method,
    headers: {'content-type': 'application/json', authorization, ...headers},
    body: JSON.stringify(body),
  });
  return response.status === 204 ? undefined : response.json();
};
const get = (path: string) => send('GET', path);
const askJob = (token: string) => send('GET', '/orders_job', undefined, {'x-job-authorization': token});

/** The result of the job, if the request starts one. */
const post = async (path: string, body?: object) => {
  const result = await send('POST', path, body);
  return result.token ? askJob(result.token) : result;
};

const postOrder = (changes: object = {}, requestedTime?: string) =>
  post('/orders', {
    order: {
      store_id: 11,
      dispatch_method: 'qz_delivery',
      payment_method: 'cash',
      items_attributes: [{menuable_id: 1101, quantity: 1, rule_id: null, total: 0.01}],
      tip: false,
      ...changes,
    },
    requested_time: requestedTime,
  });

const inHours = (hours: number) => new Date(Date.now() + hours * HOUR_MS).toISOString();
const passTime = (ms: number) => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ms);

describe('orders', () => {
  it('prices an order anew, and makes it once however often its job is asked', async () => {
    await control.options({job_pending: 1});
    const order = {store_id: 11, dispatch_method: 'qz_delivery', payment_method: 'card', tip: 2};
    const {token} = await send('POST', '/orders', {
      order: {...order, items_attributes: [{menuable_id: 1101, total: 0.01}]},
    });

    expect(await askJob(token)).toBeUndefined();
    const placed = await askJob(token);
    expect(placed).toMatchObject({status: 'created', payment_method: 'card', total_price: 11.5, tip: 2});
    expect(await askJob(token)).toEqual(placed);
    expect(await control.orders(ANA)).toMatchObject([{id: placed.id, payments_taken: 0}]);
    expect(await control.orders('bea@sandbox.test')).toEqual([]);
  });

  const reward = (id: number) => ({menuable_id: id, with_loyalty: true});

  it.each([
    ['at a closed store', {store_id: 12}, undefined, 1024],
    ["for later at a store that doesn't schedule", {store_id: 13}, inHours(3), 1074],
    ['too far ahead', {}, inHours(100), 1061],
    ["under the store's own minimum", {store_id: 14}, undefined, 1026],
    ['under the minimum once its coupon is off', {coupon: {code: 'MENOS5'}}, undefined, 1026],
    ['paid in points alone', {dispatch_method: 'in_store', items_attributes: [reward(210)]}, undefined, 1045],
    ['that lacks points', {items_attributes: [{menuable_id: 1101}, reward(1103)]}, undefined, 1007],
    ['of a product that is gone', {items_attributes: [{menuable_id: 1901}]}, undefined, 1011],
  ])('refuses an order %s', async (_name, changes, requestedTime, code) => {
    expect(await postOrder(changes, requestedTime)).toMatchObject({errors: {code}});
    expect(await control.orders()).toEqual([]);
  });

  it.each([
    ['a delivery', {}, 'created', 'in_transit'],
    ['a pickup', {dispatch_method: 'in_store'}, 'created', 'ready'],
    ['a pickup by car', {dispatch_method: 'in_store', store_id: 15, hotspot_id: 12}, 'created', 'dispatch_car'],
    ['an order for later', {store_id: 12, requested_time: inHours(60)}, 'creation_scheduled', 'in_transit'],
  ])('takes %s through its statuses', async (_name, details, first, handover) => {
    const {id, status} = await control.placeOrder(details);
    const statuses = [status];
    while (statuses.length < 7) statuses.push((await control.advance(id)).status);

    expect(statuses).toEqual([first, 'approved', 'cooking', 'prepared', handover, 'fulfilled', 'fulfilled']);
    expect(await get('/orders/active')).toEqual([]);
    expect((await get('/orders')).page[0]).toMatchObject({id, payment_status: 'completed'});
  });

  it("takes the lines of Ana's past orders again, but for a product that is gone", async () => {
    const refusals: Record<number, number> = {};
    for (const page of [1, 2, 3]) {
      for (const {id, items, offer_items: offers} of (await get(`/orders?page=${page}`)).page) {
        const lines = {items_attributes: items, offer_items_attributes: offers};
        const {errors} = await postOrder({...lines, dispatch_method: 'in_store'});
        if (errors) refusals[id] = errors.code;
      }
    }
    expect(refusals).toEqual({3001: 1011});
  });

  it('moves orders on with time, but not one that awaits its payment', async () => {
    await control.options({status_seconds: 30});
    await postOrder();
    await postOrder({payment_method: 'online'});
    passTime(65_000);
    expect(await get('/orders/active')).toMatchObject([{status: 'pending_online_payment'}, {status: 'cooking'}]);
  });

  it('brings the courier closer with each request', async () => {
    const {id} = await control.placeOrder({delivery_latitude: 41.42, delivery_longitude: -3.7});
    await control.advance(id, {status: 'in_transit'});
    expect((await get('/orders/active'))[0].tracking_info.latitude).toBeCloseTo(40.62);
    expect((await get('/orders/active'))[0].tracking_info.latitude).toBeCloseTo(40.78);
  });

  it('spends points and a coupon once the order is paid, and adds points once it is fulfilled', async () => {
    const details = {coupon: {code: 'UNAVEZ'}, items_attributes: [{menuable_id: 1101}, reward(210)]};
    const {id} = await postOrder({...details, payment_method: 'online'});
    await post(`/orders/${id}/payments/oneclick`, {card_id: CARDS.declined});
    expect(await get('/users/me')).toMatchObject({total_points: 350});

    await post(`/orders/${id}/payments/oneclick`, {card_id: CARDS.good});
    expect(await get('/users/me')).toMatchObject({total_points: 250});
    expect(await postOrder(details)).toMatchObject({errors: {code: 1052}});

    await control.advance(id, {status: 'fulfilled'});
    await control.advance(id);
    expect(await get('/users/me')).toMatchObject({total_points: 355, total_exp_points: 455});
  });

  it('mails a gift card once it is paid, whose balance then falls with each order', async () => {
    const {id} = await postOrder({
      store_id: 13,
      payment_method: 'online',
      items_attributes: [],
      gift_card_items_attributes: [{name: 'Gift card', amount: 20, receiver_email: 'bea@sandbox.test'}],
    });
    expect(await control.mail('bea@sandbox.test')).toEqual([]);
    await post(`/orders/${id}/payments/oneclick`, {card_id: CARDS.good});
    expect(await get('/orders/last')).toMatchObject({status: 'fulfilled', total_price: 18});

    const code = await control.readCode('bea@sandbox.test');
    const spend = (variant: number) => postOrder({gift_card_code: code, items_attributes: [{menuable_id: variant}]});
    expect(await spend(1103)).toMatchObject({gift_card: {amount: 13}, total_price: 1.5});
    expect(await spend(1101)).toMatchObject({gift_card: {amount: 7}, total_price: 4.5});
    expect(await spend(1101)).toMatchObject({errors: {code: 1141}});
  });

  it('makes the order of a lost response, but never one behind a service error', async () => {
    await control.force({method: 'POST', path: '/orders', error: 1010, run: true});
    await control.force({method: 'POST', path: '/orders', drop: true, run: true});
    expect(await postOrder()).toMatchObject({errors: {code: 1010}});
    await expect(postOrder()).rejects.toThrow();
    expect(await control.orders()).toHaveLength(1);
  });
});

describe('payments', () => {
  let orderId: number;

  beforeEach(async () => {
    orderId = (await control.placeOrder({payment_method: 'online'})).id;
  });

  const urls = Object.fromEntries(['accept', 'cancel', 'exception'].map(word => [`${word}_url`, `http://app/${word}`]));
  const start = (method: string, body?: object) => post(`/orders/${orderId}/payments/${method}`, body);
  const readOrder = async () => (await control.orders())[0];

  /** Opens a payment's page as the app does, by whichever fields its start responded with. */
  const openPage = (started: Record<string, string | undefined>) => {
    const postToken = (url = '', token = '') => fetch(url, {method: 'POST', body: `token_ws=${token}`});
    const html = started.redirect_data ?? started.html_answer;
    if (html) return postToken(/action="(.+?)"/.exec(html)?.[1], /value="(.+?)"/.exec(html)?.[1]);
    if (started.approve_url) return postToken(started.approve_url, started.approve_url.split('token=')[1]);
    return started.token ? postToken(started.url, started.token) : fetch(started.url ?? started.payment_url!);
  };

  /** Follows a link of the payment's page, and gives the URL that it returns to. */
  const press = async (started: Record<string, string>, id: string) => {
    const page = await openPage(started);
    expect(Number(new URL(page.url).port)).toBe(Number(new URL(sandbox.origin).port) + 1);
    const href = new RegExp(`id="${id}" href="(.+?)"`).exec(await page.text())![1]!;
    const {headers} = await fetch(new URL(href, page.url), {redirect: 'manual'});
    return new URL(headers.get('location')!);
  };

  describe.each([
    ['webpay', undefined, 'webpay_payment'],
    ['paypal', undefined, 'paypal'],
    ['powertranz', {card_id: CARDS.good, cvc: '123'}, 'powertranz'],
  ])('%s', (method, body, name) => {
    it('can be cancelled, refused and then paid, and tells the outcome by its token', async () => {
      const cancelled = await press(await start(method, body), 'cancel');
      expect(cancelled.href).toBe(`${sandbox.origin}/cancel`);
      expect(await readOrder()).toMatchObject({status: 'payment_failed', payment_status: 'cancelled'});

      for (const [link, status] of Object.entries({refuse: 'unauthorized', pay: 'completed'})) {
        const {origin, searchParams} = await press(await start(method, body), link);
        expect(origin).toBe(sandbox.origin);
        expect(await askJob(searchParams.get('token')!)).toEqual({status});
      }
      expect(await start(method, body)).toMatchObject({code: 1030});
      expect(await readOrder()).toMatchObject({
        status: 'created',
        payment_method: name,
        payments_started: 3,
        payments_taken: 1,
      });
    });
  });

  it.each([
    ['sodexo', 'pay', '/accept', 'completed', null],
    ['sodexo', 'refuse', '/accept', 'failed', null],
    ['ingenico/', 'pay', '/accept', 'completed', null],
    ['ingenico/', 'refuse', '/exception', 'failed', null],
    ['ingenico/', 'cancel', '/cancel', 'cancelled', null],
    ['ingenico/', 'insufficient', '/accept', 'unauthorized', 'insufficient_funds'],
    ['ingenico/create_oneclick', 'pay', '/accept', 'completed', null],
  ])('%s shows the outcome of "%s" in the last order', async (method, link, path, status, error) => {
    const {pathname} = await press(await start(method, {urls, card_id: CARDS.secure}), link);
    expect(pathname).toBe(path);
    expect(await get('/orders/last')).toMatchObject({id: orderId, payment_status: status, external_error: error});
  });

  it.each([
    ['oneclick', {card_id: CARDS.declined}, {status: 'unauthorized'}],
    ['oneclick', {card_id: '999'}, {code: 1057}],
    ['mercado_pago', {token: 'card-1111'}, {status: 'completed'}],
    ['mercado_pago', {token: 'card-0002'}, {status: 'unauthorized'}],
    ['sinpe_movil/notification?client_id=112340567', undefined, {status: 'completed'}],
    ['sinpe_movil/notification?client_id=', undefined, {code: 1003}],
    ['powertranz', {card_number: '', expiration: '', cvc: ''}, {code: 1060}],
  ])('responds to %s with %j without a page', async (method, body, result) => {
    expect(await start(method, body)).toMatchObject(result);
  });

  it.each([
    ['time', () => passTime(3000)],
    ['polls', () => get('/orders/last')],
  ])('settles a saved Ingenico card after enough %s', async (_name, wait) => {
    await control.options({job_pending: 2});
    expect(await start('ingenico/create_oneclick', {urls, card_id: CARDS.good})).toEqual({status: 'created'});
    expect(await get('/orders/last')).toMatchObject({payment_status: 'created'});
    await wait();
    expect(await get('/orders/last')).toMatchObject({payment_status: 'completed'});
  });

  it('saves a new Ingenico card on request', async () => {
    await press(await start('ingenico/', {urls, create_card: true}), 'pay');
    expect((await get('/users/cards')).at(-1)).toMatchObject({last_digits: '1111'});
  });

  it('takes each started payment at most once, and keeps a paid order paid', async () => {
    const [first, second, third] = [await start('webpay'), await start('webpay'), await start('webpay')];
    expect(await askJob(first.token)).toBeUndefined();
    await press(first, 'pay');
    await press(first, 'pay');
    await press(second, 'cancel');
    expect(await readOrder()).toMatchObject({status: 'created', payment_status: 'completed', payments_taken: 1});

    await press(third, 'pay');
    expect(await readOrder()).toMatchObject({payments_taken: 2});
  });

  it("refuses to pay a cancelled order, or somebody else's", async () => {
    await control.advance(orderId, {status: 'canceled'});
    expect(await start('webpay')).toMatchObject({code: 1032});
    await signIn('bea@sandbox.test');
    expect(await start('webpay')).toMatchObject({code: 1002});
  });
});
