import {actionsOf} from '../actionsOf';
import {EVENTS} from '../analytics/events';
import {isLoggedUserSelector} from '../auth/selectors';
import {normalizeStore} from '../delivery/normalisers';
import {getStoreById} from '../delivery/service';
import type {DispatchMethod} from '../delivery/types';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState, Thunk} from '../types';

import {normalizeOrder} from './normalisers';
import * as ordersService from './service';
import type {OrderValues} from './types';

export const actions = createActionTypes(
  '@@ORDER',
  ['CREATE_ORDER', 'GET_ORDER_STORE', 'GET_PAST_ORDERS', 'GET_ACTIVE_ORDERS', 'GET_LAST_ORDER'],
  ['SET_ORDER_TIMEOUT_REF', 'UPDATE_ORDER_STORES', 'SET_ORDER_ROUTE'],
);

const {fetching, set, update} = actionsOf<RootState['order']>();

/** Loads the store that an order comes from. */
const getOrderStore =
  (storeId: number, dispatchMethod: DispatchMethod): Thunk<Promise<unknown>> =>
  (dispatch, getState) =>
    dispatch(
      fetching({
        type: actions.GET_ORDER_STORE,
        target: 'store',
        service: getStoreById,
        payload: {id: storeId},
        successSelector: ({data}) => (data ? normalizeStore(data, dispatchMethod) : null),
        injections: {
          withPostSuccess: () => {
            const {store} = getState().order;
            if (store) dispatch(update(actions.UPDATE_ORDER_STORES, 'stores', store));
          },
        },
      }),
    );

/** Loads the active orders and their stores. An unidentified visitor has none. */
const getActiveOrders =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    if (!isLoggedUserSelector(getState()) && !(await dispatch(auth.isGuestUser()))) return;
    await dispatch(
      fetching({
        type: actions.GET_ACTIVE_ORDERS,
        target: 'activeOrders',
        service: ordersService.getActiveOrders,
        perCustomer: true,
        successSelector: ({data}) => (data ?? []).map(normalizeOrder),
        injections: {
          withPostSuccess: () => {
            const {activeOrders, stores} = getState().order;
            const known = new Set(stores.map(({id}) => id));
            for (const {storeId, dispatchMethod} of activeOrders) {
              if (!storeId || known.has(storeId)) continue;
              known.add(storeId);
              dispatch(getOrderStore(storeId, dispatchMethod));
            }
          },
        },
      }),
    );
  };

/** Reports that the customer wants the cart ordered. The order itself can't be made yet. */
const confirmOrder =
  (_values: OrderValues): Thunk =>
  (dispatch, _getState, {analytics}) => {
    dispatch(analytics.logEvent(EVENTS.CONFIRM_ORDER));
  };

/** Stores the timer of a one-press order, so that the order can be cancelled. */
const setOrderTimeoutRef = (timer: RootState['order']['orderTimeoutRef']): PlainAction =>
  set(actions.SET_ORDER_TIMEOUT_REF, 'orderTimeoutRef', timer);

export default {getActiveOrders, confirmOrder, setOrderTimeoutRef};
