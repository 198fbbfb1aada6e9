import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {RootState} from '../types';

export const actions = createActionTypes(
  '@@PAYMENT',
  {
    SET_ONLINE_PAYMENT: 'onlinePayment',
  },
  {
    SET_PAYMENT_METHOD: 'paymentMethod',
    SET_PAYMENT_PROCESSING_IDS: 'paymentProcessingIds',
    SET_TOKENIZE_CARD: 'tokenizeCard',
    SET_GUEST_CARD_DETAILS: 'guestCardDetails',
    INIT_ONLINE_PAYMENT: 'onlinePayment',
    LOG_SUCCESSFUL_PAYMENT: null,
  },
);

export const {fetching, set} = actionsOf<RootState['payment']>();
