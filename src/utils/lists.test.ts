/*
 * Checks the list helpers that merge product variants, group, sort and remove duplicates. Inputs
 * are small enough to trace by hand, and the order of the results matters in most cases.
 */
import {
  groupBySortedCategories,
  isLastItem,
  reduceDuplicatesByKey,
  reduceVariantsByKey,
  sortArrayAscendingly,
} from './lists';

/**
 * The selected sauce comes second, so picking the first one by mistake would show.
 */
const sauces = [{id: 71}, {id: 72, isSelected: true}];

it.each([
  [
    'the selected variant stands for its product',
    [
      {id: 1, productId: 5},
      {id: 2, productId: 5, isSelected: true},
      {id: 3, productId: 6},
    ],
    [
      {id: 2, productId: 5, isSelected: true, variants: [1, 2]},
      {id: 3, productId: 6},
    ],
  ],
  [
    'the first variant stands for a product without a selected one',
    [
      {id: 1, productId: 5},
      {id: 2, productId: 5},
    ],
    [{id: 1, productId: 5, variants: [1, 2]}],
  ],
  ['items without a product stand alone', [{id: 1}, {id: 2}], [{id: 1}, {id: 2}]],
])('%s', (_name, items: {id: number; productId?: number; isSelected?: boolean}[], expected) => {
  const reduced = reduceVariantsByKey(items, 'productId', sauces);

  // Variants are reduced to their ids to keep the expected rows short.
  expect(
    reduced.map(({variants, ...item}) => ({...item, ...(variants && {variants: variants.map(({id}) => id)})})),
  ).toEqual(expected);
});

it('offers the sauces as variants of a product that needs one', () => {
  const [item] = reduceVariantsByKey([{id: 1, productId: 5, productRequiresSauce: true}], 'productId', sauces);

  // The selected sauce replaces the item's own fields, so id 1 is gone from the row.
  expect(item).toEqual({id: 72, isSelected: true, variants: sauces});
});

it('groups a list in the given order, without empty groups', () => {
  const counted = groupBySortedCategories(
    ['drink', 'pizza', 'drink', 'toy'],
    (groups: Record<string, number>, name) => ({...groups, [name]: (groups[name] ?? 0) + 1}),
    ['pizza', 'side', 'drink'],
  );

  // Compared as entries, because toEqual ignores the order of an object's keys. "side" has no
  // items and "toy" isn't among the given keys, so neither appears.
  expect(Object.entries(counted)).toEqual([
    ['pizza', 1],
    ['drink', 2],
  ]);
  expect(groupBySortedCategories(undefined, groups => groups, ['pizza'])).toEqual({});
});

it('sorts by a key or by the items themselves and keeps the order of equal ones', () => {
  const rows = [
    {price: 10, name: 'b'},
    {price: 9, name: 'c'},
    {price: 10, name: 'a'},
  ];

  expect(sortArrayAscendingly(rows, 'price').map(({name}) => name)).toEqual(['c', 'b', 'a']);
  // The default sort compares numbers as text and would give 10, 100, 9.
  expect(sortArrayAscendingly([10, 9, 100])).toEqual([9, 10, 100]);
  // Relies on the sort by price above, which reordered rows in place; in the original order "b"
  // would come first.
  expect(reduceDuplicatesByKey(rows, 'price').map(({name}) => name)).toEqual(['c', 'b']);
});

it('returns no last item for a missing list', () => {
  expect([isLastItem(['a', 'b'], 1), isLastItem(['a', 'b'], 0), isLastItem(undefined, 0)]).toEqual([
    true,
    false,
    false,
  ]);
});
