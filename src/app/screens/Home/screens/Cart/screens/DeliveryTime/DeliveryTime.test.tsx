import {act, fireEvent, screen} from '@testing-library/react-native';

import store from '@/store';
import type {ParamsOf} from '@/store/nav/params';
import {everyDay} from '@test/businessHours';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import ScheduleDeliveryTime from '../ScheduleDeliveryTime';

import DeliveryTime from '.';

const slot = {
  scheduledDeliveryDay: {id: 1, option: 1, name: 'Mañana', date: new Date(2024, 4, 18, 10)},
  scheduledDeliveryTime: {
    startTime: new Date('2000-01-01T13:50Z'),
    endTime: new Date('2000-01-01T14:00Z'),
    format: '13:50 - 14:00',
    index: 2,
  },
};
const choice = {selectedDeliveryDay: slot.scheduledDeliveryDay, selectedDeliveryTime: slot.scheduledDeliveryTime};

const press = (role: string, name: string | RegExp) => fireEvent.press(screen.getByRole(role, {name}));
const put = (...action: Parameters<typeof rawAction>) => store.dispatch(rawAction(...action));

beforeEach(() => {
  jest.useFakeTimers({now: new Date(2024, 4, 17, 22, 30)});
  put('@@SETTINGS/GET_SETTINGS_SUCCESS', 'orderSettings', {maxHoursOrderDelay: 48});
  put('@@DELIVERY/SET_DISPATCH_METHOD', 'deliveryStore', {
    deliveryWaitTime: 30,
    businessHours: everyDay('12:00-23:00'),
  });
  put('@@CART/SET_SLOT', 'slot', null);
  put('@@PAYMENT/SET_PAYMENT_METHOD', 'paymentMethod', 'chosen');
});
afterEach(() => jest.useRealTimers());

it.each([
  ['no slot and no payment method', null, undefined, 'ModalPaymentMethods', 'chosen'],
  ['no slot and cash', null, {isOnline: false}, 'Menu', 'chosen'],
  ['a slot and cash', slot, {isOnline: false}, 'ModalPaymentMethods', null],
  ['a slot and a card', slot, {isOnline: true}, 'Menu', 'chosen'],
])('goes on after confirming with %s', (_case, chosen, selectedPaymentMethod, route, paymentMethod) => {
  put('@@CART/SET_SLOT', 'slot', chosen);
  openScreen('DeliveryTime', DeliveryTime, {selectedPaymentMethod});

  press('button', 'Confirmar');

  expect(getShownRoute()?.name).toBe(route);
  expect(store.getState().payment.paymentMethod).toBe(paymentMethod);
});

it('orders for the window that was picked on the next screen', () => {
  const onSubmit = jest.fn();
  openScreen('DeliveryTime', DeliveryTime, {onSubmit});
  press('radio', /Hora programada/);
  const {key, params} = getShownRoute()!;
  act(() => {
    (params as ParamsOf<'ScheduleDeliveryTime'>).onSubmit!(choice);
    store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.back({key})));
  });

  expect(screen.getByRole('radio', {checked: true})).toHaveTextContent(/Mañana - 13:50 - 14:00/);
  press('button', 'Confirmar');

  expect(onSubmit).toHaveBeenCalledWith(slot);
  expect(store.getState().cart.slot).toEqual(slot);
});

it('drops the window for delivery as soon as possible', () => {
  put('@@CART/SET_SLOT', 'slot', slot);
  openScreen('DeliveryTime', DeliveryTime, {});

  press('radio', /Lo antes posible/);
  press('button', 'Confirmar');

  expect(store.getState().cart.slot).toBeNull();
});

it('asks for the window again when another day is picked', () => {
  const onSubmit = jest.fn();
  openScreen('ScheduleDeliveryTime', ScheduleDeliveryTime, {...choice, onSubmit});
  press('button', '13:50 - 14:00');
  expect(screen.getByRole('adjustable')).toHaveAccessibilityValue({text: '13:50 - 14:00'});
  press('button', 'Cancelar');

  press('radio', 'Dom 19/05');
  expect(screen.getByRole('button', {name: 'Seleccionar'})).toBeDisabled();
  press('button', 'Seleccionar horario');
  press('button', 'Confirmar');
  press('button', 'Seleccionar');

  expect(onSubmit.mock.calls).toMatchObject([
    [{selectedDeliveryDay: {id: 2}, selectedDeliveryTime: {format: '13:30 - 13:40', index: 0}}],
  ]);
});

it('calls the day of the window today once midnight has passed', () => {
  put('@@CART/SET_SLOT', 'slot', slot);
  jest.setSystemTime(new Date(2024, 4, 18, 0, 5));
  openScreen('DeliveryTime', DeliveryTime, {});

  expect(screen.getByRole('radio', {checked: true})).toHaveTextContent(/Hoy - 13:50 - 14:00/);
});

it('no longer offers the windows that have passed since the last visit', () => {
  openScreen('ScheduleDeliveryTime', ScheduleDeliveryTime, {}).unmount();
  jest.setSystemTime(new Date(2024, 4, 18, 18, 0));
  openScreen('ScheduleDeliveryTime', ScheduleDeliveryTime, {});

  press('button', 'Seleccionar horario');

  expect(screen.getByRole('adjustable')).toHaveAccessibilityValue({text: '19:30 - 19:40'});
});
