import {colors} from '@/app/styles';
import type {IconName} from '@/config/icons';
import {orderStatus} from '@/store/order/status';

import {strings} from './texts';

interface Step {
  /** From 0 to `LAST_STEP`. */
  index: number;
  icon: IconName;
  title: () => string;
}

const LAST_STEP = 3;

const received: Step = {index: 0, icon: 'checkmark-circle-outline', title: strings.MAKING};
const cooking: Step = {index: 1, icon: 'restaurant-outline', title: strings.COOKING};
const pickUp: Step = {index: LAST_STEP, icon: 'storefront-outline', title: strings.PICKUP};

const steps = new Map<string, Step>([
  [orderStatus.SCHEDULE, {index: 0, icon: 'time-outline', title: strings.SCHEDULE}],
  [orderStatus.APPROVED, {...received, title: strings.APPROVED}],
  [orderStatus.CREATED, received],
  [orderStatus.PENDING_ONLINE_PAYMENT, received],
  [orderStatus.PAYMENT_FAILED, received],
  [orderStatus.FOR_LATER, received],
  [orderStatus.COOKING, cooking],
  [orderStatus.KITCHEN_DELAY, cooking],
  [orderStatus.MAKING, {index: 2, icon: 'flame-outline', title: strings.MAKING}],
  [orderStatus.PICKUP, pickUp],
  [orderStatus.READY, pickUp],
  [orderStatus.FORNOCAR, {index: LAST_STEP, icon: 'car-outline', title: strings.FORNOCAR}],
  [orderStatus.DELIVERY, {index: LAST_STEP, icon: 'bicycle-outline', title: strings.DELIVERY}],
]);

/** The step of the progress bar that a status belongs to. A cancelled order has none. */
export const orderStatusInfo = (status: string): Step | undefined => steps.get(status);

/** Whether an order with the status `current` has reached the step of `status`. */
export const isOrderStatusDone = (status: string, current: string): boolean => {
  const step = steps.get(status);
  const reached = steps.get(current);
  return !!step && !!reached && reached.index >= step.index;
};

/** The props of the step's `Icon`. A received order's is never grey. */
export const orderStatusIcon = (status: string, isDone: boolean) => {
  const name = steps.get(status)?.icon;
  return name && {name, color: isDone || name === received.icon ? colors.oceanGreen : colors.silver};
};

export const orderStatusText = (status: string): string | undefined => steps.get(status)?.title();

/** From 0 to 1; NaN for a status without a step. */
export const progressByStatus = (status: string): number => (steps.get(status)?.index ?? NaN) / LAST_STEP;
