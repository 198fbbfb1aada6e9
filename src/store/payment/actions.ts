import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState, Thunk} from '../types';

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

const {set} = actionsOf<RootState['payment']>();

/** Selects a method, or none, and saves the choice on the device. */
const updatePaymentMethod =
  (method: string | null = null): Thunk =>
  dispatch => {
    paymentMethodStorage.setPaymentMethod(method);
    dispatch(set(actions.SET_PAYMENT_METHOD, 'paymentMethod', method));
  };

/** Saves a method on the device without selecting it. */
const savePaymentMethod =
  (method: string | null): Thunk =>
  () => {
    paymentMethodStorage.setPaymentMethod(method);
  };

/** Whether the gateway is to save the card of the next payment. */
const tokenizeCard = (save: boolean): PlainAction => set(actions.SET_TOKENIZE_CARD, 'tokenizeCard', save);

const guestCardDetails = (card: GuestCardDetails): PlainAction =>
  set(actions.SET_GUEST_CARD_DETAILS, 'guestCardDetails', card);

const cleanPaymentProcessingId = (): PlainAction => set(actions.SET_PAYMENT_PROCESSING_IDS, 'paymentProcessingIds', []);

export default {updatePaymentMethod, savePaymentMethod, tokenizeCard, guestCardDetails, cleanPaymentProcessingId};
