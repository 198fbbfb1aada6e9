import {strings as home} from '@/config/texts/home';

import {store} from '../../access';
import {redirectToEspecificTab} from '../../auth/userFlowHelpers';
import type {GuestCardDetails} from '../../payment/types';
import {simple} from '../simple';
import {type DialogDescriptor, dialogTypes} from '../types';

export const onlinePaymentError = (): DialogDescriptor => ({
  dialogType: dialogTypes.ONLINE_PAYMENT_ERROR,
  dialogContent: {paymentMethod: store.getState().payment.paymentMethod},
});

export type PaymentErrorContent = {
  /** The gateway's reason for refusing the card. */
  responseError?: string | null;
};

export const paymentError =
  () =>
  (responseError: string): DialogDescriptor<PaymentErrorContent> => ({
    dialogType: dialogTypes.PAYMENT_ERROR,
    dialogContent: {responseError},
  });

/** The outcome of a payment is still open. */
export const paymentCheck = () =>
  simple({
    title: home.PAYMENT_CHECK_TITLE(),
    message: home.PAYMENT_CHECK_MESSAGE(),
    acceptText: home.GO_TO_ORDER(),
    onAcceptDialog: () => redirectToEspecificTab(store.dispatch, 'ActiveOrders'),
    denyText: home.CLOSE(),
    secondAction: true,
  });

export const tokenizeCard = () => () => {
  const choose = (save: boolean) => () =>
    store.dispatch((dispatch, _getState, {nav, payment}) => {
      dispatch(payment.tokenizeCard(save));
      dispatch(nav.back());
    });
  return simple({
    title: home.TOKENIZE_CARD_TITLE(),
    message: home.TOKENIZE_CARD_MESSAGE(),
    acceptText: home.TOKENIZE_CARD_ACCEPT(),
    onAcceptDialog: choose(true),
    denyText: home.TOKENIZE_CARD_DENY(),
    onRejectDialog: choose(false),
    secondAction: true,
  });
};

export const addCreditCardInfo = (): DialogDescriptor => ({
  dialogType: dialogTypes.ADD_CREDIT_CARD_INFO,
  dialogContent: {
    onAcceptDialog: (card: GuestCardDetails) =>
      store.dispatch((dispatch, _getState, {auth}) => dispatch(auth.addPowertrazCard(card))),
    secondAction: true,
  },
});

interface DeletedCard {
  /** The card's name. */
  name: string;
  onAcceptDialog: () => unknown;
}

export const deleteCard =
  () =>
  ({name, onAcceptDialog}: DeletedCard): DialogDescriptor => ({
    dialogType: dialogTypes.DELETE_CARD_DIALOG,
    dialogContent: {
      title: home.DELETE_CARD_TITLE(),
      message: {left: home.DELETE_CARD_MESSAGE_LEFT(), middle: name, right: home.DELETE_CARD_MESSAGE_RIGHT()},
      acceptText: home.DELETE_CARD_ACCEPT(),
      onAcceptDialog,
      denyText: home.DELETE_CARD_CANCEL(),
    },
  });

interface AcceptCallback<Value> {
  onAcceptDialog: (value: Value) => unknown;
}

export const requestCVC =
  () =>
  ({onAcceptDialog}: AcceptCallback<string>): DialogDescriptor => ({
    dialogType: dialogTypes.REQUEST_CVC,
    dialogContent: {handleAccept: onAcceptDialog, secondAction: true},
  });

/** The card is stored for this payment before the caller continues. */
export const requestGuestCardDetails =
  () =>
  ({onAcceptDialog}: AcceptCallback<GuestCardDetails>): DialogDescriptor => ({
    dialogType: dialogTypes.ADD_CREDIT_CARD_INFO,
    dialogContent: {
      onAcceptDialog: (card: GuestCardDetails) => {
        store.dispatch((dispatch, _getState, {payment}) => dispatch(payment.guestCardDetails(card)));
        onAcceptDialog(card);
      },
      asksForCode: true,
      secondAction: true,
    },
  });

export interface PayerQuestion extends AcceptCallback<string> {
  /** They have been asked for the same money before. */
  mayBeTransferred?: boolean;
}

export const requestIdentificationCard =
  () =>
  (question: PayerQuestion): DialogDescriptor => ({
    dialogType: dialogTypes.ADD_IDENTIFICATION_CARD,
    dialogContent: {...question, secondAction: false},
  });
