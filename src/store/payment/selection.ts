import {MAX_DELIVERY_CASH_PEYA} from '@/config/country';

import {getExternalDelivery} from '../delivery/methods';
import type {RootState} from '../types';

import {findSavedCard, isKnownMethod, PAYMENT_METHODS} from './methods';

/** A ceiling of 0, or none, sets no limit. */
const exceeds = (total: number, ceiling = 0) => ceiling > 0 && total > ceiling;

/** Whether a third-party courier brings the order, and its total is more than they collect in cash. */
export const getExternalDeliveryCashLimit = ({delivery, cart, settings}: RootState): boolean => {
  const {isLastMille, isPedidosYa, isUberDirect} = getExternalDelivery(delivery.deliveryType, delivery.deliveryStore);
  const {total} = cart.prices;
  return (
    isLastMille &&
    ((isPedidosYa && exceeds(total, MAX_DELIVERY_CASH_PEYA)) ||
      (isUberDirect && exceeds(total, settings.settings.uberDirectCashMaxAmount)))
  );
};

/** Whether a third-party courier without a card terminal brings the order. */
export const getExternalDeliveryCreditLimit = ({delivery}: RootState): boolean => {
  const courier = getExternalDelivery(delivery.deliveryType, delivery.deliveryStore);
  return courier.isLastMille && (courier.isDeeliver || courier.isPedidosYa || courier.isUberDirect);
};

/**
 * The key of the selected method or saved card, or null if it can't be used: cash above the courier's limit, a deleted
 * card, an unknown key. `paymentMethodSelector` adds its name and icon, which the first bundle does without.
 */
export const selectedMethodKeySelector = (state: RootState): string | null => {
  const key = state.payment.paymentMethod;
  if (!key || (key === PAYMENT_METHODS.CASH && getExternalDeliveryCashLimit(state))) return null;
  // OneClick pays only with a saved card.
  const isMethod = isKnownMethod(key) && key !== PAYMENT_METHODS.ONECLICK;
  return isMethod || findSavedCard(state.auth.cards, key) ? key : null;
};
