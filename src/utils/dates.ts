import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

import {strings} from '@/config/texts/app';

dayjs.extend(utc);

type DateValue = string | number | Date | null | undefined;

const formatUtc = (value: DateValue, format: string): string => {
  const date = dayjs.utc(value || null);
  return date.isValid() ? date.format(format) : '';
};

/** The date in UTC as "DD/MM/YYYY"; empty for an invalid date. */
export const dateFormat = (value: DateValue): string => formatUtc(value, 'DD/MM/YYYY');

/** The time in UTC as "HH:mm"; empty for an invalid date. */
export const dateToTime = (value: DateValue): string => formatUtc(value, 'HH:mm');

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

/** The earliest birth date to choose. */
export const oldDate = (): Date => new Date(1930, 0, 1, 1);

/** The latest birth date to choose: this day a year ago. */
export const lastYear = (): Date => {
  const now = new Date();
  return new Date(now.getUTCFullYear() - 1, now.getUTCMonth(), now.getUTCDate(), 1);
};
