import {isSameCartItem} from '../cart/identity';
import type {CartItem} from '../cart/types';
import {getLastOrder} from '../order/service';
import {PAYMENT_STATUS} from '../order/status';
import {watchSession} from '../sessionChanges';
import type {Thunk} from '../types';

/** A special price depends on the other lines, so it may have come or gone since the order. */
const atUsualPrice = ({appliedPromos: _promos, quantity = 1, ...line}: CartItem) => ({...line, quantity});

/** What the customer has added to the cart since they ordered `paid`. */
export const getUnpaidLines = (lines: readonly CartItem[], paid: readonly CartItem[]): CartItem[] => {
  const left = lines.map(atUsualPrice);
  for (const item of paid.map(atUsualPrice)) {
    for (const line of left.filter(candidate => isSameCartItem(candidate, item))) {
      const units = Math.min(line.quantity, item.quantity);
      line.quantity -= units;
      item.quantity -= units;
    }
  }
  return left.filter(({quantity}) => quantity > 0);
};

/** Fills the emptied cart with the lines that weren't part of the order. */
export const putBack =
  (lines: CartItem[]): Thunk =>
  (dispatch, getState, {cart}) => {
    const isEmpty = getState().cart.prices.items.length === 0;
    if (isEmpty && lines.length > 0) void dispatch(cart.replaceCartItems(lines));
  };

/** The app was closed during this order's payment. If the payment went through, its lines mustn't be ordered again. */
export const dropCartIfPaid =
  (orderId: number, ordered: readonly CartItem[]): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart}) => {
    // A payment that is still running clears the cart itself.
    if (getState().cart.loadingOrder) return;
    const hasSessionChanged = watchSession();
    const {ok, data} = await getLastOrder();
    const isPaid = ok && data?.id === orderId && data.payment_status === PAYMENT_STATUS.COMPLETED;
    if (!isPaid || hasSessionChanged() || getState().cart.loadingOrder) return;

    const added = getUnpaidLines(getState().cart.prices.items, ordered);
    dispatch(cart.clearCart());
    dispatch(putBack(added));
  };
