import {hasValidScheduledTime, type ScheduledDelivery} from '@/utils/addresses';

import {removeScheduledTimeFromAddress} from '../auth/userFlowHelpers';
import type {PlainAction, Thunk} from '../types';

import {actions, set} from './actionTypes';
import type {DeliveryValues, Store} from './types';
import {toRequestedTime} from './windows';

/** Sets when an order for later is wanted, in the back end's format; null means as soon as possible. */
const setRequestedTime = (time: string | null): PlainAction => set(actions.SET_REQUESTED_TIME, time);

const setScheduledDelivery = (slot: ScheduledDelivery): PlainAction => set(actions.SET_SCHEDULED_DELIVERY, slot);

const setDeliveryTime = (slot: ScheduledDelivery): PlainAction => set(actions.SET_DELIVERY_TIME, slot);

const setTypeDeliveryTime = (option: DeliveryValues['typeDeliveryTime']): PlainAction =>
  set(actions.SET_TYPE_DELIVERY_TIME, option);

const setFutureOrderNotSetted = (isUnset: boolean): PlainAction => set(actions.SET_FUTURE_ORDER_NOT_SETTED, isUnset);

const setCurrentOnlyFutureOrder = (onlyLater: boolean): PlainAction =>
  set(actions.SET_CURRENT_ONLY_FUTURE_ORDER, onlyLater);

const setActiveFutureOrderStore = (store: Partial<Store>): PlainAction =>
  set(actions.SET_ACTIVE_FUTURE_ORDER_STORES, store);

const setCurrentScheduleTime = (text: string): PlainAction => set(actions.SET_CURRENT_SCHEDULE_TIME, text);

/**
 * Keeps all that follows from a slot in step with it: the one of the active address, or the one being picked on an address
 * screen. What is shown and sent goes by `slotSelector` instead, since a slot can pass.
 */
const setSlot =
  (slot?: ScheduledDelivery): Thunk =>
  dispatch => {
    const wanted = hasValidScheduledTime(slot) ? slot : undefined;
    dispatch(setScheduledDelivery(wanted ?? {}));
    dispatch(setDeliveryTime(wanted ?? {}));
    dispatch(setRequestedTime(wanted ? toRequestedTime(wanted) : null));
    dispatch(setCurrentScheduleTime(wanted?.scheduledDeliveryTime.format ?? ''));
  };

/** The order is wanted as soon as possible from now on. */
const clearSlot =
  (): Thunk<Promise<void>> =>
  (dispatch, getState, {auth}) =>
    dispatch(auth.setActiveAddress(removeScheduledTimeFromAddress(getState().auth.activeAddress)));

export default {
  setSlot,
  clearSlot,
  setRequestedTime,
  setScheduledDelivery,
  setDeliveryTime,
  setTypeDeliveryTime,
  setFutureOrderNotSetted,
  setCurrentOnlyFutureOrder,
  setActiveFutureOrderStore,
  setCurrentScheduleTime,
};
