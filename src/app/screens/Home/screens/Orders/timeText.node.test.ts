import {inCountry} from '@test/inCountry';

import type {TimedOrder} from './timeText';

const STORE = {deliveryWaitTime: 30, pickUpWaitTime: 10};
const NOW: TimedOrder = {status: 'cooking', dispatchMethod: 'qz_delivery', createdAt: '2024-05-17T23:25:00'};
const LATER = {forLater: true, requestedTime: '2024-05-18T13:00:00'};

const load = (country: string) =>
  inCountry(country, () => {
    require('@/config/i18n');
    return require('./timeText') as typeof import('./timeText');
  });

it.each<[string, Partial<TimedOrder>, string]>([
  ['es', {}, 'Estará llegando entre las 23:55 y 00:05 aprox.'],
  ['es', {dispatchMethod: 'in_store'}, 'Estará listo para recoger entre las 23:35 y 23:45 aprox.'],
  ['es', LATER, 'Estará llegando el 18/05 entre las 13:00 hs - 13:10 hs.'],
  ['cr', {...LATER, dispatchMethod: 'in_store'}, 'Estará listo para recoger el 18/05 entre las 13:00 hs - 13:10 hs.'],
  ['es', {...LATER, status: 'ready'}, ''],
  ['es', {status: 'canceled'}, ''],
  ['es', {forLater: true}, ''],
])('in %s, an order with %j reads "%s"', (country, changes, text) => {
  expect(load(country).getTimeText({...NOW, ...changes}, STORE)).toBe(text);
});

it('needs the store only for an order that is made now', () => {
  const {getTimeText} = load('es');
  expect(getTimeText(NOW)).toBe('');
  expect(getTimeText({...NOW, ...LATER})).toContain('13:00');
});
