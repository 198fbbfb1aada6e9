import {act, fireEvent, screen} from '@testing-library/react-native';

import store from '@/store';
import {actions} from '@/store/cart/actionTypes';
import cart from '@/store/cart/actions';
import type {Prices} from '@/store/cart/types';
import {openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import {CouponForm} from './CouponForm';

const LABEL = 'Ingresa aquí tu código';
const field = () => screen.getByLabelText(LABEL).props;

const setPrices = (prices: Partial<Prices>) =>
  store.dispatch(
    rawAction(actions.GET_STORED_CART, 'cart', {prices: {...store.getState().cart.prices, giftCard: null, ...prices}}),
  );

beforeEach(() => {
  store.dispatch(cart.clearCart());
  jest.spyOn(cart, 'redeemCoupon').mockImplementation(code => cart.setCouponFromQrCode(code) as never);
});

it('names the code that another store has cost, until the customer types', () => {
  setPrices({lostCode: 'PIZZA10'});
  openScreen('Cart', CouponForm, {});
  expect(screen.getByText(/hemos quitado el código PIZZA10/)).toBeOnTheScreen();

  fireEvent.changeText(screen.getByLabelText(LABEL), 'P');

  expect(screen.queryByText(/hemos quitado/)).toBeNull();
});

it("keeps an unticked gift card's balance and code in sight, to be ticked again or removed", () => {
  const applied = {giftCard: {code: 'GF20', amount: 20_000}, pricedFor: {code: 'GF20'}} as Partial<Prices>;
  store.dispatch(cart.setCouponFromQrCode('GF20'));
  setPrices(applied);
  openScreen('Cart', CouponForm, {});
  const tick = () => fireEvent.press(screen.getByRole('checkbox'));
  expect(field()).toMatchObject({value: 'GF20', editable: false});

  tick();
  act(() => void setPrices({pricedFor: undefined}));
  expect(field()).toMatchObject({value: '', placeholder: 'GF20', editable: true});
  expect(screen.getByText(/\$20\.000/)).toBeOnTheScreen();

  tick();
  expect([store.getState().cart.coupon, field().value]).toEqual(['GF20', 'GF20']);

  act(() => void setPrices(applied));
  tick();
  fireEvent.press(screen.getByRole('button', {name: 'Borrar'}));
  expect(field()).toMatchObject({value: '', placeholder: LABEL});
  expect(screen.queryByRole('checkbox')).toBeNull();
});
