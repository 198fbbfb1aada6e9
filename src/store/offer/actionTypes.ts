import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@OFFER',
  {
    GET_OFFER_BY_ID: 'currentOffer',
    GET_PROMOTIONS: 'promotions',
    GET_OFFER_PRICE: 'price',
    GET_CURRENT_PRODUCT_PRICE: 'currentProductPrice',
  },
  {
    ADD_CURRENT_STEP_ITEM: 'selectedOfferItems',
    ADD_CURRENT_STEP_PIZZA: 'selectedOfferItems',
    CLEAR_TARGET: null,
    CONFIRM_PROMOTIONS: 'promotions',
    CHANGE_PROMOTION_VARIANT: 'promotions',
    OFFER_LOADED: 'currentOffer',
    CLEAN_CURRENT_STEP: 'selectedOfferItems',
    SET_DECLINED_STEPS: 'declinedSteps',
    SET_REPLACED_ITEMS: 'replacedItems',
    SET_SELECTED_PROMO: 'selectedPromo',
    SET_PROMOS_TO_RENDER: 'promosToRender',
  },
);
