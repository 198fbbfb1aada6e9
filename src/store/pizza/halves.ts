import {findVariantBySizeAndCrust} from '@/utils/products';

import {getOfferedVariants} from '../menu/sections';
import type {MenuItem} from '../menu/types';

import {deleteIngredientsBySide} from './ingredients';
import {getBasePizzaById} from './lookups';
import type {Composition} from './types';

export type HalfSide = 'left' | 'right';

/** The pizza's variant in the size and crust of the composition. */
export const getVariantForBase = (pizza: MenuItem, {size, crust}: Pick<Composition, 'size' | 'crust'>) =>
  findVariantBySizeAndCrust(getOfferedVariants(pizza), size?.[0]?.option, crust?.[0]?.option);

const emptyHalf = (composition: Composition, side: HalfSide): Composition => ({
  ...composition,
  [`${side}HalfId`]: null,
  ingredients: deleteIngredientsBySide(composition.ingredients, side),
  defaultIngredients: {...composition.defaultIngredients, [side]: []},
  selectedIngredients: composition.selectedIngredients?.filter(extra => extra.side !== side),
});

/** Empties each half whose pizza doesn't come in the composition's size and crust. */
export const withoutUnfitHalves = (composition: Composition, menuList: readonly MenuItem[]): Composition =>
  (['left', 'right'] as const).reduce((result, side) => {
    const id = result[`${side}HalfId`];
    const pizza = getBasePizzaById(menuList, id);
    return !id || (pizza && getVariantForBase(pizza, result)) ? result : emptyHalf(result, side);
  }, composition);
