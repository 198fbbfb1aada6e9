import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {type ComponentProps, useState} from 'react';
import {Provider} from 'react-redux';

import '@/config/i18n';
import store, {reduxStore} from '@/store';
import delivery from '@/store/delivery/actions';
import type {DeliveryDetails, DispatchSection, Store} from '@/store/delivery/types';
import {type Slot, toRequestedTime} from '@/store/delivery/windows';
import {ALWAYS, everyDay, slotIn} from '@test/businessHours';
import {inTimeZone} from '@test/inTimeZone';
import {rawAction} from '@test/rawAction';

import {DispatchMethods} from '.';

type Props = Partial<ComponentProps<typeof DispatchMethods>>;

const centro = {
  id: 11,
  name: 'Centro',
  open: true,
  pickUpWaitTime: 20,
  deliveryWaitTime: 30,
  ...ALWAYS,
  businessHours: everyDay('12:00-23:00'),
} as Store;
const norte = {...centro, id: 12, name: 'Norte', open: false};
const park = {id: 12, name: 'Parque', textAddress: '', isHotspot: true, stores: [centro]};
const carPark = {id: 72, name: 'Parking', textAddress: '', fornocar: true, stores: [norte]};

const pickUp: DispatchSection = {
  title: 'in_store',
  items: [centro, norte, {...park, id: 5, name: 'Sin tienda', stores: []}, park, carPark],
};

const onChangeStore = jest.fn();
const onScheduledTime = jest.fn();
const onDeliveryDetailsChange = jest.fn();

const Screen = (props: Props) => {
  const [details, setDetails] = useState<DeliveryDetails>({apartmentDetails: '', dispatchNote: ''});
  onDeliveryDetailsChange.mockImplementation(changes => setDetails(current => ({...current, ...changes})));
  return <DispatchMethods {...{onChangeStore, onScheduledTime, onDeliveryDetailsChange, ...props}} details={details} />;
};

const view = (section: DispatchSection, props?: Props) => (
  <Provider store={reduxStore}>
    <Screen {...props} dispatchMethods={[section]} isDeliveryAddress selectedSection={section} />
  </Provider>
);

const show = (section: DispatchSection, props?: Props, futureOrdersEnabled = true) => {
  store.dispatch(rawAction('@@SETTINGS/GET_SETTINGS_SUCCESS', 'settings', {futureOrdersEnabled}));
  store.dispatch(rawAction('@@SETTINGS/GET_SETTINGS_SUCCESS', 'orderSettings', {maxHoursOrderDelay: 48}));
  store.dispatch(rawAction('@@DELIVERY/SET_DISPATCH_METHOD', 'deliveryStore', section.items[0]));
  render(view(section, props));
};

const deliverFrom = (from: Store): DispatchSection => ({title: 'qz_delivery', items: [from]});
const press = (role: string, name: string | RegExp) => fireEvent.press(screen.getByRole(role, {name}));
const wheel = () => screen.getByRole('adjustable');
const state = () => store.getState().delivery;
const inSantiago = (localTime: string, check: () => void) => inTimeZone('America/Santiago', localTime, check);

const chooseWindow = (turns = 0) => {
  press('button', 'Elige una hora');
  for (let turn = 0; turn < turns; turn++) {
    fireEvent(wheel(), 'accessibilityAction', {nativeEvent: {actionName: 'increment'}});
  }
  press('button', 'Confirmar');
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  store.dispatch(delivery.setTypeDeliveryTime({}));
  store.dispatch(delivery.setSlot());
});

it.each([
  ['a store', {id: 12}, '2. Norte', {type: 'in_store', store: {id: 12}}, 'later'],
  ["a point with that store's number", {id: 11, hotspotId: 12}, '3. Parque', {type: 'hotspot', store: {id: 11}}, 'now'],
  ['a closed point for cars', {id: 12, hotspotId: 72}, '4. Parking', {type: 'fornocar', store: {id: 12}}, 'later'],
  ['a store that is gone', {id: 99}, '1. Centro', {type: 'in_store', store: {id: 11}}, 'now'],
])('preselects the right card when the last choice was %s', (_case, selectedPointId, card, choice, time) => {
  // At the address before, an open store was chosen.
  show({title: 'in_store', items: [centro]});
  screen.unmount();
  show(pickUp, {selectedPointId});

  expect(screen.getByRole('radio', {name: /^\d\./, checked: true})).toHaveTextContent(card, {exact: false});
  expect(onChangeStore.mock.lastCall[0]).toMatchObject(choice);
  expect(state()).toMatchObject({typeDeliveryTime: {id: time}, onlyFutureOrder: time === 'later'});
});

it('promises the wait that the order will have, also at a point that it is brought to', () => {
  show(pickUp);

  expect(screen.getByRole('radio', {name: /Centro/})).toHaveTextContent(/20 min aprox/);
  expect(screen.getByRole('radio', {name: /Parque/})).toHaveTextContent(/30 min aprox/);
});

it.each([
  ['today', '2024-05-17T12:05', 'Hoy, 14:00 - 14:10', '2024-05-17T14:00-04:00'],
  ['tomorrow, late at night', '2024-05-17T23:55', 'Mañana, 13:50 - 14:00', '2024-05-18T13:50-04:00'],
  ['the first day of summer time', '2024-09-07T23:30', 'Mañana, 13:50 - 14:00', '2024-09-08T13:50-03:00'],
])('schedules a delivery for %s', (_case, now, label, requestedTime) =>
  inSantiago(now, () => {
    show(deliverFrom(norte));
    expect(screen.queryByText('Cuanto antes')).toBeNull();
    expect(screen.getAllByText('Elige una hora')).not.toHaveLength(0);

    chooseWindow(2);

    expect(screen.getByText(label)).toBeTruthy();
    expect(toRequestedTime(state().scheduledDelivery as Slot)).toBe(requestedTime);
    expect(onScheduledTime).toHaveBeenLastCalledWith(state().scheduledDelivery);
  }),
);

it('keeps the chosen window while time passes, until it begins', () =>
  inSantiago('2024-05-17T23:55', () => {
    show(deliverFrom(norte));
    chooseWindow(6);

    jest.setSystemTime(new Date('2024-05-18T12:25'));
    press('button', 'Elige una hora');
    expect(wheel()).toHaveAccessibilityValue({text: '14:30 - 14:40'});
    press('button', 'Confirmar');
    expect(screen.getByText('Hoy, 14:30 - 14:40')).toBeTruthy();
    expect(toRequestedTime(state().scheduledDelivery as Slot)).toBe('2024-05-18T14:30-04:00');

    jest.setSystemTime(new Date('2024-05-18T14:31'));
    press('button', 'Elige una hora');
    expect(onScheduledTime).toHaveBeenLastCalledWith({});
  }));

it('keeps the window at another store that offers it, until the order is wanted now', () =>
  inSantiago('2024-05-17T12:05', () => {
    show(pickUp, {selectedPointId: {id: 12}});
    chooseWindow();
    const slot = state().scheduledDelivery;

    press('radio', /Centro/);
    expect(screen.getByText('Hoy, 13:30 - 13:40')).toBeTruthy();
    expect(onScheduledTime).toHaveBeenLastCalledWith(slot);

    press('radio', 'Cuanto antes');
    expect(onScheduledTime).toHaveBeenLastCalledWith({});
    press('radio', /Parque/);
    expect(screen.getByRole('radio', {name: 'Cuanto antes', checked: true})).toBeTruthy();
  }));

it.each([
  ['a closed', false],
  ['an open', true],
])("says so when %s store doesn't offer the window, and still has it at the one before", (_which, open) =>
  inSantiago('2024-05-17T12:05', () => {
    const south = {...norte, id: 13, name: 'Sur', open, businessHours: everyDay('18:00-23:00')};
    show({title: 'in_store', items: [norte, south]});
    chooseWindow();
    const slot = state().scheduledDelivery;
    const warning = () => screen.queryByText(/no recibe pedidos para la hora/);

    press('radio', /Sur/);
    expect(onScheduledTime).toHaveBeenLastCalledWith({});
    expect(warning()).toBeTruthy();

    press('radio', /Norte/);
    expect(onScheduledTime).toHaveBeenLastCalledWith(slot);
    expect(warning()).toBeNull();

    press('radio', /Sur/);
    if (open) press('radio', 'Más tarde');
    chooseWindow();
    expect(warning()).toBeNull();
  }),
);

it('keeps the pressed card while the customer looks at the delivery', () => {
  show(pickUp);
  press('radio', /Parque/);
  screen.rerender(view(deliverFrom(centro)));
  expect(onChangeStore.mock.lastCall[0]).toMatchObject({type: 'qz_delivery', store: {id: 11}});

  screen.rerender(view(pickUp));

  expect(onChangeStore.mock.lastCall[0]).toMatchObject({type: 'hotspot', store: {hotspotId: 12}});
});

it('keeps the window of the order when the screen is opened again', () => {
  store.dispatch(delivery.setSlot(slotIn(1)));
  show(deliverFrom(centro));

  expect(screen.getByRole('radio', {name: /Más tarde/, checked: true})).toHaveTextContent(/Mañana, 13:50 - 14:00/);
  expect(onScheduledTime).toHaveBeenLastCalledWith(slotIn(1));

  press('radio', /Más tarde/);
  expect(screen.getByRole('button', {name: 'Confirmar'})).toBeTruthy();
});

it.each([
  ['a delivery', deliverFrom(centro), /Más tarde/, true],
  ['a pick-up in the store', pickUp, /Centro/, false],
  ['a pick-up in a public space', pickUp, /Parque/, true],
  ['a delivery to the car', {...pickUp, items: [{...carPark, stores: [centro]}]}, /Parking/, false],
])('says whether %s for later can only be paid in the app', (_what, section, place, expected) => {
  show(section);
  press('radio', place);
  press('radio', 'Más tarde');
  expect(Boolean(screen.queryByText(/solo admite pagos digitales/))).toBe(expected);
});

const noHours = {businessHours: everyDay('')};
const onlyPickUps = {orderMethod: 'in_store'} as const;
const onlyDeliveries = {orderMethod: 'qz_delivery'} as const;

it.each<[string, DispatchSection, number, boolean, boolean]>([
  ['an open store while scheduling is off', deliverFrom(centro), 1, false, false],
  ['a closed store while scheduling is off', deliverFrom(norte), 0, true, false],
  ['an open counter while scheduling is off', pickUp, 0, false, false],
  ['an open store without a window left', deliverFrom({...centro, ...noHours}), 1, false, true],
  ['a closed store without a window left', deliverFrom({...norte, ...noHours}), 0, true, true],
  ['an open store that schedules only pick-ups', deliverFrom({...centro, ...onlyPickUps}), 1, false, true],
  [
    'a counter that schedules only deliveries',
    {title: 'in_store', items: [{...centro, ...onlyDeliveries}]},
    0,
    false,
    true,
  ],
])('offers nothing for later from %s', (_case, section, rows, hasWarning, isOn) => {
  show(section, {}, isOn);

  expect(screen.queryAllByRole('radio', {name: /Cuanto antes|Más tarde/})).toHaveLength(rows);
  expect(Boolean(screen.queryByText(/no podemos procesar tu pedido/))).toBe(hasWarning);
});

it('offers no window at a closed store that takes no orders for later, not even one chosen before', () =>
  inSantiago('2024-05-17T12:05', () => {
    show({title: 'in_store', items: [norte, {...norte, id: 13, name: 'Sur', futureOrdersEnabled: false}]});
    chooseWindow();

    press('radio', /Sur/);

    expect(screen.getByText(/no podemos procesar tu pedido/)).toBeTruthy();
    expect(onScheduledTime).toHaveBeenLastCalledWith({});
  }));

it('reports a kind of address only while the customer wants it saved', () => {
  show(deliverFrom(centro), {isLogged: true});
  const reported = () => onDeliveryDetailsChange.mock.lastCall[0];

  press('checkbox', 'Quiero guardar esta dirección');
  expect(reported().kind).toBe('home');
  press('button', /Tipo de edificio/);
  press('button', 'Mi Trabajo');
  expect(reported().kind).toBe('work');
  press('checkbox', 'Quiero guardar esta dirección');
  expect(reported().kind).toBeUndefined();
});

it('keeps two fields that change before the next render', () => {
  show(deliverFrom(centro));
  act(() => {
    fireEvent.changeText(screen.getByLabelText('Piso / Oficina / Casa'), '4B');
    fireEvent.changeText(screen.getByLabelText('Nota de despacho'), 'Portón azul');
  });
  expect(screen.getByDisplayValue('4B')).toBeTruthy();
  expect(screen.getByDisplayValue('Portón azul')).toBeTruthy();
});

it('saves an address as a kind that is free, and says which address another kind replaces', () => {
  store.dispatch(
    rawAction('@@AUTH/UPDATE_ADDRESSES', 'addresses', [{id: 201, kind: 'home', textAddress: 'Central 742'}]),
  );
  show(deliverFrom(centro), {isLogged: true});

  press('checkbox', 'Quiero guardar esta dirección');
  expect(onDeliveryDetailsChange.mock.lastCall[0].kind).toBe('work');
  press('button', /Tipo de edificio/);
  press('button', 'Mi Casa (reemplaza Central 742)');
  expect(onDeliveryDetailsChange.mock.lastCall[0].kind).toBe('home');
});
