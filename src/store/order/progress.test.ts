import {getDispatchTime, shouldShowItemAsActive, TIME_TO_SHOW_GIFTCARDS} from './progress';
import type {OrderItem} from './types';

const giftCard = {receiver: {name: 'Bea', email: 'bea@example.com'}} as OrderItem;
const ago = (ms: number) => new Date(Date.now() - ms).toISOString();

it.each<[string, OrderItem[], string, boolean, string?]>([
  ['a gift card bought a minute ago', [giftCard], ago(60_000), true],
  ['an older gift card', [giftCard], ago(TIME_TO_SHOW_GIFTCARDS), false],
  ['a gift card with a pizza', [giftCard, {} as OrderItem], ago(60_000), false],
  ['a gift card without a readable date', [giftCard], 'soon', false],
  ['a cancelled gift card', [giftCard], ago(60_000), false, 'canceled'],
])('whether %s is among the active orders', (_name, items, createdAt, isActive, status = 'fulfilled') => {
  expect(shouldShowItemAsActive({items, createdAt, status})).toBe(isActive);
});

it('gives the expected window in local time, also past midnight', () => {
  expect(getDispatchTime(new Date(2026, 4, 1, 23, 45).toISOString(), 20)).toEqual(['00:05', '00:15']);
});
