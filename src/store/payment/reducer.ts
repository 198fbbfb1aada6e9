import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actionTypes';
import type {GuestCardDetails, OnlinePayment} from './types';

interface PaymentValues {
  /** A method's key, or a saved card's: the gateway's name and the card's id. */
  paymentMethod: string | null;
  /** Orders whose payment has started and not yet ended, the most recent first. */
  paymentProcessingIds: number[];
  onlinePayment: OnlinePayment | null;
  /** The card of the next gateway payment is to be saved. */
  tokenizeCard: boolean;
  guestCardDetails: GuestCardDetails | null;
}

const values: PaymentValues = {
  paymentMethod: null,
  paymentProcessingIds: [],
  onlinePayment: null,
  tokenizeCard: false,
  guestCardDetails: null,
};

const initialState = withRequests(values, ['paymentMethod', 'tokenizeCard', 'guestCardDetails']);

export default createSliceReducer(initialState, actions);
