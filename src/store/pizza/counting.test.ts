import {
  BACON,
  BARBECUE,
  BASE,
  double,
  HAM,
  NORMAL_SAUCE,
  on,
  ONION,
  SHRIMP,
  TOMATO,
  WELL_DONE,
} from '@test/pizzaRecords';

import {
  getIngredientSettings,
  getSelectedIngredientsQuantity,
  hasMaxIngredients,
  hasValidIngredients,
} from './counting';
import {getIngredientsByCategory} from './ingredients';

test.each([
  ['one topping', on('all', ...BASE, HAM), {}, true],
  ['no topping', on('all', ...BASE, WELL_DONE), {}, false],
  ['no cheese', on('all', TOMATO, NORMAL_SAUCE, HAM), {}, false],
  ['two sauces', on('all', ...BASE, BARBECUE), {}, false],
  ['a double portion past the maximum', on('all', ...BASE, double(HAM), ONION), {max: 2}, false],
  ['exactly the maximum', on('all', ...BASE, double(HAM)), {max: 2}, true],
  ['one portion on one half', [...on('all', ...BASE), ...on('left', HAM)], {}, false],
  ['a double portion on one half', [...on('all', ...BASE), ...on('left', double(HAM))], {}, true],
  ['a complete half', on('left', ...BASE, HAM), {side: 'left'}, true],
  ['a half with toppings only elsewhere', [...on('left', ...BASE), ...on('all', HAM)], {side: 'left'}, false],
] as const)('validity of a pizza with %s', (_name, entries, limits, isValid) => {
  expect(hasValidIngredients(getIngredientsByCategory(entries), limits)).toBe(isValid);
});

test.each([
  ['a whole pizza', 'all', [HAM, ONION], true],
  ['a whole pizza with a double portion', 'all', [double(HAM)], true],
  ['a half', 'left', [HAM, ONION], true],
  ['a half with room for one more', 'left', [HAM], false],
] as const)('whether %s is full at the maximum of 2', (_name, side, toppings, isFull) => {
  const ingredients = getIngredientsByCategory(on(side, ...BASE, ...toppings));
  const counts = getSelectedIngredientsQuantity(ingredients, {side});
  expect(hasMaxIngredients({...counts, ingredients, maxIngredients: 2}, side)).toBe(isFull);
});

test.each([
  [
    'all',
    {countIngredients: 4, totalSelectedIngredients: 6, countSelectedIngredients: 3, ingredientsWithoutDefault: 3},
  ],
  [
    'left',
    {countIngredients: 2, totalSelectedIngredients: 1, countSelectedIngredients: 2, ingredientsWithoutDefault: 0.5},
  ],
] as const)('counts the toppings and priced options on side %s', (side, counts) => {
  const selection = getIngredientsByCategory([
    ...on('all', BARBECUE, NORMAL_SAUCE, WELL_DONE, double(HAM), double(ONION), SHRIMP),
    ...on('left', double(BACON), HAM),
  ]);
  const options = {recipe: {all: [HAM]}, excludedCategories: ['premium'], side};
  expect(getSelectedIngredientsQuantity(selection, options)).toEqual(counts);
});

test.each([
  ['pizza', {min: 2, max: 8, limit: 3}, [1, 8]],
  ['pizza', {max: 2}, [1, 3]],
  ['pizza', {}, [1, 10]],
  ['byop', {min: 2, max: 8, limit: 3}, [2, 3]],
  ['byop', {min: 2, max: 8}, [2, 8]],
  ['byop', {max: 8, limit: 0}, [1, 8]],
])('a "%s" with three toppings in its recipe and %j is limited to %j', (category, limits, expected) => {
  const settings = getIngredientSettings({category}, on('all', ...BASE, HAM, BACON, ONION), limits);
  expect([settings.minIngredients, settings.maxIngredients]).toEqual(expected);
});
