import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {RootState} from '../types';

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

export const {fetching, set} = actionsOf<RootState['payment']>();
