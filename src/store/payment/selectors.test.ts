import {ALWAYS, slotIn} from '@test/businessHours';
import {inCountry} from '@test/inCountry';

import type {RootState} from '../types';

type Selectors = typeof import('./selectors');

interface Situation {
  country?: string;
  os?: 'ios' | 'android';
  accepted?: string[];
  deliveryType?: string;
  courier?: string;
  /** The store of the last search, if it isn't the selected one. */
  searchedId?: number;
  /** What another store nearby accepts, with only gift cards in the cart. */
  nearby?: string[];
  total?: number;
  uberLimit?: number;
  coupon?: string;
  slot?: object;
  isGuest?: boolean;
  selected?: string;
  route?: string;
}

const CARDS = [{id: 7, lastDigits: '4242', kind: 'Visa'}];
const LATER = slotIn(2);
const C2P = 'direct_click_to_pay';

const stateOf = ({accepted = ['cash', 'credit', 'webpay'], deliveryType = 'qz_delivery', ...rest}: Situation) =>
  ({
    auth: {
      cards: rest.isGuest ? [] : CARDS,
      currentUser: rest.isGuest ? null : {externalId: 'ana'},
    },
    payment: {paymentMethod: rest.selected ?? null},
    delivery: {
      deliveryType,
      selectedStore: {...ALWAYS, paymentMethods: accepted},
      pointDeliveryStores: {pickupStores: [{id: 2, paymentMethods: rest.nearby}]},
      deliveryStore: {id: rest.searchedId, externalDelivery: true, externalDeliveryCompany: rest.courier},
    },
    settings: {settings: {uberDirectCashMaxAmount: rest.uberLimit}},
    cart: {
      slot: rest.slot,
      prices: {
        items: rest.nearby ? [{isGiftCard: true}] : [],
        total: rest.total ?? 100,
        appliedPromos: [{appliedCoupon: {paymentMethod: rest.coupon}}],
      },
    },
    nav: {index: 0, routes: [{name: rest.route ?? 'ModalPaymentMethods'}]},
  }) as unknown as RootState;

const load = ({country = 'cl', os = 'android'}: Situation) =>
  inCountry(country, () => {
    jest.doMock('@/config/deviceInfo', () => ({deviceInfo: {os, model: ''}}));
    require('@/config/i18n');
    return require('./selectors') as Selectors;
  });

it.each<[string, Situation, string]>([
  ['known methods only', {accepted: ['webpay', 'cheque', 'cash']}, 'webpay cash'],
  ['PedidosYa at its cash limit', {courier: 'pedidos_ya', total: 30000}, 'cash webpay'],
  ['PedidosYa above it', {courier: 'pedidos_ya', total: 30001}, 'webpay'],
  ['a look at an address that PedidosYa serves', {searchedId: 2, courier: 'pedidos_ya'}, 'cash credit webpay'],
  ['gift cards, in a store without', {deliveryType: 'in_store', accepted: ['cash'], nearby: ['webpay']}, 'webpay'],
  ['PedidosYa outside Chile', {country: 'pa', courier: 'pedidos_ya', total: 30001}, 'cash webpay'],
  ['Uber Direct without a limit', {courier: 'uber_direct'}, 'cash webpay'],
  ['Uber Direct above its limit', {courier: 'uber_direct', uberLimit: 99}, 'webpay'],
  ['a courier with a terminal', {courier: 'two_go'}, 'cash credit webpay'],
  ['pick-up at a store with a courier', {deliveryType: 'in_store', courier: 'pedidos_ya'}, 'cash credit webpay'],
  ['a public point', {deliveryType: 'hotspot'}, 'webpay'],
  ['a public point and a cash coupon', {deliveryType: 'hotspot', coupon: 'cash'}, 'cash (webpay)'],
  ['the car and a cash coupon', {deliveryType: 'fornocar', coupon: 'cash'}, '(credit) (webpay)'],
  ['a coupon for an unknown method', {coupon: 'cheque'}, 'cash credit webpay'],
  ['a scheduled delivery', {slot: LATER}, 'webpay'],
  ['a scheduled pick-up', {deliveryType: 'in_store', slot: LATER}, 'cash credit webpay'],
  ['Apple Pay on Android', {accepted: ['apple_pay'], coupon: 'apple_pay'}, ''],
  ['Apple Pay on iOS', {os: 'ios', accepted: ['apple_pay']}, 'apple_pay'],
  ['a member in Chile', {accepted: ['oneclick', 'cash'], coupon: 'oneclick'}, '(cash) oneclick7 oneclick'],
  ['a guest in Chile', {accepted: ['oneclick', 'cash'], isGuest: true}, 'cash'],
  ['outside the chooser', {accepted: ['oneclick'], route: 'Cart'}, 'oneclick7'],
  ['a member in Costa Rica', {country: 'cr', accepted: ['powertranz', 'cash']}, 'cash powertranz7 powertranz'],
  ['a guest in Costa Rica', {country: 'cr', accepted: ['powertranz', 'cash'], isGuest: true}, 'powertranz cash'],
  [
    'click-to-pay in Spain',
    {country: 'es', accepted: [C2P, `${C2P}_edenred`, `${C2P}_sodexo`, 'cash'], coupon: 'cash'},
    `(${C2P}) ${C2P}_edenred ${C2P}_sodexo cash (ingenico7)`,
  ],
  ['click-to-pay in Portugal', {country: 'pt', accepted: [C2P]}, C2P],
])('offers, with the greyed-out ones in brackets: %s', (_case, situation, expected) => {
  const offered = load(situation).availablePaymentMethodsSelector(stateOf(situation));

  expect(offered.map(({key, isDisabled}) => (isDisabled ? `(${key})` : key)).join(' ')).toBe(expected);
});

it('takes a coupon for saved cards from members, but not from guests, who have none', () => {
  const {isPayableWith} = inCountry('cl', () => require('./selection') as typeof import('./selection'));
  const canPay = (isGuest: boolean) => isPayableWith(stateOf({accepted: ['oneclick'], isGuest}), 'oneclick');

  expect([canPay(false), canPay(true)]).toEqual([true, false]);
});

it.each<[Situation, string | undefined]>([
  [{selected: 'credit'}, 'Tarjeta al recibir'],
  [{selected: 'credit', deliveryType: 'in_store'}, 'Tarjeta en tienda'],
  [{selected: 'powertranz', country: 'pa', isGuest: true}, 'Pago Online'],
  [{selected: 'oneclick7'}, '···· 4242'],
  [{selected: 'oneclick8'}, undefined],
  [{selected: 'oneclick'}, undefined],
  [{selected: 'cash', courier: 'pedidos_ya', total: 30001}, undefined],
])('names the selection %j: %p', (situation, name) => {
  expect(load(situation).paymentMethodSelector(stateOf(situation))?.name).toBe(name);
});

it('keeps the list when only the total changes', () => {
  const {availablePaymentMethodsSelector: select} = load({});
  const state = stateOf({accepted: ['cash', 'oneclick']});
  const before = select(state);

  expect(select({...state, cart: stateOf({total: 200}).cart})).toBe(before);
});
