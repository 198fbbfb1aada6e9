import '@/config/i18n';
import type {IngredientChange} from '@/store/pizza/types';
import {menuItem, menuVariant} from '@test/menuRecords';

import {getIngredientName, getItemName, getMenuItemData, getPizzaByHalves, listCustomIngredients} from './details';

const add = (name: string, quantity = 1): IngredientChange => ({id: name.charCodeAt(0), name, action: 'add', quantity});
const remove = (name: string): IngredientChange => ({...add(name), action: 'remove'});

it.each([
  [[add('Jamón', 2), remove('Cebolla')], 'Con jamón x2, sin cebolla'],
  [[add('Bacon'), add('Sin queso')], 'Bacon, sin queso'],
  [[remove('Bacon'), remove('Sin gluten')], 'Sin bacon, sin gluten'],
])('names the changes to a pizza: %#', (changes, text) => {
  expect(changes.map(getIngredientName).join('')).toBe(text);
});

it('lists what both halves share apart, and never shows a removed ingredient as present', () => {
  const {whole, left, right} = getPizzaByHalves({
    left: {ingredients: [add('A'), add('B'), remove('D')]},
    right: {ingredients: [add('A'), add('C', 2), add('B', 2), add('D')]},
  });
  const texts = [whole, left, right].map(({sideIngredients}) => listCustomIngredients(sideIngredients));
  expect(texts).toEqual(['A', 'B, sin d', 'C x2, b x2, d']);
});

it.each([
  [{crust: 'traditional', size: 'medium', name: 'Napolitana'}, 'Tradicional, Mediana'],
  [{crust: 'traditional', size: 'medium', name: 'Napolitana', isCombo: true}, 'Napolitana, Tradicional, Mediana'],
  [{menuableType: 'ComplementVariant', name: 'Cola', isCombo: true}, 'Cola'],
  [{description: 'Masa tradicional, mediana. Pepperoni', isActiveOrder: true}, 'Masa tradicional, mediana'],
] as const)('titles %j', (item, title) => {
  expect(getItemName(item)).toBe(title);
});

it("finds a variant's names in the menu, and none for what it no longer has", () => {
  const menuableType = 'ComplementVariant';
  const bottle = {...menuVariant(7, 900, {productName: 'Cola', name: '1.5 litros'}), menuableType} as const;
  const menu = [menuItem(1, {}, {variants: [bottle]})];
  expect(getMenuItemData({menuableType, menuableId: 7}, menu)).toMatchObject({name: 'Cola', variantName: '1.5 litros'});
  expect(getMenuItemData({menuableType, menuableId: 8}, menu)).toEqual({variantName: null});
});
