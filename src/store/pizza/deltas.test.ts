import {BACON, CATALOGUE, HAM, ONION, SHRIMP, TOMATO} from '@test/pizzaRecords';

import {getCurrentDelta, getIngredientsDelta} from './deltas';

test.each([
  ['extra_large', 'all', {delta: 1000, premiumDelta: 1500}],
  ['extra_large', 'left', {delta: 500, premiumDelta: 750}],
  ['personal', 'left', {}],
] as const)('a portion on size %s, side %s', (size, side, prices) => {
  expect(getCurrentDelta({normal: {extraLarge: 1000}, premium: {extraLarge: 1500}}, size, side)).toEqual(prices);
});

test.each([
  ['byop', 2, 110],
  ['byop', 0, 130],
  ['byop', 5, 100],
  ['byop', undefined, 100],
  ['pizza', 2, 130],
])('three extras and a premium one on a "%s" with %s free cost %d', (category, freeExtras, price) => {
  const added = [SHRIMP, HAM, TOMATO, BACON, ONION];
  const prices = {delta: 10, premiumDelta: 100};
  expect(getIngredientsDelta({added, freeExtras, product: {menuable: {category}}, catalogue: CATALOGUE, prices})).toBe(
    price,
  );
});

test("a double portion counts twice, and an offer's limit of one meat leaves the second to pay", () => {
  const step = {product: {menuable: {category: 'byop'}}, catalogue: CATALOGUE, prices: {delta: 10}};
  expect(getIngredientsDelta({...step, added: [{...HAM, quantity: 2}], freeExtras: 2, limits: {meat: 1}})).toBe(10);
});
