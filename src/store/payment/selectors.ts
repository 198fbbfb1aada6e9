import {createSelector} from 'reselect';

import {CARD_TYPE, isSpain} from '@/config/country';
import {isIos} from '@/config/device';
import {hasValidScheduledTime} from '@/utils/addresses';
import {getTotalTaxes} from '@/utils/prices';

import {isLoggedUserSelector} from '../auth/selectors';
import {isDelivery, isFornocar, isHotspot, isPickUp} from '../delivery/methods';
import {getCurrentRouteName} from '../nav/model';
import type {RootState} from '../types';

import {newCard, paymentMethodData, paymentMethodDataForCards, type PaymentMethodDescriptor} from './descriptors';
import {findSavedCard, isOnlineMethod, isPaymentMethodWithCoupon, PAYMENT_METHODS} from './methods';
import {getExternalDeliveryCashLimit, getExternalDeliveryCreditLimit, selectedMethodKeySelector} from './selection';

// Only screens import this module: the methods' names come with the checkout's texts, which are large.

const {CASH, CREDIT, ONECLICK, POWERTRANZ, APPLEPAY, DIRECT_CLICK_TO_PAY, C2P_EDENRED, C2P_SODEXO} = PAYMENT_METHODS;

/** The gateways whose cards a member saves from the app. */
export const SAVE_CARD_PAYMENT_METHODS: readonly string[] = [POWERTRANZ, ONECLICK];

/** The meal vouchers that come with click-to-pay in Spain. */
const C2P_PAYMENTS = [C2P_EDENRED, C2P_SODEXO];

const NO_METHODS: readonly string[] = [];

const shouldAddC2PPayments = (key: string) => isSpain && key === DIRECT_CLICK_TO_PAY;

/** The gateway of saved cards, if a store with these methods accepts them. */
export const getCardType = (accepted: readonly string[]): typeof CARD_TYPE | null =>
  accepted.some(key => key === CARD_TYPE || shouldAddC2PPayments(key)) ? CARD_TYPE : null;

const getAcceptedMethods = ({delivery}: RootState) => delivery.selectedStore?.paymentMethods ?? NO_METHODS;
const getDeliveryType = ({delivery}: RootState) => delivery.deliveryType;
const getCards = ({auth}: RootState) => auth.cards;
const getIsScheduled = ({auth}: RootState) => hasValidScheduledTime(auth.activeAddress.scheduledTime);

/** The method that the cart's coupon requires, if any. */
export const couponMethodSelector = ({cart}: RootState): string | null => {
  const method = cart.prices.appliedPromos[0]?.appliedCoupon?.paymentMethod;
  return isPaymentMethodWithCoupon(method) ? method : null;
};

export const subtotalSelector = ({cart: {prices}}: RootState): number =>
  prices.subtotal + getTotalTaxes(prices.appliedTaxes);

export const isPaymentMethodsSelector = ({nav}: RootState): boolean => {
  const route = getCurrentRouteName(nav);
  return route === 'PaymentMethods' || route === 'ModalPaymentMethods';
};

export const isAddCardAvailableSelector = (state: RootState): boolean =>
  isLoggedUserSelector(state) && getAcceptedMethods(state).some(key => SAVE_CARD_PAYMENT_METHODS.includes(key));

/** The selected method or saved card; null if there is none that can be used. */
export const paymentMethodSelector = createSelector(
  [selectedMethodKeySelector, getCards, getDeliveryType, isLoggedUserSelector],
  (key, cards, deliveryType, isMember): PaymentMethodDescriptor | null => {
    const card = key && findSavedCard(cards, key);
    if (card) return paymentMethodDataForCards(card, true);
    return paymentMethodData(key, {isPickUp: isPickUp(deliveryType), isSelected: true, isMember}) ?? null;
  },
);

/** The store's methods that suit this order, in the store's order. Saved cards are listed separately. */
export const availableStorePaymentMethodSelector = createSelector(
  [
    getAcceptedMethods,
    getDeliveryType,
    getIsScheduled,
    getExternalDeliveryCashLimit,
    getExternalDeliveryCreditLimit,
    couponMethodSelector,
    selectedMethodKeySelector,
    isLoggedUserSelector,
  ],
  (accepted, deliveryType, isScheduled, hasCashLimit, hasCreditLimit, required, selected, isMember) => {
    const isOffered = (key: string) => {
      if (key === CASH && (hasCashLimit || isFornocar(deliveryType))) return false;
      if (key === CREDIT && hasCreditLimit) return false;
      if (key === APPLEPAY) return isIos;
      // A member pays through this gateway with a saved card.
      if (key === POWERTRANZ) return !isMember;
      if (isOnlineMethod(key)) return true;
      return isHotspot(deliveryType) ? key === required : !(isDelivery(deliveryType) && isScheduled);
    };
    const describe = (key: string) =>
      paymentMethodData(key, {isPickUp: isPickUp(deliveryType), isSelected: key === selected, isMember});

    return accepted.filter(isOffered).flatMap((key): PaymentMethodDescriptor[] => {
      const method = describe(key);
      if (!method) return [];
      const vouchers = shouldAddC2PPayments(key) ? C2P_PAYMENTS.flatMap(voucher => describe(voucher) ?? []) : [];
      return [{...method, isDisabled: required !== null && required !== key}, ...vouchers];
    });
  },
);

/** The saved cards that the store accepts, followed on the chooser's routes by the tile that adds one. */
export const availableCardsSelector = createSelector(
  [
    getAcceptedMethods,
    getCards,
    selectedMethodKeySelector,
    couponMethodSelector,
    (state: RootState) => isPaymentMethodsSelector(state) && isAddCardAvailableSelector(state),
  ],
  (accepted, cards, selected, required, canAdd): PaymentMethodDescriptor[] => {
    if (!getCardType(accepted)) return [];
    const selectedCard = selected && findSavedCard(cards, selected);
    const saved = (cards ?? []).map(card => paymentMethodDataForCards(card, card === selectedCard));
    return [...saved, ...(canAdd ? [newCard] : [])].map(card => ({
      ...card,
      isDisabled: required !== null && !card.key.includes(required),
    }));
  },
);

export const availablePaymentMethodsSelector = createSelector(
  [availableStorePaymentMethodSelector, availableCardsSelector],
  (methods, cards) => [...methods, ...cards],
);
