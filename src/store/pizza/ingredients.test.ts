import {added, removed} from '@test/cartLines';
import {BACON, CATALOGUE, double, HAM, on, ONION, SHRIMP, TOMATO} from '@test/pizzaRecords';

import {
  deleteIngredientsBySide,
  getIngredientsByCategory,
  getSelectedIngredients,
  updateIngredientQuantities,
} from './ingredients';

test("a new half replaces that half's ingredients and leaves the rest", () => {
  const before = getIngredientsByCategory([ONION], {halves: {left: {ingredients: [HAM]}, right: {ingredients: [HAM]}}});
  const after = getIngredientsByCategory([], {
    halves: {
      left: {
        ingredients: [
          {id: BACON.id, name: BACON.name},
          {id: 99, name: 'Unknown'},
        ],
      },
    },
    catalogue: CATALOGUE,
    initial: deleteIngredientsBySide(before, 'left'),
  });
  expect(after).toEqual({
    vegetable: on('all', ONION),
    meat: [...on('right', HAM), {id: BACON.id, name: BACON.name, category: 'meat', quantity: 1, side: 'left'}],
  });
  expect(before.meat).toEqual([...on('left', HAM), ...on('right', HAM)]);
});

test('doubling an extra on one half leaves the other half and other categories alone', () => {
  const others = [...on('all', double(ONION)), ...on('left', HAM)];
  const meats = [...on('left', HAM), ...on('right', double(HAM))];
  expect(updateIngredientQuantities([...others, ...on('right', HAM)], meats)).toEqual([
    ...others,
    ...on('right', double(HAM)),
  ]);
});

test("only a line's paid, non-premium additions use up free extras", () => {
  const ingredients = [...[ONION, SHRIMP, TOMATO, HAM].map(({id}) => added(id)), removed(BACON.id)];
  expect(getSelectedIngredients({ingredients}, CATALOGUE)).toMatchObject([
    {id: ONION.id, category: 'vegetable', side: 'all'},
    {id: HAM.id, category: 'meat', side: 'all'},
  ]);
});
