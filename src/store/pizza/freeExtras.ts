import {ingredientCategories} from './constants';
import {findById, getTotalQuantityByCategory, isHalfPizza, isPaidExtra} from './ingredients';
import type {Composition, Ingredient, PizzaSide} from './types';

export interface Allowance {
  /** How many portions are free. */
  freeExtras: number;
  /** How many of them may come from a category; 0 is no limit. */
  limits?: Partial<Record<string, number>> | null;
}

/**
 * Hands out the free portions to the extras, in their order. Each half has the full allowance, and a portion on the
 * whole pizza takes from both.
 */
export const shareFreeExtras = (extras: readonly Ingredient[], {freeExtras, limits}: Allowance) => {
  const given: Ingredient[] = [];

  const hasFreePortion = (category = '', side: PizzaSide = 'all') =>
    category !== ingredientCategories.PREMIUM &&
    (isHalfPizza(side) ? [side] : ['left', 'right']).every(half => {
      const taken = given.filter(portion => portion.side === half || !isHalfPizza(portion.side));
      return (
        taken.length < freeExtras && getTotalQuantityByCategory(taken, category) < (limits?.[category] || Infinity)
      );
    });

  for (const extra of extras) {
    for (let portion = 0; portion < (extra.quantity ?? 1); portion++) {
      if (hasFreePortion(extra.category, extra.side)) given.push({...extra, quantity: 1});
    }
  }
  return {given, hasFreePortion};
};

/** The priced ingredients that the customer has added to the recipe, in the order in which they become free. */
export const getAddedExtras = ({ingredients, defaultIngredients, selectedIngredients = []}: Partial<Composition>) => {
  const isInRecipe = ({id, side = 'all'}: Ingredient) =>
    findById(defaultIngredients?.[side] ?? defaultIngredients?.all, id);
  const getRank = (extra: Ingredient) => {
    const rank = selectedIngredients.findIndex(({id, side}) => id === extra.id && side === extra.side);
    return rank < 0 ? selectedIngredients.length : rank;
  };
  return Object.values(ingredients ?? {})
    .flat()
    .filter(entry => isPaidExtra(entry) && !isInRecipe(entry))
    .sort((one, other) => getRank(one) - getRank(other));
};
