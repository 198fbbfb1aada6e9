/*
 * Checks two ways out of the order error dialog outside Chile: the chat button opens a link and
 * closes, while the cross just closes.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Linking} from 'react-native';

import '@/config/i18n';
import {creatingOrderError} from '@/store/dialog/catalogue/orders';

import CreatingOrderErrorDialog from './CreatingOrderErrorDialog';

// Jest hoists this above the imports, so the dialog already sees `isChile` as false when it loads.
jest.mock('@/config/country', () => ({...jest.requireActual('@/config/country'), isChile: false}));

it.each([
  ['Contactar por WhatsApp', [['https://wa.me/+12025550101']]],
  ['Cerrar', []],
])('closes outside Chile with "%s"', (name, opened) => {
  // The spy outlives a case, so its calls are cleared first; otherwise the chat link could be
  // counted against "Cerrar".
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  const onCloseDialog = jest.fn();
  const {dialogContent} = creatingOrderError()('La tienda está cerrada.');
  render(<CreatingOrderErrorDialog dialogContent={dialogContent!} onCloseDialog={onCloseDialog} visible />);

  fireEvent.press(screen.getByRole('button', {name}));

  expect(openURL.mock.calls).toEqual(opened);
  expect(onCloseDialog).toHaveBeenCalledTimes(1);
});
