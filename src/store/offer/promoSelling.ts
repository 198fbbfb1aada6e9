import {PROMOSELLING_STEP} from '../analytics/constants';
import {EVENTS} from '../analytics/events';
import {getPromoSellingLocation} from '../analytics/locations';
import {getItems} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import type {CartUpdate} from '../cart/updateCart';
import type {PlainAction, Thunk} from '../types';

import {actions} from './actionTypes';
import {getPriceDifference} from './helpers';
import type {SuggestedPromo} from './types';
import {set} from './values';

const setReplacedItems = (lines: CartItem[]): PlainAction => set(actions.SET_REPLACED_ITEMS, lines);

const setCurrentSelectedPromo = (promotion: SuggestedPromo): PlainAction => set(actions.SET_SELECTED_PROMO, promotion);

const clearCurrentSelectedPromo = (): PlainAction => setCurrentSelectedPromo({});

/** Stores the promotions to suggest, working out the saving of those that came without one. */
const setPromosToRender =
  (promotions: readonly SuggestedPromo[] = []): Thunk =>
  (dispatch, getState) => {
    const lines = getItems(getState());
    const shown = promotions.map(promo => ({...promo, saving: promo.saving || getPriceDifference(promo, lines)}));
    dispatch(set(actions.SET_PROMOS_TO_RENDER, shown));
  };

/** Replaces the cart with the lines that include the promotion. It counts as applied only once these have been priced. */
const addPromoSellingOfferToCart =
  (promotion: SuggestedPromo, replacedLines: CartItem[], lines: readonly CartItem[]): CartUpdate =>
  (dispatch, getState, {analytics, cart}) => {
    const {cart: before, nav} = getState();
    const page = getPromoSellingLocation(nav);
    const withPostSuccess = () => {
      dispatch(setReplacedItems(replacedLines));
      dispatch(setCurrentSelectedPromo({...promotion, displacedCode: getState().cart.coupon ? null : before.coupon}));
      dispatch(analytics.logEvent(EVENTS.PROMO_SELLING(promotion, PROMOSELLING_STEP.ADD_PROMOSELLING, page)));
    };
    return dispatch(cart.replaceCartItems(lines, {injections: {withPostSuccess}}));
  };

export default {
  setPromosToRender,
  addPromoSellingOfferToCart,
  setReplacedItems,
  setCurrentSelectedPromo,
  clearCurrentSelectedPromo,
};
