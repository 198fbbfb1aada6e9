import {fetching} from '../fetching';
import {createActionTypes} from '../slice';
import type {Thunk} from '../types';

import {normalizePromotions} from './normalisers';
import * as offersService from './service';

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

/** Loads the promotions of the selected store and dispatch method. */
const getPromotions = (): Thunk<Promise<unknown>> => (dispatch, getState) =>
  dispatch(
    fetching({
      type: actions.GET_PROMOTIONS,
      target: 'promotions',
      service: offersService.getPromotions,
      payload: ({delivery}) => ({storeId: delivery.selectedStore?.id, dispatchMethod: delivery.deliveryType}),
      successSelector: ({data}) => normalizePromotions(data ?? []),
      injections: {
        withPostSuccess: () => {
          const promoted = getState().offer.promotions.filter(promotion => promotion.promoted);
          dispatch({type: actions.SET_PROMOTED_PROMOTIONS, target: 'promotedPromotions', payload: promoted});
        },
      },
    }),
  );

export default {getPromotions};
