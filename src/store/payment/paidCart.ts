import {TIP_CONFIG_BY_COUNTRY} from '@/config/country';

import {isSamePurchase} from '../cart/identity';
import {addOptimizedCartItem} from '../cart/listOperations';
import {isDigitalDispatch} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import {readSlot} from '../delivery/windows';
import type {Thunk} from '../types';

import type {StoredPayment} from './types';

/** A special price depends on the other lines, so it may have come or gone since the order. */
const atUsualPrice = ({appliedPromos: _promos, quantity = 1, ...line}: CartItem) => ({...line, quantity});

/** The amounts are those of the whole line. */
const takeOff = (line: ReturnType<typeof atUsualPrice>, units: number) => {
  const share = (line.quantity - units) / line.quantity;
  line.quantity -= units;
  for (const key of ['total', 'subtotal', 'discount', 'pointsSpent'] as const) {
    if (line[key]) line[key] *= share;
  }
};

/** What the customer has added to the cart since they ordered `paid`. */
export const getUnpaidLines = (lines: readonly CartItem[], paid: readonly CartItem[]): CartItem[] => {
  const left = lines.map(atUsualPrice);
  for (const item of paid.map(atUsualPrice)) {
    for (const line of left.filter(candidate => isSamePurchase(candidate, item))) {
      const units = Math.min(line.quantity, item.quantity);
      if (!units) continue;
      takeOff(line, units);
      item.quantity -= units;
    }
  }
  return left.filter(({quantity}) => quantity > 0);
};

/** Fills the cart with the lines of an order that wasn't paid, unless the customer has begun another one. */
export const putBack =
  ({prices: {items, pricedFor}, slot, wishes, added = []}: StoredPayment): Thunk =>
  (dispatch, getState, {cart}) => {
    const {coupon, electronicBillRequired, prices, tip} = getState().cart;
    const present = prices.items;
    if (getUnpaidLines(present, added).length > 0) return;
    const all = present.reduce((kept, line) => addOptimizedCartItem(line, kept), items);
    // What they have decided for the next order counts: its invoice may be for somebody else.
    const hasDecided = present.length > 0 && (electronicBillRequired || tip !== TIP_CONFIG_BY_COUNTRY.initialTip);
    dispatch(cart.setLines(all, {pricedFor, code: coupon ?? pricedFor?.code, wishes: hasDecided ? undefined : wishes}));
    // A restart has made its dates strings.
    dispatch(cart.schedule(getState().cart.slot ?? readSlot(slot)));
  };

/** The next order is wanted as soon as possible. Gift cards go out at once, so the time that was chosen stays for food. */
export const endSchedule =
  (ordered: readonly CartItem[]): Thunk =>
  (dispatch, _getState, {cart}) => {
    if (!isDigitalDispatch(ordered)) dispatch(cart.schedule());
  };

/** Takes an order's lines out of the cart, with their time and code, and leaves what was added since. */
export const removeOrderedLines =
  ({prices: ordered, slot: orderedFor}: Pick<StoredPayment, 'prices' | 'slot'>): Thunk =>
  (dispatch, getState, {cart}) => {
    const {coupon, prices, slot} = getState().cart;
    const {items, pricedFor} = prices;
    const added = getUnpaidLines(items, ordered.items);
    // A restart has made the order's dates strings.
    if (JSON.stringify(slot) === JSON.stringify(orderedFor)) dispatch(endSchedule(ordered.items));
    dispatch(cart.clearCart());
    const code = coupon === ordered.pricedFor?.code ? null : coupon;
    if (added.length > 0) dispatch(cart.setLines(added, {pricedFor, code}));
  };
