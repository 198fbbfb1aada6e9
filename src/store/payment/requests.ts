import {camelKeys, type SnakeKeys} from '@/utils/keys';
import {isRecord} from '@/utils/records';

import type {ApiResponse, Thunk} from '../types';

import {actions, fetching} from './actionTypes';
import {findPayment} from './openPayments';
import type {PaymentAttempt, OnlinePayment} from './types';

export type PaymentResponse = ApiResponse<SnakeKeys<OnlinePayment>>;
export type PaymentRequest = () => Promise<PaymentResponse>;

/** Sends a payment request and stores its result in `onlinePayment`. A job that hasn't finished is a failure. */
export const sendPayment =
  (attempt: PaymentAttempt, request: PaymentRequest): Thunk<Promise<PaymentResponse>> =>
  async dispatch => {
    // Kept apart, because it still matters whether the order was paid when a sign-out has made the response stale.
    let response = {ok: false, problem: 'CANCEL_ERROR'} as PaymentResponse;
    await dispatch(
      fetching({
        type: actions.SET_ONLINE_PAYMENT,
        service: async () => (attempt.hasSessionChanged() ? response : (response = await request())),
        // The order may have shown its outcome before the request did.
        isStale: () => attempt.hasSessionChanged() || findPayment(attempt.orderId) !== attempt,
        successSelector: ({data}) => (data ? camelKeys(data) : null),
        injections: {withFlowDetermination: ({ok, data}) => ok && isRecord(data)},
      }),
    );
    return response;
  };

/** What the gateway needs the app to do next. */
export const getPayment = ({ok, data}: PaymentResponse): OnlinePayment | undefined =>
  ok && data ? camelKeys(data) : undefined;

/** The status that the request itself tells. */
export const getStatus = ({data}: PaymentResponse): string | undefined =>
  isRecord(data) && typeof data.status === 'string' ? data.status : undefined;
