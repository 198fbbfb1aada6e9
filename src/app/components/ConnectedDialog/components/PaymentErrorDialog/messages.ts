import CardCancelled from '@drawings/ic_cc-cancelled.svg';
import CardError from '@drawings/ic_cc-error.svg';
import CardUnauthorized from '@drawings/ic_cc-unauthorized.svg';

import {strings} from './texts';

/** What to tell the customer about the gateway's error code. The codes are spelt as the back end sends them. */
export const getExternalErrorMessages = (code?: string | null) => {
  const paymentError = {title: strings.PAYMENT_ERROR_TITLE(), description: strings.PAYMENT_ERROR_SUBTITLE()};
  switch (code) {
    case 'authorization_declined':
      return {title: strings.CARD_ERROR_TITLE(), description: strings.CARD_ERROR_SUBTITLE(), icon: CardError};
    case 'card_expired':
    case 'retain_card':
    case 'invalid_card_number':
    case 'retricted_card':
      return {...paymentError, icon: CardError};
    case 'insufficient_funds':
      return {...paymentError, icon: CardCancelled};
    case 'authentication_failed':
      return {
        title: strings.NOT_AUTHORIZED_ERROR_TITLE(),
        description: strings.NOT_AUTHORIZED_ERROR_SUBTITLE(),
        icon: CardUnauthorized,
      };
    default:
      return {title: strings.TITLE(), description: strings.DESCRIPTION(), icon: CardUnauthorized};
  }
};
