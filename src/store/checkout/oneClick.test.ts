import '@/config/i18n';

import store from '..';
import type {RootState} from '../types';

import {isAvailableForBuyWithOneClick, oneClickOptionsSelector} from './oneClick';

const ANA = {externalId: 'member-1', email: 'ana@sandbox.test', phone: '+56900000001'};
const CARDS = [
  {id: 7, kind: 'Visa', lastDigits: '4242'},
  {id: 8, kind: 'MasterCard', lastDigits: '0003'},
];

interface Situation {
  user?: object;
  auth?: object;
  shop?: object;
  prices?: object;
  cart?: object;
  activeOrders?: object[];
}

const stateOf = ({user, auth, shop, prices, cart, activeOrders = []}: Situation) => {
  const initial = store.getState();
  return {
    ...initial,
    auth: {currentUser: {...ANA, ...user}, cards: CARDS, activeAddress: {textAddress: 'Central 742'}, ...auth},
    delivery: {deliveryType: 'qz_delivery', selectedStore: {open: true, paymentMethods: ['cash', 'oneclick'], ...shop}},
    cart: {
      prices: {...initial.cart.prices, items: [{}], subtotal: 9000, minimumPriceForDelivery: 8000, ...prices},
      ...cart,
    },
    order: {activeOrders},
    settings: {
      ...initial.settings,
      remoteConfigValues: {...initial.settings.remoteConfigValues, showElectronicbill: true},
    },
  } as RootState;
};

it.each<[string, Situation, boolean]>([
  ['a member with a saved card', {}, true],
  ['Apple Pay alone', {auth: {cards: []}, shop: {paymentMethods: ['apple_pay']}}, true],
  ['a promotion without a coupon', {prices: {appliedPromos: [{}]}}, true],
  ['nobody', {auth: {currentUser: null}}, false],
  ['a guest', {user: {externalId: 'guest-1'}}, false],
  ['no e-mail', {user: {email: ''}}, false],
  ['no phone', {user: {phone: ''}}, false],
  ['no consent after a social sign-in', {user: {socialLogin: true}}, false],
  ['no address', {auth: {activeAddress: {}}}, false],
  ['no card', {auth: {cards: []}}, false],
  ['a store that takes no saved cards', {shop: {paymentMethods: ['cash']}}, false],
  ['a closed store', {shop: {open: false}}, false],
  ['an order on its way', {activeOrders: [{id: 1}]}, false],
  ['a cart under the minimum', {prices: {subtotal: 7999}}, false],
  ['a coupon', {prices: {appliedPromos: [{appliedCoupon: {code: 'PIZZA10'}}]}}, false],
  ['an invoice asked for at the checkout', {cart: {electronicBillRequired: true}}, false],
])('offers one-click buy or not: %s', (_name, situation, isOffered) => {
  expect(isAvailableForBuyWithOneClick(stateOf(situation))).toBe(isOffered);
});

it('lists Apple Pay before the saved cards, and no other method', () => {
  const options = oneClickOptionsSelector(stateOf({shop: {paymentMethods: ['webpay', 'oneclick', 'apple_pay']}}));
  expect(options).toMatchObject([
    {id: 'apple_pay', title: 'APPLE PAY'},
    {id: 'oneclick7', title: 'VISA *** 4242'},
    {id: 'oneclick8', title: 'MASTERCARD *** 0003'},
  ]);
});
