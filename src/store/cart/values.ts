import {actionsOf} from '../actionsOf';
import type {PlainAction, RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {removeCart} from './service';
import type {CartValues} from './types';

export const {fetching, merge, set, update} = actionsOf<RootState['cart']>();

export const setCoupon = (code: string | null): PlainAction => set(actions.SET_COUPON, code);

/** Another store doesn't take the code over. The price rises, and the customer has to know why. */
const clearRedeemCoupon = (): Thunk => (dispatch, getState) => {
  const {coupon, prices} = getState().cart;
  if (coupon) dispatch(merge(actions.GET_STORED_CART, {coupon: null, prices: {...prices, lostCode: coupon}}));
};

export const clearCouponError = (): PlainAction => update(actions.CLEAR_COUPON_ERROR);

const toggleCoupon = (isRead: boolean): PlainAction => set(actions.TOGGLE_HAS_COUPON, isRead);
const enableReadCoupon = () => toggleCoupon(true);
const disableReadCoupon = () => toggleCoupon(false);

const setTip = (tip: CartValues['tip']): PlainAction => set(actions.SET_TIP, tip);
const setTipValue = (value: CartValues['tipValue']): PlainAction => set(actions.SET_TIP_VALUE, value);

/** What the customer has decided at the checkout stays with the cart until the order is paid, also if the app is closed. */
const decide =
  (...decisions: PlainAction[]): Thunk =>
  (dispatch, _getState, {cart}) => {
    decisions.forEach(dispatch);
    dispatch(cart.saveCart(true));
  };

const setElectronicBillInput = (taxNumber: string | null): Thunk =>
  decide(set(actions.SET_ELECTRONIC_BILL_INPUT, taxNumber));

/** Without an electronic bill, the order carries no tax number. */
const setElectronicBillRequired = (isRequired: boolean): Thunk =>
  decide(
    set(actions.SET_ELECTRONIC_BILL_REQUIRED, isRequired),
    ...(isRequired ? [] : [set(actions.SET_ELECTRONIC_BILL_INPUT, '')]),
  );

const setFreeGarlicSauces = (areWanted: boolean): Thunk => decide(set(actions.SET_FREE_GARLIC_SAUCES, areWanted));

const setLoadingOrder = (isLoading: boolean): PlainAction => set(actions.SET_LOADING_ORDER, isLoading);

/** An order is being prepared. */
const orderLoading = () => setLoadingOrder(true);
const orderLoaded = () => setLoadingOrder(false);

/** Empties the cart, frees its rewards' points unless an order has spent them, and re-enables upselling. */
export const clearCart =
  (): Thunk =>
  (dispatch, getState, {cart, loyalties, settings}) => {
    const {pointsSpent} = getState().cart.prices;
    dispatch({type: actions.CLEAR_VALUE});
    if (pointsSpent > 0) dispatch(loyalties.reestablishUnconfirmedPoints());
    if (getState().cart.slot) dispatch(cart.saveCart(true));
    else void removeCart();
    dispatch(settings.showUpsellingModal());
    dispatch(settings.showCrossSelling());
  };

export default {
  setCouponFromQrCode: setCoupon,
  clearRedeemCoupon,
  clearCouponError,
  enableReadCoupon,
  disableReadCoupon,
  setTip,
  setTipValue,
  setElectronicBillInput,
  setElectronicBillRequired,
  setFreeGarlicSauces,
  orderLoading,
  orderLoaded,
  clearCart,
};
