import {createSelector} from 'reselect';

import {hasAcceptPrivacyPoliciesSelector, isLoggedUserSelector} from '../auth/selectors';
import type {PaymentIconName, PaymentMethodDescriptor} from '../payment/descriptors';
import {PAYMENT_METHODS} from '../payment/methods';
import {availableCardsSelector, availableStorePaymentMethodSelector} from '../payment/selectors';
import type {RootState} from '../types';

import {shouldShowMinPriceRequired, wantsElectronicBillSelector} from './selectors';

export interface PaymentOption {
  /** The method's key. */
  id: string;
  title: string;
  iconName?: PaymentIconName;
}

const getPaymentMethodsAvailablesFormatted = (methods: PaymentMethodDescriptor[]): PaymentOption[] =>
  methods
    .filter(({key}) => key === PAYMENT_METHODS.APPLEPAY)
    .map(({key, name}) => ({id: key, title: name.toUpperCase()}));

// The tile that adds a card has no brand.
const formatCards = (cards: PaymentMethodDescriptor[]): PaymentOption[] =>
  cards.flatMap(({key, kind, name, iconName}) =>
    kind === undefined ? [] : {id: key, title: `${kind.toUpperCase()} *** ${name.slice(-4)}`, iconName},
  );

/** What one-click buy can pay with: Apple Pay, then the saved cards. */
export const oneClickOptionsSelector = createSelector(
  [availableStorePaymentMethodSelector, availableCardsSelector],
  (methods, cards) => [...getPaymentMethodsAvailablesFormatted(methods), ...formatCards(cards)],
);

/** Whether the checkout would have nothing to ask this member. */
export const isAvailableForBuyWithOneClick = (state: RootState): boolean => {
  const {auth, cart, delivery, order} = state;
  return Boolean(
    isLoggedUserSelector(state) &&
    auth.currentUser?.email &&
    auth.currentUser.phone &&
    auth.activeAddress.textAddress &&
    delivery.selectedStore?.open &&
    oneClickOptionsSelector(state).length > 0 &&
    hasAcceptPrivacyPoliciesSelector(state) &&
    order.activeOrders.length === 0 &&
    !shouldShowMinPriceRequired(state).showMinPriceRequired &&
    !cart.prices.appliedPromos[0]?.appliedCoupon?.code &&
    !wantsElectronicBillSelector(state),
  );
};
