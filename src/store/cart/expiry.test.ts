import {hasScheduleClearCart} from './expiry';

afterEach(() => jest.useRealTimers());

it.each([
  ['2024-05-10T02:30:00', '2024-05-10T02:59:00', false],
  ['2024-05-10T02:30:00', '2024-05-10T03:01:00', true],
  ['2024-05-10T03:00:00', '2024-05-10T23:00:00', false],
  ['2024-05-10T23:00:00', '2024-05-11T02:59:00', false],
  ['2024-05-10T23:00:00', '2024-05-11T03:01:00', true],
  [null, '2024-05-11T03:01:00', false],
])('a cart changed at %p is emptied at %p: %p', (updatedAt, now, isEmptied) => {
  jest.useFakeTimers({now: new Date(now)});
  expect(hasScheduleClearCart(updatedAt)).toBe(isEmptied);
});
