import '@/config/i18n';

import {week} from '@test/businessHours';
import {inTimeZone} from '@test/inTimeZone';

import {getStoreOpeningTime} from './getStoreOpeningTime';

const store = {businessHours: week('12:00-15:00 19:00-23:00', '', '', '', '', '12:00-22:00', '13:00-22:00')};

it.each([
  ['before opening', '2024-05-13T09:00', 'Abrimos a las 12:00'],
  ['in the minute of opening', '2024-05-13T12:00', 'Abrimos a las 19:00'],
  ['on Saturday night', '2024-05-18T22:30', 'Abrimos mañana a las 13:00'],
  ['within its last hours of the day', '2024-05-19T20:00', 'Abrimos mañana a las 12:00'],
  ['before a day without hours', '2024-05-13T23:30', undefined],
])('says when a store opens that is closed %s', (_case, now, text) =>
  inTimeZone('America/Santiago', now, () => expect(getStoreOpeningTime(store)).toBe(text)),
);
