import {buildVariantName} from '../cart/names';
import type {RootState} from '../types';

import {withoutUnavailableHalves} from './compositions';
import {getAnsweredIngredients, withAnswers} from './missingIngredients';
import {buildPizzaForCart} from './toCartItem';
import type {CartPizza, Composition} from './types';

/** The composition at `index` as it is ordered, by default with the answers that the customer has given so far. */
export const getOrderablePizza = (
  {menu, pizza}: RootState,
  index: number,
  optionalIngredients = pizza.compositions[index]?.optionalIngredients,
): CartPizza | undefined => {
  const composition = pizza.compositions[index];
  if (!composition) return undefined;
  // While the base is being chosen, a half may still hold a pizza that doesn't come in it.
  const made = withoutUnavailableHalves(composition, menu.menuList);
  return withAnswers(buildPizzaForCart(menu.menuList, made), {...made, optionalIngredients});
};

/** The size, the crust and the ingredients that the pizza is made with. */
export const describePizza = (composition: Partial<Composition> = {}): string =>
  buildVariantName({...composition, ingredients: getAnsweredIngredients(composition)});
