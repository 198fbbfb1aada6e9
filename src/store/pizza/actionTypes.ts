import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@PIZZA',
  {
    GET_INGREDIENTS: 'ingredients',
    GET_PIZZA_PRICE: 'price',
    GET_PIZZA_INGREDIENTS: 'compositions',
    GET_PIZZA_VARIANTS: 'pizzaVariants',
  },
  {
    SET_COMPOSITION_VALUES: 'compositions',
    OPEN_PIZZA: 'price',
    CHANGE_SIZE: 'compositions',
    CHANGE_CRUST: 'compositions',
    CHANGE_INGREDIENTS: 'compositions',
    RESET_VALUES: 'compositions',
    CONFIRM_INGREDIENTS: 'ingredients',
    SET_COMPOSITION_REQUEST: null,
    SET_COMBOS_VALUES: null,
  },
);
