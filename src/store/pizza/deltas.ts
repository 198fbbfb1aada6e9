import {camelCase} from '@/utils/keys';
import {isMakeYourPizzaCategory} from '@/utils/products';

import {ingredientCategories} from './constants';
import {type Allowance, shareFreeExtras} from './freeExtras';
import {findById, isHalfPizza, isPaidExtra} from './ingredients';
import type {Ingredient, IngredientDelta, PizzaSide, PizzaVariants} from './types';

export const calculateIngredientPrice = (amount: number | undefined, side?: PizzaSide): number | undefined =>
  amount !== undefined && isHalfPizza(side) ? amount / 2 : amount;

/** What one portion costs on that size and side. */
export const getCurrentDelta = (
  {normal, premium}: PizzaVariants['ingredientPrices'],
  size: string,
  side?: PizzaSide,
): IngredientDelta => ({
  delta: calculateIngredientPrice(normal[camelCase(size)], side),
  premiumDelta: calculateIngredientPrice(premium[camelCase(size)], side),
});

/** The price of one more portion, whether or not the first one is free. */
export const calculatedDefaultIngredientDelta = (prices: IngredientDelta | undefined, isPremium: boolean) =>
  isPremium ? prices?.premiumDelta : prices?.delta;

interface Charging {
  isPremium: boolean;
  /** It is in the recipe, or among the free extras already chosen. */
  isFree: boolean;
  areFreeExtrasUsedUp: boolean;
}

/** The price shown beside an ingredient. Free extras don't cover premium ones. */
export const calculateDelta = (
  prices: IngredientDelta | undefined,
  {isPremium, isFree, areFreeExtrasUsedUp}: Charging,
): number | undefined =>
  !isFree && (isPremium || areFreeExtrasUsedUp) ? calculatedDefaultIngredientDelta(prices, isPremium) : undefined;

interface Additions {
  added?: readonly {id: number; quantity?: number}[] | null;
  /** Applies only to a pizza that the customer composes; without a number, all of its extras are free. */
  freeExtras?: number | null;
  limits?: Allowance['limits'];
  product?: {menuable?: {category?: string}} | null;
  catalogue: readonly Ingredient[];
  prices?: IngredientDelta;
}

/** What the ingredients added to the whole pizza cost in an offer's step. */
export const getIngredientsDelta = ({
  added,
  freeExtras,
  limits,
  product,
  catalogue,
  prices,
}: Additions): number | undefined => {
  if (!added) return undefined;
  const portions = added.flatMap(({id, quantity = 1}) => {
    const ingredient = findById(catalogue, id);
    return ingredient && isPaidExtra(ingredient) ? Array<Ingredient>(quantity).fill(ingredient) : [];
  });
  const premium = portions.filter(({category}) => category === ingredientCategories.PREMIUM).length;
  const free = isMakeYourPizzaCategory(product?.menuable?.category) ? (freeExtras ?? Infinity) : 0;
  const charged = portions.length - premium - shareFreeExtras(portions, {freeExtras: free, limits}).given.length;
  return premium * (prices?.premiumDelta ?? 0) + charged * (prices?.delta ?? 0);
};
