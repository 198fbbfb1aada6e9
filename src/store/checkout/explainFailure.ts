import {strings as home} from '@/config/texts/home';

import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailureMessage} from '../failure';
import {getCurrentRouteName} from '../nav/model';
import {holdsOrder} from '../order/items';
import {orderStatus} from '../order/status';
import type {Order} from '../order/types';
import {getEffectiveMethod, PAYMENT_METHODS} from '../payment/methods';
import type {RootState, Thunk} from '../types';

const isTransfer = ({cart, payment}: RootState) =>
  getEffectiveMethod(cart, payment.paymentMethod) === PAYMENT_METHODS.SINPE_MOVIL;

const isLostTransfer = ({status, paymentMethod}: Order) =>
  status === orderStatus.PAYMENT_FAILED && paymentMethod === PAYMENT_METHODS.SINPE_MOVIL;

/**
 * Whether the customer may already have sent the money, which with SINPE Móvil comes before the order: for this cart, or for
 * an order whose transfer wasn't found.
 */
export const mayBeTransferredSelector = (state: RootState): boolean =>
  isTransfer(state) && (state.cart.mayBeTransferred || state.order.activeOrders.some(isLostTransfer));

/** Whether whoever now pays in another way may have sent the money for the same lines. */
export const mayBePaidTwiceSelector = (state: RootState): boolean => {
  const {cart, order} = state;
  const isOrdered = ({items}: Order) => holdsOrder(cart.prices.items, items);
  return !isTransfer(state) && (cart.mayBeTransferred || order.activeOrders.filter(isLostTransfer).some(isOrdered));
};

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
