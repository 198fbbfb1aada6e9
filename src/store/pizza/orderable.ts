import type {RootState} from '../types';

import {withoutUnavailableHalves} from './compositions';
import {COMPOSITION_ID} from './constants';
import {toOrderablePizza} from './missingIngredients';
import {buildPizzaForCart} from './toCartItem';
import type {CartPizza} from './types';

/** The composition at `index` as it is priced and ordered, missing ingredients and their replacement included. */
export const getOrderablePizza = ({menu, pizza}: RootState, index: number): CartPizza | undefined => {
  const composition = pizza.compositions[index];
  if (!composition) return undefined;
  const {optionalIngredient} = index === COMPOSITION_ID ? pizza : composition;
  // While the base is being chosen, a half may still hold a pizza that doesn't come in it.
  const item = buildPizzaForCart(menu.menuList, withoutUnavailableHalves(composition, menu.menuList));
  return toOrderablePizza(item, composition.defaultIngredients, optionalIngredient);
};
