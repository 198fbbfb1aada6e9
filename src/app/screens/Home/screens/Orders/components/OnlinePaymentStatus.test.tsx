import {act, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import '@/config/i18n';
import store, {reduxStore} from '@/store';
import {orderStatus} from '@/store/order/status';
import type {Order} from '@/store/order/types';
import {addPaymentProcessingId} from '@/store/payment/values';
import {SESSION_ENDED} from '@/store/sessionChanges';
import {rawAction} from '@test/rawAction';

import {OnlinePaymentStatus} from './OnlinePaymentStatus';

it('tells whoever has left the gateway that nothing was paid', () => {
  const order = {id: 8, status: orderStatus.PENDING_ONLINE_PAYMENT, paymentMethod: 'webpay'} as Order;
  render(
    <Provider store={reduxStore}>
      <OnlinePaymentStatus order={order} />
    </Provider>,
  );
  expect(screen.getByText('No se ha efectuado el pago con Webpay')).toBeOnTheScreen();
});

it('offers the sign-in to whoever waits for a payment after the end of their session', () => {
  const order = {id: 7, status: orderStatus.PENDING_ONLINE_PAYMENT, items: [] as Order['items']} as Order;
  store.dispatch(addPaymentProcessingId(order.id));
  render(
    <Provider store={reduxStore}>
      <OnlinePaymentStatus order={order} />
    </Provider>,
  );
  expect(screen.getByText('Validando el pago')).toBeOnTheScreen();

  act(() => void store.dispatch(rawAction('@@ORDER/GET_ACTIVE_ORDERS_FAILURE', 'activeOrders', SESSION_ENDED)));
  expect(screen.getByRole('button', {name: 'Iniciar Sesión'})).toBeOnTheScreen();
});
