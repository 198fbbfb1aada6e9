import {strings as home} from '@/config/texts/home';
import {hasValidScheduledTime, type ScheduledDelivery} from '@/utils/addresses';
import {API_ERROR_CODES, CART_ERRORS, COUPON_ERRORS, getErrorMessage, getResponseError} from '@/utils/errors';
import {camelKeys} from '@/utils/keys';

import {EVENTS} from '../analytics/events';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailure, showFailureMessage} from '../failure';
import {isStaleResponse} from '../fetching';
import {changesPaidLine} from '../payment/openPayments';
import type {ApiResponse, Thunk} from '../types';

import {actions} from './actionTypes';
import {itemsToCartItems} from './conversions';
import {getCartItem} from './identity';
import {applyEdit, type CartEdit, getEditedItem} from './listOperations';
import {type EditOptions, isCartLocked, priceLines} from './pricing';
import {getItems} from './selectors';
import {setCart} from './service';
import type {CartItem, Prices} from './types';
import {clearCart, clearCouponError, set, setCoupon} from './values';

/** Resolves to whether the edit was priced and is now in the cart. */
export type CartUpdate = Thunk<Promise<boolean>>;

/**
 * Saves the cart for the next start. Without a customer only their own edits do: after a sign-out, the former customer's
 * cart stays in memory, but no longer on the device.
 */
export const saveCart =
  (isOwnEdit = false): Thunk =>
  (_dispatch, getState) => {
    const {auth, cart} = getState();
    if (auth.currentUser || isOwnEdit) void setCart(cart);
  };

/** Sets when the order is wanted; without a slot, as soon as possible. */
export const schedule =
  (slot?: ScheduledDelivery | null): Thunk =>
  (dispatch, _getState, {delivery}) => {
    dispatch(set(actions.SET_SLOT, hasValidScheduledTime(slot) ? slot : null));
    // An address screen that opens next begins with it.
    dispatch(delivery.setSlot(slot));
    dispatch(saveCart(true));
  };

/** However rewards enter or leave the cart, what is left to spend changes. */
const followPoints =
  (before: Prices): Thunk =>
  (dispatch, getState, {loyalties}) => {
    if (getState().cart.prices.pointsSpent !== before.pointsSpent) dispatch(loyalties.reestablishUnconfirmedPoints());
  };

const logUpsell =
  (edit: CartEdit): Thunk =>
  (dispatch, getState, {analytics}) => {
    const menuableId = getEditedItem(edit)?.menuableId;
    const line = getItems(getState()).find(candidate => (candidate.menuableId ?? undefined) === menuableId);
    if (line?.upsellingVariant && !line.upsellingVariantUndo) dispatch(analytics.logEvent(EVENTS.UPSELLING_SHOW(line)));
  };

/** Drops the refused code and prices the same edit without it. The error is shown beside the code, not in a dialog. */
const handleCouponError =
  (response: ApiResponse, edit: CartEdit, options: EditOptions): CartUpdate =>
  dispatch => {
    dispatch(setCoupon(null));
    const retry = dispatch(updateCart(edit, options));
    dispatch(set(actions.SET_COUPON_REDEEM_ERROR, camelKeys(getResponseError(response))));
    return retry;
  };

const findDroppedLine = (edit: CartEdit, lines: readonly CartItem[]) => {
  const kept = applyEdit(edit, lines);
  return lines.find(line => !getCartItem(line, kept));
};

/** Once a line has been deleted, a replacement would bring it back or hit the wrong position. */
const retryWithoutRules =
  (refused: CartEdit, options: EditOptions, lineCount: number): CartUpdate =>
  async (dispatch, getState) => {
    const isReplacement = refused.type === actions.REPLACE_CART_ITEM || refused.type === actions.REPLACE_CART_ITEMS;
    if (isReplacement && getItems(getState()).length !== lineCount) {
      dispatch(showFailureMessage(home.E9999()));
      return false;
    }
    return dispatch(updateCart({type: actions.REMOVE_ITEMS_WITH_RULES, refused}, options));
  };

/** Explains that the edit loses a special price. Once the dialog is closed, the edit is made at the usual price. */
const explainBrokenRule =
  (response: ApiResponse, refused: CartEdit, options: EditOptions): Thunk =>
  (dispatch, getState, {dialog}) => {
    const error = getResponseError(response);
    const lines = getItems(getState());
    const item = getEditedItem(refused) ?? findDroppedLine(refused, lines);
    const message = getErrorMessage(item ? {...error, metadata: {...item}} : error);
    const undoRule = () => void dispatch(queueEdit(retryWithoutRules(refused, options, lines.length)));
    dispatch(dialog.showDialog(getDialog(dialogNames.DELETE_ITEM_WITH_RULES)(message, undoRule)));
  };

/** An edit that is refused although it has no code or no rule left isn't sent again, or it would be for ever. */
const handleFailure =
  (response: ApiResponse, edit: CartEdit, options: EditOptions): CartUpdate =>
  async (dispatch, getState, {order}) => {
    const {description = ''} = getResponseError(response);
    if (COUPON_ERRORS.includes(description) && getState().cart.coupon) {
      return dispatch(handleCouponError(response, edit, options));
    }

    if (typeof options.isQuiet === 'function' ? options.isQuiet() : options.isQuiet) return false;

    const breaksRule = CART_ERRORS.includes(description) && edit.type !== actions.REMOVE_ITEMS_WITH_RULES;
    const lines = applyEdit(edit, getItems(getState()));
    dispatch(breaksRule ? explainBrokenRule(response, edit, options) : showFailure(response, lines));
    // The menu must stop selling what has just sold out.
    if (description === API_ERROR_CODES.e1011) void dispatch(order.reloadMenuAndValidateCart());
    dispatch(saveCart());
    return false;
  };

const makeEdit =
  (edit: CartEdit, options: EditOptions): CartUpdate =>
  async (dispatch, getState, {dialog}) => {
    const state = getState();
    // The refusal of a code was for the cart as it was.
    dispatch(clearCouponError());
    const lines = applyEdit(edit, itemsToCartItems(getItems(state), false));
    if (changesPaidLine(getItems(state), lines)) {
      dispatch(dialog.showDialog(getDialog(dialogNames.PAYMENT_CHECK)));
      return false;
    }
    const response = await dispatch(priceLines(lines, options));
    if (isStaleResponse(response)) return false;
    if (!response.ok) return dispatch(handleFailure(response, edit, options));

    dispatch(followPoints(state.cart.prices));
    dispatch(lines.length ? saveCart(!options.isQuiet) : clearCart());
    if (!options.isQuiet) dispatch(logUpsell(edit));
    return true;
  };

let lastEdit: Promise<boolean> | undefined;

/**
 * Every change to the cart's lines goes through here. It takes effect only once the back end has priced the new lines;
 * one made while another is being priced is dropped.
 */
export const updateCart =
  (edit: CartEdit, options: EditOptions = {}): CartUpdate =>
  async (dispatch, getState) => {
    dispatch(set(actions.SET_UPDATED_AT, new Date()));
    if (isCartLocked(getState())) return false;
    lastEdit = dispatch(makeEdit(edit, options));
    return lastEdit;
  };

/** Resolves once no edit is being priced, so that the lines can be read and replaced without losing one. */
export const waitForEdits = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const awaited = lastEdit;
  if (getState().cart.pricesLoading) {
    await awaited?.catch(() => false);
    // An edit that was queued later resumes next. Let it start, so that it is waited for too.
    await Promise.resolve();
  }
  if (lastEdit !== awaited) await dispatch(waitForEdits());
};

/** Makes the edit as soon as the cart is free. Of several that wait, the first to resume takes the cart again. */
export const queueEdit =
  (edit: CartUpdate): CartUpdate =>
  async (dispatch, getState) => {
    let awaited;
    while (getState().cart.pricesLoading && awaited !== lastEdit) {
      awaited = lastEdit;
      await awaited?.catch(() => false);
    }
    return dispatch(edit);
  };
