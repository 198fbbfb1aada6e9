import {camelKeys, type SnakeKeys} from '@/utils/keys';
import {isRecord} from '@/utils/records';

import {getLastOrder, retry} from '../order/service';
import {PAYMENT_STATUS} from '../order/status';
import type {RawOrder} from '../order/types';
import type {ApiResponse, Thunk} from '../types';

import {actions, fetching} from './actionTypes';
import type {PaymentAttempt, OnlinePayment} from './types';

const {COMPLETED, FAILED, UNAUTHORIZED} = PAYMENT_STATUS;

/** How often the last order is requested again, two seconds apart, after a response was lost. */
const LOST_RESPONSE_RETRIES = 10;
/** Requests that time out would otherwise keep the customer waiting for many minutes. */
const LOST_RESPONSE_LIMIT = 60_000;
const BAD_GATEWAY = 502;

type PaymentResponse = ApiResponse<SnakeKeys<OnlinePayment>>;
export type PaymentRequest = () => Promise<PaymentResponse>;

/** No response, or a proxy's: the back end may well have done what was asked. */
export const isLost = ({ok, status}: ApiResponse): boolean => !ok && (!status || status >= BAD_GATEWAY);

/** Sends a payment request and stores its result in `onlinePayment`. A job that hasn't finished is a failure. */
export const sendPayment =
  (
    attempt: PaymentAttempt,
    request: PaymentRequest,
  ): Thunk<Promise<{response: PaymentResponse; payment?: OnlinePayment}>> =>
  async dispatch => {
    // Kept apart, because it still matters whether the order was paid when a sign-out has made the response stale.
    let response = {ok: false, problem: 'CANCEL_ERROR'} as PaymentResponse;
    await dispatch(
      fetching({
        type: actions.SET_ONLINE_PAYMENT,
        target: 'onlinePayment',
        service: async () => (attempt.hasSessionChanged() ? response : (response = await request())),
        isStale: attempt.hasSessionChanged,
        successSelector: ({data}) => (data ? camelKeys(data) : null),
        injections: {withFlowDetermination: ({ok, data}) => ok && isRecord(data)},
      }),
    );
    return {response, payment: response.ok && response.data ? camelKeys(response.data) : undefined};
  };

/** Polls the customer's last order until this payment has settled. Another order or an error says nothing about it. */
export const awaitSettlement = async (attempt: PaymentAttempt, retries: number): Promise<RawOrder | undefined> => {
  if (attempt.hasSessionChanged()) return undefined;
  const settled: unknown[] = attempt.hasFailedBefore ? [COMPLETED] : [COMPLETED, FAILED, UNAUTHORIZED];
  const limit = Date.now() + LOST_RESPONSE_LIMIT;
  const getOwnOrder = (response: ApiResponse<RawOrder>) =>
    response.ok && response.data?.id === attempt.orderId ? response.data : undefined;

  const last = await retry(getLastOrder, retries, (response, left) => {
    if (left === 0 || attempt.hasSessionChanged()) return false;
    if (!response.ok) return Date.now() < limit;
    return !settled.includes(getOwnOrder(response)?.payment_status);
  });
  return getOwnOrder(last);
};

/**
 * The status of a payment whose request has ended without one. The money may have been taken all the same, and a
 * customer who is told that it failed pays again, so the order decides.
 */
export const recoverStatus = async (
  attempt: PaymentAttempt,
  response: ApiResponse,
): Promise<string | null | undefined> => {
  if (isRecord(response.data) && response.data.status === COMPLETED) return COMPLETED;
  return (await awaitSettlement(attempt, isLost(response) ? LOST_RESPONSE_RETRIES : 0))?.payment_status;
};
