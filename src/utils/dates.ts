import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

import {COUNTRY_LANGUAGE} from '@/config/country';
import {strings} from '@/config/texts/app';

dayjs.extend(utc);

type DateValue = string | number | Date | null | undefined;

const formatUtc = (value: DateValue, format: string): string => {
  const date = dayjs.utc(value || null);
  return date.isValid() ? date.format(format) : '';
};

/** The date in UTC as "DD/MM/YYYY"; empty for an invalid date. */
export const dateFormat = (value: DateValue): string => formatUtc(value, 'DD/MM/YYYY');

/** The customer's own day as "DD/MM/YYYY". */
export const localDateFormat = (value: NonNullable<DateValue>): string => dayjs(value).format('DD/MM/YYYY');

/** The time in UTC as "HH:mm"; empty for an invalid date. */
export const dateToTime = (value: DateValue): string => formatUtc(value, 'HH:mm');

/** The local date written out: "17 de mayo de 2024". */
export const dateToHumanFormat = (value: NonNullable<DateValue>): string =>
  dayjs(value).toDate().toLocaleDateString(COUNTRY_LANGUAGE, {day: 'numeric', month: 'long', year: 'numeric'});

export const mapCanceledDate = (value: DateValue): string => dayjs(value).format('MM/DD/YYYY, HH:mm');

/** The local time as "HH:mm", which compares with business hours as a string. */
export const getCurrentTime = (): string => dayjs().format('HH:mm');

/** Whether the local time lies between two "HH:mm" of one day, both included. */
export const isBetween = (from: string, to: string): boolean => {
  const now = getCurrentTime();
  return from <= now && now <= to;
};

/** "31/01/1990" as "1990-01-31", the way the back end takes it. */
export const dateForRequest = <Value extends string | null | undefined>(date: Value): Value | string =>
  date ? date.split('/').reverse().join('-') : date;

/** 90 seconds as "1:30". */
export const formatTimeToMinutesAndSeconds = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

const dayNames = {
  monday: strings.MONDAY,
  tuesday: strings.TUESDAY,
  wednesday: strings.WEDNESDAY,
  thursday: strings.THURSDAY,
  friday: strings.FRIDAY,
  saturday: strings.SATURDAY,
  sunday: strings.SUNDAY,
};

const shortDayNames = {
  monday: strings.SHORT_MONDAY,
  tuesday: strings.SHORT_TUESDAY,
  wednesday: strings.SHORT_WEDNESDAY,
  thursday: strings.SHORT_THURSDAY,
  friday: strings.SHORT_FRIDAY,
  saturday: strings.SHORT_SATURDAY,
  sunday: strings.SHORT_SUNDAY,
};

export type Weekday = keyof typeof dayNames;

export const DAYS_OF_THE_WEEK = {
  MONDAY: 'monday',
  TUESDAY: 'tuesday',
  WEDNESDAY: 'wednesday',
  THURSDAY: 'thursday',
  FRIDAY: 'friday',
  SATURDAY: 'saturday',
  SUNDAY: 'sunday',
} as const satisfies Record<string, Weekday>;

/** The name of a weekday given as "monday" to "sunday". */
export const getDay = (weekday: string): string | undefined => dayNames[weekday as Weekday]?.();

/** "Lun" for "monday". */
export const getShortDay = (weekday: string): string | undefined => shortDayNames[weekday as Weekday]?.();

const WEEK: readonly Weekday[] = Object.values(DAYS_OF_THE_WEEK);

/** The weekday of a number as `Date` counts them, from 0 for Sunday; by default today. */
export const getWeekday = (dayNumber = new Date().getDay()): Weekday => WEEK[(dayNumber + 6) % WEEK.length]!;

// In UTC every day has a midnight and 24 hours, also the one on which the clocks change.
const toCalendarDay = (value: DateValue) => dayjs.utc(dayjs(value).format('YYYY-MM-DD'));

/** 0 for any time today, 1 for tomorrow. */
export const diffDaysFromNow = (value: DateValue): number =>
  toCalendarDay(value).diff(toCalendarDay(new Date()), 'day');

/** "Hoy", "Mañana" or "Dom 19/05". */
export const dateToShowFormat = (value: DateValue): string => {
  const days = diffDaysFromNow(value);
  if (days === 0) return strings.TODAY();
  if (days === 1) return strings.TOMORROW();
  const date = dayjs(value);
  return `${getShortDay(getWeekday(date.day()))} ${date.format('DD/MM')}`;
};

/** The length of a delivery window, in minutes. */
export const DEFAULT_RANGE_SCHEDULE = 10;

/**
 * A day and an "HH:mm" as the back end takes them: "2024-05-17T13:30-04:00". The offset is that of the time itself, as
 * the clocks may change earlier or later on that day.
 */
export const formatRequestedTime = (day: DateValue, startTime: string): string => {
  const localTime = `${dayjs(day).format('YYYY-MM-DD')}T${startTime}`;
  return `${localTime}${dayjs(localTime).format('Z')}`;
};

/** The local day and window of a scheduled order. */
export const getRequestedTime = (requestedTime: string, minutes = DEFAULT_RANGE_SCHEDULE) => {
  const start = dayjs(requestedTime);
  return {
    date: start.format('DD/MM'),
    timeWindowStart: start.format('HH:mm'),
    timeWindowEnd: start.add(minutes, 'minute').format('HH:mm'),
  };
};

/** The earliest birth date to choose. */
export const oldDate = (): Date => new Date(1930, 0, 1, 1);

/** The latest birth date to choose: this day a year ago. */
export const lastYear = (): Date => {
  const now = new Date();
  return new Date(now.getUTCFullYear() - 1, now.getUTCMonth(), now.getUTCDate(), 1);
};
