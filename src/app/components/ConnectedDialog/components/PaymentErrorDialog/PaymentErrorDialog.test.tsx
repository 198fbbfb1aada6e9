import '@/config/i18n';

import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import {reduxStore} from '@/store';
import {getCurrentRouteName} from '@/store/nav/model';

import PaymentErrorDialog from '.';

it.each([
  ['insufficient_funds', 'Ocurrió un problema con tu método de pago', /sin fondos/],
  ['authentication_failed', 'Pago no autorizado', /otro método de pago/],
  ['never_heard_of', 'Se ha producido un error', /problema técnico/],
])('explains %s and leads back to the checkout', async (responseError, title, description) => {
  const onCloseDialog = jest.fn();
  await render(
    <Provider store={reduxStore}>
      <PaymentErrorDialog dialogContent={{responseError}} onCloseDialog={onCloseDialog} visible />
    </Provider>,
  );
  expect(screen.getByRole('heading', {name: title})).toBeOnTheScreen();
  expect(screen.getByText(description)).toBeOnTheScreen();

  await fireEvent.press(screen.getByRole('button', {name: 'Volver a intentar'}));

  expect(onCloseDialog).toHaveBeenCalledTimes(1);
  expect(getCurrentRouteName(reduxStore.getState().nav)).toBe('Cart');
});
