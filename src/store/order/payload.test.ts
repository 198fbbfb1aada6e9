import store from '@/store';

import cart from '../cart/actions';

import {getOrderPayload, getPaymentExtra} from './payload';

jest.mock('@/config/country', () => ({...jest.requireActual('@/config/country'), isPortugal: true}));

it.each([
  ['powertranz', '123'],
  ['powertranz812', '123'],
  ['sinpe_movil', '1-9'],
  ['credit', ''],
])('hands the payment with %s only what it needs', (method, expected) => {
  expect(getPaymentExtra(method, {creditCardCode: '123', identificationNumber: '1-9'})).toBe(expected);
});

it('sends no tax number left over from the checkout with a one-click order', () => {
  store.dispatch(cart.setElectronicBillInput('123456789'));

  expect(getOrderPayload(store.getState(), {}, false).nif).toBe('123456789');
  expect(getOrderPayload(store.getState(), {isBuyWithOneClick: true}, false).nif).toBeNull();
});
