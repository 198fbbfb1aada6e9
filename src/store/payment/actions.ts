import {addNewCard, askToDeleteCard, retryMissingCards} from './cardActions';
import {
  acceptOpenPayments,
  cancelOnlinePayment,
  confirmOnlinePayment,
  endLatePayment,
  leaveOnlinePayment,
  noteTransfer,
  resumePayments,
  sendOrder,
  startPayment,
} from './flows';
import {removeOrderedLines} from './paidCart';
import {
  cleanPaymentProcessingId,
  guestCardDetails,
  savePaymentMethod,
  tokenizeCard,
  updatePaymentMethod,
} from './values';

export {actions} from './actionTypes';

export default {
  updatePaymentMethod,
  savePaymentMethod,
  tokenizeCard,
  guestCardDetails,
  cleanPaymentProcessingId,
  noteTransfer,
  acceptOpenPayments,
  sendOrder,
  startPayment,
  confirmOnlinePayment,
  cancelOnlinePayment,
  leaveOnlinePayment,
  endLatePayment,
  resumePayments,
  removeOrderedLines,
  addNewCard,
  askToDeleteCard,
  retryMissingCards,
};
