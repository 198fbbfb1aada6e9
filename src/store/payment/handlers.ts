import * as ordersService from '../order/service';
import type {Thunk} from '../types';

import {endPayment, goToOnlinePayment, leave, onConfirmOnlinePayment, showOrders} from './endings';
import {c2pRequestBody} from './requestBodies';
import {type PaymentRequest, recoverStatus, sendPayment} from './requests';
import type {PaymentAttempt} from './types';
import {addPaymentProcessingId} from './values';

type Step = Thunk<Promise<void>>;

/** Sends a request that takes the money, and ends the payment with its result. */
export const settle =
  (attempt: PaymentAttempt, request: PaymentRequest): Step =>
  async dispatch => {
    const {response, payment} = await dispatch(sendPayment(attempt, request));
    dispatch(onConfirmOnlinePayment(attempt, payment?.status ?? (await recoverStatus(attempt, response))));
  };

const startOnPage =
  (attempt: PaymentAttempt, request: PaymentRequest): Step =>
  async dispatch => {
    dispatch(addPaymentProcessingId(attempt.orderId));
    const {payment} = await dispatch(sendPayment(attempt, request));
    const hasPage = (payment?.url || payment?.approveUrl) && !attempt.hasSessionChanged();
    dispatch(hasPage ? goToOnlinePayment(attempt) : onConfirmOnlinePayment(attempt));
  };

export const onlineStartPayment = (attempt: PaymentAttempt): Step =>
  startOnPage(attempt, () =>
    ordersService.onlineStartPayment({orderId: attempt.orderId, paymentMethod: attempt.method}),
  );

export const applePayStartPayment = (attempt: PaymentAttempt): Step =>
  startOnPage(attempt, () => ordersService.applePayStartPayment({orderId: attempt.orderId}));

export const c2pStartPayment = (attempt: PaymentAttempt): Step =>
  startOnPage(attempt, async () =>
    ordersService.c2pStartPayment({orderId: attempt.orderId, requestBody: await c2pRequestBody()}),
  );

export const onlineConfirmPayment =
  (attempt: PaymentAttempt, token: unknown): Step =>
  dispatch => {
    dispatch(showOrders(attempt));
    return dispatch(settle(attempt, () => ordersService.onlineConfirm(String(token ?? ''))));
  };

export const onlineCancelPayment =
  (attempt: PaymentAttempt): Thunk =>
  dispatch => {
    dispatch(endPayment(attempt));
    dispatch(leave(attempt, 'OnlinePayment'));
  };
