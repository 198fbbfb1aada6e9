import cartReducer from '@/store/cart/reducer';
import type {Prices} from '@/store/cart/types';

import {EMPTY_FORM, type FormEvent, formReducer, getField} from './form';

const {prices: noPrices} = cartReducer(undefined, {type: 'NOTHING'} as never);

/** The prices for a code, with what the back end has applied. */
const pricesFor = (code: string, applied?: Partial<Prices>): Prices => ({
  ...noPrices,
  pricedFor: {dispatchMethod: '', code},
  ...applied,
});
const withCoupon = pricesFor('promo', {
  appliedPromos: [{id: 1, type: 'Coupon', appliedCoupon: {id: 1, code: 'PROMO'}}],
});
const withCard = pricesFor('GF20', {giftCard: {code: 'GF20', amount: 20_000}});

const after = (...events: FormEvent[]) => events.reduce(formReducer, EMPTY_FORM);
const onCart = (code: string | null): FormEvent => ({type: 'cartChanged', code});
const typed = (text: string): FormEvent => ({type: 'edited', text, isRefused: false});
const left: FormEvent = {type: 'edited', isRefused: false};
const unticked: FormEvent = {type: 'unticked', code: 'GF20', text: 'GF20'};

it.each<[string, FormEvent[], string | undefined]>([
  ['the code that was refused', [typed('A'), onCart('A'), onCart(null)], 'refused'],
  ['the same code after the customer has left the field', [onCart('A'), left, onCart(null)], 'refused'],
  ['the same code typed again', [onCart('A'), typed('B'), typed('A'), onCart(null)], 'refused'],
  ['another one that has been typed meanwhile', [onCart('A'), typed('B'), onCart(null)], undefined],
  ['an empty field', [onCart('A'), onCart(null), {type: 'emptied'}], undefined],
])('blames a refusal that arrives late on the right code: %s', (_name, events, error) => {
  expect(getField(after(...events), {coupon: null, prices: noPrices}, 'refused').error).toBe(error);
});

it.each<[string, FormEvent[], string | null, Prices, object]>([
  ['a coupon as the back end writes it', [onCart('promo')], 'promo', withCoupon, {value: 'PROMO', isLocked: true}],
  ['the applied card in place of what was typed', [typed('B')], 'GF20', withCard, {value: 'GF20', isLocked: true}],
  ['a new code while the prices are still those of the former', [onCart('A')], 'A', withCoupon, {isAccepted: false}],
  ['a code that changes nothing', [onCart('A')], 'A', pricesFor('A'), {isAccepted: true, isLocked: false}],
  [
    'a code that comes back when its removal fails',
    [{type: 'emptied'}, onCart(''), onCart('A')],
    'A',
    noPrices,
    {value: 'A'},
  ],
  [
    'the code on the cart, scanned once more',
    [onCart('A'), {type: 'emptied'}, onCart('A')],
    'A',
    noPrices,
    {value: 'A'},
  ],
  ['blanks', [typed(' ')], null, noPrices, {canSubmit: false, error: undefined}],
])('shows %s', (_name, events, coupon, prices, expected) => {
  expect(getField(after(...events), {coupon, prices})).toMatchObject(expected);
});

it('names a broken rule once the code has been submitted, until the customer goes on', () => {
  const errorAfter = (...events: FormEvent[]) => getField(after(...events), {coupon: null, prices: noPrices}).error;

  expect(errorAfter(typed('Ñ'))).toBeUndefined();
  expect(errorAfter(typed('Ñ'), {type: 'submitted', code: 'Ñ'})).toMatch(/no válido/);
  expect(errorAfter(typed('Ñ'), {type: 'submitted', code: 'Ñ'}, left)).toBeUndefined();
});

it.each<[string, FormEvent[], boolean, boolean]>([
  ['stays at first', [], true, true],
  ['stays when the customer leaves the field, but the card can be applied again', [left], true, false],
  ['goes with another text', [typed('GF2')], false, false],
  ['goes once the card has been refused', [{type: 'edited', isRefused: true}], false, false],
  ['goes when the card is removed', [{type: 'emptied'}], false, false],
])("an unticked gift card's balance %s", (_name, events, showsGiftCard, isHeld) => {
  const form = after(onCart('GF20'), unticked, onCart(''), ...events);
  expect(getField(form, {coupon: '', prices: noPrices})).toMatchObject({showsGiftCard, isHeld});
});
