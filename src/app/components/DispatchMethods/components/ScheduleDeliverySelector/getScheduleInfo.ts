import {toScheduledDay} from '@/store/delivery/selectors';
import type {Store} from '@/store/delivery/types';
import {getDaysRange, toScheduledWindows} from '@/store/delivery/windows';
import type {ScheduledDay, ScheduledWindow} from '@/utils/addresses';

export interface ScheduleInfo {
  day?: ScheduledDay;
  windows: ScheduledWindow[];
}

interface Options {
  store?: Store | null;
  isPickUp?: boolean;
  maxHoursOrderDelay?: number | null;
}

/** The first day on which the store still has a window, as of now. The customer doesn't choose the day. */
export const getScheduleInfo = ({store, isPickUp, maxHoursOrderDelay}: Options): ScheduleInfo => {
  const wait = isPickUp ? (store?.pickUpWaitTime ?? 0) : store?.deliveryWaitTime;
  const days = getDaysRange(maxHoursOrderDelay, store?.businessHours, wait);
  const first = days.find(({deliveryRanges}) => deliveryRanges.length > 0);
  return first ? {day: toScheduledDay(first), windows: toScheduledWindows(first)} : {windows: []};
};
