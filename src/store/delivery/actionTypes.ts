import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState} from '../types';

import type {DeliveryValues, DispatchMethod, Store} from './types';

export const actions = createActionTypes(
  '@@DELIVERY',
  ['GET_DELIVERY_STORES', 'GET_ADDRESS_BY_LOCATION', 'GET_LIST_STORES', 'GET_POINT_DELIVERY_STORES'],
  [
    'SET_STORE',
    'SET_DELIVERY_TYPE',
    'CLEAR_VALUE',
    'TOGGLE_CHANGE_STORE',
    'SET_REQUESTED_TIME',
    'SET_POINT_DELIVERY_STORES',
    'SET_DELIVERY_TIME',
    'SET_SCHEDULED_DELIVERY',
    'SET_DISPATCH_METHOD',
    'SET_TYPE_DELIVERY_TIME',
    'SET_FUTURE_ORDER_NOT_SETTED',
    'SET_CURRENT_ONLY_FUTURE_ORDER',
    'SET_ACTIVE_FUTURE_ORDER_STORES',
    'SET_CURRENT_SCHEDULE_TIME',
    'SET_CURRENT_COORDINATES',
    'SET_FORMER_CHOICE',
    'SET_OWN_CHOICE',
    'GET_STORE_BY_ID',
  ],
);

export const {fetching, set, update} = actionsOf<RootState['delivery']>();

export const selectStore = (store: Store): PlainAction => set(actions.SET_STORE, 'selectedStore', store);

export const selectDeliveryType = (method: DispatchMethod): PlainAction =>
  set(actions.SET_DELIVERY_TYPE, 'deliveryType', method);

export const clearValue = (target: keyof DeliveryValues): PlainAction => update(actions.CLEAR_VALUE, target);

export const setFormerChoice = (choice: DeliveryValues['formerChoice']): PlainAction =>
  set(actions.SET_FORMER_CHOICE, 'formerChoice', choice);

export const setOwnChoice = (choice: DeliveryValues['ownChoice']): PlainAction =>
  set(actions.SET_OWN_CHOICE, 'ownChoice', choice);
