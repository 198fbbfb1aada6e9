import {fireEvent, render, screen} from '@testing-library/react-native';

import type {Order} from '@/store/order/types';

import {OrderDetail} from './screens/ActiveOrders/OrderDetail';
import {PastOrderCard} from './screens/PastOrders/PastOrderCard';

jest.mock('@/config/country', () => ({
  ...jest.requireActual('@/config/country'),
  isIberia: true,
  MONEY_SYMBOL: '€',
}));

const order: Order = {
  id: 1,
  dispatchMethod: 'qz_delivery',
  status: 'created',
  createdAt: '2026-03-10T12:00:00Z',
  items: [],
  delivery: 2,
  giftCard: {code: 'GF5', amount: 5},
  totalPrice: 13,
};

it('puts one space before an amount in euros', () => {
  render(
    <>
      <OrderDetail order={order} />
      <PastOrderCard order={order} onRepeatOrder={jest.fn()} />
    </>,
  );
  fireEvent.press(screen.getByRole('button', {name: /Detalle/}));

  expect(screen.getAllByText(/€/).map(text => text.props.children)).toEqual([
    'Delivery: 2€',
    'Descuento por Gift Card: -5€',
    'Total: 13€',
    'Total: 13€',
  ]);
});
