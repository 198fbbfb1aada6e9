import {createSelector} from 'reselect';

import {isPortugal} from '@/config/country';
import {getTotalTaxes} from '@/utils/prices';

import {hasCurrentUserSelector} from '../auth/selectors';
import {isDelivery, isHotspot} from '../delivery/methods';
import {orderMethodSelector} from '../delivery/selectors';
import {MIN_PRICE_TYPE} from '../order/status';
import {getEffectiveMethod, isOnlineMethod} from '../payment/methods';
import {courierSelector, selectedMethodKeySelector} from '../payment/selection';
import type {RootState} from '../types';

import {hasTotalDiscount} from './hasTotalDiscount';

const getPrices = ({cart}: RootState) => cart.prices;

/** Whether the order takes a tip: it is paid in the app and brought home, not mailed, by the chain's own courier. */
export const shouldUseTipSelector = (state: RootState): boolean => {
  const method = orderMethodSelector(state);
  const {giftCard, discount, total, delivery} = getPrices(state);
  return (
    Boolean(state.settings.remoteConfigValues.showTip) &&
    isOnlineMethod(getEffectiveMethod(state.cart, selectedMethodKeySelector(state))) &&
    isDelivery(method) &&
    !hasTotalDiscount({covered: giftCard?.amount, discount, total, delivery}) &&
    !courierSelector(state).isLastMille
  );
};

/** What the cart costs, without the tip. One of nothing but gift cards carries no taxes. */
export const cartPriceSelector = (state: RootState): number => {
  const {total, items, appliedTaxes} = getPrices(state);
  return total - (items.every(line => line.isGiftCard) ? getTotalTaxes(appliedTaxes) : 0);
};

/** What the customer pays. Only a screen that shows the tip shows this. */
export const totalPriceSelector = (state: RootState): number =>
  cartPriceSelector(state) + (shouldUseTipSelector(state) ? state.cart.tip : 0);

/** Whether the checkout offers an electronic bill for a company. */
export const offersCompanyBillSelector = (state: RootState): boolean =>
  Boolean(state.settings.remoteConfigValues.showElectronicbill) &&
  hasCurrentUserSelector(state) &&
  !getPrices(state).items.every(line => line.isGiftCard);

/** Whether the order gets an electronic bill. Portugal's has a tax number and needs no company. */
export const wantsElectronicBillSelector = (state: RootState): boolean =>
  state.cart.electronicBillRequired && (isPortugal || offersCompanyBillSelector(state));

/** Whether the price summary has a line for the cost of delivery. */
export const shouldUsePinnedDeliverySelector = (state: RootState): boolean => {
  const method = orderMethodSelector(state);
  return isDelivery(method) || isHotspot(method);
};

/** The minimum order value that applies, and how far the cart is below it. */
export const shouldShowMinPriceRequired = createSelector(
  [({settings}: RootState) => settings.orderSettings, getPrices, orderMethodSelector],
  ({minPriceForDelivery, minPriceWithPoints}, prices, method) => {
    // Without the rounding, 16.15 less a discount of 1.15 would fall short of 15.
    const amount = Math.round((prices.subtotal - (prices.discount || 0)) * 100) / 100;
    const isWaived = prices.appliedPromos.some(promo => promo.appliedCoupon?.overrideMinimumPrice);
    const forDelivery = (isDelivery(method) && (prices.minimumPriceForDelivery || minPriceForDelivery)) || 0;
    const forPoints = (prices.items.some(line => line.withLoyalty) && minPriceWithPoints) || 0;
    const minPriceRequired = Math.max(forDelivery, forPoints);
    const minPriceDiff = minPriceRequired - amount;
    return {
      showMinPriceRequired: !isWaived && minPriceDiff > 0,
      minPriceRequired,
      // A pick-up only helps whoever has enough for their points.
      minPriceType: amount < forPoints ? MIN_PRICE_TYPE.POINT : MIN_PRICE_TYPE.DELIVERY,
      minPriceDiff,
    };
  },
);
