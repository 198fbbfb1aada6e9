import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';

import '@/config/i18n';

import {lazyDialog} from './lazyDialog';
import type {DialogProps} from './types';

const openBroken = async () => {
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('Gone'))
    .mockResolvedValue({default: ({dialogContent}: DialogProps<string>) => <Text>{dialogContent}</Text>});
  const Dialog = lazyDialog(load);
  const onCloseDialog = jest.fn();
  render(<Dialog {...({visible: true, dialogContent: 'Horarios', onCloseDialog} as unknown as DialogProps<never>)} />);
  await screen.findByText(/Algo no ha salido bien/);
  return onCloseDialog;
};

it('shows a dialog that failed to load after a retry', async () => {
  await openBroken();
  fireEvent.press(screen.getByRole('button', {name: 'Intentar nuevamente'}));
  await screen.findByText('Horarios');
});

it('lets the customer close a dialog that failed to load', async () => {
  const onCloseDialog = await openBroken();
  fireEvent.press(screen.getByRole('button', {name: 'Cerrar'}));
  expect(onCloseDialog).toHaveBeenCalledTimes(1);
});
