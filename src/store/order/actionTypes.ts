import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {RootState} from '../types';

export const actions = createActionTypes(
  '@@ORDER',
  ['CREATE_ORDER', 'GET_ORDER_STORE', 'GET_PAST_ORDERS', 'GET_ACTIVE_ORDERS', 'GET_LAST_ORDER'],
  ['SET_ATTEMPT', 'SET_ORDER_TIMEOUT_REF', 'UPDATE_ORDER_STORES', 'SET_ORDER_ROUTE', 'FORGET_ORDERS'],
);

export const {fetching, set, update} = actionsOf<RootState['order']>();
