import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';

import store, {creators} from '@/store';
import {actions as cartActions} from '@/store/cart/actionTypes';
import {REVIEW_DELAY} from '@/store/cart/reopenReview';
import type {CartItem as Line} from '@/store/cart/types';
import {getScreenKey} from '@/store/nav/model';
import {added, giftCard, HAM, offer, pizza, product} from '@test/cartLines';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import {CartItem} from '.';

const {cart, loyalties, nav, order} = creators;

const setCart = (items: Line[]) =>
  store.dispatch(rawAction(cartActions.UPDATE_CART_PRICES_SUCCESS, 'prices', {...store.getState().cart.prices, items}));

const showDeleteButton = jest.fn();

/** Shows the last of the cart's lines. */
const show = (...lines: Line[]) => {
  setCart(lines);
  const props = {cartItem: lines.at(-1)!, index: lines.length - 1, showDeleteButton, hideDeleteButton: jest.fn()};
  openScreen('CheckOrder', () => <CartItem {...props} isCartDetail showUpselling />, {});
};

const button = (name: string) => screen.getByRole('button', {name});
const press = (name: string) => act(async () => void fireEvent.press(button(name)));
const [PLUS, MINUS] = ['Sumar una unidad', 'Quitar una unidad'];

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  showDeleteButton.mockClear();
});

it('adds a unit of a reward only while the points last', async () => {
  const redeemLoyalty = jest.spyOn(loyalties, 'redeemLoyalty').mockReturnValue(async () => true);
  store.dispatch(loyalties.updateUnconfirmedPoints(250));
  show(product(210, {quantity: 2, pointsSpent: 600, total: 0, withLoyalty: true}));
  expect(screen.getByText('★ 600 Forno Puntos')).toBeOnTheScreen();
  expect(button(PLUS)).toBeDisabled();

  act(() => void store.dispatch(loyalties.updateUnconfirmedPoints(300)));
  await press(PLUS);
  expect(redeemLoyalty).toHaveBeenCalledWith(expect.objectContaining({pointsSpent: 300, cartIndex: 0}));
});

it.each([
  ['money', {}, 1],
  ['points, which that would turn into money', {withLoyalty: true, pointsSpent: 300}, 0],
])('offers to change a pizza only as it is paid: %s', (_name, payment, offers) => {
  show(pizza(1101, {...payment, upsellingVariant: {menuableId: 1103, size: 'family', deltaPrice: 3000}}));
  expect(screen.queryAllByText('Personalizar')).toHaveLength(offers);
  expect(screen.queryAllByText(/3\.000/)).toHaveLength(offers);
});

it('adds nothing at a special price, and waits while the cart is being priced', async () => {
  show(product(230, {quantity: 2, total: 0, appliedPromos: [{id: 1, type: 'Rule'}]}));
  expect(screen.getByText('Gratis')).toBeOnTheScreen();
  expect(button(PLUS)).toBeDisabled();
  expect(button(MINUS)).toBeEnabled();

  act(() => void store.dispatch(rawAction(cartActions.UPDATE_CART_PRICES, 'prices', undefined)));
  await waitFor(() => expect(button(MINUS)).toBeDisabled());
});

it.each([
  ['the last unit', product(221), MINUS],
  ['a gift card', giftCard(1), 'Borrar'],
])('only reveals the delete button for %s', async (_name, line, name) => {
  const removeCartItem = jest.spyOn(cart, 'removeCartItem');
  show(line);
  await press(name);
  expect(showDeleteButton).toHaveBeenCalledTimes(1);
  expect(removeCartItem).not.toHaveBeenCalled();
});

it("names each half's specialty in the detail", async () => {
  const half = {menuableId: 1101, menuableType: 'PizzaVariant'} as const;
  const left = {...half, name: 'Pepperoni', ingredients: [{...added(HAM), name: 'Jamón'}]};
  show(pizza(1011, {halves: {left, right: {...half, name: 'Vegetariana'}}}));
  await press('Detalle');
  expect(screen.getByText('Izquierda: Pepperoni. Jamón')).toBeOnTheScreen();
  expect(screen.getByText('Derecha: Vegetariana')).toBeOnTheScreen();
});

describe('modifying a combo', () => {
  const combo = offer(501, pizza(1101));

  it.each([
    ['CheckOrder', 'has been left', []],
    ['Cart', 'is open under the review', ['Cart', 'CheckOrder']],
  ] as const)('returns to %s when the checkout %s', async (route, _name, opened) => {
    jest.spyOn(order, 'verifyCartItems').mockReturnValue(async () => true);
    store.dispatch(order.setOrderRoute('Cart'));
    show(combo);
    act(() => opened.forEach(name => store.dispatch(nav.navigate(name))));
    await press('Personalizar');
    expect(store.getState().order.orderRoute).toBe(route);
  });

  it.each<[string, (editor: string) => unknown, string]>([
    ['reopens the review after the back button', () => store.dispatch(nav.back()), 'CheckOrder'],
    ['reopens the review after a swipe back', editor => store.dispatch(nav.closed([editor])), 'CheckOrder'],
    [
      'stays in the editor when a card over it is closed',
      () => [nav.navigate('PromoCouponEntry'), nav.back()].forEach(action => store.dispatch(action)),
      'OrderBuilder',
    ],
    [
      'leaves a customer alone who backs out and moves on',
      () => [nav.back(), nav.navigate('Profile')].forEach(action => store.dispatch(action)),
      'Profile',
    ],
  ])('%s', async (_name, leave, route) => {
    jest.useFakeTimers();
    jest.spyOn(order, 'verifyCartItems').mockReturnValue(async () => true);
    show(combo);
    await press('Personalizar');

    act(() => void leave(getScreenKey(store.getState().nav)));
    await act(() => jest.advanceTimersByTimeAsync(REVIEW_DELAY));

    expect(getShownRoute()?.name).toBe(route);
  });

  it.each<[string, () => unknown, boolean, object]>([
    ['opens it where it now stands in the cart', () => setCart([combo]), true, {params: {offerId: 501, cartIndex: 0}}],
    ['opens nothing when the cart holds something no longer sold', () => {}, false, {name: 'CheckOrder'}],
    ['opens nothing once the line is deleted', () => setCart([product(221)]), true, {name: 'CheckOrder'}],
    ['leaves a customer alone who has moved on', () => store.dispatch(nav.navigate('Cart')), true, {name: 'Cart'}],
  ])('%s', async (_name, meanwhile, isSold, route) => {
    let respond = (_isSold: boolean) => {};
    const verify = jest.spyOn(order, 'verifyCartItems').mockReturnValue(() => new Promise(end => (respond = end)));
    show(product(221), combo);
    await press('Personalizar');
    await press('Personalizar');
    await act(async () => {
      meanwhile();
      respond(isSold);
    });

    expect(verify.mock.calls).toEqual([[{withDialog: true, reload: true}]]);
    expect(getShownRoute()).toMatchObject(route);
  });
});
