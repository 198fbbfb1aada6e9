import {act, fireEvent, screen} from '@testing-library/react-native';

import {TipDropdown} from '@/app/components/tips/TipDropdown';
import {calculateTip, parseTip} from '@/app/components/tips/tips';
import store from '@/store';
import {actions} from '@/store/cart/actionTypes';
import cart from '@/store/cart/actions';
import {product} from '@test/cartLines';
import {inCountry} from '@test/inCountry';
import {openScreen} from '@test/openScreen';

import {AddTip} from '.';

const tip = () => store.getState().cart.tip;
const chosen = () => screen.getByRole('radio', {checked: true}).props.accessibilityLabel;
const field = () => screen.getByLabelText('Otro monto');

const setSubtotal = (subtotal: number) =>
  act(() => {
    const prices = {...store.getState().cart.prices, items: [product(221)], subtotal};
    store.dispatch({type: actions.GET_STORED_CART, payload: {prices}});
  });

beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(cart.clearCart());
  setSubtotal(15_000);
});
afterEach(() => jest.useRealTimers());

it('keeps tips whole and never negative', () => {
  expect([calculateTip(23.5, 10), calculateTip(NaN, 10)]).toEqual([2, 0]);
  expect(['0012', '-5', '+7', '12.5', '', '#3'].map(parseTip)).toEqual([12, 5, 7, 12, 0, 0]);
});

it.each([
  ['pt', '2,50', '2,50', 2],
  ['es', '12.509', '12.50', 12],
  ['pa', ',5', '0,5', 0],
  ['cl', '2.500', '2500', 2500],
  ['cr', '0012', '12', 12],
])('takes in %s what is typed as "%s" for "%s"', (country, keys, shown, amount) => {
  const {tidyTip} = inCountry(country, () =>
    jest.requireActual<typeof import('@/app/components/tips/tips')>('@/app/components/tips/tips'),
  );
  const text = [...keys].reduce((typed, key) => tidyTip(typed + key), '');
  expect([text, parseTip(text)]).toEqual([shown, amount]);
});

it('keeps the preset chosen and the tip current as the cart crosses the break point, and drops it with the cart', () => {
  openScreen('Cart', () => <AddTip />, {});
  expect([chosen(), tip()]).toEqual(['$1.000', 1000]);

  setSubtotal(30_000);
  expect([chosen(), tip()]).toEqual(['5% $1.500', 1500]);

  fireEvent.press(screen.getByRole('radio', {name: 'No ahora'}));
  expect(tip()).toBe(0);

  fireEvent.press(screen.getByRole('radio', {name: '10% $3.000'}));
  setSubtotal(19_999);
  expect([chosen(), tip()]).toEqual(['10% $1.999', 1999]);

  act(() => store.dispatch(cart.clearCart()));
  expect(tip()).toBe(0);
});

it('takes another amount, which a change to the cart leaves alone and entering the field drops', () => {
  openScreen('Cart', () => <AddTip />, {});
  fireEvent.press(screen.getByRole('radio', {name: 'Otro monto'}));
  expect([tip(), field().props.autoFocus]).toEqual([0, true]);

  fireEvent.changeText(field(), '001200');
  expect(field().props.value).toBe('1200');
  fireEvent(field(), 'blur');
  setSubtotal(30_000);
  expect([field().props.value, tip()]).toEqual(['$1.200', 1200]);

  fireEvent(field(), 'focus');
  expect([field().props.value, tip()]).toEqual(['', 0]);
});

it('shows a typed amount in the dropdown until a preset is picked', () => {
  store.dispatch(cart.setTipValue(null));
  store.dispatch(cart.setTip(700));
  openScreen('Cart', () => <TipDropdown />, {});
  expect(tip()).toBe(700);

  fireEvent.press(screen.getByRole('button', {name: /Añade un extra/}));
  expect(screen.getAllByText(/Por ahora no|\$/).map(text => text.props.children)).toEqual([
    '$700',
    'Por ahora no',
    '$1000',
    '10% ($1.500)',
    '15% ($2.250)',
  ]);

  fireEvent.press(screen.getByText('15% ($2.250)'));
  expect([tip(), screen.queryByText(/Por ahora no|\$700/)]).toEqual([2250, null]);
  expect(screen.getByText('15% ($2.250)')).toBeOnTheScreen();
});
