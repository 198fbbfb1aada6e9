import {isMakeYourPizzaCategory} from '@/utils/products';

import {defaultValues, ingredientCategories, pizzaOptionsOrder} from './constants';
import {findById, getIngredientsByCategory, isHalfPizza, isPizzaOption} from './ingredients';
import type {
  Composition,
  CountedComposition,
  Ingredient,
  IngredientCounts,
  IngredientsByCategory,
  PizzaSide,
  Recipe,
} from './types';

const {MIN_INGREDIENTS, MAX_INGREDIENTS} = defaultValues;

const sum = (entries: readonly Ingredient[], weigh: (entry: Ingredient) => number) =>
  entries.reduce((total, entry) => total + weigh(entry), 0);

const getPortions = ({side, quantity = 1}: Ingredient) => (side === 'all' ? quantity : 0.5);

interface Counting {
  recipe?: Recipe;
  excludedCategories?: readonly string[];
  side?: PizzaSide;
}

/** Counts what is selected on exactly that side. Of the single-choice options, only the priced ones count. */
export const getSelectedIngredientsQuantity = (
  selection?: IngredientsByCategory | null,
  {recipe, excludedCategories = [], side = 'all'}: Counting = {},
): IngredientCounts => {
  const counted = Object.entries(selection ?? {})
    .flatMap(([category, entries]) => entries.filter(entry => entry.priceModifier || !isPizzaOption(category)))
    .filter(entry => entry.category !== ingredientCategories.NOT_INGREDIENT && entry.side === side);
  const included = counted.filter(({category = ''}) => !excludedCategories.includes(category));
  const extras = included.filter(({id}) => !findById(recipe?.all, id));
  return {
    countIngredients: counted.length,
    totalSelectedIngredients: sum(counted, getPortions),
    countSelectedIngredients: included.length,
    ingredientsWithoutDefault: sum(extras, getPortions),
  };
};

interface Limits {
  min?: number | null;
  max?: number | null;
}

const weighOn =
  (side: PizzaSide) =>
  ({side: entrySide, quantity = 1}: Ingredient) => {
    if (isHalfPizza(side)) return entrySide === side ? quantity : 0;
    return isHalfPizza(entrySide) ? quantity / 2 : quantity;
  };

const countPricedPortions = (selection: IngredientsByCategory | null | undefined, side: PizzaSide) =>
  sum(
    Object.values(selection ?? {})
      .flat()
      .filter(({priceModifier}) => priceModifier),
    weighOn(side),
  );

type SideLimits = Limits & {side?: PizzaSide};

/** Whether the side has neither too few nor too many priced ingredients. */
export const isWithinLimits = (
  selection?: IngredientsByCategory | null,
  {min, max, side = 'all'}: SideLimits = {},
): boolean => {
  const priced = countPricedPortions(selection, side);
  return priced >= (min ?? MIN_INGREDIENTS) && priced <= (max ?? MAX_INGREDIENTS);
};

/** Whether the side also has its sauces and cheese. */
export const hasValidIngredients = (selection?: IngredientsByCategory | null, limits: SideLimits = {}): boolean => {
  const options = pizzaOptionsOrder.flatMap(category => selection?.[category] ?? []);
  return isWithinLimits(selection, limits) && sum(options, weighOn(limits.side ?? 'all')) === pizzaOptionsOrder.length;
};

/** Whether one more ingredient would be too many. A half, whose ingredients count 0.5 in the total, takes as many. */
export const hasMaxIngredients = (
  {ingredients, totalSelectedIngredients, maxIngredients = Infinity}: CountedComposition,
  side: PizzaSide = 'all',
): boolean => Math.max(totalSelectedIngredients, countPricedPortions(ingredients, side)) >= maxIngredients;

/**
 * A pizza's recipe and its limits. `limit` replaces the maximum of a pizza that the customer composes; any other
 * pizza has room for at least its own recipe.
 */
export const getIngredientSettings = (
  product: {category?: string} | null | undefined,
  recipe: Ingredient[] | null | undefined,
  {min, max, limit}: Limits & {limit?: number | null} = {},
): Pick<Composition, 'defaultIngredients' | 'minIngredients' | 'maxIngredients'> => {
  const defaultIngredients = recipe?.length ? {all: recipe} : {};
  const maximum = max || MAX_INGREDIENTS;
  if (isMakeYourPizzaCategory(product?.category)) {
    return {defaultIngredients, minIngredients: min ?? MIN_INGREDIENTS, maxIngredients: limit || maximum};
  }
  const {countIngredients} = getSelectedIngredientsQuantity(getIngredientsByCategory(recipe));
  return {defaultIngredients, minIngredients: MIN_INGREDIENTS, maxIngredients: Math.max(countIngredients, maximum)};
};
