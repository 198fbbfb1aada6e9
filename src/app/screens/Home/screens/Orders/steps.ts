import type {DrawingComponent} from '@/app/components/Drawing';
import {isDelivery} from '@/store/delivery/methods';
import {isFornocarInfo} from '@/store/order/progress';
import {orderStatus} from '@/store/order/status';
import type {Order} from '@/store/order/types';
import CarNotDone from '@drawings/car.svg';
import Car from '@drawings/car_on.svg';
import Clock from '@drawings/clock.svg';
import Courier from '@drawings/courier.svg';
import Check from '@drawings/ic_check_enable.svg';
import CookingNotDone from '@drawings/ic_cooking_disable.svg';
import Cooking from '@drawings/ic_cooking_enable.svg';
import CourierNotDone from '@drawings/ic_delivery_disable.svg';
import OvenNotDone from '@drawings/ic_oven_disable.svg';
import Oven from '@drawings/ic_oven_enable.svg';
import ShopNotDone from '@drawings/ic_shop_disable.svg';
import Shop from '@drawings/ic_shop_enable.svg';
import ClockNotDone from '@drawings/ic_time_disable.svg';

import {strings} from './texts';

interface Step {
  /** From 0 to `LAST_STEP`. */
  index: number;
  iconDone: DrawingComponent;
  iconNotDone: DrawingComponent;
  title: () => string;
}

const LAST_STEP = 3;

const received: Step = {index: 0, iconDone: Check, iconNotDone: Check, title: strings.MAKING};
const cooking: Step = {index: 1, iconDone: Cooking, iconNotDone: CookingNotDone, title: strings.COOKING};
const pickUp: Step = {index: LAST_STEP, iconDone: Shop, iconNotDone: ShopNotDone, title: strings.PICKUP};

const steps = new Map<string, Step>([
  [orderStatus.SCHEDULE, {index: 0, iconDone: Clock, iconNotDone: ClockNotDone, title: strings.SCHEDULE}],
  [orderStatus.APPROVED, {...received, title: strings.APPROVED}],
  [orderStatus.CREATED, received],
  [orderStatus.PENDING_ONLINE_PAYMENT, received],
  [orderStatus.PAYMENT_FAILED, received],
  [orderStatus.FOR_LATER, received],
  [orderStatus.COOKING, cooking],
  [orderStatus.KITCHEN_DELAY, cooking],
  [orderStatus.MAKING, {index: 2, iconDone: Oven, iconNotDone: OvenNotDone, title: strings.MAKING}],
  [orderStatus.PICKUP, pickUp],
  [orderStatus.READY, pickUp],
  [orderStatus.FORNOCAR, {index: LAST_STEP, iconDone: Car, iconNotDone: CarNotDone, title: strings.FORNOCAR}],
  [orderStatus.DELIVERY, {index: LAST_STEP, iconDone: Courier, iconNotDone: CourierNotDone, title: strings.DELIVERY}],
]);

/** The step of the progress bar that a status belongs to. A cancelled order has none. */
const orderStatusInfo = (status: string): Step | undefined => steps.get(status);

/** Whether an order with the status `current` has reached the step of `status`. */
export const isOrderStatusDone = (status: string, current: string): boolean => {
  const step = orderStatusInfo(status);
  const reached = orderStatusInfo(current);
  return !!step && !!reached && reached.index >= step.index;
};

export const orderStatusIcon = (status: string, isDone: boolean): DrawingComponent | undefined =>
  orderStatusInfo(status)?.[isDone ? 'iconDone' : 'iconNotDone'];

export const orderStatusText = (status: string): string | undefined => orderStatusInfo(status)?.title();

/** From 0 to 1; NaN for a status without a step. */
export const progressByStatus = (status: string): number => (orderStatusInfo(status)?.index ?? NaN) / LAST_STEP;

type Handover = Pick<Order, 'dispatchMethod' | 'hotspotId'>;

const getLastStep = ({dispatchMethod, hotspotId}: Handover): string => {
  if (isDelivery(dispatchMethod)) return orderStatus.DELIVERY;
  return isFornocarInfo(hotspotId, dispatchMethod) ? orderStatus.FORNOCAR : orderStatus.PICKUP;
};

/** The statuses that stand for the four steps of this order. */
export const getOrderSteps = (order: Handover & Pick<Order, 'forLater'>): string[] => [
  order.forLater ? orderStatus.SCHEDULE : orderStatus.APPROVED,
  orderStatus.COOKING,
  orderStatus.MAKING,
  getLastStep(order),
];
