import {act, fireEvent, screen} from '@testing-library/react-native';

import {limitAverageTicketByCountry} from '@/config/country';
import store from '@/store';
import {actions as authActions} from '@/store/auth/actionTypes';
import {actions} from '@/store/cart/actionTypes';
import cart from '@/store/cart/actions';
import type {CartItem, Prices} from '@/store/cart/types';
import {totalPriceSelector} from '@/store/checkout/selectors';
import delivery from '@/store/delivery/actions';
import loyalties from '@/store/loyalties/actions';
import type {ParamsOf} from '@/store/nav/params';
import payment from '@/store/payment/actions';
import settings from '@/store/settings/actions';
import type {RootState} from '@/store/types';
import {giftCard, offer, product} from '@test/cartLines';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import CheckOrder from '.';

const water = product(221, {name: 'Agua', total: 2000});
const promoted = (id: number, quantity = 1) => product(id, {promoted: true, quantity, total: 3000});
const coupon = {id: 1, type: 'Coupon', appliedCoupon: {id: 1, code: 'PIZZA10'}} as const;
const balance = {code: 'GF20', amount: 1500};

const setCart = (items: CartItem[], prices?: Partial<Prices>, rest?: Partial<RootState['cart']>) =>
  store.dispatch({
    type: actions.GET_STORED_CART,
    payload: {
      prices: {...store.getState().cart.prices, items, subtotal: 2000, ...prices},
      pricedAt: Date.now(),
      ...rest,
    },
  });

const open = async (params: ParamsOf<'CheckOrder'> = {}) => {
  openScreen('CheckOrder', CheckOrder, params);
  await act(() => jest.advanceTimersByTimeAsync(0));
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(cart, 'getPromotedProducts').mockReturnValue({type: 'NOTHING'} as never);
  store.dispatch(cart.clearCart());
});
afterEach(() => jest.useRealTimers());

it.each<[string, Partial<Prices>, string, string[]]>([
  ['a coupon before a gift card', {appliedPromos: [coupon], giftCard: balance, discount: 200}, 'PIZZA10', ['- $ 200']],
  ['a gift card', {giftCard: balance}, 'GF20', ['- $ 1.500']],
  ['what a gift card pays of its balance', {giftCard: {...balance, amount: 9000}}, 'GF20', ['- $ 2.000']],
  ['a coupon that takes nothing off the products', {appliedPromos: [coupon]}, 'PIZZA10', []],
])('shows %s in place of the code entry', async (_name, prices, code, amounts) => {
  setCart([water], prices);
  await open();

  expect(screen.getByText(`Cupón “${code}”`)).toBeOnTheScreen();
  expect(screen.queryAllByText(/^- /).map(text => text.props.children)).toEqual(amounts);
  expect(screen.queryByText(/código/)).toBeNull();
});

it('adds up what the offers save, and takes no code for the purchase of a gift card', async () => {
  setCart([{...offer(1), priceSaved: 1000}, {...offer(2), priceSaved: 500}, giftCard(1)]);
  await open();

  expect(screen.getByText('¡Estás ahorrando $1.500 con las promos!')).toBeOnTheScreen();
  expect(screen.getByText(/^No es posible ingresar un cupón/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', {name: /código/})).toBeNull();
});

it.each([
  ['true', 'PromoCouponEntry', '¿Tienes un código promocional?'],
  ['false', 'Login', 'Inicia sesión para usar tu código'],
])('with show_guest_coupon %s, takes a guest with a code to %s', async (flag, route, name) => {
  store.dispatch(settings.setRemoteConfigValues({show_guest_coupon: flag}));
  setCart([water]);
  await open();

  fireEvent.press(screen.getByRole('button', {name}));

  expect(getShownRoute()?.name).toBe(route);
});

it.each<[string, CartItem[], number, boolean]>([
  ['one promoted line of three units', [water, promoted(230, 3)], 0, true],
  ['two promoted lines', [promoted(230), promoted(210)], 0, false],
  ['a subtotal just below the limit', [water], limitAverageTicketByCountry() - 1, true],
  ['a subtotal at the limit', [water], limitAverageTicketByCountry(), false],
])('decides on cross-selling for %s, and anew once the cart shrinks', async (_name, lines, subtotal, isOn) => {
  const showsCrossSelling = () => store.getState().settings.localSettings.showCrossSelling;
  setCart(lines, {subtotal});
  await open();
  expect(showsCrossSelling()).toBe(isOn);

  await act(async () => setCart([water]));
  expect(showsCrossSelling()).toBe(true);
});

it('gives each of two lines with the same key a row that goes with it', async () => {
  setCart([water, {...water, promoted: true}, product(220, {name: 'Cola'})]);
  await open();
  expect(screen.getAllByText('Agua')).toHaveLength(2);

  await act(async () => setCart([product(220, {name: 'Cola'})]));
  expect(screen.queryByText('Agua')).toBeNull();
});

it('asks for no tip, which only the checkout shows, and keeps the one that was typed there', async () => {
  store.dispatch(settings.setRemoteConfigValues({show_tip: 'true'}));
  store.dispatch(payment.updatePaymentMethod('webpay'));
  await store.dispatch(delivery.setDeliveryType('qz_delivery'));
  setCart([water], {total: 2000}, {tipValue: null, tip: 5000});
  await open();
  expect(totalPriceSelector(store.getState())).toBe(7000);
  expect(screen.getByRole('button', {name: /Continuar al pago/})).toHaveTextContent(/\$ ?2\.000$/);
  expect(store.getState().cart.tip).toBe(5000);
});

it('opened from the checkout, shows quantities as text and empties the cart without asking, freeing its points', async () => {
  store.dispatch(rawAction(authActions.UPDATE_USER_SUCCESS, 'currentUser', {id: 1, totalPoints: 350}));
  store.dispatch(loyalties.updateUnconfirmedPoints(250));
  setCart([{...water, quantity: 2}], {pointsSpent: 100});
  await open({withAddItems: true, withoutAmountButtons: true});
  expect(screen.getByText('x2')).toBeOnTheScreen();
  expect(screen.queryByRole('button', {name: /Continuar|Sumar/})).toBeNull();

  fireEvent.press(screen.getByRole('button', {name: 'Eliminar todo'}));
  expect(screen.queryByText('Subtotal:')).toBeNull();
  expect(store.getState().loyalties.unconfirmedPoints).toBe(350);

  fireEvent.press(screen.getByRole('button', {name: 'Explora el menú ahora'}));
  expect(getShownRoute()?.name).toBe('Menu');
});
