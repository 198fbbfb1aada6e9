import {choosePaymentMethod, getBackPaymentMethod, isOnlinePaymentMethod} from './methods';

it.each([
  ['cash', ['cash', 'webpay'], 'cash'],
  ['paypal', ['cash', 'webpay'], null],
  ['oneclick42', ['cash'], 'oneclick42'],
  ['oneclick43', ['cash'], null],
  [null, ['cash'], null],
])('keeps the method %p at a store that takes %p: %p', (wanted, accepted, kept) => {
  expect(choosePaymentMethod([{id: 42}], accepted, wanted)).toBe(kept);
});

it.each([
  ['cash', 0, false],
  ['credit', 10, false],
  ['webpay', 0, true],
  ['oneclick812', 10, true],
  ['ingenico7', 0, false],
])('an order paid with %p at a total of %p is paid online: %p', (method, total, isOnline) => {
  expect(isOnlinePaymentMethod({total}, method)).toBe(isOnline);
});

it.each([
  ['cash', 'cash'],
  ['credit', 'card'],
  ['sinpe_movil', 'online'],
  ['oneclick812', 'online'],
  ['powertranz45', undefined],
  [null, undefined],
])('an order paid with %p in Chile is placed as %p', (method, kind) => {
  expect(getBackPaymentMethod(method)).toBe(kind);
});
