import {removeNumbers} from '@/utils/format';

import {dialogNames, getDialog} from '../dialog/catalogue';
import type {DialogDescriptor} from '../dialog/types';
import {findSavedCard, getEffectiveMethod, PAYMENT_METHODS} from '../payment/methods';
import {mayBeTransferred} from '../payment/openPayments';
import type {RootState} from '../types';

import type {OrderValues} from './types';

type PaymentDetails = Pick<OrderValues, 'creditCardCode' | 'identificationNumber'>;

/** Builds the dialog that asks for a payment's details and passes them on. */
export type PaymentQuestion = (onAnswer: (details: PaymentDetails) => void) => DialogDescriptor;

const askForPayer =
  (mayBeTransferred: boolean): PaymentQuestion =>
  onAnswer =>
    getDialog(dialogNames.REQUEST_IDENTIFICATION_CARD)({
      onAcceptDialog: identificationNumber => onAnswer({identificationNumber}),
      mayBeTransferred,
    });

const askForCode: PaymentQuestion = onAnswer =>
  getDialog(dialogNames.REQUEST_CVC)({onAcceptDialog: creditCardCode => onAnswer({creditCardCode})});

const askForCard: PaymentQuestion = onAnswer =>
  getDialog(dialogNames.REQUEST_GUEST_CARD_DETAILS)({onAcceptDialog: ({creditCardCode}) => onAnswer({creditCardCode})});

/** What the payment still has to be asked for. It goes by the method of the order, which is cash if nothing is to pay. */
export const getPaymentQuestion = (
  state: RootState,
  {creditCardCode, identificationNumber}: PaymentDetails,
): PaymentQuestion | undefined => {
  const {auth, cart, payment} = state;
  const method = getEffectiveMethod(cart, payment.paymentMethod) ?? '';
  const gateway = removeNumbers(method);
  if (gateway === PAYMENT_METHODS.SINPE_MOVIL && !identificationNumber) return askForPayer(mayBeTransferred(state));
  if (gateway !== PAYMENT_METHODS.POWERTRANZ || creditCardCode) return undefined;
  return findSavedCard(auth.cards, method) ? askForCode : askForCard;
};
