import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {RootState} from '../types';

export const actions = createActionTypes(
  '@@ORDER',
  {
    CREATE_ORDER: 'newOrder',
    GET_ORDER_STORE: 'store',
    GET_PAST_ORDERS: 'pastOrders',
    GET_ACTIVE_ORDERS: 'activeOrders',
    GET_LAST_ORDER: 'lastOrder',
  },
  {
    SET_ATTEMPT: 'attempt',
    SET_ORDER_TIMEOUT_REF: 'orderTimeoutRef',
    UPDATE_ORDER_STORES: 'stores',
    SET_ORDER_ROUTE: 'orderRoute',
    FORGET_ORDERS: 'activeOrders',
  },
);

export const {fetching, set, update} = actionsOf<RootState['order']>();
