import {isSameCartItem} from '../cart/identity';
import {addCartItem} from '../cart/listOperations';
import type {CartItem} from '../cart/types';
import type {CartUpdate} from '../cart/updateCart';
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

interface PutBackOptions {
  code?: string | null;
  /** What may already be in the cart. Anything else belongs to another order, which stays as it is. */
  beside?: readonly CartItem[];
}

/** Fills the emptied cart with lines that weren't part of the order, or with those of an order that wasn't paid. */
export const putBack =
  (lines: CartItem[], {code, beside = []}: PutBackOptions = {}): Thunk =>
  (dispatch, getState, {cart}) => {
    if (lines.length === 0) return;
    const add: CartUpdate = async () => {
      const present = getState().cart.prices.items;
      if (getUnpaidLines(present, beside).length > 0) return false;
      if (code) dispatch(cart.setCouponFromQrCode(code));
      const all = present.reduce((kept, item) => addCartItem({item, quantity: item.quantity}, kept), lines);
      return dispatch(cart.replaceCartItems(all));
    };
    void dispatch(cart.queueEdit(add));
  };

/** Takes an order's lines out of the cart, and leaves what the customer has added since. */
export const removeOrderedLines =
  (ordered: readonly CartItem[]): Thunk =>
  (dispatch, getState, {cart}) => {
    const added = getUnpaidLines(getState().cart.prices.items, ordered);
    dispatch(cart.clearCart());
    dispatch(putBack(added));
  };
