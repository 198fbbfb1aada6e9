import type {ScheduledDelivery} from '@/utils/addresses';

import type {PlainAction, Thunk} from '../types';

import {actions, set} from './actionTypes';
import {isDelivery, LATER} from './methods';
import type {DeliveryValues, Store} from './types';
import {isUpcoming} from './windows';

/** Sets when an order for later is wanted, in the back end's format; null means as soon as possible. */
const setRequestedTime = (time: string | null): PlainAction => set(actions.SET_REQUESTED_TIME, 'requestedTime', time);

const setScheduledDelivery = (slot: ScheduledDelivery): PlainAction =>
  set(actions.SET_SCHEDULED_DELIVERY, 'scheduledDelivery', slot);

const setDeliveryTime = (slot: ScheduledDelivery): PlainAction => set(actions.SET_DELIVERY_TIME, 'deliveryTime', slot);

const setTypeDeliveryTime = (option: DeliveryValues['typeDeliveryTime']): PlainAction =>
  set(actions.SET_TYPE_DELIVERY_TIME, 'typeDeliveryTime', option);

const setFutureOrderNotSetted = (isUnset: boolean): PlainAction =>
  set(actions.SET_FUTURE_ORDER_NOT_SETTED, 'futureOrderNotSetted', isUnset);

const setCurrentOnlyFutureOrder = (onlyLater: boolean): PlainAction =>
  set(actions.SET_CURRENT_ONLY_FUTURE_ORDER, 'onlyFutureOrder', onlyLater);

const setActiveFutureOrderStore = (store: Partial<Store>): PlainAction =>
  set(actions.SET_ACTIVE_FUTURE_ORDER_STORES, 'activeFutureOrderStore', store);

const setCurrentScheduleTime = (text: string): PlainAction =>
  set(actions.SET_CURRENT_SCHEDULE_TIME, 'currentScheduleTime', text);

/** Records when the order is wanted as an address screen is confirmed. False if that takes a slot and there is none. */
const settleDeliveryTime = (): Thunk<boolean> => (dispatch, getState) => {
  const {auth, delivery} = getState();
  const {deliveryStore, dispatchMethod, scheduledDelivery, typeDeliveryTime} = delivery;
  const isLater = typeDeliveryTime.id === LATER;

  if (!isDelivery(dispatchMethod) || (!isLater && deliveryStore?.open)) {
    dispatch(setDeliveryTime({}));
    return true;
  }

  const hasSlot = isUpcoming(scheduledDelivery);
  if (isLater && !hasSlot) return false;
  dispatch(setDeliveryTime(hasSlot ? scheduledDelivery : {}));
  return hasSlot || isUpcoming(auth.activeAddress.scheduledTime);
};

export default {
  settleDeliveryTime,
  setRequestedTime,
  setScheduledDelivery,
  setDeliveryTime,
  setTypeDeliveryTime,
  setFutureOrderNotSetted,
  setCurrentOnlyFutureOrder,
  setActiveFutureOrderStore,
  setCurrentScheduleTime,
};
