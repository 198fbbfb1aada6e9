import type {Thunk} from '../types';

import {endPayment, goToOnlinePayment, onConfirmOnlinePayment, showOrders} from './endings';
import {awaitOutcome, type Evidence} from './outcome';
import {c2pRequestBody} from './requestBodies';
import {getPayment, type PaymentRequest, sendPayment} from './requests';
import * as paymentService from './service';
import type {PaymentAttempt} from './types';
import {addPaymentProcessingId} from './values';

type Step = Thunk<Promise<void>>;

/** Ends the payment once its order shows the result. */
export const settle =
  (attempt: PaymentAttempt, evidence?: Evidence): Step =>
  async dispatch => {
    const order = await dispatch(awaitOutcome(attempt, evidence));
    const isMissing = !order && !attempt.hasSessionChanged();
    dispatch(isMissing ? endPayment(attempt) : onConfirmOnlinePayment(attempt, order?.payment_status));
  };

/** Sends a request that takes the money. */
export const charge =
  (attempt: PaymentAttempt, request: PaymentRequest): Step =>
  dispatch =>
    dispatch(settle(attempt, {charge: dispatch(sendPayment(attempt, request))}));

const startOnPage =
  (attempt: PaymentAttempt, request: PaymentRequest): Step =>
  async dispatch => {
    dispatch(addPaymentProcessingId(attempt.orderId));
    const payment = getPayment(await dispatch(sendPayment(attempt, request)));
    const hasPage = (payment?.url || payment?.approveUrl) && !attempt.hasSessionChanged();
    dispatch(hasPage ? goToOnlinePayment(attempt) : onConfirmOnlinePayment(attempt));
  };

export const onlineStartPayment = (attempt: PaymentAttempt): Step =>
  startOnPage(attempt, () =>
    paymentService.onlineStartPayment({orderId: attempt.orderId, paymentMethod: attempt.method}),
  );

export const applePayStartPayment = (attempt: PaymentAttempt): Step =>
  startOnPage(attempt, () => paymentService.applePayStartPayment({orderId: attempt.orderId}));

export const c2pStartPayment = (attempt: PaymentAttempt): Step =>
  startOnPage(attempt, async () =>
    paymentService.c2pStartPayment({orderId: attempt.orderId, requestBody: await c2pRequestBody()}),
  );

export const onlineConfirmPayment =
  (attempt: PaymentAttempt, token: unknown): Step =>
  dispatch => {
    dispatch(showOrders(attempt));
    return dispatch(charge(attempt, () => paymentService.onlineConfirm(String(token ?? ''))));
  };
