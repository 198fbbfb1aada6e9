import {cancelOnlinePayment, confirmOnlinePayment, leaveOnlinePayment, startPayment} from './flows';
import {dropCartIfPaid} from './paidCart';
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
  startPayment,
  confirmOnlinePayment,
  cancelOnlinePayment,
  leaveOnlinePayment,
  dropCartIfPaid,
};
