import {sides} from '@/utils/products';

import {strings} from '../../texts';
import type {PizzaDetailProps} from '../PizzaDetail/types';

const half = {isPizzaByHalves: true, withIngredients: true, withSpecialtySelector: true};

/** What the pizza detail shows for the base and for each half. */
export const CUSTOM_PIZZA_STEPS: readonly PizzaDetailProps[] = [
  {isPizzaByHalves: true, side: sides.ALL, buttonLabel: strings.NEXT_STEP(), hideIngredients: true},
  {...half, side: sides.LEFT, buttonLabel: strings.NEXT_STEP()},
  {...half, side: sides.RIGHT, buttonLabel: strings.ADD_TO_CART()},
];

export const STEP_MAX_INDEX = CUSTOM_PIZZA_STEPS.length - 1;
