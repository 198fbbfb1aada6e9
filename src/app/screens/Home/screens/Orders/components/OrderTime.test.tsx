import {render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import '@/config/i18n';
import {reduxStore} from '@/store';

import {OrderTime} from './OrderTime';

it.each([
  ['cooking', 'Tu pedido ha sido programado.'],
  ['ready', 'Tu pedido está listo para ser retirado.'],
  ['canceled', 'Tu pedido fue cancelado'],
])('tells whoever has ordered a pick-up for later that it is %s', (status, text) => {
  const order = {status, dispatchMethod: 'in_store', createdAt: '2026-03-10T12:00:00Z', forLater: true} as const;
  render(
    <Provider store={reduxStore}>
      <OrderTime order={order} />
    </Provider>,
  );
  expect(screen.getByText(text)).toBeOnTheScreen();
});
