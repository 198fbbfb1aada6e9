import {
  type DeliveryWindow,
  hasValidScheduledTime,
  type ScheduledDay,
  type ScheduledDelivery,
  type ScheduledWindow,
} from '@/utils/addresses';
import {dateToShowFormat, dateToTime, DEFAULT_RANGE_SCHEDULE, formatRequestedTime, getWeekday} from '@/utils/dates';
import {isRecord} from '@/utils/records';

import type {OpeningRange, Store} from './types';

/** A day on which an order can be scheduled. */
export interface DayWithWindows {
  date: Date;
  deliveryRanges: DeliveryWindow[];
}

/** The day and the window of an order for later. */
export interface Slot {
  scheduledDeliveryDay: ScheduledDay;
  scheduledDeliveryTime: ScheduledWindow;
}

const HOUR_IN_MINUTES = 60;
const MINUTE = 60000;

/** Minutes since midnight. A quarter past or to the hour is rounded down, to keep windows on multiples of ten. */
const toMinutes = (time: string): number => {
  const date = new Date(time);
  const minutes = date.getUTCHours() * HOUR_IN_MINUTES + date.getUTCMinutes();
  return minutes % 30 === 15 ? minutes - 15 : minutes;
};

const toBusinessTime = (minutes: number) => new Date(Date.UTC(2000, 0, 1, 0, minutes));

/** The starts of a range's windows, in minutes since midnight. */
const listStarts = ({openingTime, closingTime}: OpeningRange, lead: number): number[] => {
  const starts = [];
  const closing = toMinutes(closingTime);
  for (let at = toMinutes(openingTime) + lead; at + DEFAULT_RANGE_SCHEDULE < closing; at += DEFAULT_RANGE_SCHEDULE) {
    starts.push(at);
  }
  return starts;
};

const listWindows = (day: Date, ranges: readonly OpeningRange[], wait: number): DeliveryWindow[] => {
  const lead = HOUR_IN_MINUTES + wait;
  const earliest = (Math.floor(Date.now() / MINUTE) + lead) * MINUTE;
  const canBeServed = (minutes: number) => {
    const start = new Date(day.getFullYear(), day.getMonth(), day.getDate(), 0, minutes);
    // The hour that is skipped when summer time begins has no windows.
    const exists = start.getHours() * HOUR_IN_MINUTES + start.getMinutes() === minutes;
    return exists && start.getTime() >= earliest;
  };
  return ranges
    .flatMap(range => listStarts(range, lead))
    .filter(canBeServed)
    .map(start => ({startTime: toBusinessTime(start), endTime: toBusinessTime(start + DEFAULT_RANGE_SCHEDULE)}));
};

/**
 * Today and the following days that can be ordered for, each with its windows. The first window is an hour plus the
 * store's usual `wait` after opening, and as long after now.
 */
export const getDaysRange = (
  maxHoursOrderDelay: number | null | undefined,
  businessHours: Partial<Store['businessHours']> | null | undefined,
  wait: number | null | undefined,
): DayWithWindows[] =>
  Array.from({length: Math.floor((maxHoursOrderDelay ?? 0) / 24) + 1}, (_, daysAhead) => {
    const date = new Date();
    date.setDate(date.getDate() + daysAhead);
    const ranges = businessHours?.[getWeekday(date.getDay())] ?? [];
    return {date, deliveryRanges: typeof wait === 'number' ? listWindows(date, ranges, wait) : []};
  });

/** "13:30 - 13:40" */
export const formatWindow = ({startTime, endTime}: DeliveryWindow): string =>
  `${dateToTime(startTime)} - ${dateToTime(endTime)}`;

export const toScheduledWindows = ({deliveryRanges}: DayWithWindows): ScheduledWindow[] =>
  deliveryRanges.map((window, index) => ({...window, format: formatWindow(window), index}));

/** When the slot begins, as the back end takes it. */
export const toRequestedTime = ({scheduledDeliveryDay, scheduledDeliveryTime}: Slot): string =>
  formatRequestedTime(scheduledDeliveryDay.date, dateToTime(scheduledDeliveryTime.startTime));

/** A slot that the device has kept, where its dates are strings; null if it isn't one. */
export const readSlot = (stored: unknown): Slot | null => {
  if (!isRecord(stored) || !hasValidScheduledTime(stored)) return null;
  const {scheduledDeliveryDay: day, scheduledDeliveryTime: window} = stored;
  const [date, startTime, endTime] = [day.date, window.startTime, window.endTime].map(value => new Date(value)) as [
    Date,
    Date,
    Date,
  ];
  if ([date, startTime, endTime].some(value => Number.isNaN(value.getTime()))) return null;
  return {scheduledDeliveryDay: {...day, date}, scheduledDeliveryTime: {...window, startTime, endTime}};
};

/** Whether there is a slot, and it hasn't begun yet. */
export const isUpcoming = (slot?: ScheduledDelivery | null): slot is Slot =>
  hasValidScheduledTime(slot) && Date.parse(toRequestedTime(slot)) > Date.now();

/** Whether the store serves at that time. A slot may have been chosen for another store or dispatch method. */
export const isWithinHours = ({scheduledDeliveryDay, scheduledDeliveryTime}: Slot, store?: Store | null): boolean => {
  const start = dateToTime(scheduledDeliveryTime.startTime);
  const ranges = store?.businessHours[getWeekday(scheduledDeliveryDay.date.getDay())] ?? [];
  return ranges.some(
    ({openingTime, closingTime}) => dateToTime(openingTime) <= start && start < dateToTime(closingTime),
  );
};

/** "Mañana - 13:30 - 13:40". The day's own name isn't used, since "Mañana" becomes "Hoy" at midnight. */
export const deliveryDateTimeFormat = (
  {scheduledDeliveryDay, scheduledDeliveryTime}: Slot,
  separator = ' - ',
): string => dateToShowFormat(scheduledDeliveryDay.date) + separator + scheduledDeliveryTime.format;
