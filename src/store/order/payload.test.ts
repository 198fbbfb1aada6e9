import {getPaymentExtra} from './payload';

it.each([
  ['powertranz', '123'],
  ['powertranz812', '123'],
  ['sinpe_movil', '1-9'],
  ['credit', ''],
])('hands the payment with %s only what it needs', (method, expected) => {
  expect(getPaymentExtra(method, {creditCardCode: '123', identificationNumber: '1-9'})).toBe(expected);
});
