import {buildVariantName} from '../cart/names';
import type {RootState} from '../types';

import {withoutUnavailableHalves} from './compositions';
import {addAnswers, getAnsweredIngredients, withAnswers} from './missingIngredients';
import {buildPizzaForCart} from './toCartItem';
import type {CartPizza, Composition, MissingAnswer} from './types';

/** The composition at `index` as it is ordered, or as it would be with further `answers` about missing ingredients. */
export const getOrderablePizza = (
  {menu, pizza}: RootState,
  index: number,
  answers: readonly MissingAnswer[] = [],
): CartPizza | undefined => {
  const composition = pizza.compositions[index];
  if (!composition) return undefined;
  // While the base is being chosen, a half may still hold a pizza that doesn't come in it.
  const made = withoutUnavailableHalves(composition, menu.menuList);
  const optionalIngredients = addAnswers(made.optionalIngredients, answers);
  return withAnswers(buildPizzaForCart(menu.menuList, made), {...made, optionalIngredients});
};

/** The size, the crust and the ingredients that the pizza is made with. */
export const describePizza = (composition: Partial<Composition> = {}): string =>
  buildVariantName({...composition, ingredients: getAnsweredIngredients(composition)});
