type QueryValue = string | QueryValue[] | {[key: string]: QueryValue | undefined};
export type QueryParams = {[key: string]: QueryValue | undefined};

// Anybody can send a link, so guard against prototype pollution and unbounded nesting.
const MAX_DEPTH = 5;
const emptyParams = (): QueryParams => Object.create(null);
const isNested = (value: QueryValue): value is QueryParams => typeof value === 'object' && !Array.isArray(value);

export const withoutFragment = (url: string): string => url.split('#')[0] ?? '';

const decode = (text: string): string => {
  const spaced = text.replace(/\+/g, ' ');
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
};

/** "filter[size]" gives filter and size. */
const readPath = (name: string): string[] => {
  const path = name.endsWith(']') ? name.slice(0, -1).split(/\]?\[/) : [name];
  return path.length <= MAX_DEPTH && path[0] ? path : [name];
};

const addValue = (params: QueryParams, [key = '', ...rest]: string[], value: string): void => {
  if (key === '__proto__') return;
  const current = params[key];
  const [next] = rest;
  if (next === undefined || next === '') {
    if (current === undefined) params[key] = next === '' ? [value] : value;
    else params[key] = [...(Array.isArray(current) ? current : [current]), value];
  } else {
    const nested = current ?? emptyParams();
    if (!isNested(nested)) return;
    params[key] = nested;
    addValue(nested, rest, value);
  }
};

/** The URL's query, decoded. A repeated key gives an array, bracketed keys give nested objects. */
export const getQueryParams = (url: string): QueryParams => {
  const params = emptyParams();
  for (const pair of withoutFragment(url).split('?')[1]?.split('&') ?? []) {
    const [name = '', ...value] = pair.split('=');
    if (name) addValue(params, readPath(decode(name)), decode(value.join('=')));
  }
  return params;
};

/** Whether a URL is the base or lies below it. A plain prefix test would let "https://host.evil" pass for "https://host". */
export const isUnderUrl = (url: string, base: string): boolean => {
  const prefix = base.replace(/\/$/, '');
  return prefix !== '' && url.startsWith(prefix) && /^([/?#]|$)/.test(url.slice(prefix.length));
};

const afterScheme = (url: string): string | undefined => url.split('://')[1];

/** The URL's host. */
export const getBaseUrl = (url: string): string => (afterScheme(url) ?? url).split('/')[0] ?? '';

/** The segments of the URL's path; none without a scheme. */
export const getUrlPath = (url: string): string[] =>
  afterScheme(url.split('?')[0] ?? '')
    ?.split('/')
    .slice(1) ?? [];

export const getLastSlugUrl = (url: string): string => url.slice(url.lastIndexOf('/') + 1);

export const getLastWordUrl = (url: string): string => url.slice(url.lastIndexOf('-') + 1);

/** A link that opens a new message in whatever mail app the customer uses. */
export const buildMailUrl = (subject: string, text: string): string =>
  `mailto:?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(text)}`;
