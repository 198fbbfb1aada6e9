import '@/config/i18n';

import {normalizeSchedules} from './schedules';

/** Parses "12:00-24:00 ..." into the hours of one day. */
const day = (hours: string) =>
  hours
    .split(' ')
    .filter(Boolean)
    .map((range, id) => {
      const [from, to] = range.split('-');
      const closingTime = to === '24:00' ? '23:59:59.999' : `${to}:00.000`;
      return {id, openingTime: `2000-01-01T${from}:00.000Z`, closingTime: `2000-01-01T${closingTime}Z`};
    });

const week = (...days: string[]) => {
  const [monday, tuesday, wednesday, thursday, friday, saturday, sunday] = days.map(day);
  return {monday, tuesday, wednesday, thursday, friday, saturday, sunday};
};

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
