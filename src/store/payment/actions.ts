import {createActionTypes} from '../slice';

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

export default {};
