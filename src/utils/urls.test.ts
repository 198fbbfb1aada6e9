import {getBaseUrl, getLastSlugUrl, getLastWordUrl, getQueryParams, getUrlPath, isUnderUrl} from './urls';

it.each([
  ['https://crustline.test/menu?storeId=12&promoId=7', {storeId: '12', promoId: '7'}],
  ['https://crustline.test/menu', {}],
  ['?a=1&a=2&list[]=x', {a: ['1', '2'], list: ['x']}],
  ['?filter[size]=big&filter[crust][kind]=thin', {filter: {size: 'big', crust: {kind: 'thin'}}}],
  ['?name=jos%C3%A9+p%C3%A9rez&sign=a=b', {name: 'josé pérez', sign: 'a=b'}],
  ['?a=1?b=2', {a: '1'}],
  ['?a=%E0%A4%A&b&=c', {a: '%E0%A4%A', b: ''}],
  ['?a=1&a[b]=2', {a: '1'}],
])('reads the query of %s', (url, expected) => {
  expect(JSON.parse(JSON.stringify(getQueryParams(url)))).toEqual(expected);
});

it.each(['?__proto__=1&a=2', '?__proto__[polluted]=1&a=2', '?b[__proto__][polluted]=1&a=2', '?%5F_proto__=1&a=2'])(
  'is safe from prototype pollution: %s',
  url => {
    const params = getQueryParams(url);

    expect(params.a).toBe('2');
    expect(Object.getPrototypeOf(params)).toBeNull();
    expect(Object.keys(params)).not.toContain('__proto__');
    expect(({} as Record<string, unknown>).polluted).toBeUndefined();
  },
);

it('survives an extremely nested query', () => {
  expect(() => JSON.stringify(getQueryParams(`?a${'[b]'.repeat(100000)}=1`))).not.toThrow();
});

it('splits a URL into its parts', () => {
  const url = 'https://crustline.test/menu/pizzas/combo-45?x=a/b';

  expect(getBaseUrl(url)).toBe('crustline.test');
  expect(getBaseUrl('crustline.test/menu')).toBe('crustline.test');
  expect(getUrlPath(url)).toEqual(['menu', 'pizzas', 'combo-45']);
  expect(getUrlPath('crustline://menu/')).toEqual(['']);
  expect(getUrlPath('menu/pizzas')).toEqual([]);
  expect([getLastSlugUrl('a/b/c-1'), getLastSlugUrl('c'), getLastWordUrl('combo-45')]).toEqual(['c-1', 'c', '45']);
});

it.each([
  ['https://host', 'https://host', true],
  ['https://host/accept', 'https://host', true],
  ['https://host?a=1', 'https://host/', true],
  ['https://host/track#map', 'https://host/track', true],
  ['https://host.evil.example/accept', 'https://host', false],
  ['https://host@evil.example', 'https://host', false],
  ['https://host:4101/pay', 'https://host', false],
  ['https://host/tracker', 'https://host/track', false],
  ['/accept', '', false],
])('%s is under %p: %p', (url, base, expected) => {
  expect(isUnderUrl(url, base)).toBe(expected);
});
