import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Linking} from 'react-native';
import {Provider} from 'react-redux';
import type {ReactTestRendererJSON} from 'react-test-renderer';

import '@/config/i18n';
import store, {reduxStore} from '@/store';
import dialog from '@/store/dialog/actions';
import {getDialog} from '@/store/dialog/catalogue';
import order from '@/store/order/actions';
import {timers} from '@/store/order/timers';
import {rawAction} from '@test/rawAction';

import OrderCreatingDialog from './components/OrderCreatingDialog';
import {CreatingOrderErrorDialog} from './orderDialogs';

import {ConnectedDialog} from '.';

const undoButton = () => screen.getByRole('button', {name: 'Deshacer pedido'});
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => store.dispatch(order.cancelOrder()));

it('offers the undo for the first seconds after the confirmation, also when the dialog shows late', () => {
  store.dispatch(order.confirmOrder({}));
  const {dialogContent} = getDialog('creatingOrder');
  jest.advanceTimersByTime(3000);
  const props = {visible: true, dialogContent: dialogContent!, onCloseDialog: jest.fn()};
  render(
    <Provider store={reduxStore}>
      <OrderCreatingDialog {...props} />
    </Provider>,
  );

  wait(timers.disableButton - 3001);
  expect(undoButton()).toBeEnabled();
  wait(1);
  expect(undoButton()).toBeDisabled();
});

/** What a screen reader says at each of its steps through the screen. */
const readSteps = ({type, props, children}: ReactTestRendererJSON): string[] => {
  if (props['aria-hidden']) return [];
  const parts = (children ?? []).flatMap(child => (typeof child === 'string' ? child : readSteps(child)));
  return parts.length > 0 && (props.accessible || type === 'Text') ? [parts.join(', ')] : parts;
};

it('says what was changed about a pizza, and lets a screen reader reach the undo in a few steps', () => {
  const pizza = {name: 'Tropical', variantName: 'Mediana', description: 'Con jamón y piña.'};
  const lines = [{...pizza, ingredients: [{name: 'Piña', action: 'remove'}], quantity: 2, total: 9000}];
  store.dispatch(rawAction('@@CART/UPDATE_CART_PRICES_SUCCESS', 'prices', {items: lines, total: 9000}));
  store.dispatch(rawAction('@@AUTH/SET_ACTIVE_ADDRESS', 'activeAddress', {textAddress: 'Calle 1'}));
  store.dispatch(rawAction('@@DELIVERY/SET_DELIVERY_TYPE', 'deliveryType', 'qz_delivery'));
  store.dispatch(order.confirmOrder({}));
  const props = {visible: true, dialogContent: getDialog('creatingOrder').dialogContent!, onCloseDialog: jest.fn()};
  render(
    <Provider store={reduxStore}>
      <OrderCreatingDialog {...props} />
    </Provider>,
  );

  expect(readSteps(screen.toJSON() as ReactTestRendererJSON)).toEqual([
    'Tu pedido se está generando',
    'Delivery a, Calle 1',
    'Tropical, Mediana, Sin piña, 2, $ 9.000',
    'Total:   $ 9.000',
    'Deshacer pedido',
  ]);
});

it.each([
  ['te ayudamos con tu pedido', [['tel:+12025550100']]],
  ['Volver', []],
])('closes the failure of an order in Chile with "%s"', async (name, opened) => {
  await CreatingOrderErrorDialog.load();
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  store.dispatch(dialog.showDialog(getDialog('creatingOrderError')('La tienda está cerrada.')));
  render(
    <Provider store={reduxStore}>
      <ConnectedDialog />
    </Provider>,
  );
  wait(0);

  fireEvent.press(screen.getByRole('button', {name}));

  expect(openURL.mock.calls).toEqual(opened);
  expect(screen.queryByText('La tienda está cerrada.')).toBeNull();
});
