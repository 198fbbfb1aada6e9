import {hasValidAddress} from '@/utils/addresses';
import {compareTwoObjects} from '@/utils/records';

import {EVENTS} from '../analytics/events';
import {findRouteByName, getScreenKey, isOnNewScreen, isShown} from '../nav/model';
import {choosePaymentMethod} from '../payment/methods';
import {couponMethodSelector, isPayableWith} from '../payment/selection';
import type {RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {menuItemToCartItem} from './conversions';
import {arePricesRecent} from './expiry';
import {isAddedFromCrossSelling} from './helpers';
import {type EditOptions, getPricingTerms, isCartLocked} from './pricing';
import {reopenReview} from './reopenReview';
import {getItems} from './selectors';
import {addPromotedProduct} from './suggestions';
import type {CartItem, Sellable} from './types';
import {type CartUpdate, queueEdit, saveCart, updateCart, waitForEdits} from './updateCart';
import {clearCart, clearCouponError, setCoupon} from './values';

/** Closes the product's screen, or asks for an address if there is none. Leaving without one empties the cart. */
const leaveProduct =
  (atPress: RootState): Thunk =>
  (dispatch, getState, {nav}) => {
    if (!hasValidAddress(getState().auth.activeAddress)) {
      dispatch(nav.navigate('EditAddress', {showCloseButton: true, onCloseButton: () => dispatch(clearCart())}));
      return;
    }
    if (!isOnNewScreen(atPress.nav, getState().nav)) dispatch(nav.popToTop());
  };

interface ReturnOptions {
  /** Runs in place of the return. */
  onReplaced?: () => void;
  /** The menu shows for a moment before the cart review opens over it. */
  isDelayed?: boolean;
}

/** Goes from a changed line back to the cart review or the checkout, unless the customer has left meanwhile. */
const returnToCart =
  (atPress: RootState, {onReplaced, isDelayed}: ReturnOptions = {}): Thunk =>
  (dispatch, getState, {nav}) => {
    if (!isShown(getState().nav, getScreenKey(atPress.nav))) return;
    if (onReplaced) {
      onReplaced();
    } else if (atPress.order.orderRoute === 'Cart') {
      dispatch(nav.navigate('Cart'));
    } else {
      // A pizza's card lies over the review, which then only has to show again as it was.
      if (!findRouteByName(getState().nav, 'CheckOrder')) dispatch(nav.navigate('Menu'));
      dispatch(reopenReview({isDelayed}));
    }
  };

/** Adds a product from the menu or the cross-selling list, and moves on once it is priced. */
const addItemToCart =
  (product: Sellable, options: EditOptions = {}, quantity?: number): CartUpdate =>
  (dispatch, getState) => {
    const state = getState();
    const item = menuItemToCartItem(product);
    const staysOnScreen = isAddedFromCrossSelling(product) && hasValidAddress(state.auth.activeAddress);
    const withPostSuccess = () =>
      staysOnScreen ? dispatch(addPromotedProduct(product.id)) : dispatch(leaveProduct(state));
    return dispatch(
      updateCart(
        {type: actions.ADD_CART_ITEM, item, quantity: product.quantity || quantity},
        {
          injections: {...options.injections, withPostSuccess},
          typeProduct: product.typeProduct ?? 'menu',
          itemCategory: product.category,
        },
      ),
    );
  };

/** Adds one unit of a line. */
const addCartItem = (line: CartItem, options: EditOptions = {}): CartUpdate =>
  updateCart(
    {type: actions.ADD_CART_ITEM, item: line},
    {...options, typeProduct: line.typeProduct ?? 'cart', itemCategory: line.category},
  );

/** Puts the line in place of the one at `index`. Without a quantity it keeps that one's. */
const replaceCartItem = (line: CartItem, options: EditOptions, index: number): CartUpdate =>
  updateCart({type: actions.REPLACE_CART_ITEM, item: line, index, quantity: line.quantity}, options);

const replaceCartItems = (items: readonly CartItem[], options?: EditOptions): CartUpdate =>
  updateCart({type: actions.REPLACE_CART_ITEMS, items}, options);

/** Another store, method, customer or code than the prices were made for, whichever flow has changed it. */
const hasFormerPrices = (state: RootState): boolean => {
  const {pricedFor} = state.cart.prices;
  return pricedFor !== undefined && !compareTwoObjects(pricedFor, getPricingTerms(state, getItems(state)));
};

interface RefreshOptions extends Pick<EditOptions, 'isQuiet'> {
  /** Also if the prices are recent. */
  always?: boolean;
}

/**
 * Prices the cart again if it was restored from the device, has been left for a while or was priced for something else:
 * an order is charged at the back end's current prices. Resolves to whether the cart now has them.
 */
const refreshPrices = ({always = false, isQuiet}: RefreshOptions = {}): CartUpdate =>
  queueEdit(async (dispatch, getState) => {
    const state = getState();
    const lines = getItems(state);
    const isPayable = isPayableWith(state, couponMethodSelector(state));
    const isCurrent = !always && isPayable && arePricesRecent(state.cart.pricedAt) && !hasFormerPrices(state);
    return lines.length === 0 || isCurrent || dispatch(replaceCartItems(lines, {isQuiet}));
  });

const removalTypes = {removeCartItem: actions.REMOVE_CART_ITEM, removeAllCartItem: actions.REMOVE_ALL_CART_ITEM};

const remove =
  (item: CartItem, mode: keyof typeof removalTypes): CartUpdate =>
  (dispatch, _getState, {analytics}) => {
    const withPostSuccess = () => dispatch(analytics.logEvent(EVENTS.REMOVE_FROM_CART(item, mode)));
    return dispatch(updateCart({type: removalTypes[mode], item}, {typeProduct: 'cart', injections: {withPostSuccess}}));
  };

/** Takes one unit off a line. */
const removeCartItem = (line: CartItem): CartUpdate => remove(line, 'removeCartItem');

const removeAllCartItem = (line: CartItem): CartUpdate => remove(line, 'removeAllCartItem');

const selectCouponPaymentMethod =
  (): Thunk =>
  (dispatch, getState, {payment}) => {
    const state = getState();
    const required = couponMethodSelector(state);
    if (!required || state.payment.paymentMethod?.includes(required)) return;
    const accepted = state.delivery.selectedStore?.paymentMethods ?? [];
    dispatch(payment.updatePaymentMethod(choosePaymentMethod(state.auth.cards, accepted, required)));
  };

/** An edit that is being priced is sent again with the new code, so there is only its response to wait for. */
const priceWithNewCode = (): CartUpdate => async (dispatch, getState) => {
  const state = getState();
  if (!isCartLocked(state)) return dispatch(replaceCartItems(getItems(state)));
  await dispatch(waitForEdits());
  return getState().cart.prices !== state.cart.prices;
};

/** Prices the cart with this coupon or gift card. An empty code takes the current one off. */
const redeemCoupon =
  (code: string): CartUpdate =>
  async (dispatch, getState) => {
    dispatch(setCoupon(code));
    dispatch(clearCouponError());
    const isPriced = await dispatch(priceWithNewCode());
    if (isPriced) dispatch(selectCouponPaymentMethod());

    // The prices shown are still those of the former code, and the order must be placed with the same one.
    const {coupon, prices, pricesLoading} = getState().cart;
    if (!isPriced && !pricesLoading && coupon === code) {
      dispatch(setCoupon(prices.pricedFor?.code ?? null));
      dispatch(saveCart());
    }
    return isPriced;
  };

export default {
  addItemToCart,
  addCartItem,
  replaceCartItem,
  replaceCartItems,
  refreshPrices,
  removeCartItem,
  removeAllCartItem,
  redeemCoupon,
  leaveProduct,
  returnToCart,
};
