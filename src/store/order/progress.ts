import dayjs from 'dayjs';

import {strings} from '@/app/screens/Home/screens/Orders/texts';

import {isPickUp} from '../delivery/methods';

import {orderStatus} from './status';
import type {Order} from './types';

/** How long an order of only gift cards stays among the active orders, in milliseconds. */
export const TIME_TO_SHOW_GIFTCARDS = 30_000_000;

const messages = new Map<string, () => string>([
  [orderStatus.CREATED, strings.ORDER_APPROVED],
  [orderStatus.APPROVED, strings.ORDER_APPROVED],
  [orderStatus.SCHEDULE, strings.ORDER_SCHEDULE],
  [orderStatus.COOKING, strings.ORDER_COOKING],
  [orderStatus.KITCHEN_DELAY, strings.ORDER_COOKING],
  [orderStatus.MAKING, strings.ORDER_MAKING],
  [orderStatus.PICKUP, strings.ORDER_PICKUP],
  [orderStatus.READY, strings.ORDER_PICKUP],
  [orderStatus.DELIVERY, strings.ORDER_DELIVERY],
  [orderStatus.FOR_LATER, strings.ORDER_FOR_LATER],
  [orderStatus.PENDING_ONLINE_PAYMENT, strings.ORDER_PENDING],
  [orderStatus.PAYMENT_FAILED, strings.PAYMENT_FAILED],
  [orderStatus.CANCELED, strings.ORDER_CANCELED],
]);

/** The sentence that tells the customer of a status; empty for a status without one. */
export const orderText = (status: string): string => messages.get(status)?.() ?? '';

/** The back end stores a delivery to the car as a pick-up with a hotspot. */
export const isFornocarInfo = (hotspot: number | boolean | null | undefined, dispatchMethod?: string): boolean =>
  isPickUp(dispatchMethod) && Boolean(hotspot);

export const hasOnlyGiftCards = ({items}: Pick<Order, 'items'>): boolean => items.every(({receiver}) => receiver);

/** Recently bought gift cards are listed with the active orders, not in the history. Cancelled ones weren't sent. */
export const shouldShowItemAsActive = (order: Pick<Order, 'items' | 'createdAt' | 'status'>): boolean =>
  hasOnlyGiftCards(order) &&
  order.status !== orderStatus.CANCELED &&
  Date.now() - Date.parse(order.createdAt) < TIME_TO_SHOW_GIFTCARDS;

/** The local times between which an order is expected. The wait and the window are in minutes. */
export const getDispatchTime = (start: string, wait: number, window = 10): [from: string, to: string] => {
  const after = (minutes: number) => dayjs(start).add(minutes, 'minute').format('HH:mm');
  return [after(wait), after(wait + window)];
};

export const formatScheduleTime = (from: string, to: string): string => `${from} hs - ${to} hs`;
