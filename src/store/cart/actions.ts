import {actionsOf} from '../actionsOf';
import type {PlainAction, RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {hasScheduleClearCart} from './expiry';
import {removeCart} from './service';

export {actions};

const {set} = actionsOf<RootState['cart']>();

const setLoadingOrder = (isLoading: boolean): PlainAction => set(actions.SET_LOADING_ORDER, 'loadingOrder', isLoading);

/** An order is being prepared. */
const orderLoading = () => setLoadingOrder(true);
const orderLoaded = () => setLoadingOrder(false);

/** Unlocks the cart for pricing: an interrupted request would otherwise leave it locked for good. */
const setPricesLoadingFalse = (): PlainAction => set(actions.SET_CART_LOADING, 'pricesLoading', false);

/** Empties the cart and re-enables upselling for the next one. */
const clearCart =
  (): Thunk =>
  (dispatch, _getState, {settings}) => {
    dispatch({type: actions.CLEAR_VALUE});
    removeCart();
    dispatch(settings.showUpsellingModal());
    dispatch(settings.showCrossSelling());
  };

const setUp = (): Thunk => (dispatch, getState) => {
  if (hasScheduleClearCart(getState().cart.updatedAt)) dispatch(clearCart());
};

export default {setUp, clearCart, orderLoading, orderLoaded, setPricesLoadingFalse};
