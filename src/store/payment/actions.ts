import {createActionTypes} from '../slice';
import type {PlainAction, Thunk} from '../types';

import {paymentMethodStorage} from './service';
import type {GuestCardDetails} from './types';

export const actions = createActionTypes(
  '@@PAYMENT',
  ['SET_ONLINE_PAYMENT'],
  [
    'SET_PAYMENT_METHOD',
    'SET_PAYMENT_PROCESSING_IDS',
    'SET_TOKENIZE_CARD',
    'SET_GUEST_CARD_DETAILS',
    'INIT_ONLINE_PAYMENT',
    'LOG_SUCCESSFUL_PAYMENT',
  ],
);

/** Selects a method, or none, and saves the choice on the device. */
const updatePaymentMethod =
  (method: string | null = null): Thunk =>
  dispatch => {
    paymentMethodStorage.setPaymentMethod(method);
    dispatch({type: actions.SET_PAYMENT_METHOD, target: 'paymentMethod', payload: method});
  };

/** Saves a method on the device without selecting it. */
const savePaymentMethod =
  (method: string | null): Thunk =>
  () => {
    paymentMethodStorage.setPaymentMethod(method);
  };

/** Whether the gateway is to save the card of the next payment. */
const tokenizeCard = (save: boolean): PlainAction => ({
  type: actions.SET_TOKENIZE_CARD,
  target: 'tokenizeCard',
  payload: save,
});

const guestCardDetails = (card: GuestCardDetails): PlainAction => ({
  type: actions.SET_GUEST_CARD_DETAILS,
  target: 'guestCardDetails',
  payload: card,
});

const cleanPaymentProcessingId = (): PlainAction => ({
  type: actions.SET_PAYMENT_PROCESSING_IDS,
  target: 'paymentProcessingIds',
  payload: [],
});

export default {updatePaymentMethod, savePaymentMethod, tokenizeCard, guestCardDetails, cleanPaymentProcessingId};
