import {getWaitMinutes, isPickUp} from '@/store/delivery/methods';
import type {Store} from '@/store/delivery/types';
import {formatScheduleTime, getDispatchTime} from '@/store/order/progress';
import {orderStatus} from '@/store/order/status';
import type {Order} from '@/store/order/types';
import {getRequestedTime} from '@/utils/dates';

import {strings} from './texts';

export type TimedOrder = Pick<Order, 'status' | 'dispatchMethod' | 'createdAt' | 'forLater' | 'requestedTime'>;
export type WaitTimes = Pick<Store, 'deliveryWaitTime' | 'pickUpWaitTime'>;

/** Whether there is still a time to wait for. */
export const isAwaited = (status: string): boolean => status !== orderStatus.READY && status !== orderStatus.CANCELED;

const getScheduledText = ({dispatchMethod, requestedTime}: TimedOrder): string => {
  if (!requestedTime) return '';
  const {date, timeWindowStart: from, timeWindowEnd: to} = getRequestedTime(requestedTime);
  const text = isPickUp(dispatchMethod) ? strings.PICKUP_SCHEDULE : strings.DELIVERY_SCHEDULE;
  return text(date, formatScheduleTime(from, to));
};

/** When the order will arrive or be ready. Empty once it is ready or cancelled, and while that can't be worked out. */
export const getTimeText = (order: TimedOrder, store?: WaitTimes): string => {
  const {status, forLater, dispatchMethod, createdAt} = order;
  if (!isAwaited(status)) return '';
  if (forLater) return getScheduledText(order);

  const wait = getWaitMinutes(dispatchMethod, store);
  if (wait === undefined || wait === null) return '';
  const text = isPickUp(dispatchMethod) ? strings.PICKUP_DISPATCH_TIME : strings.DELIVERY_DISPATCH_TIME;
  return text(...getDispatchTime(createdAt, wait));
};
