import type {Store} from '../delivery/types';
import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actionTypes';
import type {Order, OrderAttempt, PastOrders} from './types';

interface OrderValues {
  activeOrders: Order[];
  /** The store fetched last for an active order. */
  store: Store | null;
  /** The active orders' stores, by the order's id. */
  stores: Partial<Record<number, Store>>;
  pastOrders: PastOrders;
  /** The one just created. */
  newOrder: Order | null;
  /** Where to return after editing an offer from the cart. */
  orderRoute: 'CheckOrder' | 'Cart';
  lastOrder: Order | null;
  attempt: OrderAttempt | null;
  /** The grace period's timer: while it runs, the order can be cancelled. */
  orderTimeoutRef: ReturnType<typeof setTimeout> | null;
}

const values: OrderValues = {
  activeOrders: [],
  store: null,
  stores: {},
  pastOrders: {orders: [], nextPage: null},
  newOrder: null,
  orderRoute: 'CheckOrder',
  lastOrder: null,
  attempt: null,
  orderTimeoutRef: null,
};

const initialState = withRequests(values, ['attempt']);

export default createSliceReducer(initialState, actions, {
  handlers: {
    [actions.GET_PAST_ORDERS_SUCCESS]: ({pastOrders}, {payload}) => {
      const {orders, nextPage, isFirstPage} = payload as PastOrders & {isFirstPage: boolean};
      const loaded = isFirstPage ? [] : pastOrders.orders;
      // An order that finishes between two requests pushes the end of one page onto the next.
      const added = orders.filter(order => !loaded.some(({id}) => id === order.id));
      return {
        pastOrders: {orders: [...loaded, ...added], nextPage},
        pastOrdersLoading: false,
        pastOrdersError: null,
      };
    },
    [actions.FORGET_ORDERS]: () => ({
      activeOrders: values.activeOrders,
      pastOrders: values.pastOrders,
      lastOrder: values.lastOrder,
    }),
  },
});
