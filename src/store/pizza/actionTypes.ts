import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@PIZZA',
  ['GET_INGREDIENTS', 'GET_PIZZA_PRICE', 'GET_PIZZA_INGREDIENTS', 'GET_PIZZA_VARIANTS'],
  [
    'SET_COMPOSITION_VALUES',
    'OPEN_PIZZA',
    'CHANGE_SIZE',
    'CHANGE_CRUST',
    'CHANGE_INGREDIENTS',
    'RESET_VALUES',
    'CONFIRM_INGREDIENTS',
    'SET_COMPOSITION_REQUEST',
    'SET_COMBOS_VALUES',
  ],
);
