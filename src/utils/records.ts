type AnyRecord = Record<string, unknown>;

/** Whether it is a keyed object; an array is not. */
export const isRecord = (value: unknown): value is AnyRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

type Nested<Item> = Item | readonly Nested<Item>[];

/** Deep-merges the records: the first value that isn't empty wins, and later records only fill the gaps. */
export const mergeObjects = <Merged extends object>(records: readonly Nested<object>[]): Merged => {
  const merged: AnyRecord = {};
  for (const record of (records as readonly unknown[]).flat(Infinity) as AnyRecord[]) {
    for (const [key, value] of Object.entries(record)) {
      const current = merged[key];
      if (isRecord(current)) {
        if (isRecord(value)) merged[key] = mergeObjects([current, value]);
      } else {
        merged[key] = current || value;
      }
    }
  }
  return merged as Merged;
};

/** The record with only the listed keys, in its own order. */
export function filterByProp<Item extends object, Key extends keyof Item>(
  record: Item,
  keys: readonly Key[],
): Pick<Item, Key>;
export function filterByProp<Item extends object, Key extends keyof Item>(
  record: Item | null | undefined,
  keys: readonly Key[],
): Pick<Item, Key> | undefined;
export function filterByProp(record: object | null | undefined, keys: readonly PropertyKey[]) {
  return record ? Object.fromEntries(Object.entries(record).filter(([key]) => keys.includes(key))) : undefined;
}

/** The record's listed keys in the order of the list, without those of an empty value. */
export const sortByOrderArray = <Value>(
  record: Readonly<Record<string, Value>> | null | undefined,
  keys: readonly string[],
): Record<string, Value> => {
  const sorted: Record<string, Value> = {};
  for (const key of keys) {
    const value = record?.[key];
    if (value) sorted[key] = value;
  }
  return sorted;
};

export const getKeyByValue = <Item extends object>(record: Item, value: unknown): keyof Item | undefined =>
  (Object.keys(record) as (keyof Item)[]).find(key => record[key] === value);

export const getFirstKey = <Item extends object>(record: Item): keyof Item | undefined =>
  Object.keys(record)[0] as keyof Item | undefined;

export const parseValuestoString = <Key extends string>(record: Readonly<Record<Key, unknown>>): Record<Key, string> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, String(value)])) as Record<Key, string>;

/**
 * Whether plain data, without dates, is the same at every depth. A key without a value counts as absent, since storing leaves
 * it out.
 */
export const compareTwoObjects = (one: unknown, other: unknown): boolean => {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  const keys = Object.keys({...one, ...other}) as (keyof typeof one)[];
  return keys.every(key => compareTwoObjects(one[key], other[key]));
};

export const isEmptyObject = (value: unknown): boolean =>
  !value || (typeof value !== 'object' && typeof value !== 'function') || Object.keys(value).length === 0;

export const hasUndefinedValues = (record: object): boolean => Object.values(record).includes(undefined);
