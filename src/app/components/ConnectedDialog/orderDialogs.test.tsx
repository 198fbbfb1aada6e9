import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Linking} from 'react-native';
import {Provider} from 'react-redux';

import '@/config/i18n';
import store, {reduxStore} from '@/store';
import dialog from '@/store/dialog/actions';
import {getDialog} from '@/store/dialog/catalogue';
import order from '@/store/order/actions';
import {timers} from '@/store/order/timers';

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
