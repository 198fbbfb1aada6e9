import {inCountry} from '@test/inCountry';
import {BACON, HAM, TOMATO, WELL_DONE} from '@test/pizzaRecords';

import {filterAvailableItems, isBaseSauceDisabled, isInvalidCategory} from './formRules';

const WHOLE_ONLY = {...BACON, unavailableForHalves: true};

test.each([
  ['a whole pizza', false, [], [HAM, WHOLE_ONLY, TOMATO, WELL_DONE]],
  ['a half-and-half', true, undefined, [HAM, TOMATO, WELL_DONE]],
  ['a pizza limited to bacon', false, [BACON], [WHOLE_ONLY, TOMATO, WELL_DONE]],
])('what is offered for %s', (_name, isHalfAndHalf, available, offered) => {
  expect(filterAvailableItems([HAM, WHOLE_ONLY, TOMATO, WELL_DONE], isHalfAndHalf, available)).toEqual(offered);
});

test.each([
  ['base_sauce', 'specialty', undefined, true],
  ['base_sauce', 'byop', 'pizza', true],
  ['base_sauce', 'byop', undefined, false],
  ['base_cheese', 'pizza', undefined, false],
])('whether %s is locked on a "%s" with a half of %s', (category, pizza, half, isLocked) => {
  expect(isBaseSauceDisabled(category, pizza, half)).toBe(isLocked);
});

test('the sauce is missing until one is chosen or preselected', () => {
  expect(isInvalidCategory('base_sauce', {base_sauce: []})).toBe(true);
  expect(isInvalidCategory('base_sauce', {base_sauce: [TOMATO]})).toBe(false);
  expect(isInvalidCategory('base_sauce', {}, TOMATO)).toBe(false);
});

test.each([
  ['cl', true, true],
  ['cl', false, false],
  ['es', true, false],
])('shots in %s, on a half: %s', (country, isHalf, isDisabled) => {
  const rules = inCountry(country, () => jest.requireActual<typeof import('./formRules')>('./formRules'));
  expect(rules.shouldDisableShotIngredients({category: 'shots'}, isHalf)).toBe(isDisabled);
});
