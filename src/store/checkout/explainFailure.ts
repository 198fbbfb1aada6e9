import {strings as home} from '@/config/texts/home';

import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailureMessage} from '../failure';
import {getCurrentRouteName} from '../nav/model';
import {orderStatus} from '../order/status';
import {getEffectiveMethod, PAYMENT_METHODS} from '../payment/methods';
import type {RootState, Thunk} from '../types';

/**
 * Whether the customer may already have sent the money, which with SINPE Móvil comes before the order: for this cart, or for
 * an order whose transfer wasn't found.
 */
export const mayBeTransferredSelector = ({cart, order, payment}: RootState): boolean =>
  getEffectiveMethod(cart, payment.paymentMethod) === PAYMENT_METHODS.SINPE_MOVIL &&
  (cart.mayBeTransferred ||
    order.activeOrders.some(
      ({status, paymentMethod}) =>
        status === orderStatus.PAYMENT_FAILED && paymentMethod === PAYMENT_METHODS.SINPE_MOVIL,
    ));

export interface Explanation {
  /** What the customer can do now. Whoever has sent money is told whom to ask for it instead. */
  advice?: string;
  title?: string;
  onClose?: () => void;
  /** Offer the call centre. */
  withSupport?: boolean;
  isTransferred?: boolean;
}

/** Tells the customer why there is no paid order. */
export const explainFailure =
  (
    message: string,
    {advice, title = home.ORDER_ERROR_TITLE(), onClose, withSupport, ...known}: Explanation = {},
  ): Thunk =>
  (dispatch, getState, {dialog}) => {
    const {isTransferred = mayBeTransferredSelector(getState())} = known;
    const next = isTransferred ? home.TRANSFER_MADE() : advice;
    const text = next ? `${message.replace(/\.$/, '')}. ${next}` : message;
    if ((withSupport || isTransferred) && getCurrentRouteName(getState().nav) !== 'Maintenance') {
      dispatch(dialog.showDialog(getDialog(dialogNames.CREATING_ORDER_ERROR)(text, onClose, title)));
    } else dispatch(showFailureMessage(text, onClose, title));
  };
