import {wait} from '@/platform/api/poller';
import {isRequestRefused} from '@/platform/http/problem';
import {within} from '@/utils/within';

import {getReportedOrder} from '../analytics/serializers';
import {isJobPending} from '../order/jobs';
import {normalizeOrder} from '../order/normalisers';
import {isOrderingSelector} from '../order/selectors';
import {findOrder, getFormerOrder, getOrderTime} from '../order/service';
import {orderStatus, PAYMENT_STATUS} from '../order/status';
import type {RawOrder} from '../order/types';
import type {Thunk} from '../types';

import {showPaymentCheck} from './endings';
import {keepPayment} from './openPayments';
import {getStatus, type PaymentResponse} from './requests';
import type {PaymentAttempt} from './types';
import {addPaymentProcessingId} from './values';

const {COMPLETED, FAILED, UNAUTHORIZED, CANCELLED, REVERSED, ORDER_CANCELED} = PAYMENT_STATUS;

export const isRefusal = (status: unknown): boolean =>
  [FAILED, UNAUTHORIZED, CANCELLED, REVERSED, ORDER_CANCELED].some(refusal => refusal === status);

/** The kind of payment that an order names until a gateway has started one for it. */
const NOT_STARTED = 'online';

const PAUSE_MS = 2000;
/** Most charges have ended by then, so that there is nothing to tell the customer. */
const USUAL_CHARGE_MS = 5000;
/** How long the checkout waits. Then the customer can order something else, and the app asks less often. */
const PATIENCE_MS = 100_000;
const LONG_PAUSE_MS = 15_000;
/** How often the record is read again after the payment can have changed it, in case it is late. */
const FINAL_POLLS = 10;

/** What the app waits for, and how often it asks. Only a charge can take the money at any time, and so locks the checkout. */
const WATCHES = {
  charge: {polls: Infinity, isQuiet: false},
  /** The gateway's page has reported an exception, which may be a declined card. */
  exception: {polls: 10, isQuiet: false},
  /** The customer goes on as if nothing had been paid. */
  abandoned: {polls: 20, isQuiet: true},
  /** The response to an order to pay at the door was lost. */
  lostOrder: {polls: 2, isQuiet: true},
} as const;

export type PaymentRecord = Partial<Pick<RawOrder, 'payment_status' | 'external_error'>>;

export interface Evidence {
  /** The request that takes the money. */
  charge?: Promise<PaymentResponse>;
  watch?: keyof typeof WATCHES;
}

/** The shop gives the money for a cancelled order back, whatever the payment's own status says so far. */
const markCanceled = (order: RawOrder | null | undefined) =>
  order?.status === orderStatus.CANCELED && (order.payment_status === REVERSED || !isRefusal(order.payment_status))
    ? {...order, payment_status: ORDER_CANCELED}
    : order;

/**
 * The back end's record of what is paid: null without one, and undefined if that isn't known. An order to pay at the door
 * needs no payment, so it only has to exist.
 */
export const findRecord =
  (attempt: PaymentAttempt): Thunk<Promise<RawOrder | null | undefined>> =>
  async (dispatch, getState, {auth}) => {
    const {formerTime, hasSessionChanged, orderId} = attempt;
    // A start may not know yet who asks.
    await dispatch(auth.waitForUser());
    if (hasSessionChanged()) return undefined;
    if (formerTime === undefined) return markCanceled(await findOrder(orderId));

    const last = markCanceled(getState().auth.currentUser ? await getFormerOrder() : undefined);
    if (!last) return last;
    if (!(getOrderTime(last) > formerTime)) return null;
    attempt.order = getReportedOrder(normalizeOrder(last));
    return isRefusal(last.payment_status) ? last : {...last, payment_status: COMPLETED};
  };

/** How often to read the record again: not at all if it tells how the payment ended. */
const countPollsLeft = (
  order: RawOrder | null,
  {hasFailedBefore}: PaymentAttempt,
  {charge}: Evidence,
  response?: PaymentResponse,
): number => {
  const status = order?.payment_status;
  const hasEnded = response !== undefined && !isJobPending(response);
  // Until this charge has ended too, the record may still show the refusal of an earlier card.
  const isLatest = !hasFailedBefore || (hasEnded && getStatus(response) !== COMPLETED);
  if (status === COMPLETED || (isLatest && isRefusal(status))) return 0;

  const isUnderWay = order?.status === orderStatus.PENDING_ONLINE_PAYMENT && order.payment_method !== NOT_STARTED;
  // The money can still be taken.
  if (isUnderWay ? !hasEnded : charge && !response) return Infinity;
  const hasFailed = response && !response.ok && (hasEnded || isRequestRefused(response));
  // A refused request has charged nothing. Otherwise the record may only be late.
  return hasFailed && !isUnderWay ? 0 : FINAL_POLLS;
};

/** The orders show at once that it is running. Once it takes long, the customer is told again, and can order something else. */
const showOpenPayment =
  (attempt: PaymentAttempt, waited: number): Thunk =>
  dispatch => {
    dispatch(addPaymentProcessingId(attempt.orderId));
    const isRelease = waited > PATIENCE_MS && !attempt.isReleased;
    const isNews = waited >= USUAL_CHARGE_MS && !attempt.notice;
    if (isNews || isRelease) dispatch(showPaymentCheck(attempt, isRelease));
  };

/**
 * Asks until the back end's record of this order tells how its payment ended. A page's URL, a job, a lost request or the
 * clock don't tell it, and a customer who hears too early that it failed pays again. Meanwhile they can't pay for the same
 * cart: the checkout is locked, and later the order's lines are out of the cart. Resolves to null without such an order.
 */
export const awaitOutcome =
  (attempt: PaymentAttempt, evidence: Evidence = {}): Thunk<Promise<PaymentRecord | null>> =>
  async (dispatch, getState, {cart}) => {
    const {charge, watch = 'charge'} = evidence;
    const {polls, isQuiet} = WATCHES[watch];
    const start = Date.now();
    let left: number = polls;
    let response: PaymentResponse | undefined;
    const charged = charge?.then(value => (response = value));
    keepPayment(attempt, {isCharging: watch === 'charge'});

    for (;;) {
      if (charged && !response) await within(USUAL_CHARGE_MS, () => charged);
      const order = await dispatch(findRecord(attempt));
      // What is still being priced would be lost when the order's lines leave the cart.
      await dispatch(cart.waitForEdits());
      // The next customer can't ask for this order.
      if (attempt.hasSessionChanged()) return response ? {payment_status: getStatus(response)} : null;

      if (order !== undefined) left = Math.min(left - 1, countPollsLeft(order, attempt, evidence, response));
      // By now the customer may be confirming another order, which the outcome mustn't interrupt.
      if (left <= 0 && !((isQuiet || attempt.isReleased) && isOrderingSelector(getState()))) return order ?? null;

      if (!isQuiet) dispatch(showOpenPayment(attempt, Date.now() - start));
      await wait(isQuiet || attempt.isReleased ? LONG_PAUSE_MS : PAUSE_MS);
    }
  };
