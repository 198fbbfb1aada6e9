import {onlyNumbers} from '@/utils/format';

import {dialogNames, getDialog} from '../dialog/catalogue';
import {getCurrentRouteName} from '../nav/model';
import {PAYMENT_STATUS} from '../order/status';
import type {Thunk} from '../types';

import {actions, set} from './actionTypes';
import {endPayment, goToOnlinePayment, leave, onConfirmOnlinePayment, showOrders} from './endings';
import {charge, settle} from './handlers';
import {keepPayment} from './openPayments';
import {awaitOutcome} from './outcome';
import {getIngenicoBodyRequest, getIngenicoBodyUrls, ingenico3DSv2} from './requestBodies';
import {getPayment, sendPayment} from './requests';
import * as paymentService from './service';
import type {PaymentAttempt, PaymentInput} from './types';
import {addPaymentProcessingId, tokenizeCard} from './values';

type Step = Thunk<Promise<void>>;

/** These gateways report to the back end, not to the app, so the outcome is read from the order. */
const awaitGateway =
  (attempt: PaymentAttempt): Step =>
  async (dispatch, getState, {auth, dialog, order}) => {
    const {payment_status: status, external_error: error} = (await dispatch(awaitOutcome(attempt))) ?? {};
    if (attempt.hasSessionChanged()) return dispatch(onConfirmOnlinePayment(attempt, status));

    if (!attempt.isReleased) dispatch(showOrders(attempt));
    if (getState().payment.tokenizeCard) {
      dispatch(tokenizeCard(false));
      void dispatch(auth.selectNewestCard(attempt.method));
    }
    if (status !== PAYMENT_STATUS.UNAUTHORIZED || !error) return dispatch(onConfirmOnlinePayment(attempt, status));

    dispatch(dialog.showDialog(getDialog(dialogNames.PAYMENT_ERROR)(error)));
    dispatch(endPayment(attempt));
    void dispatch(order.getActiveOrders());
  };

export const gatewayConfirmPayment =
  (attempt: PaymentAttempt): Step =>
  dispatch => {
    dispatch(leave(attempt, 'OnlinePayment'));
    return dispatch(awaitGateway(attempt));
  };

export const ingenicoStartPayment =
  (attempt: PaymentAttempt): Step =>
  async (dispatch, getState) => {
    const {orderId} = attempt;
    const cardId = onlyNumbers(attempt.method);
    const createCard = getState().payment.tokenizeCard;

    dispatch(addPaymentProcessingId(orderId));
    // A saved card is charged by this very request, unless it needs a page.
    keepPayment(attempt, {isCharging: Boolean(cardId)});
    const request = dispatch(
      sendPayment(attempt, async () => {
        const browser = await ingenico3DSv2();
        const requestBody = cardId
          ? {card_id: cardId, ingenico_parameters: browser, urls: getIngenicoBodyUrls()}
          : getIngenicoBodyRequest(createCard, browser);
        return paymentService.ingenicoStartPayment({orderId, requestBody, cardId});
      }),
    );
    const payment = getPayment(await request);

    if (payment && !attempt.hasSessionChanged() && (!cardId || payment.status === PAYMENT_STATUS.SECURE_VALIDATION)) {
      dispatch(goToOnlinePayment(attempt, payment.htmlAnswer));
    } else if (cardId) {
      if (payment) dispatch(leave(attempt, 'Cart'));
      await dispatch(payment ? awaitGateway(attempt) : settle(attempt, {charge: request}));
    } else dispatch(onConfirmOnlinePayment(attempt));
  };

/** A saved card in Chile is charged without a page. */
export const cardStartPayment = (attempt: PaymentAttempt): Step =>
  charge(attempt, () =>
    paymentService.cardStartPayment({orderId: attempt.orderId, cardId: onlyNumbers(attempt.method)}),
  );

export const powertranzStartPayment =
  (attempt: PaymentAttempt, {extra, card}: PaymentInput): Step =>
  async (dispatch, getState) => {
    dispatch(addPaymentProcessingId(attempt.orderId));
    const request = () =>
      paymentService.powertranzStartPayment({
        orderId: attempt.orderId,
        creditCardCode: extra,
        cardId: onlyNumbers(attempt.method),
        cardNumber: onlyNumbers(card?.cardNumber ?? ''),
        expiration: card?.expiryDate ?? '',
        guest: getState().auth.currentUser?.guest,
      });
    const payment = getPayment(await dispatch(sendPayment(attempt, request)));
    const page = !attempt.hasSessionChanged() && payment?.redirectData;
    dispatch(page ? goToOnlinePayment(attempt, page) : onConfirmOnlinePayment(attempt));
  };

export const powertranzConfirmPayment =
  (attempt: PaymentAttempt, token: unknown): Step =>
  async dispatch => {
    dispatch(leave(attempt, 'OnlinePayment'));
    const request = dispatch(sendPayment(attempt, () => paymentService.onlineConfirm(String(token ?? ''))));
    const order = await dispatch(awaitOutcome(attempt, {charge: request}));
    if (!attempt.isReleased && !attempt.hasSessionChanged()) dispatch(showOrders(attempt));
    dispatch(onConfirmOnlinePayment(attempt, order?.payment_status));
  };

/** A campaign's coupon is valid only for cards whose number starts with its code. */
const prepareCardForm = ({prices: {total, appliedPromos}}: PaymentAttempt) => {
  const coupon = appliedPromos?.[0]?.appliedCoupon;
  const page = {amount: Math.trunc(total), bin: coupon?.campaign ? coupon.code : ''};
  return set(actions.INIT_ONLINE_PAYMENT, page);
};

export const mercadoPagoStartPayment =
  (attempt: PaymentAttempt): Thunk =>
  dispatch => {
    dispatch(addPaymentProcessingId(attempt.orderId));
    dispatch(prepareCardForm(attempt));
    dispatch(goToOnlinePayment(attempt));
  };

/** After a failure the card form opens afresh, so the customer can try another card for the same order. */
export const mercadoPagoConfirmPayment =
  (attempt: PaymentAttempt, formData: unknown): Step =>
  async (dispatch, getState, {nav}) => {
    const {orderId} = attempt;
    await dispatch(charge(attempt, () => paymentService.mercadoPagoConfirmPayment({orderId, formData})));
    if (!attempt.hasFailedBefore || getCurrentRouteName(getState().nav) !== 'OnlinePayment') return;
    keepPayment(attempt, {awaitsPage: true, isCharging: false});
    dispatch(prepareCardForm(attempt));
    dispatch(nav.navigate('OnlinePayment', {orderId, openedAt: Date.now()}));
  };

export const sinpeMovilConfirmPayment =
  (attempt: PaymentAttempt, {extra}: PaymentInput): Step =>
  dispatch => {
    const {orderId} = attempt;
    dispatch(addPaymentProcessingId(orderId));
    return dispatch(
      charge(attempt, () => paymentService.sinpeMovilConfirmPayment({orderId, identificationNumber: extra})),
    );
  };
