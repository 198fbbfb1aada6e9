import {ApiError} from './errors';

export type Loose = Record<string, unknown>;

export const isRecord = (value: unknown): value is Loose =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const toRecord = (value: unknown): Loose => (isRecord(value) ? value : {});

/** The record that a body carries under `key`. */
export const readRecord = (body: unknown, key: string): Loose => {
  const record = toRecord(body)[key];
  if (!isRecord(record)) throw new ApiError(1003, {metadata: {value: key}});
  return record;
};

/** Picks the given keys, if present: everything else in a request is ignored. */
export const pick = <Key extends string>(record: Loose, keys: readonly Key[]) =>
  Object.fromEntries(keys.filter(key => record[key] !== undefined).map(key => [key, record[key]])) as Partial<
    Record<Key, never>
  >;

/** Objects are merged deeply; arrays and primitives are replaced. */
export const merge = (record: Loose, changes: Loose): Loose => {
  const merged = {...record};
  for (const [key, value] of Object.entries(changes)) {
    const old = merged[key];
    merged[key] = isRecord(value) && isRecord(old) ? merge(old, value) : value;
  }
  return merged;
};

const PAGE_LENGTH = 5;

export const toPage = <Item>(items: Item[], query: unknown) => {
  const page = Math.max(1, Math.floor(Number(toRecord(query).page)) || 1);
  const end = page * PAGE_LENGTH;
  return {page: items.slice(end - PAGE_LENGTH, end), next_page: end < items.length ? page + 1 : null};
};
