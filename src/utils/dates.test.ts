import {inTimeZone} from '../../test/inTimeZone';

import {
  dateForRequest,
  dateFormat,
  dateToTime,
  formatTimeToMinutesAndSeconds,
  lastYear,
  localDateFormat,
} from './dates';

it('reads dates and times in UTC, wherever the phone is', () => {
  expect(dateFormat('1990-01-31T23:30:00.000Z')).toBe('31/01/1990');
  expect(dateToTime('2000-01-01T09:05:00.000Z')).toBe('09:05');
});

it.each([
  ['31/01/1990', '1990-01-31'],
  ['', ''],
  [undefined, undefined],
])('sends the birth date %p as %p', (date, sent) => {
  expect(dateForRequest(date)).toBe(sent);
});

it.each([
  [90, '1:30'],
  [9, '0:09'],
  [0, '0:00'],
])('shows a wait of %p seconds as %p', (seconds, shown) => {
  expect(formatTimeToMinutesAndSeconds(seconds)).toBe(shown);
});

it('offers the first of March a year after the 29th of February', () => {
  jest.useFakeTimers({now: new Date('2024-02-29T12:00:00Z')});
  expect(lastYear()).toEqual(new Date(2023, 2, 1, 1));
  jest.useRealTimers();
});

it('dates an evening order with the local day, although it is already tomorrow in UTC', () =>
  inTimeZone('America/Santiago', '2024-05-20T12:00', () => {
    expect(localDateFormat('2024-05-18T01:30:00.000Z')).toBe('17/05/2024');
  }));
