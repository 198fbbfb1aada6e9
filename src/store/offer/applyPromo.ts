import {createSelector} from 'reselect';

import {isEmptyObject} from '@/utils/records';

import {PROMOSELLING_STEP} from '../analytics/constants';
import {EVENTS} from '../analytics/events';
import {getPromoSellingLocation} from '../analytics/locations';
import {itemsToCartItems} from '../cart/conversions';
import {getItems} from '../cart/selectors';
import type {CartUpdate} from '../cart/updateCart';
import type {RootState, Thunk} from '../types';

import {itemsToKeepOnCart, mergePromos, selectPromo} from './promoLines';
import promoSelling from './promoSelling';
import type {SuggestedPromo} from './types';

export const appliedPromoSelector = ({offer: {selectedPromo}}: RootState): SuggestedPromo | undefined =>
  Array.isArray(selectedPromo) || isEmptyObject(selectedPromo) ? undefined : selectedPromo;

const getLines = (state: RootState) => itemsToCartItems(getItems(state), false);

/** While a request runs and after a failed one, the suggestions are those of an earlier cart, so some may no longer fit. */
const getFittingPromos = createSelector([({cart}: RootState) => cart.suggestivePromo, getItems], (promotions, lines) =>
  promotions.filter(promotion => selectPromo(promotion, lines)),
);

/** Whether the cart review has a promotion to add. */
export const hasPromoToAddSelector = (state: RootState): boolean =>
  !appliedPromoSelector(state) && getFittingPromos(state).length > 0;

export const preparePromos = (): Thunk => (dispatch, getState) =>
  dispatch(promoSelling.setPromosToRender(mergePromos(appliedPromoSelector(getState()), getFittingPromos(getState()))));

export const logView =
  (): Thunk =>
  (dispatch, getState, {analytics}) => {
    const state = getState();
    const [first] = state.offer.promosToRender;
    if (!first || state.cart.suggestivePromoLoading || appliedPromoSelector(state)) return;
    const page = getPromoSellingLocation(state.nav);
    dispatch(analytics.logEvent(EVENTS.PROMO_SELLING(first, PROMOSELLING_STEP.VIEW_PROMOSELLING, page)));
  };

export const applyPromo =
  (promotion: SuggestedPromo): CartUpdate =>
  async (dispatch, getState) => {
    const chosen = selectPromo(promotion, getLines(getState()));
    return chosen
      ? dispatch(promoSelling.addPromoSellingOfferToCart(chosen.selection, chosen.replaced, chosen.lines))
      : false;
  };

/** The promotion stays applied until the cart has been priced without it. Then the code that it displaced returns. */
export const undoPromo =
  (): CartUpdate =>
  async (dispatch, getState, {cart}) => {
    const state = getState();
    const applied = appliedPromoSelector(state);
    if (!applied) return false;
    const lines = itemsToKeepOnCart(applied, getLines(state), state.offer.replacedItems);
    const withPostSuccess = () => {
      dispatch(promoSelling.clearCurrentSelectedPromo());
      dispatch(promoSelling.setReplacedItems([]));
    };
    const isUndone = await dispatch(cart.replaceCartItems(lines, {injections: {withPostSuccess}}));
    const {displacedCode} = applied;
    if (isUndone && displacedCode && !getState().cart.coupon) await dispatch(cart.redeemCoupon(displacedCode));
    return isUndone;
  };
