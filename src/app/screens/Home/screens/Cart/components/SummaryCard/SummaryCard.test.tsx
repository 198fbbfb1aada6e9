import {act, fireEvent, screen} from '@testing-library/react-native';
import {useState} from 'react';

import store from '@/store';
import {actions} from '@/store/cart/actionTypes';
import cart from '@/store/cart/actions';
import type {Prices} from '@/store/cart/types';
import delivery from '@/store/delivery/actions';
import payment from '@/store/payment/actions';
import {giftCard, product} from '@test/cartLines';
import {getShownRoute, openScreen} from '@test/openScreen';

import {ConsentContext} from '../../consent';

import {SummaryCard} from '.';

let mockHasAccepted = false;
jest.mock('@/store/auth/selectors', () => ({
  ...jest.requireActual('@/store/auth/selectors'),
  hasAcceptPrivacyPoliciesSelector: () => mockHasAccepted,
}));

const REQUIRED = 'Este campo es requerido';
const appliedTaxes = [{description: 'IVA', value: 10, charge: 1500}];
const appliedPromos: Prices['appliedPromos'] = [
  {id: 1, type: 'Offer'},
  {id: 2, type: 'Coupon', appliedCoupon: {id: 2, code: 'PIZZA10', value: 900}},
];

let consent: [isGiven: boolean, setGiven: (isGiven: boolean) => void];

const open = (changes?: Partial<Prices>) => {
  const prices = {...store.getState().cart.prices, items: [product(221)], subtotal: 15_000, total: 15_000, ...changes};
  store.dispatch({type: actions.GET_STORED_CART, payload: {prices}});
  const Checkout = () => {
    consent = useState(true);
    return (
      <ConsentContext value={consent}>
        <SummaryCard />
      </ConsentContext>
    );
  };
  openScreen('Cart', Checkout, {});
};
const withdrawConsent = () => act(() => consent[1](false));

const amounts = () => screen.getAllByText(/\$ |Gratis/).map(text => text.props.children);

beforeEach(async () => {
  mockHasAccepted = false;
  store.dispatch(cart.clearCart());
  store.dispatch(payment.updatePaymentMethod('cash'));
  await store.dispatch(delivery.setDeliveryType('qz_delivery'));
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

it.each<[string, Partial<Prices>, string[]]>([
  ['free delivery, without its threshold', {minimumValueForFreeDelivery: 9000}, ['Gratis']],
  [
    'paid delivery, its threshold and taxes',
    {delivery: 1990, minimumValueForFreeDelivery: 20_000, appliedTaxes},
    ['$ 1.990', 'Delivery gratis desde $ 20.000', '$ 1.500'],
  ],
  ['neither delivery nor taxes for mailed gift cards', {items: [giftCard(1)], appliedTaxes}, []],
  ['a coupon, but no other promotion', {appliedPromos, discount: 900}, ['- $ 900', 'Gratis']],
  ['no coupon that takes nothing off', {appliedPromos}, ['Gratis']],
  [
    'a gift card in place of the coupon, up to the subtotal with taxes',
    {appliedPromos, appliedTaxes, giftCard: {code: 'GF', amount: 50_000}},
    ['- $ 16.500', 'Gratis', '$ 1.500'],
  ],
])('lists %s', (_name, prices, lines) => {
  open(prices);
  expect(amounts()).toEqual(['$ 15.000', ...lines]);
});

it('offers and lists a tip only while the order is paid online', () => {
  store.dispatch(payment.updatePaymentMethod('webpay'));
  open();
  expect(amounts()).toContain('$ 1.000');

  act(() => store.dispatch(payment.updatePaymentMethod('cash')));
  expect([screen.queryByRole('radio'), screen.queryByText('Propina:')]).toEqual([null, null]);
});

it('shows the consent that counts, whoever changed it, and links to the terms', () => {
  open();
  withdrawConsent();
  expect(screen.getByRole('switch').props.value).toBe(false);
  expect(screen.getByText(REQUIRED)).toBeOnTheScreen();

  fireEvent(screen.getByRole('switch'), 'valueChange', true);
  expect([consent[0], screen.queryByText(REQUIRED)]).toEqual([true, null]);

  fireEvent.press(screen.getByRole('link', {name: 'condiciones generales de venta.'}));
  expect(getShownRoute()?.name).toBe('TermsAndConditions');
});

it('gives a member a switch only if their consent is missing, and keeps it once it is on', () => {
  mockHasAccepted = true;
  open();
  expect(screen.queryByRole('switch')).toBeNull();

  withdrawConsent();
  fireEvent(screen.getByRole('switch'), 'valueChange', true);
  expect(screen.getByRole('switch').props.value).toBe(true);
});
