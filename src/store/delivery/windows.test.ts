import '@/config/i18n';

import {dateToShowFormat, formatRequestedTime, getRequestedTime} from '@/utils/dates';
import {everyDay} from '@test/businessHours';
import {inTimeZone} from '@test/inTimeZone';

import {formatWindow, getDaysRange} from './windows';

/** Today's and tomorrow's windows as "first … last (count)". */
const summarize = (hours: string, wait?: number) =>
  getDaysRange(24, everyDay(hours), wait).map(({deliveryRanges}) => {
    const starts = deliveryRanges.map(window => formatWindow(window).slice(0, 5));
    return starts.length > 0 ? `${starts[0]} … ${starts.at(-1)} (${starts.length})` : '';
  });

it.each([
  ['before opening', '11:00', '12:00-15:00 19:00-23:00', 30, ['13:30 … 22:40 (22)', '13:30 … 22:40 (22)']],
  ['during the day', '13:05', '12:00-15:00 19:00-23:00', 30, ['14:40 … 22:40 (15)', '13:30 … 22:40 (22)']],
  ['to the minute', '13:10:59', '12:00-15:00', 30, ['14:40 … 14:40 (1)', '13:30 … 14:40 (8)']],
  ['across midnight', '23:30', '00:00-02:00 19:00-24:00', 30, ['', '01:30 … 23:40 (22)']],
  ['from quarter hours', '09:00', '12:15-22:45', 20, ['13:20 … 22:10 (54)', '13:20 … 22:10 (54)']],
  ['only when the wait is known', '09:00', '12:00-22:00', undefined, ['', '']],
])('offers windows %s', (_name, time, hours, wait, expected) =>
  inTimeZone('America/Santiago', `2024-05-17T${time}`, () => expect(summarize(hours, wait)).toEqual(expected)),
);

it.each([
  [48, ['Hoy', 'Mañana', 'Dom 19/05']],
  [47, ['Hoy', 'Mañana']],
  [undefined, ['Hoy']],
])('offers the days within %p hours', (hours, names) =>
  inTimeZone('America/Santiago', '2024-05-17T23:30', () =>
    expect(getDaysRange(hours, {}, 30).map(({date}) => dateToShowFormat(date))).toEqual(names),
  ),
);

it.each([
  ['late yesterday', '2024-09-07T23:30', 'Sab 07/09'],
  ['early tomorrow', '2024-09-09T00:30', 'Mañana'],
])('names the day of a time %s, on a day that has no midnight', (_case, date, name) =>
  inTimeZone('America/Santiago', '2024-09-08T10:00', () => expect(dateToShowFormat(new Date(date))).toBe(name)),
);

describe('when summer time begins', () => {
  const beforeTheChange = (check: () => void) => inTimeZone('Europe/Madrid', '2024-03-30T00:30', check);

  it('leaves out the skipped hour', () =>
    beforeTheChange(() => expect(summarize('00:00-04:00', 30)).toEqual(['02:00 … 03:40 (11)', '01:30 … 03:40 (8)'])));

  it('asks for the time that the customer chose', () =>
    beforeTheChange(() => {
      const tomorrow = getDaysRange(24, {}, 30)[1]!.date;
      const requested = formatRequestedTime(tomorrow, '13:30');

      expect(dateToShowFormat(tomorrow)).toBe('Mañana');
      expect(requested).toBe('2024-03-31T13:30+02:00');
      expect(getRequestedTime(requested)).toEqual({date: '31/03', timeWindowStart: '13:30', timeWindowEnd: '13:40'});
    }));
});
