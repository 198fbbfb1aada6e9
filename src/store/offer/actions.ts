import {getPromotedPromotions} from '@/utils/products';

import {actionsOf} from '../actionsOf';
import {storeChoiceSelector} from '../delivery/selectors';
import type {StoreChoice} from '../delivery/types';
import {isForFormerMenu} from '../menu/selectors';
import {createActionTypes} from '../slice';
import type {FetchingAction, PlainAction, RootState, Thunk} from '../types';

import {normalizePromotions} from './normalisers';
import * as offersService from './service';
import type {Promotion, RawPromotion} from './types';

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

const {fetching, set, update} = actionsOf<RootState['offer']>();

const replacePromotions = (promotions: Promotion[]): PlainAction =>
  set(actions.CONFIRM_PROMOTIONS, 'promotions', promotions);

const replacePromotedPromotions = (promotions: Promotion[]): PlainAction =>
  set(actions.SET_PROMOTED_PROMOTIONS, 'promotedPromotions', promotions);

/** Loads the promotions of the selected store and dispatch method. */
const getPromotions = (): FetchingAction<StoreChoice, RawPromotion[]> =>
  fetching({
    type: actions.GET_PROMOTIONS,
    target: 'promotions',
    service: offersService.getPromotions,
    latest: true,
    isStale: isForFormerMenu,
    payload: storeChoiceSelector,
    successSelector: ({data}) => normalizePromotions(data ?? []),
    injections: {
      withPostSuccess: (dispatch, _response, {offer}) =>
        dispatch(replacePromotedPromotions(getPromotedPromotions(offer.promotions))),
    },
  });

/** Discards the offer being filled and what was chosen for it. */
const clearOffers = (): Thunk => dispatch => {
  dispatch(update(actions.CLEAR_TARGET, 'currentOffer'));
  dispatch(update(actions.CLEAR_TARGET, 'selectedOfferItems'));
};

export default {getPromotions, replacePromotions, replacePromotedPromotions, clearOffers};
