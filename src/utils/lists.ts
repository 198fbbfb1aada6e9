import {sortByOrderArray} from './records';

/** Keyed by position: ["a", "b"] gives {0: "a", 1: "b"}. */
export const arrayToObject = <Item>(list: readonly Item[]): Record<number, Item> => ({...list});

/** Sorts in place, so pass a copy of a shared list. */
export const sortArrayAscendingly = <Item>(list: Item[], key?: keyof Item): Item[] => {
  const valueOf = (item: Item) => (key === undefined ? item : item[key]);
  return list.sort((one, other) => Number(valueOf(one) > valueOf(other)) - Number(valueOf(other) > valueOf(one)));
};

export const reduceDuplicates = <Item>(list: readonly Item[]): Item[] => [...new Set(list)];

/** The first item of each value of the key. */
export const reduceDuplicatesByKey = <Item>(list: readonly Item[], key: keyof Item): Item[] => {
  const seen = new Set<unknown>();
  return list.filter(item => !seen.has(item[key]) && seen.add(item[key]));
};

interface VariantItem {
  id?: unknown;
  isSelected?: boolean;
  productRequiresSauce?: boolean;
}

/** One item per product, holding the product's variants; where a sauce has to be chosen, the sauces are the variants. */
export const reduceVariantsByKey = <Item extends VariantItem, Sauce extends VariantItem>(
  items: readonly Item[],
  key: keyof Item,
  sauces: readonly Sauce[],
): ((Item | Sauce) & {variants?: (Item | Sauce)[]})[] => {
  const rowsByValue = new Map<unknown, Item[]>();
  for (const item of items) {
    const rows = rowsByValue.get(item[key]);
    if (rows) rows.push(item);
    else rowsByValue.set(item[key], [item]);
  }

  const reduced: ((Item | Sauce) & {variants?: (Item | Sauce)[]})[] = [];
  const shown = new Set<unknown>();
  for (const item of items) {
    const value = item[key] ?? item.id;
    if (shown.has(value)) continue;
    const variants = item.productRequiresSauce ? [...sauces] : (rowsByValue.get(value) ?? []);
    const row = variants.length > 1 ? {...(variants.find(({isSelected}) => isSelected) ?? item), variants} : {...item};
    reduced.push(row);
    const shownValue = (row as Item)[key];
    if (shownValue !== undefined) shown.add(shownValue);
  }
  return reduced;
};

export const flattened = <Item>(lists: readonly (readonly Item[])[]): Item[] => lists.flat() as Item[];

export const createArray = (count: number): undefined[] => Array.from({length: count});

export const isFirstItem = (index: number): boolean => index === 0;

export const isLastItem = (list: readonly unknown[] | null | undefined, index: number): boolean =>
  Boolean(list) && index === list!.length - 1;

export const findItemsByKey = <Item, Key extends keyof Item>(
  key: Key,
  value: Item[Key],
  list: readonly Item[],
): Item[] => list.filter(item => item[key] === value);

type Reducer<Item, Group> = (groups: Record<string, Group>, item: Item, index: number) => Record<string, Group>;

export const parseArrayToObject = <Item, Group>(
  list: readonly Item[] | null | undefined,
  reducer: Reducer<Item, Group>,
): Record<string, Group> => (list ?? []).reduce<Record<string, Group>>(reducer, {});

/** The list's groups in the order of the keys, without the empty ones. */
export const groupBySortedCategories = <Item, Group>(
  list: readonly Item[] | null | undefined,
  reducer: Reducer<Item, Group>,
  keys: readonly string[],
): Record<string, Group> => sortByOrderArray(parseArrayToObject(list, reducer), keys);
