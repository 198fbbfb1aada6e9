import '@/config/i18n';
import type {RootState} from '@/store/types';
import {ALWAYS, slotIn} from '@test/businessHours';

import {dispatchInformationSelector} from './useDispatchInformation';

const STORE = {
  name: 'Centro',
  textAddress: 'Plaza 1',
  deliveryWaitTime: 35,
  pickUpWaitTime: 15,
  ...ALWAYS,
};
const LATER = slotIn(1);

const stateOf = ({
  type = 'qz_delivery',
  address = {},
  slot = null as object | null,
  store = STORE as object | null,
  line = {},
}) =>
  ({
    auth: {activeAddress: {textAddress: 'Central 1', ...address}},
    cart: {slot, prices: {items: [line]}},
    delivery: {
      deliveryType: type,
      selectedStore: store,
      selectedPointDelivery: {store: {name: 'Parque'}},
      pointDeliveryStores: [],
    },
  }) as unknown as RootState;

const describeOrder = (state: RootState) => {
  const {title, nameTitle, dispatchNote, origin, deliverTime} = dispatchInformationSelector(state);
  return [title, nameTitle, dispatchNote, origin, deliverTime].filter(Boolean).join(' | ');
};

const AT_ONCE = 'Delivery | Central 1 | Desde tienda Centro | 35 min aprox';

it.each([
  [
    {address: {apartmentDetails: '4B', dispatchNote: 'Timbre'}},
    'Delivery | Central 1 / 4B | Timbre | Desde tienda Centro | 35 min aprox',
  ],
  [{slot: LATER}, 'Delivery programado | Central 1 | Desde tienda Centro | Mañana, 13:50 - 14:00'],
  [{slot: LATER, store: {...STORE, futureOrdersEnabled: false}}, AT_ONCE],
  [{slot: slotIn(-1)}, AT_ONCE],
  [{store: null}, 'Delivery | Central 1'],
  [{type: 'in_store', address: {dispatchNote: 'Timbre'}}, 'Retiro en local | Tienda Centro | Plaza 1 | 15 min aprox'],
  [
    {type: 'in_store', slot: LATER, store: {...STORE, orderMethod: 'in_store'}},
    'Retiro en local programado | Tienda Centro | Plaza 1 | Mañana, 13:50 - 14:00',
  ],
  [{type: 'hotspot'}, 'Retiro en espacio público | Parque | Desde tienda Centro'],
  [{type: 'hotspot', slot: LATER}, 'Retiro en espacio público | Parque | Desde tienda Centro | Mañana, 13:50 - 14:00'],
  [{type: 'fornocar'}, 'Delivery a tu auto | Parque | Desde tienda Centro | 15 min aprox'],
  [
    {type: 'hotspot', slot: LATER, line: {isGiftCard: true}},
    'Entrega digital | Consulta los detalles en la sección "Tus productos" | 5 min aprox',
  ],
])('tells how, where and when (%#)', (order, expected) => {
  expect(describeOrder(stateOf(order))).toBe(expected);
});

it('drops the window once it has begun, although nothing else has changed', () => {
  const state = stateOf({slot: LATER});
  expect(describeOrder(state)).toMatch(/Mañana, 13:50/);

  jest.useFakeTimers({now: Date.now() + 2 * 86_400_000});
  expect(describeOrder(state)).toBe(AT_ONCE);
  jest.useRealTimers();
});
