import {inCountry} from '@test/inCountry';
import {BACON, BARBECUE, CATALOGUE, chosen, double, HAM, MENU, on, ONION, SHRIMP, TOMATO} from '@test/pizzaRecords';

import type {Offer} from '../offer/types';
import rootReducer from '../rootReducer';
import type {RootState} from '../types';

import {
  compositionSelector,
  ingredientsSelector,
  pizzaOptionsSelector,
  pizzaVariantsSelector,
  selectedSpecialitySelector,
} from './builderSelectors';
import {getIngredientsByCategory} from './ingredients';
import type {Composition, Ingredient, PizzaSection, PizzaSide} from './types';

const initial = rootReducer(undefined, {type: 'start'});
const pizzaVariants = {...initial.pizza.pizzaVariants, ingredientPrices: {normal: {family: 10}, premium: {family: 30}}};
const PIZZA: Composition = {
  category: 'byop',
  size: chosen('family'),
  enabledVariants: {},
  ingredients: {},
  defaultIngredients: {},
  minIngredients: 1,
  maxIngredients: 10,
};

const GROUP = 5;

interface Setup extends Partial<Composition> {
  extras?: Ingredient[];
  offer?: Partial<Offer>;
  side?: PizzaSide;
}

const stateWith = ({extras = [], offer, ...fields}: Setup): RootState => {
  const ingredients = getIngredientsByCategory([...(fields.defaultIngredients?.all ?? []), ...extras]);
  const composition = {...PIZZA, ingredients, selectedIngredients: extras, ...fields};
  return {
    ...initial,
    menu: {...initial.menu, menuList: MENU},
    offer: {...initial.offer, currentOffer: offer ? {id: 1, ...offer} : {}},
    pizza: {
      ...initial.pizza,
      ingredients: CATALOGUE,
      pizzaVariants,
      compositions: {0: composition, [GROUP]: composition},
    },
  };
};

const getPrices = (sections: PizzaSection[]) =>
  sections.flatMap(({items}) => items.flatMap(({name, delta}) => (delta ? `${name} ${delta}` : []))).join(', ');

const ALL_CHARGED = 'Cebolla 10, Aceituna 10, Jamón 10, Tocino 10, Camarón 30';

test.each<[string, Setup, string]>([
  ['no size yet', {size: null}, ''],
  ['no free extras', {}, ALL_CHARGED],
  ['a recipe', {defaultIngredients: {all: on('all', HAM, SHRIMP)}}, 'Cebolla 10, Aceituna 10, Tocino 10'],
  ['a free extra left', {freeExtras: 2, extras: on('all', HAM)}, 'Camarón 30'],
  ['one extra too many', {freeExtras: 2, extras: on('all', HAM, ONION, BACON)}, 'Aceituna 10, Tocino 10, Camarón 30'],
  [
    'a double portion that uses up both',
    {freeExtras: 2, extras: on('all', double(HAM))},
    'Cebolla 10, Aceituna 10, Tocino 10, Camarón 30',
  ],
  [
    'a half that has used up its own',
    {side: 'left', freeExtras: 1, extras: [...on('right', ONION), ...on('left', HAM)]},
    'Cebolla 5, Aceituna 5, Tocino 5, Camarón 15',
  ],
  ["an offer's free extras", {offer: {freeExtras: 1}}, 'Camarón 30'],
  ['an offer that sets no number', {offer: {}, extras: on('all', HAM, ONION)}, 'Camarón 30'],
  ['a specialty in an offer', {category: 'specialty', offer: {freeExtras: 3}}, ALL_CHARGED],
  [
    "an offer's limit of one meat",
    {offer: {freeExtras: 3, limitFreeExtrasByCategory: {meat: 1}}, extras: on('all', BACON, HAM)},
    'Jamón 10, Camarón 30',
  ],
])('the prices beside the toppings with %s', (_name, setup, prices) => {
  const props = {compositionId: setup.offer ? GROUP : 0, side: setup.side ?? 'all'};
  expect(getPrices(ingredientsSelector(stateWith(setup), props))).toBe(prices);
});

test("a pizza from the menu doesn't get the free extras of the offer opened before", () => {
  expect(getPrices(ingredientsSelector(stateWith({offer: {freeExtras: 3}}), {side: 'all'}))).toBe(ALL_CHARGED);
});

test.each<[string, Setup, number | undefined]>([
  ['no number of free extras', {extras: on('all', HAM)}, 10],
  ['the free extras used up', {freeExtras: 1, extras: on('all', HAM)}, 10],
  ['the sauce as the free extra', {freeExtras: 1, extras: on('all', BARBECUE)}, undefined],
])('the price beside a sauce with %s', (_name, setup, price) => {
  const [sauces] = pizzaOptionsSelector(stateWith(setup), {side: 'all'});
  expect(sauces?.items.find(({id}) => id === BARBECUE.id)?.delta).toBe(price);
});

test("options have a fixed order and toppings the catalogue's, and an offer can switch a category off", () => {
  const state = stateWith({offer: {ingredientsEnabled: {base_cheese: false, meat: true}}});
  const props = {compositionId: GROUP};
  const sections = [...pizzaOptionsSelector(state, props), ...ingredientsSelector(state, props)];
  expect(sections.map(({id, category, tag, categoryEnabled}) => [id, category, tag, categoryEnabled])).toEqual([
    [0, 'base_sauce', 'required', true],
    [1, 'extra_sauce', 'required', true],
    [2, 'base_cheese', 'required', false],
    [0, 'vegetable', '', true],
    [1, 'meat', '', true],
    [2, 'premium', '', true],
    [3, 'not_ingredient', 'optional', true],
  ]);
});

test.each([
  ['cl', [], {id: TOMATO.id, isDefaultIngredient: false}],
  ['cl', [BARBECUE], {id: BARBECUE.id, isDefaultIngredient: true}],
  ['es', [], {id: TOMATO.id, isDefaultIngredient: true}],
])("the sauce starts as the recipe's, the country's or the base one (%s, %#)", (country, all, sauce) => {
  const {buildPizzaOptionsObject} = inCountry(country, () =>
    jest.requireActual<typeof import('./sections')>('./sections'),
  );
  const composition = compositionSelector(stateWith({defaultIngredients: {all}}), {side: 'all'});
  expect(buildPizzaOptionsObject({catalogue: CATALOGUE, composition})[0]?.defaultValue).toMatchObject(sauce);
});

test("a pizza that hasn't loaded has sections, but no prices and no sizes", () => {
  const state = stateWith({});
  const props = {compositionId: 7, side: 'all'} as const;
  expect(ingredientsSelector(state, props)).toHaveLength(4);
  expect(getPrices(ingredientsSelector(state, props))).toBe('');
  expect(pizzaVariantsSelector(state, props).sizes.items).toEqual([]);
});

test('an arriving price rebuilds no section, and an ingredient no list of sizes', () => {
  const state = stateWith({});
  const priced = {...state, pizza: {...state.pizza, price: 9000}, offer: {...state.offer}};
  expect(ingredientsSelector(priced, {side: 'all'})).toBe(ingredientsSelector(state, {side: 'all'}));
  expect(pizzaVariantsSelector(stateWith({extras: on('all', HAM)}), {})).toBe(pizzaVariantsSelector(state, {}));
});

test.each([
  ['left', 'specialty'],
  ['right', undefined],
  ['all', undefined],
] as const)('the specialty of side %s', (side, category) => {
  expect(selectedSpecialitySelector(stateWith({id: 3, leftHalfId: 2, rightHalfId: null}), {side})).toBe(category);
});
