import {actionsOf} from '../actionsOf';
import {storeChoiceSelector} from '../delivery/selectors';
import type {StoreChoice} from '../delivery/types';
import {createActionTypes} from '../slice';
import type {FetchingAction, RootState} from '../types';

import {normalizePromotions} from './normalisers';
import * as offersService from './service';
import type {RawPromotion} from './types';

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

const {fetching, set} = actionsOf<RootState['offer']>();

/** Loads the promotions of the selected store and dispatch method. */
const getPromotions = (): FetchingAction<StoreChoice, RawPromotion[]> =>
  fetching({
    type: actions.GET_PROMOTIONS,
    target: 'promotions',
    service: offersService.getPromotions,
    latest: true,
    payload: storeChoiceSelector,
    successSelector: ({data}) => normalizePromotions(data ?? []),
    injections: {
      withPostSuccess: (dispatch, _response, {offer}) => {
        const promoted = offer.promotions.filter(promotion => promotion.promoted);
        dispatch(set(actions.SET_PROMOTED_PROMOTIONS, 'promotedPromotions', promoted));
      },
    },
  });

export default {getPromotions};
