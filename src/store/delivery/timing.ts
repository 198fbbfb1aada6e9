import {hasValidScheduledTime, type ScheduledDelivery} from '@/utils/addresses';

import type {PlainAction} from '../types';

import {actions, set} from './actionTypes';
import type {DeliveryValues, Store} from './types';

/** Sets the slot that is being picked on an address screen. The order goes by the cart's. */
const setSlot = (slot?: ScheduledDelivery | null): PlainAction =>
  set(actions.SET_SCHEDULED_DELIVERY, hasValidScheduledTime(slot) ? slot : {});

const setTypeDeliveryTime = (option: DeliveryValues['typeDeliveryTime']): PlainAction =>
  set(actions.SET_TYPE_DELIVERY_TIME, option);

const setFutureOrderNotSetted = (isUnset: boolean): PlainAction => set(actions.SET_FUTURE_ORDER_NOT_SETTED, isUnset);

const setCurrentOnlyFutureOrder = (onlyLater: boolean): PlainAction =>
  set(actions.SET_CURRENT_ONLY_FUTURE_ORDER, onlyLater);

const setActiveFutureOrderStore = (store: Partial<Store>): PlainAction =>
  set(actions.SET_ACTIVE_FUTURE_ORDER_STORES, store);

export default {
  setSlot,
  setTypeDeliveryTime,
  setFutureOrderNotSetted,
  setCurrentOnlyFutureOrder,
  setActiveFutureOrderStore,
};
