import {createSelector} from 'reselect';

import {CARD_TYPE, MAX_DELIVERY_CASH_PEYA} from '@/config/country';
import {isIos} from '@/config/device';
import {hasAuthHeader} from '@/platform/api';

import {isLoggedUserSelector} from '../auth/selectors';
import {getExternalDelivery, isDelivery, isFornocar, isHotspot} from '../delivery/methods';
import {orderMethodSelector, orderSlotSelector, orderStoreSelector} from '../delivery/selectors';
import type {DispatchMethod} from '../delivery/types';
import type {RootState} from '../types';

import {
  acceptsSavedCards,
  findSavedCard,
  isKnownMethod,
  isOnlineMethod,
  isPaymentMethodWithCoupon,
  PAYMENT_METHODS,
} from './methods';

const {CASH, CREDIT, POWERTRANZ, APPLEPAY, ONECLICK} = PAYMENT_METHODS;
const NO_METHODS: readonly string[] = [];

/** A ceiling of 0, or none, sets no limit. */
const exceeds = (total: number, ceiling = 0) => ceiling > 0 && total > ceiling;

/** The third-party courier that brings the order, if any. The last search may have been for an address that wasn't chosen. */
export const courierSelector = (state: RootState) => {
  const {deliveryStore, selectedStore} = state.delivery;
  const store = deliveryStore?.id === selectedStore?.id ? deliveryStore : selectedStore;
  return getExternalDelivery(orderMethodSelector(state), store);
};

/** Whether a third-party courier brings the order, and its total is more than they collect in cash. */
export const getExternalDeliveryCashLimit = (state: RootState): boolean => {
  const {isLastMille, isPedidosYa, isUberDirect} = courierSelector(state);
  const {total} = state.cart.prices;
  return (
    isLastMille &&
    ((isPedidosYa && exceeds(total, MAX_DELIVERY_CASH_PEYA)) ||
      (isUberDirect && exceeds(total, state.settings.settings.uberDirectCashMaxAmount)))
  );
};

/** Whether a third-party courier without a card terminal brings the order. */
export const getExternalDeliveryCreditLimit = (state: RootState): boolean => {
  const courier = courierSelector(state);
  return courier.isLastMille && (courier.isDeeliver || courier.isPedidosYa || courier.isUberDirect);
};

/**
 * The key of the selected method or saved card, or null if it can't be used: cash above the courier's limit, a deleted
 * card, an unknown key. `paymentMethodSelector` adds its name and icon.
 */
export const selectedMethodKeySelector = (state: RootState): string | null => {
  const key = state.payment.paymentMethod;
  if (!key || (key === CASH && getExternalDeliveryCashLimit(state))) return null;
  // OneClick pays only with a saved card.
  const isMethod = isKnownMethod(key) && key !== ONECLICK;
  return isMethod || findSavedCard(state.auth.cards, key) ? key : null;
};

export const acceptedMethodsSelector = (state: RootState): readonly string[] =>
  orderStoreSelector(state)?.paymentMethods ?? NO_METHODS;

/** The method that the cart's coupon requires, if any. */
export const couponMethodSelector = ({cart}: RootState): string | null => {
  const method = cart.prices.appliedPromos[0]?.appliedCoupon?.paymentMethod;
  return isPaymentMethodWithCoupon(method) ? method : null;
};

/** Whether orders like this are paid in the app: nobody is there to collect them, or the money would come too late. */
export const isPaidAhead = (method: DispatchMethod | '' | null, isScheduled: boolean): boolean =>
  isHotspot(method) || (isDelivery(method) && isScheduled);

const listOfferedMethods = createSelector(
  [
    acceptedMethodsSelector,
    orderMethodSelector,
    (state: RootState) => Boolean(orderSlotSelector(state)),
    getExternalDeliveryCashLimit,
    getExternalDeliveryCreditLimit,
    (_state: RootState, required: string | null) => required,
    isLoggedUserSelector,
  ],
  (accepted, method, isScheduled, hasCashLimit, hasCreditLimit, required, isMember) =>
    accepted.filter(key => {
      if (key === CASH && (hasCashLimit || isFornocar(method))) return false;
      if (key === CREDIT && hasCreditLimit) return false;
      if (key === APPLEPAY) return isIos;
      if (key === ONECLICK) return false;
      // A member pays through this gateway with a saved card.
      if (key === POWERTRANZ) return !isMember;
      if (isOnlineMethod(key) || !isPaidAhead(method, isScheduled)) return true;
      return isHotspot(method) && key === required;
    }),
);

/** The store's methods that this order can be paid with, in the store's order. Saved cards are not among them. */
export const offeredMethodsSelector = (state: RootState): readonly string[] =>
  listOfferedMethods(state, couponMethodSelector(state));

/** Only members can. A start may not know yet that the customer is one. */
const canHaveSavedCards = (state: RootState) =>
  state.auth.currentUser ? isLoggedUserSelector(state) : hasAuthHeader();

/** Whether the order can be paid as a coupon requires. A member's saved cards count too. */
export const isPayableWith = (state: RootState, required?: string | null): boolean => {
  if (!isPaymentMethodWithCoupon(required) || !state.delivery.selectedStore) return true;
  if (listOfferedMethods(state, required).includes(required)) return true;
  return required === CARD_TYPE && canHaveSavedCards(state) && acceptsSavedCards(acceptedMethodsSelector(state));
};
