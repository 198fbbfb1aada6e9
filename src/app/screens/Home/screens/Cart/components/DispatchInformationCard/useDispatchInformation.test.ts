import '@/config/i18n';
import type {RootState} from '@/store/types';

import {dispatchInformationSelector} from './useDispatchInformation';

const STORE = {
  name: 'Centro',
  textAddress: 'Plaza 1',
  deliveryWaitTime: 35,
  pickUpWaitTime: 15,
  futureOrdersEnabled: true,
  orderMethod: 'both',
};
const slot = {scheduledDeliveryDay: {date: new Date()}, scheduledDeliveryTime: {format: '13:50 - 14:00'}};

const describeOrder = ({type = 'qz_delivery', address = {}, store = STORE as object | null, line = {}}) => {
  const state = {
    auth: {activeAddress: {textAddress: 'Central 1', ...address}},
    cart: {prices: {items: [line]}},
    delivery: {
      deliveryType: type,
      selectedStore: store,
      selectedPointDelivery: {store: {name: 'Parque'}},
      deliveryTime: {},
    },
  };
  const {title, nameTitle, dispatchNote, origin, deliverTime} = dispatchInformationSelector(
    state as unknown as RootState,
  );
  return [title, nameTitle, dispatchNote, origin, deliverTime].filter(Boolean).join(' | ');
};

const AT_ONCE = 'Delivery | Central 1 | Desde tienda Centro | 35 min aprox';

it.each([
  [
    {address: {apartmentDetails: '4B', dispatchNote: 'Timbre'}},
    'Delivery | Central 1 / 4B | Timbre | Desde tienda Centro | 35 min aprox',
  ],
  [{address: {scheduledTime: slot}}, 'Delivery programado | Central 1 | Desde tienda Centro | Hoy, 13:50 - 14:00'],
  [{address: {scheduledTime: slot}, store: {...STORE, futureOrdersEnabled: false}}, AT_ONCE],
  [{address: {scheduledTime: {scheduledDeliveryDay: undefined}}}, AT_ONCE],
  [{store: null}, 'Delivery | Central 1'],
  [{type: 'in_store', address: {dispatchNote: 'Timbre'}}, 'Retiro en local | Tienda Centro | Plaza 1 | 15 min aprox'],
  [{type: 'hotspot', address: {scheduledTime: slot}}, 'Retiro en espacio público | Parque | Desde tienda Centro'],
  [{type: 'fornocar'}, 'Delivery a tu auto | Parque | Desde tienda Centro | 15 min aprox'],
  [{line: {isGiftCard: true}}, 'Entrega digital | Consulta los detalles en la sección "Tus productos" | 5 min aprox'],
])('tells how, where and when (%#)', (order, expected) => {
  expect(describeOrder(order)).toBe(expected);
});
