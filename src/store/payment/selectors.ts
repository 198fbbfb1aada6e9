import {createSelector} from 'reselect';

import {getTotalTaxes} from '@/utils/prices';

import {isLoggedUserSelector} from '../auth/selectors';
import {isPickUp} from '../delivery/methods';
import {orderMethodSelector} from '../delivery/selectors';
import {getCurrentRouteName} from '../nav/model';
import type {RootState} from '../types';

import {newCard, paymentMethodData, paymentMethodDataForCards, type PaymentMethodDescriptor} from './descriptors';
import {acceptsSavedCards, findSavedCard, PAYMENT_METHODS} from './methods';
import {
  acceptedMethodsSelector,
  couponMethodSelector,
  offeredMethodsSelector,
  selectedMethodKeySelector,
} from './selection';

// Only screens import this module: the methods' names come with the checkout's texts, which are large.

const {ONECLICK, POWERTRANZ, C2P_EDENRED, C2P_SODEXO} = PAYMENT_METHODS;

/** The gateways whose cards a member saves from the app. */
export const SAVE_CARD_PAYMENT_METHODS: readonly string[] = [POWERTRANZ, ONECLICK];

/** A coupon for another method doesn't rule out the meal vouchers. */
const C2P_PAYMENTS: readonly string[] = [C2P_EDENRED, C2P_SODEXO];

const getCards = ({auth}: RootState) => auth.cards;

export const subtotalSelector = ({cart: {prices}}: RootState): number =>
  prices.subtotal + getTotalTaxes(prices.appliedTaxes);

export const isPaymentMethodsSelector = ({nav}: RootState): boolean => {
  const route = getCurrentRouteName(nav);
  return route === 'PaymentMethods' || route === 'ModalPaymentMethods';
};

export const isAddCardAvailableSelector = (state: RootState): boolean =>
  isLoggedUserSelector(state) && acceptedMethodsSelector(state).some(key => SAVE_CARD_PAYMENT_METHODS.includes(key));

/** The selected method or saved card; null if there is none that can be used. */
export const paymentMethodSelector = createSelector(
  [selectedMethodKeySelector, getCards, orderMethodSelector, isLoggedUserSelector],
  (key, cards, orderMethod, isMember): PaymentMethodDescriptor | null => {
    const card = key && findSavedCard(cards, key);
    if (card) return paymentMethodDataForCards(card, true);
    return paymentMethodData(key, {isPickUp: isPickUp(orderMethod), isSelected: true, isMember}) ?? null;
  },
);

/** The methods that the order can be paid with. Saved cards are listed separately. */
export const availableStorePaymentMethodSelector = createSelector(
  [offeredMethodsSelector, orderMethodSelector, couponMethodSelector, selectedMethodKeySelector, isLoggedUserSelector],
  (offered, orderMethod, required, selected, isMember) =>
    offered.flatMap((key): PaymentMethodDescriptor[] => {
      const options = {isPickUp: isPickUp(orderMethod), isSelected: key === selected, isMember};
      const method = paymentMethodData(key, options);
      const isDisabled = required !== null && required !== key && !C2P_PAYMENTS.includes(key);
      return method ? [{...method, isDisabled}] : [];
    }),
);

/** The saved cards that the store accepts, followed on the chooser's routes by the tile that adds one. */
export const availableCardsSelector = createSelector(
  [
    acceptedMethodsSelector,
    getCards,
    selectedMethodKeySelector,
    couponMethodSelector,
    (state: RootState) => isPaymentMethodsSelector(state) && isAddCardAvailableSelector(state),
  ],
  (accepted, cards, selected, required, canAdd): PaymentMethodDescriptor[] => {
    if (!acceptsSavedCards(accepted)) return [];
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
