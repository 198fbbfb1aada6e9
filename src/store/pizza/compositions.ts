import {camelKeys} from '@/utils/keys';
import {pizzaCategories} from '@/utils/products';

import type {CartItem} from '../cart/types';
import type {MenuItem, Product} from '../menu/types';
import type {Offer} from '../offer/types';
import type {RootState} from '../types';

import {defaultPizzaComposition, defaultValues, ingredientCategories} from './constants';
import {getIngredientSettings} from './counting';
import {getItemIngredients} from './fromCartItem';
import {
  addSideToIngredients,
  deleteIngredientsBySide,
  getIngredientsByCategory,
  getSelectedIngredients,
} from './ingredients';
import {getBaseCustomPizza, getBasePizzaByCategory, getBasePizzaById, getVariantForBase} from './lookups';
import {readAnswers} from './missingIngredients';
import type {RawHalves} from './service';
import type {
  Composition,
  Ingredient,
  IngredientsByCategory,
  PizzaRecord,
  PizzaVariant,
  RawPizzaRecord,
  Recipe,
} from './types';
import {getDefaultPizzaVariant, getPresetPizzaVariant, getVariantsWithDelta} from './variants';

/** A pizza that was built before: a line of the cart, or the choice of an offer's step. */
export type BuiltPizza = Pick<CartItem, 'ingredients' | 'halves' | 'size' | 'crust'>;

/** With the id of its product. */
export type EditedPizza = BuiltPizza & {id?: number};

export type Half = 'left' | 'right';

export const halfIdKeys = {left: 'leftHalfId', right: 'rightHalfId'} as const;

/** A pizza without a recipe would be sold as something it isn't, so that counts as a failed response. */
export const normalizePizza = (record: RawPizzaRecord | null | undefined): PizzaRecord => {
  if (!record?.ingredients) throw new Error('The pizza has no recipe.');
  return camelKeys({...record, ingredients: record.ingredients});
};

/** The variants to choose from and the one to start on. */
const startOnVariant = (state: RootState, variants: PizzaVariant[], product?: Product, built?: BuiltPizza) => {
  const preset = getPresetPizzaVariant(state.settings.settings, product, built);
  return {...getDefaultPizzaVariant(variants, preset, state.pizza.pizzaVariants.sizesKeys), variants};
};

/** The recipes with the changes of a built pizza applied. */
export const readChanges = (built: BuiltPizza, recipes: Recipe, catalogue: Ingredient[], category?: string) => {
  const {own, answers} = readAnswers(built, recipes);
  const {all, left, right} = recipes;
  const records = {category, ingredients: all, left: {ingredients: left}, right: {ingredients: right}};
  const changes = [
    ...addSideToIngredients(own.ingredients, 'all'),
    ...addSideToIngredients(own.halves?.left.ingredients, 'left'),
    ...addSideToIngredients(own.halves?.right.ingredients, 'right'),
  ];
  return {
    ingredients: getItemIngredients(own, records, catalogue),
    selectedIngredients: getSelectedIngredients({ingredients: changes}, catalogue),
    optionalIngredients: answers,
  };
};

export interface WholePizza {
  product: Product;
  variants: PizzaVariant[];
  built?: BuiltPizza;
  limits?: Parameters<typeof getIngredientSettings>[2];
}

/** A pizza with one recipe, as the menu or an offer sells it or as it was built before. */
export const composeWhole = (
  state: RootState,
  record: PizzaRecord,
  {product, variants, built, limits}: WholePizza,
): Composition => {
  const recipe = addSideToIngredients(record.ingredients, 'all');
  const catalogue = state.pizza.ingredients;
  const selection = built
    ? readChanges(built, {all: recipe}, catalogue, product.category)
    : {ingredients: getIngredientsByCategory(recipe, {catalogue}), selectedIngredients: []};
  return {
    ...defaultPizzaComposition,
    ...record,
    ...product,
    ...startOnVariant(state, variants, product, built),
    ...getIngredientSettings(product, recipe, limits),
    ...selection,
  };
};

/** An offer that can't be customized allows a composed pizza only its free extras. */
export const getOfferLimits = ({settings: {settings}}: RootState, {customizable, freeExtras}: Partial<Offer>) => {
  const {minimumIngredientsForByopPizza: min, maximumIngredientsForByopPizza: max} = settings;
  return {min, max, limit: customizable ? max || defaultValues.MAX_INGREDIENTS : freeExtras};
};

/** A pizza with nothing on it yet, for the builders that go step by step. */
export const composeEmpty = (state: RootState, isHalfAndHalf: boolean, built?: EditedPizza) => {
  const {menuList} = state.menu;
  const {pizza, variants, menuableId: soldId} = getBaseCustomPizza(isHalfAndHalf, menuList, built?.id);
  return {
    ...defaultPizzaComposition,
    ...startOnVariant(state, getVariantsWithDelta(variants), pizza.menuable, built),
    id: pizza.menuableId ?? null,
    category: pizza.menuable?.category,
    freeExtras: getBasePizzaById(menuList, soldId)?.menuable.freeExtras,
    selectedIngredients: [],
    currentStep: 0,
  } satisfies Composition;
};

/** A preference such as "well done" is chosen for the whole pizza, but the cart hands it back on both halves. */
const joinPreferences = (selection: IngredientsByCategory): IngredientsByCategory => {
  const preferences = selection[ingredientCategories.NOT_INGREDIENT];
  if (!preferences) return selection;
  const joined = preferences.flatMap((entry): Ingredient[] => {
    if (!preferences.some(({id, side}) => id === entry.id && side !== entry.side)) return [entry];
    return entry.side === 'left' ? [{...entry, side: 'all'}] : [];
  });
  return {...selection, [ingredientCategories.NOT_INGREDIENT]: joined};
};

/** A half-and-half of the cart. Like a new one, it has the composed pizza wherever a half has no specialty. */
export const composeHalves = (state: RootState, records: RawHalves | null, line: EditedPizza): Composition => {
  const getRecipe = (side: Half) => addSideToIngredients(normalizePizza(records?.[side]).ingredients, side);
  const recipes = {left: getRecipe('left'), right: getRecipe('right')};
  const changes = readChanges(line, recipes, state.pizza.ingredients);
  return {
    ...composeEmpty(state, true, line),
    ...changes,
    id: getBasePizzaByCategory(state.menu.menuList, pizzaCategories.MAKE_YOUR_PIZZA)?.menuableId,
    ingredients: joinPreferences(changes.ingredients),
    defaultIngredients: recipes,
  };
};

/** Puts a pizza on one half, in place of everything that was there. */
export const withHalf = (
  composition: Composition,
  side: Half,
  id: number | null,
  recipe: Ingredient[],
): Composition => {
  const entries = addSideToIngredients(recipe, side);
  return {
    ...composition,
    [halfIdKeys[side]]: id,
    ingredients: getIngredientsByCategory(entries, {initial: deleteIngredientsBySide(composition.ingredients, side)}),
    defaultIngredients: {...composition.defaultIngredients, [side]: entries},
    selectedIngredients: composition.selectedIngredients?.filter(extra => extra.side !== side),
    optionalIngredients: composition.optionalIngredients?.filter(answer => answer.side !== side),
  };
};

/** Empties each half whose pizza doesn't come in the chosen size and crust. Returns the same composition if both do. */
export const withoutUnavailableHalves = (composition: Composition, menuList: readonly MenuItem[]): Composition =>
  (['left', 'right'] as const).reduce((current, side) => {
    const id = current[halfIdKeys[side]];
    if (!id) return current;
    const pizza = getBasePizzaById(menuList, id);
    return pizza && getVariantForBase(pizza, current) ? current : withHalf(current, side, null, []);
  }, composition);
