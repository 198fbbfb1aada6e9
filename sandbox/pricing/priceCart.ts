/*
 * Works out everything a cart costs, in an order that matters. The line totals, already lowered by
 * their own discounts, make the subtotal; the coupon comes off that, and taxes are charged on what
 * remains. A gift card then pays for goods and taxes, and delivery is added last. A code that
 * can't be used throws, so a refused cart gets no prices at all.
 */
import type {CountryCode} from '../countries';
import {pick} from '../input';
import {percentOf, round, sum} from '../money';
import {DAYS} from '../records';
import {OUTSIDE_COURIER_STORE_ID} from '../seed/stores';

import {isGiftCard, quantityOf, type Cart, type Item} from './cart';
import {applyCoupon, applyGiftCard} from './codes';
import {benefitsOf, priceLines, type Line} from './lines';

/** In money units. */
const DELIVERY_FEE = 1.5;
const OUTSIDE_COURIER_MINIMUM = 12;

const MAX_FREE_SAUCES = 4;

const TAXES: Partial<Record<CountryCode, {description: string; value: number}[]>> = {
  pa: [{description: 'ITBMS', value: 7}],
  cr: [{description: 'IVA', value: 13}],
};

const isFreeDeliveryDay = (cart: Cart) => {
  // getDay gives 0 for Sunday, and at(-1) then takes the last entry, so DAYS has to run from
  // Monday to Sunday.
  const today = DAYS.at(new Date().getDay() - 1);
  return benefitsOf(cart).some(({free_delivery_days: days}) => days.some(day => day === today));
};

/**
 * The test with every is also true for an empty cart, so that one pays no delivery either.
 */
const isDelivered = ({dispatch_method: method, items}: Cart) => method === 'qz_delivery' && !items.every(isGiftCard);

/**
 * Pizzas inside an offer count too, times the offer's quantity: two duos and a pizza make 3.
 */
const countPizzas = ({menu, items}: Cart) => {
  const isPizza = (item: Item) => menu.find(item.menuable_id)?.product.type === 'Pizza';
  return sum(items.map(item => (item.group_products ?? [item]).filter(isPizza).length * quantityOf(item)));
};

const SENT_KEYS = [
  'ingredients',
  'halves',
  'side',
  'promoted',
  'with_loyalty',
  'amount',
  'buyer',
  'receiver',
  'message',
];

/** For a line that has to stand by itself, where the app has no line of its own to lay it over. */
export const withSentDetails = (line: Line, item: Item | undefined) => ({...pick({...item}, SENT_KEYS), ...line});

export const priceCart = (cart: Cart) => {
  const {code, values, state} = cart.menu.country;
  const items = priceLines(cart);
  const subtotal = round(values, sum(items.map(({total}) => total)));
  const coupon = applyCoupon(cart, subtotal);
  const giftCard = applyGiftCard(cart);

  const discount = coupon?.value ?? 0;
  // Taxes and the free delivery threshold both work from this amount. A cart of 25 with 2 off is
  // at 23, which brings the fee of 1.5 back where delivery is free from 25.
  const net = round(values, subtotal - discount);
  const taxes = (TAXES[code] ?? []).map(tax => ({...tax, charge: percentOf(values, tax.value, net)}));
  const freeDeliveryFrom = Number(state.settings.core.minimum_value_for_free_delivery);
  const isFree = net >= freeDeliveryFrom || coupon?.free_delivery || isFreeDeliveryDay(cart);
  const delivery = isDelivered(cart) && !isFree ? DELIVERY_FEE * values.unit : 0;
  // A gift card never pays for the delivery.
  const unpaid = Math.max(0, net + sum(taxes.map(({charge}) => charge)) - (giftCard?.amount ?? 0));

  // Only these fields are returned, not the coupon's conditions such as min_amount.
  const appliedCoupon = coupon && {
    id: coupon.coupon_id,
    code: coupon.code,
    value: coupon.value,
    campaign: coupon.campaign,
    payment_method: coupon.payment_method,
    override_minimum_price: coupon.override_minimum_price,
  };
  return {
    items,
    applied_promos: appliedCoupon ? [{id: appliedCoupon.id, type: 'Coupon', applied_coupon: appliedCoupon}] : [],
    currency: values.currency,
    points_spent: sum(items.map(line => line.points_spent)),
    subtotal,
    discount,
    delivery,
    total: round(values, unpaid + delivery),
    gift_card: giftCard,
    applied_taxes: taxes,
    // At 0 the app falls back to the settings, for both minimums.
    minimum_value_for_free_delivery: code === 'pa' ? 0 : freeDeliveryFrom,
    minimum_price_for_delivery:
      cart.menu.storeId === OUTSIDE_COURIER_STORE_ID ? OUTSIDE_COURIER_MINIMUM * values.unit : 0,
    max_quantity_free_sauces: Math.min(MAX_FREE_SAUCES, countPizzas(cart)),
  };
};
