import '@/config/i18n';

import {week} from '@test/businessHours';
import {inTimeZone} from '@test/inTimeZone';

import {getAllStoreOpeningTime, getTodaySchedule, isClosedForToday, normalizeSchedules} from './schedules';

const [late, night, full] = ['12:00-24:00', '00:00-02:00', '00:00-24:00'];
const noon = '12:00-23:00';

it.each([
  [
    'late nights at the weekend',
    week(noon, noon, noon, noon, late, `${night} ${late}`, `${night} ${noon}`),
    ['Lun-Jue 12:00 - 23:00', 'Vie-Sab 12:00 - 02:00', 'Dom 12:00 - 23:00'],
  ],
  [
    'a late Sunday',
    week(`${night} ${noon}`, noon, '', '', '', '', late),
    ['Lun-Mar 12:00 - 23:00', 'Dom 12:00 - 02:00'],
  ],
  ['a closed day between equal ones', week(noon, '', noon, '', '', '', ''), ['Lun 12:00 - 23:00', 'Mie 12:00 - 23:00']],
  ['a break', week('', '12:00-15:00 19:00-23:00', '', '', '', '', ''), ['Mar 12:00 - 15:00  |  19:00 - 23:00']],
  ['all day and night', week(full, full, full, full, full, full, full), ['Lun-Dom 00:00 - 23:59']],
  ['no hours', undefined, []],
])('formats the hours of a store with %s', (_case, hours, expected) => {
  const rows = normalizeSchedules(hours).map(
    ({startDay, endDay, range}) => `${startDay}${endDay ? `-${endDay}` : ''} ${range}`,
  );
  expect(rows).toEqual(expected);
});

const store = {businessHours: week('12:00-15:00 19:00-23:00', '', '', '', '', '', '13:00-24:00')};

it.each([
  ['between two ranges', '2024-05-13T16:30', false],
  ['in the minute of closing', '2024-05-13T23:00', false],
  ['a minute later', '2024-05-13T23:01', true],
  ['on a day without hours', '2024-05-14T10:00', true],
  ['just before a midnight closing', '2024-05-19T23:59', false],
])('tells whether the store is done for today %s', (_name, now, isClosed) =>
  inTimeZone('America/Santiago', now, () => expect(isClosedForToday(store)).toBe(isClosed)),
);

it('reads weekday 0 as Sunday, not as today', () =>
  inTimeZone('America/Santiago', '2024-05-13T10:00', () => {
    expect(getAllStoreOpeningTime(store)).toEqual(['12:00', '19:00']);
    expect(getAllStoreOpeningTime(store, 0)).toEqual(['13:00']);
  }));

it.each([
  ['the first day of a row', 13, '12:00 - 23:00'],
  ['a later day of a row', 15, '12:00 - 23:00'],
  ['a closed day', 16, undefined],
  ['a day with a row of its own', 19, '13:00 - 18:00'],
])("finds today's hours on %s", (_case, dayOfMay, range) => {
  jest.useFakeTimers({now: new Date(2024, 4, dayOfMay, 12)});
  const today = getTodaySchedule(normalizeSchedules(week(noon, noon, noon, '', noon, noon, '13:00-18:00')));
  jest.useRealTimers();

  expect(today?.range).toBe(range);
});
