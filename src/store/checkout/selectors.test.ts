import type {Prices} from '../cart/types';
import type {RootState} from '../types';

import {shouldShowMinPriceRequired, totalPriceSelector} from './selectors';

interface Situation {
  coupon?: string;
  prices?: Partial<Prices>;
  deliveryType?: string;
  courier?: string;
  paymentMethod?: string | null;
  showTip?: boolean;
}

const stateOf = ({
  prices,
  deliveryType = 'qz_delivery',
  courier,
  paymentMethod = 'webpay',
  showTip = true,
  coupon,
}: Situation) =>
  ({
    auth: {cards: [{id: 7}]},
    payment: {paymentMethod},
    delivery: {
      deliveryType,
      deliveryStore: {externalDelivery: true, externalDeliveryCompany: courier},
      pointDeliveryStores: [],
    },
    settings: {remoteConfigValues: {showTip}, orderSettings: {minPriceForDelivery: 10000, minPriceWithPoints: 8000}},
    cart: {
      coupon,
      tip: 500,
      prices: {items: [{}], appliedPromos: [], subtotal: 9000, discount: 0, total: 10000, delivery: 2000, ...prices},
    },
  }) as RootState;

it.each<[string, Situation, number]>([
  ['an online method', {}, 10500],
  ['a saved card', {paymentMethod: 'oneclick7'}, 10500],
  ['a card that is gone', {paymentMethod: 'oneclick8'}, 10000],
  ['cash', {paymentMethod: 'cash'}, 10000],
  ['no method', {paymentMethod: null}, 10000],
  ['tips switched off', {showTip: false}, 10000],
  ['pick-up', {deliveryType: 'in_store'}, 10000],
  ['a last-mile courier', {courier: 'uber_direct'}, 10000],
  ['a tracking service', {courier: 'dispatch_track'}, 10500],
  ['a gift card that covers everything', {prices: {giftCard: {code: 'GF', amount: 12000}}}, 10000],
  ['a full discount', {prices: {discount: 10000, delivery: 0}}, 10000],
  ['a code that leaves nothing to pay', {coupon: 'GRATIS', prices: {total: 0}}, 0],
  ['a full discount but paid delivery', {prices: {discount: 10000, delivery: 1500}}, 10500],
  [
    'only gift cards, which carry no tax',
    {
      prices: {items: [{isGiftCard: true}], total: 590, appliedTaxes: [{description: 'IVA', value: 18, charge: 90}]},
    },
    500,
  ],
  [
    'a gift card beside food, which is taxed',
    {prices: {items: [{isGiftCard: true}, {}], appliedTaxes: [{description: 'IVA', value: 18, charge: 90}]}},
    10500,
  ],
])('the amount to pay with %s', (_name, situation, total) => {
  expect(totalPriceSelector(stateOf(situation))).toBe(total);
});

const waiver = {id: 1, type: 'Coupon', appliedCoupon: {id: 1, code: 'MIN', overrideMinimumPrice: true}} as const;

it.each<[string, Situation, [shown: boolean, type: string, missing: number]]>([
  ['a discount', {prices: {discount: 1000}}, [true, 'delivery', 2000]],
  ['a coupon that waives it', {prices: {appliedPromos: [waiver]}}, [false, 'delivery', 1000]],
  ["the store's own minimum", {prices: {minimumPriceForDelivery: 12000}}, [true, 'delivery', 3000]],
  [
    'points at pick-up',
    {deliveryType: 'in_store', prices: {subtotal: 5000, items: [{withLoyalty: true}]}},
    [true, 'point', 3000],
  ],
  [
    'too little even for points at pick-up',
    {prices: {subtotal: 5000, items: [{withLoyalty: true}]}},
    [true, 'point', 5000],
  ],
  [
    'just enough for points, in cents',
    {prices: {subtotal: 8192.05, discount: 192.05, items: [{withLoyalty: true}]}},
    [true, 'delivery', 2000],
  ],
  [
    'exactly the minimum, in cents',
    {prices: {subtotal: 16.15, discount: 1.15, minimumPriceForDelivery: 15}},
    [false, 'delivery', 0],
  ],
])('the minimum order with %s', (_name, situation, expected) => {
  const {showMinPriceRequired, minPriceType, minPriceDiff} = shouldShowMinPriceRequired(stateOf(situation));
  expect([showMinPriceRequired, minPriceType, minPriceDiff]).toEqual(expected);
});
