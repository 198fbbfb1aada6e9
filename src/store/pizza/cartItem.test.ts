import {
  BACON,
  BARBECUE,
  BASE,
  CATALOGUE,
  chosen,
  double,
  HAM,
  MENU,
  MOZZARELLA,
  NORMAL_SAUCE,
  OLIVE,
  on,
  ONION,
  TOMATO,
} from '@test/pizzaRecords';

import {serializeItem} from '../cart/conversions';

import {getItemIngredients, getPizzaHalvesIds} from './fromCartItem';
import {getIngredientsByCategory} from './ingredients';
import {buildItemForCart, buildPizzaForCart} from './toCartItem';
import type {CartPizza, Composition, Ingredient, IngredientChange, IngredientsByCategory} from './types';

type Item = Pick<CartPizza, 'ingredients' | 'halves'>;

const REST = [NORMAL_SAUCE, MOZZARELLA];
const RECIPES: Record<number, {category: string; ingredients: Ingredient[]}> = {
  1: {category: 'pizza', ingredients: [...BASE, HAM]},
  2: {category: 'specialty', ingredients: [BARBECUE, ...REST, BACON]},
  3: {category: 'byop', ingredients: [...BASE, OLIVE]},
};

const recipeOf = (id: number) => RECIPES[id] ?? {category: 'unknown', ingredients: []};

const whole = (id: number, ...selection: Ingredient[][]): Composition => ({
  id,
  category: recipeOf(id).category,
  size: chosen('family'),
  crust: chosen('thin'),
  enabledVariants: {},
  minIngredients: 1,
  maxIngredients: 10,
  defaultIngredients: {all: on('all', ...recipeOf(id).ingredients)},
  ingredients: getIngredientsByCategory(selection.flat()),
});

const byHalves = (leftHalfId: number, rightHalfId: number, ...selection: Ingredient[][]): Composition => ({
  ...whole(3, ...selection),
  leftHalfId,
  rightHalfId,
  defaultIngredients: {
    left: on('left', ...recipeOf(leftHalfId).ingredients),
    right: on('right', ...recipeOf(rightHalfId).ingredients),
  },
});

const LEFT = on('left', ...recipeOf(1).ingredients);
const RIGHT = on('right', ...recipeOf(2).ingredients);

const describeChanges = (id?: number, changes: IngredientChange[] = []) =>
  [id, ...changes.map(({action, name, quantity}) => (action === 'add' ? `+${quantity} ${name}` : `-${name}`))].join(
    ' ',
  );

/** The variant and its changes, then those of each half. */
const describeItem = ({menuableId, ingredients, halves}: CartPizza) =>
  [{menuableId, ingredients}, ...Object.values(halves ?? {})]
    .map(part => describeChanges(part.menuableId, part.ingredients))
    .join(' | ');

const getToppings = (selection: IngredientsByCategory) =>
  (['left', 'right'] as const).map(half =>
    Object.values(selection)
      .flat()
      .filter(({side}) => side === half || side === 'all')
      .map(({name, quantity}) => `${quantity} ${name}`)
      .sort(),
  );

const reopen = (id: number, {ingredients, halves}: Item): Composition => {
  if (!halves) return {...whole(id), ingredients: getItemIngredients({ingredients}, recipeOf(id), CATALOGUE)};
  const {left, right} = getPizzaHalvesIds({halves}, MENU);
  const [leftId = 0, rightId = 0] = [left.id, right.id];
  const recipes = {left: recipeOf(leftId), right: recipeOf(rightId)};
  return {...byHalves(leftId, rightId), ingredients: getItemIngredients({ingredients, halves}, recipes, CATALOGUE)};
};

describe.each([
  ['an untouched pizza', whole(1, on('all', ...BASE, HAM)), '12'],
  ['a removal and a double extra', whole(1, on('all', ...BASE, double(ONION))), '12 +2 Cebolla -Jamón'],
  ['a doubled recipe ingredient', whole(1, on('all', ...BASE, double(HAM))), '12 +1 Jamón'],
  ['another sauce than the base one', whole(1, on('all', BARBECUE, ...REST, HAM)), '12 +1 Barbacoa'],
  ["the base sauce instead of the recipe's", whole(2, on('all', TOMATO, ...REST, BACON)), '22 -Barbacoa'],
  ["one's own creation", whole(3, on('all', ...BASE, OLIVE, HAM)), '32 +1 Aceituna +1 Jamón'],
  ['a recipe ingredient on one half', whole(1, on('all', ...BASE), on('left', HAM)), '42 | 12 | 12 -Jamón'],
  ['that half doubled', whole(1, on('all', ...BASE), on('left', double(HAM))), '42 | 12 +1 Jamón | 12 -Jamón'],
  ['an extra on one half', whole(1, on('all', ...BASE, HAM), on('right', ONION)), '42 | 12 | 12 +1 Cebolla'],
  [
    'a doubled recipe and an extra on one half',
    whole(1, on('all', ...BASE, double(HAM)), on('right', ONION)),
    '42 +1 Jamón | 12 | 12 +1 Cebolla',
  ],
  ['an untouched half-and-half', byHalves(1, 2, LEFT, RIGHT), '42 | 12 | 22'],
  ['an extra on all of a half-and-half', byHalves(1, 2, LEFT, RIGHT, on('all', ONION)), '42 +1 Cebolla | 12 | 22'],
  [
    "one half's topping moved to the other",
    byHalves(1, 2, on('left', ...BASE), RIGHT, on('right', HAM)),
    '42 | 12 -Jamón | 22 +1 Jamón',
  ],
  [
    "one half's topping spread over both",
    byHalves(1, 2, on('left', ...BASE), RIGHT, on('all', HAM)),
    '42 +1 Jamón | 12 -Jamón | 22',
  ],
])('%s', (_name, composition, ordered) => {
  const item = buildPizzaForCart(MENU, composition);

  test('is ordered as changes to its recipe', () => {
    expect(describeItem(item)).toBe(ordered);
  });

  test('stays the same however often it is opened from the cart', () => {
    const id = composition.id ?? 0;
    const once = reopen(id, serializeItem(item));
    const twice = reopen(id, serializeItem(buildPizzaForCart(MENU, once)));
    expect(getToppings(once.ingredients)).toEqual(getToppings(composition.ingredients));
    expect(getToppings(twice.ingredients)).toEqual(getToppings(composition.ingredients));
  });
});

test('an untouched pizza carries no empty lists, which would keep it from merging with an equal line', () => {
  const item = buildPizzaForCart(MENU, whole(1, on('all', ...BASE, HAM)));
  expect(item).toEqual({menuableType: 'PizzaVariant', menuableId: 12, quantity: 1, category: 'pizza'});
});

test('an ingredient that the store no longer has doesn’t come back as an extra', () => {
  const ingredients: IngredientChange[] = [
    {id: HAM.id, name: HAM.name, action: 'remove'},
    {id: 99, name: 'Trufa', action: 'add'},
  ];
  expect(getItemIngredients({ingredients}, recipeOf(1), CATALOGUE)).toEqual(getIngredientsByCategory(BASE));
});

test.each([
  ['sauce', {menuableId: 7, menuableType: 'Complement', name: 'Ajo'}],
  [null, undefined],
])('a product with side category %s gets the sauce %j', (sideCategory, side) => {
  const product = {offerGroupId: 1, menuableId: 2, menuableType: 'Complement', menuable: {sideCategory}} as const;
  const sauce = {menuableId: 7, menuableType: 'Complement', name: 'Ajo', price: 500} as const;
  expect(buildItemForCart(product, undefined, sauce).side).toEqual(side);
});
