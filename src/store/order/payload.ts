import {isPortugal} from '@/config/country';
import {removeNumbers} from '@/utils/format';

import {toRequestLine} from '../cart/request';
import {isDigitalDispatchSelector} from '../cart/selectors';
import type {CartItem} from '../cart/types';
import {shouldUseTipSelector, totalPriceSelector} from '../checkout/selectors';
import {getOrderChoice, requestedTimeSelector, storeChoiceSelector} from '../delivery/selectors';
import {mapGifcardItems} from '../loyalties/giftCards';
import {getBackPaymentMethod, getEffectiveMethod, PAYMENT_METHODS} from '../payment/methods';
import type {RootState} from '../types';

import type {OrderPayload, OrderValues} from './types';

/** The whole line as the cart has it, with what the price request made of it. */
const toOrderLine = <Line extends CartItem>(line: Line): Line => ({
  ...line,
  ...toRequestLine(line),
  side: line.side,
  groupProducts: line.groupProducts?.map(toOrderLine),
});

export const getOrderPayload = (state: RootState, values: OrderValues, isGuest: boolean): OrderPayload => {
  const {auth, cart, delivery, payment} = state;
  const {currentUser} = auth;
  const {companyId, acceptPoll, privacyPolicies, freeGarlicSauces} = values;
  const lines = cart.prices.items.map(toOrderLine);
  const offers = lines.filter(line => line.offerType);
  const others = lines.filter(line => !line.offerType);
  return {
    user: (isGuest && values.guestUser) || {...currentUser, phone: values.userPhone || currentUser?.phone},
    deliveryData: {
      ...getOrderChoice(state, lines),
      selectedPointDelivery: delivery.selectedPointDelivery,
      requestedTime: requestedTimeSelector(state),
    },
    address: auth.activeAddress,
    items: others.filter(line => !line.isGiftCard),
    offerItems: offers.map(line => ({...line, description: line.variantName})),
    giftCardItems: mapGifcardItems(
      others.filter(line => line.isGiftCard),
      currentUser?.email,
    ),
    coupon: cart.coupon,
    paymentMethod: getBackPaymentMethod(getEffectiveMethod(cart, payment.paymentMethod)),
    tip: shouldUseTipSelector(state) && cart.tip,
    // One-click buy doesn't show the number, which may be half typed or a previous customer's.
    nif: isPortugal && !values.isBuyWithOneClick ? cart.electronicBillInput : null,
    companyId,
    acceptPoll,
    privacyPolicies,
    freeGarlicSauces,
  };
};

/** What the customer agrees to by confirming. Pricing the same cart again leaves it equal. */
export const getOrderTerms = (state: RootState) => {
  const {auth, cart, delivery, payment} = state;
  return {
    lines: cart.prices.items.map(({menuableId, offerId, quantity, variantName, ingredients, halves, total}) => ({
      menuableId,
      offerId,
      quantity,
      variantName,
      ingredients,
      halves,
      total,
    })),
    total: totalPriceSelector(state),
    paymentMethod: getEffectiveMethod(cart, payment.paymentMethod),
    // Gift cards go by e-mail, whatever is selected.
    dispatch: isDigitalDispatchSelector(state) || {
      ...storeChoiceSelector(state),
      hotspotId: delivery.selectedPointDelivery.store?.hotspotId,
      requestedTime: requestedTimeSelector(state),
      address: auth.activeAddress.textAddress,
    },
  };
};

export type OrderTerms = ReturnType<typeof getOrderTerms>;

/** What a method's payment needs besides the order. */
export const getPaymentExtra = (method: string | null, {creditCardCode, identificationNumber}: OrderValues): string => {
  const gateway = removeNumbers(method ?? '');
  if (gateway === PAYMENT_METHODS.POWERTRANZ) return creditCardCode ?? '';
  return gateway === PAYMENT_METHODS.SINPE_MOVIL ? (identificationNumber ?? '') : '';
};
