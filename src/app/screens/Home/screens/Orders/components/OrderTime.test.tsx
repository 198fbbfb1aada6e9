import {render, screen} from '@testing-library/react-native';

import '@/config/i18n';

import {OrderTime} from './OrderTime';

it.each([
  ['cooking', 'Tu pedido ha sido programado.'],
  ['ready', 'Tu pedido está listo para ser retirado.'],
])('tells whoever has ordered a pick-up for later that it is %s', (status, text) => {
  render(<OrderTime order={{status, dispatchMethod: 'in_store', createdAt: '2026-03-10T12:00:00Z', forLater: true}} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});
