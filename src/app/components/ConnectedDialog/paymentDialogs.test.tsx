import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {TextInput} from 'react-native';
import {KeyboardController} from 'react-native-keyboard-controller';
import {Provider} from 'react-redux';

import '@/config/i18n';
import store, {reduxStore} from '@/store';
import dialog from '@/store/dialog/actions';
import {getDialog} from '@/store/dialog/catalogue';
import type {DialogDescriptor} from '@/store/dialog/types';

import {ConnectedDialog} from '.';

// This project has no `import()`, so the dialogs are loaded up front.
jest.mock('./dialogComponents', () => {
  const folders = {
    requestCVC: 'CvcPromptDialog',
    addIdentificationCard: 'IdentificationCardDialog',
    addCreditCardInfo: 'AddCreditCardInfo',
  };
  return {
    dialogComponents: (type: keyof typeof folders) => ({
      component: jest.requireActual(`./components/${folders[type]}`).default,
    }),
  };
});

const onAcceptDialog = jest.fn();

const open = async (descriptor: DialogDescriptor) => {
  store.dispatch(dialog.showDialog(descriptor));
  render(
    <Provider store={reduxStore}>
      <ConnectedDialog />
    </Provider>,
  );
  await flush();
};
const flush = () => act(() => jest.advanceTimersByTimeAsync(0));
const press = async (name: string | RegExp) => {
  fireEvent.press(await screen.findByRole('button', {name}));
  await flush();
};
const type = async (label: string | RegExp, text: string) => {
  fireEvent.changeText(await screen.findByLabelText(label), text);
  await flush();
};

beforeEach(() => {
  jest.useFakeTimers();
  onAcceptDialog.mockClear();
});
afterEach(() => jest.useRealTimers());

it("takes a saved card's code only when it is complete", async () => {
  await open(getDialog('requestCVC')({onAcceptDialog}));
  await type(/código de seguridad/, '12');
  await press('Continuar');
  expect(screen.getByText('Debe tener al menos 3 caracteres')).toBeOnTheScreen();

  await type(/código de seguridad/, '123');
  await press('Continuar');
  expect(onAcceptDialog.mock.calls).toEqual([['123']]);
});

it('begins with what to do about a transfer that may have been made', async () => {
  await open(getDialog('requestIdentificationCard')({onAcceptDialog, mayBeTransferred: true}));
  expect(await screen.findByText(/no transfieras otra vez: pasá al paso 2/)).toBeOnTheScreen();
});

it("requires the code of a guest's card, which may be filled in without a field being left", async () => {
  await open(getDialog('requestGuestCardDetails')({onAcceptDialog}));
  await type(/Número/, '378282246310005');
  await type('Vencimiento', '1230');
  await press('Guardar');
  await screen.findByText('Campo requerido');

  await type('Código de seguridad', '1234');
  await press('Guardar');
  expect(onAcceptDialog).toHaveBeenCalledWith(expect.objectContaining({creditCardCode: '1234'}));
  expect(store.getState().payment.guestCardDetails).toMatchObject({cardNumber: '378282246310005'});
});

it("keeps a guest's card when a press beside it closes the keyboard, and closes with the next one", async () => {
  await open(getDialog('requestGuestCardDetails')({onAcceptDialog}));
  const [overlay] = screen.UNSAFE_getAllByProps({accessible: false, tabIndex: -1});
  // After a while in another app, Android's keyboard still counts as open.
  const isVisible = jest.mocked(KeyboardController.isVisible).mockReturnValue(true);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValueOnce({} as never);
  await type(/Número/, '4111111111111111');

  fireEvent.press(overlay!);
  expect(screen.getByLabelText(/Número/)).toHaveDisplayValue(/^4111/);

  fireEvent.press(overlay!);
  isVisible.mockReturnValue(false);
  expect(store.getState().dialog.visible).toBe(false);
});

it('takes the number of whoever paid by SINPE Móvil', async () => {
  await open(getDialog('requestIdentificationCard')({onAcceptDialog}));
  await press(/Tipo de identificación/);
  await press('Cédula Identidad');
  expect(screen.getByLabelText('Número de identificación')).toHaveDisplayValue('0');
  await press(/Completar Pedido/);
  expect(screen.getByText('Campo requerido')).toBeOnTheScreen();

  await type('Número de identificación', '123456789');
  await press(/Completar Pedido/);
  expect(onAcceptDialog.mock.calls).toEqual([['01-2345-6789']]);
});
