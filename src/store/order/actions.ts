import {compareTwoObjects} from '@/utils/records';

import {isLoggedUserSelector} from '../auth/selectors';
import {normalizeStore} from '../delivery/normalisers';
import {getStoreById} from '../delivery/service';
import type {DispatchMethod, RawStore} from '../delivery/types';
import {isStaleResponse} from '../fetching';
import {findPayment} from '../payment/openPayments';
import {watchSession} from '../sessionChanges';
import type {ApiResponse, FetchingAction, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set, update} from './actionTypes';
import {cancelOrder} from './attempt';
import cartItemActions from './cartItems';
import creationActions from './creation';
import {isKnownUser} from './isKnownUser';
import {normalizeActiveOrders, normalizeOrder, normalizePastOrders} from './normalisers';
import * as ordersService from './service';
import type {Order} from './types';

const dispatchForKnownUser =
  <Payload, Data>(request: FetchingAction<Payload, Data>): Thunk<Promise<ApiResponse<Data> | null>> =>
  async dispatch =>
    (await dispatch(isKnownUser())) ? dispatch(request) : null;

/** Loads the store that an order comes from. Its waiting time changes during the day, so each order has a record of its own. */
const getLastOrderStore = (
  id: number,
  storeId: number,
  dispatchMethod: DispatchMethod,
): FetchingAction<Parameters<typeof getStoreById>[0], RawStore> =>
  fetching({
    type: actions.GET_ORDER_STORE,
    service: getStoreById,
    payload: {id: storeId},
    successSelector: ({data}) => (data ? normalizeStore(data, dispatchMethod) : null),
    injections: {
      // Two polls may have asked for it. The first record stays, unless the order has moved to another store.
      withPostSuccess: (dispatch, _response, {order: {store, stores}}) => {
        if (store && store.id !== stores[id]?.id) dispatch(set(actions.UPDATE_ORDER_STORES, {...stores, [id]: store}));
      },
    },
  });

const getMissingStores = (): Thunk => (dispatch, getState) => {
  const {activeOrders, stores} = getState().order;
  for (const {id, storeId, dispatchMethod} of activeOrders) {
    if (storeId && storeId !== stores[id]?.id) void dispatch(getLastOrderStore(id, storeId, dispatchMethod));
  }
};

/** Keeps unchanged orders, and an unchanged list, as the same objects, so that polling re-renders nothing. */
const keepUnchanged = (orders: Order[], previous: Order[]): Order[] =>
  compareTwoObjects(orders, previous)
    ? previous
    : orders.map(order => previous.find(old => old.id === order.id && compareTwoObjects(old, order)) ?? order);

/** An order that was delivered or cancelled has left the list, and its member may have other points by now. */
const followEndedOrders =
  (before: readonly Order[]): Thunk =>
  (dispatch, getState, {auth}) => {
    const {activeOrders} = getState().order;
    const hasEnded = before.some(({id}) => activeOrders.every(order => order.id !== id));
    if (hasEnded && isLoggedUserSelector(getState())) void dispatch(auth.loadUser());
  };

interface ActiveOrdersOptions {
  /** Set no loading flag: the customer isn't waiting for a poll. */
  silent?: boolean;
}

/** Also loads the orders' stores, and forgets the payments that had ended before, because the list now shows how. */
const getActiveOrders =
  ({silent = false}: ActiveOrdersOptions = {}): Thunk<Promise<void>> =>
  async (dispatch, getState, {payment}) => {
    const hasSessionChanged = watchSession();
    const {activeOrders} = getState().order;
    const ended = getState().payment.paymentProcessingIds.filter(id => !findPayment(id));
    const response = await dispatch(
      dispatchForKnownUser(
        fetching({
          type: actions.GET_ACTIVE_ORDERS,
          service: ordersService.getActiveOrders,
          inOrder: true,
          perCustomer: true,
          successSelector: ({data}, {order}) => keepUnchanged(normalizeActiveOrders(data), order.activeOrders),
          injections: {
            withPreFetch: silent ? () => {} : undefined,
            withPostSuccess: () => {
              dispatch(getMissingStores());
              dispatch(followEndedOrders(activeOrders));
            },
          },
        }),
      ),
    );
    // A poll that overtook this request has brought an even newer list.
    const isUpToDate = response && (response.ok || isStaleResponse(response)) && !hasSessionChanged();
    if (ended.length > 0 && isUpToDate) dispatch(payment.cleanPaymentProcessingId(ended));
  };

const getLastOrder = (): Thunk<Promise<unknown>> =>
  dispatchForKnownUser(
    fetching({
      type: actions.GET_LAST_ORDER,
      service: ordersService.getLastOrder,
      inOrder: true,
      perCustomer: true,
      successSelector: ({data}) => normalizeOrder(data),
    }),
  );

/** Loads the history anew, or appends its next page. */
const getPastOrders =
  (isFirstPage = true): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const page = isFirstPage ? 1 : getState().order.pastOrders.nextPage;
    if (!page) return;
    await dispatch(
      dispatchForKnownUser(
        fetching({
          type: actions.GET_PAST_ORDERS,
          service: ordersService.getOrders,
          payload: page,
          perCustomer: true,
          // After a refresh or a second request for it, appending this page would leave a gap or repeat orders.
          isStale: ({order}) => !isFirstPage && order.pastOrders.nextPage !== page,
          successSelector: ({data}) => normalizePastOrders(data, page),
        }),
      ),
    );
  };

/** Adds the orders that have finished since the history was loaded, without a loading flag and keeping its later pages. */
const updatePastOrders = (): Thunk<Promise<unknown>> =>
  dispatchForKnownUser(
    fetching({
      type: actions.GET_PAST_ORDERS,
      service: ordersService.getOrders,
      payload: 1,
      perCustomer: true,
      successSelector: ({data}, {order: {pastOrders}}) => {
        const page = normalizePastOrders(data, 1);
        const older = pastOrders.orders.filter(({id}) => !page.orders.some(order => order.id === id));
        // Without an order in common, there may be a gap between the page and what is loaded.
        if (older.length === pastOrders.orders.length) return page;
        const orders = keepUnchanged([...page.orders, ...older], pastOrders.orders);
        return {...page, orders, nextPage: pastOrders.nextPage};
      },
      injections: {withPreFetch: () => {}},
    }),
  );

/** The next customer mustn't see them, not even while their own load. */
const forgetOrders = (): PlainAction => update(actions.FORGET_ORDERS);

const setOrderRoute = (route: RootState['order']['orderRoute']): PlainAction => set(actions.SET_ORDER_ROUTE, route);

export default {
  ...cartItemActions,
  ...creationActions,
  getActiveOrders,
  getLastOrderStore,
  getLastOrder,
  getPastOrders,
  updatePastOrders,
  forgetOrders,
  cancelOrder,
  setOrderRoute,
};
