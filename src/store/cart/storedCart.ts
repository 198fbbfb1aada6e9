import {TIP_CONFIG_BY_COUNTRY} from '@/config/country';
import {isRecord} from '@/utils/records';

import type {RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {hasScheduleClearCart} from './expiry';
import {getCart} from './service';
import type {CartValues, Prices} from './types';
import {clearCart} from './values';

type StoredCart = Partial<CartValues> & {prices: Prices};

const isString = (value: unknown) => typeof value === 'string';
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
  electronicBillInput: isString,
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
  return Object.fromEntries(entries.map(([key]) => [key, stored[key]])) as StoredCart;
};

/** A visitor's edits aren't saved, and neither is one that is still being priced. */
const isNewerThan = ({updatedAt, pricesLoading}: RootState['cart'], stored: StoredCart) =>
  pricesLoading || (updatedAt !== null && new Date(updatedAt) > new Date(stored.updatedAt ?? 0));

/** Restores the cart saved on the device, without its tip. An expired one is cleared instead. */
const restoreCart =
  (stored: StoredCart): Thunk =>
  (dispatch, getState, {loyalties}) => {
    if (isNewerThan(getState().cart, stored)) return;
    if (hasScheduleClearCart(stored.updatedAt)) {
      dispatch(clearCart());
      return;
    }
    const {initialTip: tip, initialTipValue: tipValue} = TIP_CONFIG_BY_COUNTRY;
    dispatch({type: actions.GET_STORED_CART, payload: {...stored, tip, tipValue, pricedAt: null}});
    dispatch(loyalties.reestablishUnconfirmedPoints());
  };

/** Restores the cart, and goes on with the payments that the app was closed during. */
const getStoredCart =
  (): Thunk<Promise<void>> =>
  async (dispatch, _getState, {payment}) => {
    const record = await getCart();
    const stored = readStoredCart(record);
    if (stored) dispatch(restoreCart(stored));
    const orderId = isRecord(record) && record.orderId;
    await dispatch(
      payment.resumePayments(stored && typeof orderId === 'number' ? {orderId, prices: stored.prices} : undefined),
    );
  };

const setUp = (): Thunk => (dispatch, getState) => {
  if (hasScheduleClearCart(getState().cart.updatedAt)) dispatch(clearCart());
};

export default {getStoredCart, setUp};
