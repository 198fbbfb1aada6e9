import {TIP_CONFIG_BY_COUNTRY} from '@/config/country';
import {isRecord} from '@/utils/records';

import {isSomebodyElses} from '../auth/selectors';
import {isUpcoming, readSlot} from '../delivery/windows';
import type {RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {hasScheduleClearCart} from './expiry';
import {countUnits} from './helpers';
import {getItems} from './selectors';
import {getCart} from './service';
import type {CartItem, CartValues, OrderWishes, Prices} from './types';
import {saveCart} from './updateCart';
import {clearCart, merge} from './values';

type StoredCart = Partial<CartValues> & Pick<CartValues, 'prices' | 'slot'>;

const isString = (value: unknown) => typeof value === 'string';
const isBoolean = (value: unknown) => typeof value === 'boolean';
const isList = (value: unknown, isElement: (element: unknown) => boolean = isRecord) =>
  Array.isArray(value) && value.every(isElement);
const isOptionalList = (value: unknown) => value === undefined || value === null || isList(value);

const isLine = (line: unknown) =>
  isRecord(line) &&
  Boolean(line.isGiftCard || (Number.isInteger(line.quantity) && (line.menuableId || line.offerId))) &&
  [line.ingredients, line.groupProducts, line.appliedPromos].every(isOptionalList) &&
  (!line.halves || (isRecord(line.halves) && isRecord(line.halves.left) && isRecord(line.halves.right)));

const isPrices = (prices: unknown) =>
  isRecord(prices) &&
  isList(prices.items, isLine) &&
  isList(prices.appliedPromos) &&
  [prices.total, prices.quantity].every(Number.isFinite);

/** What is restored, and what it has to look like. Loading flags and errors belong to the run that saved them. */
const RESTORED: Partial<Record<keyof CartValues, (value: unknown) => boolean>> = {
  prices: isPrices,
  coupon: isString,
  electronicBillRequired: isBoolean,
  electronicBillInput: isString,
  freeGarlicSauces: isBoolean,
  updatedAt: isString,
  suggestions: isList,
  promotedProducts: isList,
  suggestivePromo: isList,
  cartRules: isRecord,
  offerCompletions: isList,
  optimizedPrices: isPrices,
};

/** The usable part of a stored cart; null if its lines aren't. */
const readStoredCart = (stored: unknown): StoredCart | null => {
  if (!isRecord(stored) || !isPrices(stored.prices)) return null;
  const entries = Object.entries(RESTORED).filter(([key, isValid]) => isValid(stored[key]));
  return {...Object.fromEntries(entries.map(([key]) => [key, stored[key]])), slot: readSlot(stored.slot)} as StoredCart;
};

/** Not everything that happens to a visitor's cart is saved, and neither is an edit that is still being priced. */
const isNewerThan = ({updatedAt, pricesLoading}: RootState['cart'], stored: Partial<CartValues>) =>
  pricesLoading || (updatedAt !== null && new Date(updatedAt) > new Date(stored.updatedAt ?? 0));

interface LinesOrigin extends Pick<Prices, 'pricedFor'> {
  code?: string | null;
  /** The cart's own stay without them. */
  wishes?: OrderWishes;
}

/** The lines cost what they did before until the back end has priced them, at the latest when the cart is opened. */
const putLines =
  (items: CartItem[], {pricedFor, code = null, wishes}: LinesOrigin): Thunk =>
  (dispatch, getState, {loyalties}) => {
    const sum = (key: 'total' | 'subtotal' | 'discount' | 'pointsSpent') =>
      items.reduce((total, line) => total + (line[key] ?? 0), 0);
    const prices: Prices = {
      items,
      appliedPromos: [],
      currency: getState().cart.prices.currency,
      quantity: countUnits(items),
      pointsSpent: sum('pointsSpent'),
      subtotal: sum('subtotal'),
      discount: sum('discount'),
      total: sum('total'),
      pricedFor,
    };
    dispatch(merge(actions.GET_STORED_CART, {prices, coupon: code, ...wishes, updatedAt: new Date(), pricedAt: null}));
    dispatch(saveCart());
    dispatch(loyalties.reestablishUnconfirmedPoints());
  };

/**
 * What only a former customer may read or use leaves the cart: gift cards with their messages, rewards, the code and the tax
 * number. The next one finds the food, and decides anew on the tip.
 */
const forgetFormerCustomer = (): Thunk => (dispatch, getState) => {
  const state = getState();
  if (!isSomebodyElses(state.cart.prices.pricedFor?.customer, state)) return;
  const food = getItems(state).filter(line => !line.isGiftCard && !line.withLoyalty);
  const {initialTip: tip, initialTipValue: tipValue} = TIP_CONFIG_BY_COUNTRY;
  const bill = {electronicBillRequired: false, electronicBillInput: null};
  const wishes: OrderWishes = {...bill, freeGarlicSauces: true, tip, tipValue};
  dispatch(merge(actions.GET_STORED_CART, wishes));
  dispatch(food.length > 0 ? putLines(food, {}) : clearCart());
};

/**
 * Restores the cart saved on the device. It has no tip, so one that was chosen since the start stays. An expired cart is cleared
 * instead. The time that it is wanted at comes back in any case while it is ahead, and once it has passed only with its lines:
 * then the customer is told.
 */
const restoreCart =
  ({slot: wanted, ...stored}: StoredCart): Thunk =>
  (dispatch, getState, {loyalties}) => {
    const {cart} = getState();
    if (isNewerThan(cart, stored)) return;
    const isExpired = hasScheduleClearCart(stored.updatedAt);
    const isKept = isUpcoming(wanted) || (!isExpired && stored.prices.items.length > 0);
    const slot = cart.slot ?? (isKept ? wanted : null);
    if (isExpired) {
      dispatch(merge(actions.GET_STORED_CART, {slot}));
      dispatch(clearCart());
      return;
    }
    // A cart saved by an older version has only the number of the bill that was asked for.
    const {electronicBillRequired = Boolean(stored.electronicBillInput)} = stored;
    const values = {...stored, electronicBillRequired, slot, pricedAt: null};
    dispatch(merge(actions.GET_STORED_CART, values));
    dispatch(loyalties.reestablishUnconfirmedPoints());
    dispatch(forgetFormerCustomer());
  };

/** Restores the cart, and goes on with the payments that the app was closed during. */
const getStoredCart =
  (): Thunk<Promise<void>> =>
  async (dispatch, _getState, {payment}) => {
    const stored = readStoredCart(await getCart());
    if (stored) dispatch(restoreCart(stored));
    await dispatch(payment.resumePayments());
  };

/** Replaces the cart's lines without waiting for the back end, whose failure would lose them. */
const setLines =
  (items: CartItem[], origin: LinesOrigin): Thunk =>
  (dispatch, _getState, {cart}) => {
    dispatch(putLines(items, origin));
    void dispatch(cart.refreshPrices({isQuiet: true}));
  };

const setUp = (): Thunk => (dispatch, getState) => {
  if (hasScheduleClearCart(getState().cart.updatedAt)) dispatch(clearCart());
};

export default {getStoredCart, setLines, forgetFormerCustomer, setUp};
