/*
 * Tests the menu, prices and orders over HTTP against one running sandbox. The server is started
 * once on a free port and shared, so every test begins with a reset and with the latency of each
 * country set to zero. Tests then change stored data or options through the control routes and
 * read the effect through the public API, mostly that of `es`. The expected ids and amounts come
 * from the seeded data, so a change of the seed can break them.
 */
import {COUNTRY_CODES} from '../countries';
import {PASSWORD} from '../seed/accounts';
import {startSandbox, type Sandbox} from '../server';

interface Entry {
  id: number;
  menuable_id: number;
  menuable_type: string;
  variants?: Entry[];
}

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox({port: 0});
});
afterAll(() => sandbox.close());

/**
 * Doesn't look at the status except for 204, which has no body to parse. An error response is
 * returned like any other, so a test can match its `code`.
 */
const send = async (method: string, path: string, body?: object, headers?: Record<string, string>) => {
  const response = await fetch(sandbox.origin + path, {
    method,
    headers: {'content-type': 'application/json', ...headers},
    body: JSON.stringify(body),
  });
  return response.status === 204 ? undefined : response.json();
};
const get = (path: string, headers?: Record<string, string>) => send('GET', `/es/api/v1${path}`, undefined, headers);
const control = (path: string, changes: object) => send('PATCH', `/es/control${path}`, changes);
/**
 * Store 11 is only a default: a `store_id` in the cart replaces it, because the cart is spread
 * last.
 */
const priceCart = (cart: object, headers?: Record<string, string>) =>
  send('POST', '/es/api/v1/shopping_carts/prices', {shopping_cart: {store_id: 11, ...cart}}, headers);

const ids = (records: {id: number}[]) => records.map(({id}) => id);
const withVariants = (menu: Entry[]) => menu.flatMap(entry => [entry, ...(entry.variants ?? [])]);

const signIn = async (name: string) => {
  const input = {
    AuthFlow: 'USER_PASSWORD_AUTH',
    ClientId: 'sandboxes',
    AuthParameters: {USERNAME: `${name}@sandbox.test`, PASSWORD},
  };
  const {AuthenticationResult: result} = await send('POST', '/es/identity/', input, {
    'content-type': 'application/x-amz-json-1.1',
    'x-amz-target': 'AWSCognitoIdentityProviderService.InitiateAuth',
  });
  return {authorization: `Bearer ${result.IdToken}`};
};

beforeEach(async () => {
  await send('POST', '/control/reset');
  // Runs after the reset has finished, so that the reset can't overwrite the options.
  await Promise.all(COUNTRY_CODES.map(code => send('PATCH', `/${code}/control/options`, {latency_ms: 0})));
});

it.each(COUNTRY_CODES)('prices every offer of %s at its minimum price, from products of the menu', async code => {
  const api = `/${code}/api/v1`;
  const menu = withVariants(await send('GET', `${api}/prices?store_id=11`));
  const promotions = await send('GET', `${api}/offers/promotions?store_id=11`);
  expect(ids(promotions)).toEqual([501, 502, 503, 504, 505, 506, 507, 508, 509, 510, 511]);

  for (const {id, min_price: minimum} of promotions) {
    const groups: {optional_step: boolean; product_offer_groups: Entry[]}[] = (await send('GET', `${api}/offers/${id}`))
      .groups;
    // `minPrice` takes the cheapest choice of each required step, so the subtotal below agrees
    // only if the first choice is a cheapest one. Optional steps are left out on both sides.
    const choices = groups.filter(group => !group.optional_step).map(group => group.product_offer_groups[0]!);
    for (const {menuable_id, menuable_type} of choices) {
      expect(menu).toContainEqual(expect.objectContaining({menuable_id, menuable_type}));
    }
    const cart = {dispatch_method: 'in_store', items: [{offer_id: id, group_products: choices}]};
    expect(await send('POST', `${api}/shopping_carts/prices`, {shopping_cart: cart})).toMatchObject({
      subtotal: minimum,
    });
  }
});

it('serves every image that it names', async () => {
  const paths = ['/prices', '/offers/promotions', '/deal_pictures', '/ingredients', '/orders?page=3'];
  const headers = await signIn('ana');
  const responses = JSON.stringify(await Promise.all(paths.map(path => get(path, headers))));
  // Collects the picture addresses from the raw JSON, wherever they are nested. The set keeps a
  // shared picture from being fetched twice.
  const urls = new Set(responses.match(/http:[^"]+\.svg/g));
  expect(urls.size).toBeGreaterThan(100);
  for (const url of urls) {
    // The address is part of the comparison so that a failure names the picture. The lookahead,
    // with the `s` flag, rejects an SVG that has the word "undefined" on any line, as a missing
    // value in a template would leave it.
    expect([url, await (await fetch(url)).text()]).toEqual([url, expect.stringMatching(/^<svg(?!.*undefined)/s)]);
  }
});

// Both ends of a range count, so 0-9 is ten bytes, and -4 means the last four. A start beyond the
// end of the file gets 416, the size alone in `content-range`, and no body.
it.each([
  ['bytes=0-9', 206, /^bytes 0-9\/\d+$/, 10],
  ['bytes=-4', 206, /^bytes \d+-\d+\/\d+$/, 4],
  ['bytes=99999999-', 416, /^bytes \*\/\d+$/, 0],
])('serves the range %s of the banner video', async (range, status, contentRange, length) => {
  const banners: {videos: {url: string}[]}[] = await get('/deal_pictures');
  const response = await fetch(banners.flatMap(({videos}) => videos)[0]!.url, {headers: {range}});
  expect(response.status).toBe(status);
  expect(response.headers.get('content-range')).toMatch(contentRange);
  expect((await response.arrayBuffer()).byteLength).toBe(length);
});

it('leaves out what a store does not sell', async () => {
  // Entry ids are product ids plus 9000, so 9230 stands for product 230.
  expect(ids(await get('/prices?store_id=11'))).toContain(9230);
  expect(ids(await get('/prices?store_id=17'))).not.toContain(9230);
  expect(ids(await get('/offers/promotions?store_id=17'))).not.toContain(505);
  expect(JSON.stringify(await get('/offers/509?store_id=17'))).not.toContain('Brownie');
});

it('marks an ingredient that has run out as missing in recipes, and keeps it in the catalogue', async () => {
  const missingIn = async (pizza: number) =>
    ids((await get(`/pizzas/${pizza}`)).ingredients.filter(({disabled}: {disabled: boolean}) => disabled));
  await control('/data/ingredients/812', {disabled: true});
  // Only 812 is switched off here, so 822 on pizza 140 comes from the seeded data. Pizza 110 shows
  // that other recipes are left alone.
  expect([await missingIn(140), await missingIn(150), await missingIn(110)]).toEqual([[812, 822], [812], []]);
  expect(ids(await get('/ingredients'))).toContain(812);
});

it('prices what a test has changed or added', async () => {
  await control('/data/products/110', {price: 20});
  await control('/data/products/299', {name: 'Nachos', price: 5});
  await control('/data/coupons/MITAD', {percent: 50});
  await control('/data/gift_cards/GF4', {balance: 4});
  const items = [{menuable_id: 1103, halves: null}, {menuable_id: 299}];
  // Product 110 now costs 20 and its variant 1103 adds a surcharge of 3; with the 5 of product 299
  // that makes 28.
  expect(await priceCart({items, coupon: 'MITAD', gift_card: 'GF4'})).toMatchObject({subtotal: 28, total: 11.5});

  // Removing the product takes its variants along, so the cart that was just priced now fails.
  await control('/data/products/110', {gone: true});
  expect(await priceCart({items})).toMatchObject({code: 1011});
  expect(ids(await get('/deal_pictures'))).not.toContain(701);
});

it('prices a cart for the customer that X-USERID or the token names', async () => {
  const cart = {items: [{menuable_id: 242}]};
  // The stale token doesn't make the request fail: the cart is still priced, but at 0.5 instead of
  // the 0 that the two customers get.
  const callers = [{'x-userid': 'member-2'}, await signIn('bea'), {authorization: 'Bearer stale'}];
  const prices = await Promise.all(callers.map(headers => priceCart(cart, headers)));
  expect(prices.map(({subtotal}) => subtotal)).toEqual([0, 0, 0.5]);
});

it('multiplies the menu with products that can be ordered', async () => {
  const {length} = await get('/prices');
  await control('/options', {menu_factor: 10});
  const menu: Entry[] = await get('/prices');
  const entries = withVariants(menu);
  // Not exactly ten times, because some categories are never copied. Of 100 products with 8 such
  // ones, 92 are copied nine times, which makes 928: more than 900, less than 1000.
  expect(menu.length).toBeGreaterThan(9 * length);
  expect(new Set(ids(entries)).size).toBe(entries.length);
  // Copies are appended to the menu, so the last entry belongs to the last copy.
  expect((await priceCart({items: [entries.at(-1)]})).subtotal).toBeGreaterThan(0);
});

it('takes at least the latency that a test asks for', async () => {
  await control('/options', {latency_ms: 300});
  const start = performance.now();
  await get('/loyalties');
  // The 10 ms of slack allow for a timer that fires slightly early.
  expect(performance.now() - start).toBeGreaterThan(290);
});

it("lists a customer's own orders, newest first, and active ones apart", async () => {
  const ana = await signIn('ana');
  // Without an active order the answer is 204, which `send` turns into undefined.
  expect(await get('/orders/active_order', ana)).toBeUndefined();
  await control('/data/orders/3100', {status: 'cooking'});
  // An order awaiting payment is listed among the active ones, yet `active_order` passes over it
  // and names 3100, although 3101 is newer.
  await control('/data/orders/3101', {status: 'pending_online_payment'});

  expect(ids((await get('/orders', ana)).page)).toEqual([3012, 3011, 3010, 3009, 3008]);
  // Pages hold five orders, so the third page of 3012 down to 3001 has the last two and no
  // successor.
  expect(await get('/orders?page=3', ana)).toMatchObject({page: [{id: 3002}, {id: 3001}], next_page: null});
  expect(ids(await get('/orders/active', ana))).toEqual([3101, 3100]);
  expect(await get('/orders/active_order', ana)).toMatchObject({id: 3100});
  expect(await get('/orders/last', await signIn('bea'))).toMatchObject({gift_card_items: [{amount: 20, price: 18}]});
});
