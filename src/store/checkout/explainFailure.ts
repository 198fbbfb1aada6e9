import {strings as home} from '@/config/texts/home';

import {isOtherMember} from '../auth/selectors';
import {getItems} from '../cart/selectors';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailureMessage} from '../failure';
import {getCurrentRouteName} from '../nav/model';
import {holdsOrder} from '../order/items';
import {isBeingCharged, isUnpaid} from '../order/status';
import type {OrderItem} from '../order/types';
import {getEffectiveMethod, PAYMENT_METHODS} from '../payment/methods';
import type {RootState, Thunk} from '../types';

const isTransfer = ({cart, payment}: RootState) =>
  getEffectiveMethod(cart, payment.paymentMethod) === PAYMENT_METHODS.SINPE_MOVIL;

/** What the customer may have sent money for without having got an order. */
const getTransferred = ({auth, cart: {transfer}, order: {activeOrders, pastOrders}}: RootState) => {
  if (!transfer || isOtherMember(transfer.customer, auth.currentUser?.externalId)) return [];
  const order = [...activeOrders, ...pastOrders.orders].find(({id}) => id === transfer.orderId);
  return order && !isUnpaid(order.status) ? [] : transfer.lines;
};

/** Whether the customer may already have sent the money that they are about to be asked for. */
export const mayBeTransferredSelector = (state: RootState): boolean =>
  isTransfer(state) && getTransferred(state).length > 0;

/**
 * Whether the same food may be paid already: by a transfer, if the customer now pays in another way, or by an order that is
 * still being charged.
 */
export const mayBePaidTwiceSelector = (state: RootState): boolean => {
  const charged = state.order.activeOrders.filter(isBeingCharged).map(({items}) => items);
  const isOrdered = (lines: readonly OrderItem[]) => lines.length > 0 && holdsOrder(getItems(state), lines);
  return charged.some(isOrdered) || (!isTransfer(state) && isOrdered(getTransferred(state)));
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
