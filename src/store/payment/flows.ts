import {wait} from '@/platform/api/poller';
import {removeNumbers} from '@/utils/format';
import {LATE, within} from '@/utils/within';

import {getReportedOrder} from '../analytics/serializers';
import {hasLeft} from '../auth/selectors';
import {findRouteByName, getScreenKey} from '../nav/model';
import {UNKNOWN_ORDER} from '../order/service';
import {PAYMENT_STATUS} from '../order/status';
import type {RawOrder} from '../order/types';
import {watchSession} from '../sessionChanges';
import type {ApiResponse, RootState, Thunk} from '../types';

import {
  endPayment,
  FORMER_PAYMENT_MS,
  leave,
  onConfirmOnlinePayment,
  onOnlinePaymentError,
  onSuccesfullPayment,
} from './endings';
import {
  cardStartPayment,
  gatewayConfirmPayment,
  ingenicoStartPayment,
  mercadoPagoConfirmPayment,
  mercadoPagoStartPayment,
  powertranzConfirmPayment,
  powertranzStartPayment,
  sinpeMovilConfirmPayment,
} from './gateways';
import {applePayStartPayment, c2pStartPayment, onlineConfirmPayment, onlineStartPayment, settle} from './handlers';
import {getEffectiveMethod, PAYMENT_ACTIONS, PAYMENT_METHODS, type PaymentMethodKey} from './methods';
import {
  dropPayment,
  findPayment,
  getAbandonedPayments,
  getPaymentsOfSameFood,
  keepPayment,
  NEW_ORDER,
  takeStoredPayments,
  TRANSFER,
} from './openPayments';
import {awaitOutcome, type Evidence, findRecord, isRefusal} from './outcome';
import type {PaymentAttempt, PaymentHandler, StoredPayment} from './types';
import {guestCardDetails} from './values';

/**
 * How long whoever has left a gateway's page waits for a look at the record, there and before their next order. Most have
 * paid nothing.
 */
const LOOK_MS = 5000;

/** The order itself says that it is paid at the door or in the store. */
const PAID_LATER = {startPayment: onSuccesfullPayment};
const TOKEN_PAGE = {startPayment: onlineStartPayment, confirmPayment: onlineConfirmPayment};
const CLICK_TO_PAY = {startPayment: c2pStartPayment, confirmPayment: onlineConfirmPayment};

const paymentMethodHandlers: Partial<Record<string, PaymentHandler>> = {
  cash: PAID_LATER,
  credit: PAID_LATER,
  webpay: TOKEN_PAGE,
  paypal: TOKEN_PAGE,
  bizum: TOKEN_PAGE,
  apple_pay: {startPayment: applePayStartPayment, confirmPayment: onlineConfirmPayment},
  direct_click_to_pay: CLICK_TO_PAY,
  direct_click_to_pay_edenred: CLICK_TO_PAY,
  direct_click_to_pay_sodexo: CLICK_TO_PAY,
  sodexo: {startPayment: onlineStartPayment, confirmPayment: gatewayConfirmPayment},
  ingenico: {startPayment: ingenicoStartPayment, confirmPayment: gatewayConfirmPayment},
  powertranz: {startPayment: powertranzStartPayment, confirmPayment: powertranzConfirmPayment},
  mercado_pago: {startPayment: mercadoPagoStartPayment, confirmPayment: mercadoPagoConfirmPayment},
  oneclick: {startPayment: cardStartPayment},
  sinpe_movil: {startPayment: sinpeMovilConfirmPayment},
} satisfies Record<PaymentMethodKey, PaymentHandler>;

const getHandler = (method: string) => paymentMethodHandlers[removeNumbers(method)];

/**
 * The payment that waits for its page's result. A page reports one result, so a repeated report gets nothing. The cart stays
 * full until the outcome is known, and mustn't be ordered again meanwhile.
 */
const takeAttempt =
  (orderId: number): Thunk<PaymentAttempt | undefined> =>
  (dispatch, _getState, {cart}) => {
    const attempt = findPayment(orderId);
    if (!attempt?.awaitsPage) return undefined;
    attempt.awaitsPage = false;
    dispatch(cart.orderLoading());
    return attempt;
  };

/** Keeps the payment until its outcome is known. What an earlier run has stored beside it doesn't count any more. */
const createAttempt =
  (payment: StoredPayment, screenKey = ''): Thunk<PaymentAttempt> =>
  (_dispatch, getState) => {
    const hasSessionChanged = watchSession();
    const attempt = {
      ...payment,
      hasSessionChanged: () => hasSessionChanged() || hasLeft(payment.customer, getState()),
      screenKey,
      awaitsPage: false,
      hasFailedBefore: false,
      notice: undefined,
    };
    keepPayment(attempt);
    return attempt;
  };

/** Begins the payment of this cart, with all that it has to remember. */
const beginPayment =
  (cart: RootState['cart'], order: Pick<StoredPayment, 'orderId' | 'formerTime' | 'order'>): Thunk<PaymentAttempt> =>
  (dispatch, getState) => {
    const {auth, loyalties, nav, payment} = getState();
    const {electronicBillRequired, electronicBillInput, freeGarlicSauces, tip, tipValue} = cart;
    const started = {
      ...order,
      startedAt: new Date(),
      customer: auth.currentUser?.externalId,
      method: payment.paymentMethod ?? '',
      prices: cart.prices,
      slot: cart.slot,
      wishes: {electronicBillRequired, electronicBillInput, freeGarlicSauces, tip, tipValue},
      pointsLeft: loyalties.unconfirmedPoints,
      isCharging: false,
      isReleased: false,
    };
    return dispatch(createAttempt(started, getScreenKey(nav)));
  };

/** The customer is asked to send the money for the cart before it is ordered. */
export const noteTransfer = (): Thunk => (dispatch, getState) =>
  void dispatch(beginPayment(getState().cart, {orderId: TRANSFER}));

/** Whoever has read that they may have paid already, and orders all the same, isn't asked again. */
export const acceptOpenPayments = (): Thunk => (_dispatch, getState) =>
  getPaymentsOfSameFood(getState()).forEach(attempt => keepPayment(attempt, {isAccepted: true}));

/**
 * Pays the order that was just created from the cart `ordered`, with the selected method. Resolves once the payment has
 * ended or its page is open.
 */
export const startPayment =
  (orderId: number, extra = '', ordered?: RootState['cart']): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const cart = ordered ?? getState().cart;
    const card = getState().payment.guestCardDetails;
    const attempt = dispatch(beginPayment(cart, {orderId, order: getReportedOrder(getState().order.newOrder)}));
    dispatch(guestCardDetails(null));

    const handler = getHandler(getEffectiveMethod(cart, attempt.method) ?? '');
    await dispatch(handler ? handler.startPayment(attempt, {extra, card}) : onOnlinePaymentError(attempt));
  };

/** The gateway's page has returned with a result. Resolves once the payment has ended. */
export const confirmOnlinePayment =
  (confirmData: unknown, orderId: number): Thunk<Promise<void>> =>
  async dispatch => {
    const attempt = dispatch(takeAttempt(orderId));
    const confirm = attempt && getHandler(attempt.method)?.confirmPayment;
    if (confirm) await dispatch(confirm(attempt, confirmData));
  };

/** The payment's status as the record has it now, if that can be read. */
const getPresentStatus =
  (attempt: PaymentAttempt): Thunk<Promise<string | null | undefined>> =>
  async dispatch => {
    const found = await within(LOOK_MS, () => dispatch(findRecord(attempt)));
    return found === LATE || attempt.hasSessionChanged() ? undefined : found?.payment_status;
  };

/** The customer may still pay in their bank's app, or the gateway may be slow to tell. */
const watchAbandoned =
  (attempt: PaymentAttempt, watch: Evidence['watch'] = 'abandoned'): Thunk<Promise<void>> =>
  async dispatch => {
    const status = (await dispatch(awaitOutcome(attempt, {watch})))?.payment_status;
    // Nobody can ask for the outcome now, but the cart is still there.
    if (attempt.hasSessionChanged()) await wait(FORMER_PAYMENT_MS);
    // The next confirmation may have found out first.
    if (findPayment(attempt.orderId) !== attempt) return;
    if (status === PAYMENT_STATUS.COMPLETED) dispatch(onConfirmOnlinePayment(attempt, status));
    else dropPayment(attempt);
  };

/**
 * Sends an order. One to pay at the door is remembered until the response, in case the app is closed before that. It is found
 * as the one made after `formerTime`, which is NaN for any other, so the next order takes its place.
 */
export const sendOrder =
  (
    cart: RootState['cart'],
    formerTime: number,
    send: () => Promise<ApiResponse<RawOrder>>,
  ): Thunk<Promise<ApiResponse<RawOrder>>> =>
  async dispatch => {
    dropPayment(findPayment(NEW_ORDER));
    const attempt = formerTime >= 0 ? dispatch(beginPayment(cart, {orderId: NEW_ORDER, formerTime})) : undefined;
    const response = await send();
    if (attempt && response === UNKNOWN_ORDER) void dispatch(watchAbandoned(attempt, 'lostOrder'));
    else if (attempt) dropPayment(attempt);
    return response;
  };

/**
 * Whoever has paid and left the page too early finds the cart still full, and may confirm it again. Then the new order is
 * cancelled, and the customer told of the paid one. Resolves to whether that was so.
 */
export const endLatePayment =
  (): Thunk<Promise<boolean>> =>
  async (dispatch, getState, {order}) => {
    for (const attempt of getAbandonedPayments(getState())) {
      const isPaid = (await dispatch(getPresentStatus(attempt))) === PAYMENT_STATUS.COMPLETED;
      if (!isPaid || findPayment(attempt.orderId) !== attempt) continue;
      dispatch(order.cancelOrder());
      dispatch(onConfirmOnlinePayment(attempt, PAYMENT_STATUS.COMPLETED));
      return true;
    }
    return false;
  };

/** The gateway's page has gone without a result. That ends nothing, unless the customer had already paid there. */
const abandonPage =
  (attempt: PaymentAttempt): Thunk<Promise<void>> =>
  async (dispatch, _getState, {cart}) => {
    const status = await dispatch(getPresentStatus(attempt));
    // What is still being priced would be lost when the order's lines leave the cart.
    await dispatch(cart.waitForEdits());
    if (status === PAYMENT_STATUS.COMPLETED) return dispatch(onConfirmOnlinePayment(attempt, status));
    dispatch(endPayment(attempt));
    // Mercado Pago's form leaves it to the app to charge the card.
    const canStillBePaid = attempt.method !== PAYMENT_METHODS.MERCADO_PAGO && !isRefusal(status);
    if (canStillBePaid) void dispatch(watchAbandoned(attempt));
  };

/** The gateway's page has returned without a payment. `action` is the first segment of the return URL's path. */
export const cancelOnlinePayment =
  (action: string, orderId: number): Thunk<Promise<void>> =>
  async dispatch => {
    const attempt = dispatch(takeAttempt(orderId));
    if (!attempt) return;
    dispatch(leave(attempt, 'OnlinePayment'));
    if (action !== PAYMENT_ACTIONS.EXCEPTION) return dispatch(abandonPage(attempt));
    // Ingenico returns a declined card like this, but also one whose result it doesn't know yet.
    await dispatch(settle(attempt, {watch: 'exception'}));
  };

/** The customer has left the gateway's page before it returned. */
export const leaveOnlinePayment =
  (orderId: number): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const attempt = findRouteByName(getState().nav, 'OnlinePayment') ? undefined : dispatch(takeAttempt(orderId));
    if (attempt) await dispatch(abandonPage(attempt));
  };

let isResumed = false;

/** The app was closed during these payments. It asks on about those that may have taken the money. */
export const resumePayments =
  (): Thunk<Promise<void>> =>
  async (dispatch, _getState, {cart}) => {
    if (isResumed) return;
    isResumed = true;
    for (const stored of await takeStoredPayments()) {
      const attempt = dispatch(createAttempt(stored));
      if (stored.orderId === NEW_ORDER) void dispatch(watchAbandoned(attempt, 'lostOrder'));
      else if (stored.orderId !== TRANSFER) {
        // With its lines out of the cart, it is the next order that the checkout belongs to.
        if (!stored.isReleased) dispatch(cart.orderLoading());
        void dispatch(stored.isCharging ? settle(attempt) : abandonPage(attempt));
      }
    }
  };
