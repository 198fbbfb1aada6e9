import {
  DAYS_OF_THE_WEEK,
  dateToTime,
  getCurrentTime,
  getDay,
  getShortDay,
  getWeekday,
  type Weekday,
} from '@/utils/dates';

import type {OpeningRange, Store} from './types';

/** Consecutive days with the same hours, formatted for display. */
export interface Schedule {
  startDayKey: Weekday;
  startDay?: string;
  startDayLong?: string;
  /** Absent when the hours are those of one day. */
  endDayKey?: Weekday;
  endDay?: string;
  endDayLong?: string;
  /** "12:00 - 15:00  |  19:00 - 23:00" */
  range: string;
}

type Ranges = readonly OpeningRange[];

const DAY_STARTS = '2000-01-01T00:00:00.000Z';
const DAY_ENDS = '2000-01-01T23:59:59.999Z';

const isAllDay = ({openingTime, closingTime}: OpeningRange) => openingTime === DAY_STARTS && closingTime === DAY_ENDS;

/** The closing time, if the evening's hours run past midnight. Doesn't apply to a store that is open around the clock. */
const getNightEnd = (evening: Ranges, morning: Ranges): string | undefined => {
  const last = evening.at(-1);
  const [first] = morning;
  const runsPastMidnight = last?.closingTime === DAY_ENDS && first?.openingTime === DAY_STARTS;
  return runsPastMidnight && !isAllDay(last) && !isAllDay(first) ? first.closingTime : undefined;
};

/** The hours after midnight belong to the evening before. */
const describeDay = (yesterday: Ranges, today: Ranges, tomorrow: Ranges): string => {
  const startsLate = getNightEnd(yesterday, today) !== undefined;
  const nightEnd = getNightEnd(today, tomorrow);
  return today
    .map(range => (nightEnd && range === today.at(-1) ? {...range, closingTime: nightEnd} : range))
    .filter(({openingTime}) => !(startsLate && openingTime === DAY_STARTS))
    .map(({openingTime, closingTime}) => `${dateToTime(openingTime)} - ${dateToTime(closingTime)}`)
    .join('  |  ');
};

/** A store's hours from Monday to Sunday, without the days on which it is closed. */
export const normalizeSchedules = (businessHours?: Partial<Store['businessHours']> | null): Schedule[] => {
  const week = Object.values(DAYS_OF_THE_WEEK);
  const hours = week.map(day => businessHours?.[day] ?? []);
  const ranges = hours.map((today, index) => describeDay(hours.at(index - 1)!, today, hours.at((index + 1) % 7)!));

  const schedules: Schedule[] = [];
  week.forEach((day, index) => {
    const range = ranges[index];
    if (!range) return;
    const [short, long] = [getShortDay(day), getDay(day)];
    if (range === ranges[index - 1]) {
      Object.assign(schedules.at(-1)!, {endDayKey: day, endDay: short, endDayLong: long});
    } else {
      schedules.push({startDayKey: day, startDay: short, startDayLong: long, range});
    }
  });
  return schedules;
};

/** The row that covers today; none on a day when the store is closed. */
export const getTodaySchedule = (schedules: readonly Schedule[]): Schedule | undefined => {
  const week: string[] = Object.values(DAYS_OF_THE_WEEK);
  const today = week.indexOf(getWeekday());
  return schedules.find(
    ({startDayKey, endDayKey = startDayKey}) => week.indexOf(startDayKey) <= today && today <= week.indexOf(endDayKey),
  );
};

type WithHours = Partial<Pick<Store, 'businessHours'>> | null;

/** The "HH:mm" at which the store opens on a weekday, from 0 for Sunday; by default today. */
export const getAllStoreOpeningTime = (store?: WithHours, dayNumber?: number): string[] | undefined =>
  store?.businessHours?.[getWeekday(dayNumber)]?.map(({openingTime}) => dateToTime(openingTime));

/** The "HH:mm" at which the store closes today. */
export const getAllStoreClosingTime = (store?: WithHours): string[] | undefined =>
  store?.businessHours?.[getWeekday()]?.map(({closingTime}) => dateToTime(closingTime));

/** Whether the store won't open again today; undefined when its hours aren't known. */
export const isClosedForToday = (store?: WithHours): boolean | undefined => {
  const now = getCurrentTime();
  return getAllStoreClosingTime(store)?.every(closing => closing < now);
};
