import {removeNumbers} from '@/utils/format';

import {setCart} from '../cart/service';
import {findRouteByName, getPlace} from '../nav/model';
import {PAYMENT_STATUS} from '../order/status';
import {watchSession} from '../sessionChanges';
import type {RootState, Thunk} from '../types';

import {onConfirmOnlinePayment, onOnlinePaymentError, onSuccesfullPayment} from './endings';
import {
  cardStartPayment,
  gatewayCancelPayment,
  gatewayConfirmPayment,
  ingenicoStartPayment,
  mercadoPagoConfirmPayment,
  mercadoPagoStartPayment,
  powertranzConfirmPayment,
  powertranzStartPayment,
  sinpeMovilConfirmPayment,
} from './gateways';
import {
  applePayStartPayment,
  c2pStartPayment,
  onlineCancelPayment,
  onlineConfirmPayment,
  onlineStartPayment,
} from './handlers';
import {getEffectiveMethod, type PaymentMethodKey} from './methods';
import {awaitSettlement} from './requests';
import type {PaymentAttempt, PaymentHandler} from './types';
import {guestCardDetails} from './values';

/** The order itself says that it is paid at the door or in the store. */
const PAID_LATER = {startPayment: onSuccesfullPayment};
const CONFIRMED_BY_TOKEN = {confirmPayment: onlineConfirmPayment, cancelPayment: onlineCancelPayment};
const CONFIRMED_BY_ORDER = {confirmPayment: gatewayConfirmPayment, cancelPayment: gatewayCancelPayment};
const TOKEN_PAGE = {startPayment: onlineStartPayment, ...CONFIRMED_BY_TOKEN};
const CLICK_TO_PAY = {startPayment: c2pStartPayment, ...CONFIRMED_BY_TOKEN};

const paymentMethodHandlers: Partial<Record<string, PaymentHandler>> = {
  cash: PAID_LATER,
  credit: PAID_LATER,
  webpay: TOKEN_PAGE,
  paypal: TOKEN_PAGE,
  bizum: TOKEN_PAGE,
  apple_pay: {startPayment: applePayStartPayment, ...CONFIRMED_BY_TOKEN},
  direct_click_to_pay: CLICK_TO_PAY,
  direct_click_to_pay_edenred: CLICK_TO_PAY,
  direct_click_to_pay_sodexo: CLICK_TO_PAY,
  sodexo: {startPayment: onlineStartPayment, ...CONFIRMED_BY_ORDER},
  ingenico: {startPayment: ingenicoStartPayment, ...CONFIRMED_BY_ORDER},
  powertranz: {
    startPayment: powertranzStartPayment,
    confirmPayment: powertranzConfirmPayment,
    cancelPayment: onlineCancelPayment,
  },
  mercado_pago: {startPayment: mercadoPagoStartPayment, confirmPayment: mercadoPagoConfirmPayment},
  oneclick: {startPayment: cardStartPayment},
  sinpe_movil: {startPayment: sinpeMovilConfirmPayment},
} satisfies Record<PaymentMethodKey, PaymentHandler>;

const getHandler = (method: string) => paymentMethodHandlers[removeNumbers(method)];

/** The payment that started last. There is one payment page, and it belongs to this one. */
let latest: PaymentAttempt | undefined;

/** The payment that waits for its page's result. A page reports one result, so a repeated report gets nothing. */
const takeAttempt = (orderId: number): PaymentAttempt | undefined => {
  if (latest?.orderId !== orderId || !latest.awaitsPage || latest.hasSessionChanged()) return undefined;
  latest.awaitsPage = false;
  return latest;
};

/**
 * Pays the order that was just created from the cart `ordered`, with the selected method. Resolves once the payment has
 * ended or its page is open.
 */
export const startPayment =
  (orderId: number, extra = '', ordered?: RootState['cart']): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {loyalties, nav, payment} = getState();
    const cart = ordered ?? getState().cart;
    const attempt: PaymentAttempt = {
      orderId,
      method: payment.paymentMethod ?? '',
      prices: cart.prices,
      pointsLeft: loyalties.unconfirmedPoints,
      hasSessionChanged: watchSession(),
      place: getPlace(nav),
      awaitsPage: false,
      hasFailedBefore: false,
    };
    latest = attempt;
    dispatch(guestCardDetails(null));
    setCart(cart, orderId);

    const start = getHandler(getEffectiveMethod(cart, attempt.method) ?? '')?.startPayment ?? onOnlinePaymentError;
    await dispatch(start(attempt, {extra, card: payment.guestCardDetails}));
  };

/** The gateway's page has returned with a result. Resolves once the payment has ended. */
export const confirmOnlinePayment =
  (confirmData: unknown, orderId: number): Thunk<Promise<void>> =>
  async (dispatch, _getState, {cart}) => {
    const attempt = takeAttempt(orderId);
    const confirm = attempt && getHandler(attempt.method)?.confirmPayment;
    if (!confirm) return;
    // The cart stays full until the outcome is known, and mustn't be ordered again meanwhile.
    dispatch(cart.orderLoading());
    await dispatch(confirm(attempt, confirmData));
  };

/** The gateway's page has returned without a payment. `action` is the first segment of the return URL's path. */
export const cancelOnlinePayment =
  (action: string, orderId: number): Thunk =>
  dispatch => {
    const attempt = takeAttempt(orderId);
    if (attempt) dispatch((getHandler(attempt.method)?.cancelPayment ?? onlineCancelPayment)(attempt, action));
  };

/** The customer has left the gateway's page before it returned. That ends nothing, unless they had already paid there. */
export const leaveOnlinePayment =
  (orderId: number): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart}) => {
    const state = getState();
    const attempt = !findRouteByName(state.nav, 'OnlinePayment') && !state.cart.loadingOrder && takeAttempt(orderId);
    if (!attempt) return;
    dispatch(cart.orderLoading());
    const status = (await awaitSettlement(attempt, 0))?.payment_status;
    if (status === PAYMENT_STATUS.COMPLETED) dispatch(onConfirmOnlinePayment(attempt, status));
    else dispatch(cart.orderLoaded());
  };
