import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@OFFER',
  ['GET_OFFER_BY_ID', 'GET_PROMOTIONS', 'GET_OFFER_PRICE', 'GET_CURRENT_PRODUCT_PRICE'],
  [
    'ADD_CURRENT_STEP_ITEM',
    'ADD_CURRENT_STEP_PIZZA',
    'CLEAR_TARGET',
    'CONFIRM_PROMOTIONS',
    'CHANGE_PROMOTION_VARIANT',
    'OFFER_LOADED',
    'CLEAN_CURRENT_STEP',
    'SET_REPLACED_ITEMS',
    'SET_SELECTED_PROMO',
    'SET_PROMOS_TO_RENDER',
    'SET_PROMOTED_PROMOTIONS',
  ],
);

export default {};
