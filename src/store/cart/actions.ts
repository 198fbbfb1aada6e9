import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState, Thunk} from '../types';

import {hasScheduleClearCart} from './expiry';
import {removeCart} from './service';

export const actions = createActionTypes(
  '@@CART',
  [
    'UPDATE_CART_PRICES',
    'GET_SUGGESTIONS',
    'GET_PROMOTED_PRODUCTS',
    'OPTIMIZE_CART_PRICES',
    'CHECK_CART_RULES',
    'OFFER_COMPLETIONS',
    'GET_SUGGESTIVE_PROMO',
    'CLEAR_SUGGESTIVE_PROMOS',
  ],
  [
    'ADD_CART_ITEM',
    'REDEEM_COUPON',
    'REMOVE_CART_ITEM',
    'REMOVE_ALL_CART_ITEM',
    'REMOVE_CART_ITEMS',
    'REPLACE_CART_ITEMS',
    'REPLACE_CART_ITEM',
    'CLEAR_VALUE',
    'SET_COUPON',
    'SET_COUPON_REDEEM_ERROR',
    'SET_CART_LOADING',
    'CLEAR_COUPON_ERROR',
    'GET_STORED_CART',
    'TOGGLE_HAS_COUPON',
    'SET_TIP',
    'SET_TIP_VALUE',
    'REMOVE_ITEMS_WITH_RULES',
    'SET_LOADING_ORDER',
    'CHANGE_PROMOTED_PRODUCT_VARIANT',
    'ADD_PROMOTED_PRODUCT',
    'SET_OPTIMIZED_CART',
    'SET_UPDATED_AT',
    'SET_ELECTRONIC_BILL_INPUT',
  ],
);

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
