import type {Query} from './types';

// A lone surrogate, left when a string is cut in the middle of an emoji, can't be URL-encoded.
const HALF_CHARACTER = /[\uD800-\uDFFF]/gu;

const encode = (value: unknown) => encodeURIComponent(String(value).replace(HALF_CHARACTER, '\uFFFD'));

// "." and ".." would climb to another path, even when encoded once.
const encodeSegment = (value: string | number) =>
  encode(value).replace(/^\.{1,2}$/, dots => dots.replace(/\./g, '%252E'));

/** Builds a path with ids in it: path`/orders/${id}/status`. Each value stays one segment, whatever it holds. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  texts.reduce((built, text, index) => built + encodeSegment(values[index - 1] ?? '') + text);

export const toQueryString = (query: Query = {}) =>
  Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encode(name)}=${encode(value)}`)
    .join('&');

export const buildUrl = (baseUrl: string, path: string, query: string) => {
  const url = [baseUrl.replace(/\/+$/, ''), path.replace(/^\/+/, '')].filter(Boolean).join('/');
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
};
