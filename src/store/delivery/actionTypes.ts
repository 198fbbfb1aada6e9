import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState} from '../types';

import type {DeliveryValues, DispatchMethod, Store} from './types';

export const actions = createActionTypes(
  '@@DELIVERY',
  {
    GET_DELIVERY_STORES: 'deliveryStore',
    GET_ADDRESS_BY_LOCATION: 'address',
    GET_LIST_STORES: 'stores',
    GET_POINT_DELIVERY_STORES: 'pointDeliveryStores',
  },
  {
    SET_STORE: 'selectedStore',
    SET_DELIVERY_TYPE: 'deliveryType',
    CLEAR_VALUE: null,
    TOGGLE_CHANGE_STORE: 'changeStoreLoading',
    SET_POINT_DELIVERY_STORES: 'selectedPointDelivery',
    SET_SCHEDULED_DELIVERY: 'scheduledDelivery',
    SET_DISPATCH_METHOD: 'dispatchMethod',
    SET_TYPE_DELIVERY_TIME: 'typeDeliveryTime',
    SET_FUTURE_ORDER_NOT_SETTED: 'futureOrderNotSetted',
    SET_CURRENT_ONLY_FUTURE_ORDER: 'onlyFutureOrder',
    SET_ACTIVE_FUTURE_ORDER_STORES: 'activeFutureOrderStore',
    SET_CURRENT_COORDINATES: 'currentCoordinates',
    SET_FORMER_CHOICE: 'formerChoice',
    GET_STORE_BY_ID: null,
  },
);

export const {clear, fetching, set} = actionsOf<RootState['delivery']>();

export const selectStore = (store: Store): PlainAction => set(actions.SET_STORE, store);

export const selectDeliveryType = (method: DispatchMethod): PlainAction => set(actions.SET_DELIVERY_TYPE, method);

export const clearValue = (target: keyof DeliveryValues): PlainAction => clear(actions.CLEAR_VALUE, target);

export const setFormerChoice = (choice: DeliveryValues['formerChoice']): PlainAction =>
  set(actions.SET_FORMER_CHOICE, choice);
