import type {PlainAction, Thunk} from '../types';

import {actions, set} from './actionTypes';
import {paymentMethodStorage} from './service';
import type {GuestCardDetails} from './types';

/** Selects a method, or none, and saves the choice on the device. */
export const updatePaymentMethod =
  (method: string | null = null): Thunk =>
  dispatch => {
    void paymentMethodStorage.setPaymentMethod(method);
    dispatch(set(actions.SET_PAYMENT_METHOD, method));
  };

/** Saves a method on the device without selecting it. */
export const savePaymentMethod =
  (method: string | null): Thunk =>
  () => {
    void paymentMethodStorage.setPaymentMethod(method);
  };

/** Whether the gateway is to save the card of the next payment. */
export const tokenizeCard = (save: boolean): PlainAction => set(actions.SET_TOKENIZE_CARD, save);

/** Holds a typed card until the payment starts. Null forgets it. */
export const guestCardDetails = (card: GuestCardDetails | null): PlainAction =>
  set(actions.SET_GUEST_CARD_DETAILS, card);

const setProcessingIds = (ids: number[]) => set(actions.SET_PAYMENT_PROCESSING_IDS, ids);

export const addPaymentProcessingId =
  (orderId: number): Thunk =>
  (dispatch, getState) => {
    const ids = getState().payment.paymentProcessingIds;
    if (!ids.includes(orderId)) dispatch(setProcessingIds([orderId, ...ids]));
  };

export const cleanPaymentProcessingId =
  (ended: readonly number[]): Thunk =>
  (dispatch, getState) => {
    dispatch(setProcessingIds(getState().payment.paymentProcessingIds.filter(id => !ended.includes(id))));
  };
