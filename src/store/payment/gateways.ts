import {onlyNumbers} from '@/utils/format';

import {dialogNames, getDialog} from '../dialog/catalogue';
import {getCurrentRouteName} from '../nav/model';
import * as ordersService from '../order/service';
import {PAYMENT_STATUS} from '../order/status';
import type {Thunk} from '../types';

import {actions, set} from './actionTypes';
import {
  endPayment,
  goToOnlinePayment,
  leave,
  onConfirmOnlinePayment,
  showOnlinePaymentError,
  showOrders,
} from './endings';
import {onlineCancelPayment, settle} from './handlers';
import {PAYMENT_ACTIONS} from './methods';
import {getIngenicoBodyRequest, getIngenicoBodyUrls, ingenico3DSv2} from './requestBodies';
import {awaitSettlement, isLost, recoverStatus, sendPayment} from './requests';
import type {PaymentAttempt, PaymentInput} from './types';
import {addPaymentProcessingId, tokenizeCard} from './values';

type Step = Thunk<Promise<void>>;

/** Two seconds apart, so about 50 seconds. */
const SETTLEMENT_RETRIES = 25;

/** These gateways report to the back end, not to the app, so the outcome is read from the order. */
const awaitGateway =
  (attempt: PaymentAttempt): Step =>
  async (dispatch, getState, {auth, dialog, order}) => {
    const {payment_status: status, external_error: error} = (await awaitSettlement(attempt, SETTLEMENT_RETRIES)) ?? {};
    if (attempt.hasSessionChanged()) return dispatch(onConfirmOnlinePayment(attempt, status));

    dispatch(showOrders(attempt));
    if (getState().payment.tokenizeCard) {
      dispatch(tokenizeCard(false));
      dispatch(auth.selectNewestCard(attempt.method));
    }
    if (status !== PAYMENT_STATUS.UNAUTHORIZED || !error) return dispatch(onConfirmOnlinePayment(attempt, status));

    dispatch(endPayment(attempt));
    dispatch(order.getActiveOrders());
    dispatch(dialog.showDialog(getDialog(dialogNames.PAYMENT_ERROR)(error)));
  };

export const gatewayConfirmPayment =
  (attempt: PaymentAttempt): Step =>
  dispatch => {
    dispatch(leave(attempt, 'OnlinePayment'));
    return dispatch(awaitGateway(attempt));
  };

/** Ingenico returns a declined card as an exception too. */
export const gatewayCancelPayment =
  (attempt: PaymentAttempt, action: string): Thunk =>
  dispatch => {
    // The page closes either way: it has had its one result, so a second try on it would go unnoticed.
    dispatch(onlineCancelPayment(attempt));
    if (action === PAYMENT_ACTIONS.EXCEPTION) dispatch(showOnlinePaymentError(attempt.method));
  };

export const ingenicoStartPayment =
  (attempt: PaymentAttempt): Step =>
  async (dispatch, getState) => {
    const {orderId} = attempt;
    const cardId = onlyNumbers(attempt.method);
    const createCard = getState().payment.tokenizeCard;

    dispatch(addPaymentProcessingId(orderId));
    const {response, payment} = await dispatch(
      sendPayment(attempt, async () => {
        const browser = await ingenico3DSv2();
        const requestBody = cardId
          ? {card_id: cardId, ingenico_parameters: browser, urls: getIngenicoBodyUrls()}
          : getIngenicoBodyRequest(createCard, browser);
        return ordersService.ingenicoStartPayment({orderId, requestBody, cardId});
      }),
    );

    if (!payment || attempt.hasSessionChanged()) {
      // A saved card is charged by this very request.
      const mayBePaid = cardId && isLost(response);
      dispatch(onConfirmOnlinePayment(attempt, mayBePaid ? await recoverStatus(attempt, response) : null));
    } else if (payment.status === PAYMENT_STATUS.SECURE_VALIDATION) {
      dispatch(goToOnlinePayment(attempt, payment.htmlAnswer));
    } else if (cardId) {
      dispatch(leave(attempt, 'Cart'));
      await dispatch(awaitGateway(attempt));
    } else {
      dispatch(goToOnlinePayment(attempt));
    }
  };

/** A saved card in Chile is charged without a page. */
export const cardStartPayment = (attempt: PaymentAttempt): Step =>
  settle(attempt, () =>
    ordersService.cardStartPayment({orderId: attempt.orderId, cardId: onlyNumbers(attempt.method)}),
  );

export const powertranzStartPayment =
  (attempt: PaymentAttempt, {extra, card}: PaymentInput): Step =>
  async (dispatch, getState) => {
    dispatch(addPaymentProcessingId(attempt.orderId));
    const {payment} = await dispatch(
      sendPayment(attempt, () =>
        ordersService.powertranzStartPayment({
          orderId: attempt.orderId,
          creditCardCode: extra,
          cardId: onlyNumbers(attempt.method),
          cardNumber: onlyNumbers(card?.cardNumber ?? ''),
          expiration: card?.expiryDate ?? '',
          guest: getState().auth.currentUser?.guest,
        }),
      ),
    );
    const page = !attempt.hasSessionChanged() && payment?.redirectData;
    dispatch(page ? goToOnlinePayment(attempt, page) : onConfirmOnlinePayment(attempt));
  };

/** The customer waits on the checkout, and stays there if the request fails. */
export const powertranzConfirmPayment =
  (attempt: PaymentAttempt, token: unknown): Step =>
  async dispatch => {
    dispatch(leave(attempt, 'OnlinePayment'));
    const {response, payment} = await dispatch(
      sendPayment(attempt, () => ordersService.powertranzConfirm({token: String(token ?? '')})),
    );
    const status = payment?.status ?? (await recoverStatus(attempt, response));
    if (response.ok && !attempt.hasSessionChanged()) dispatch(showOrders(attempt));
    dispatch(onConfirmOnlinePayment(attempt, status));
  };

/** A campaign's coupon is valid only for cards whose number starts with its code. */
export const mercadoPagoStartPayment =
  (attempt: PaymentAttempt): Thunk =>
  dispatch => {
    const {total, appliedPromos} = attempt.prices;
    const coupon = appliedPromos?.[0]?.appliedCoupon;
    const page = {amount: Math.trunc(total), bin: coupon?.campaign ? coupon.code : ''};
    dispatch(addPaymentProcessingId(attempt.orderId));
    dispatch(set(actions.INIT_ONLINE_PAYMENT, 'onlinePayment', page));
    dispatch(goToOnlinePayment(attempt));
  };

/** The card form stays open, so after a failure the customer can try another card for the same order. */
export const mercadoPagoConfirmPayment =
  (attempt: PaymentAttempt, formData: unknown): Step =>
  async (dispatch, getState) => {
    await dispatch(
      settle(attempt, () => ordersService.mercadoPagoConfirmPayment({orderId: attempt.orderId, formData})),
    );
    attempt.awaitsPage = getCurrentRouteName(getState().nav) === 'OnlinePayment';
  };

export const sinpeMovilConfirmPayment =
  (attempt: PaymentAttempt, {extra}: PaymentInput): Step =>
  dispatch => {
    const {orderId} = attempt;
    dispatch(addPaymentProcessingId(orderId));
    return dispatch(
      settle(attempt, () => ordersService.sinpeMovilConfirmPayment({orderId, identificationNumber: extra})),
    );
  };
