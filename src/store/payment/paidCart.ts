import {isSameCartItem} from '../cart/identity';
import type {CartItem} from '../cart/types';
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

/** Fills the emptied cart with lines that weren't part of the order, or with those of an order that wasn't paid. */
export const putBack =
  (lines: CartItem[], code?: string | null): Thunk =>
  (dispatch, getState, {cart}) => {
    if (lines.length === 0 || getState().cart.prices.items.length > 0) return;
    if (code) dispatch(cart.setCouponFromQrCode(code));
    void dispatch(cart.replaceCartItems(lines));
  };
