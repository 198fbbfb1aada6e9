import {buildValue} from '@/config/build';
import {strings as home} from '@/config/texts/home';
import {getKnownPosition} from '@/platform/location';
import {type Address, type Degrees, hasValidAddress, type ScheduledDelivery} from '@/utils/addresses';
import {type GeocodingResponse, getAddressOfPosition} from '@/utils/places';
import {compareTwoObjects} from '@/utils/records';

import {actionsOf} from '../actionsOf';
import {EVENTS} from '../analytics/events';
import type {User} from '../auth/types';
import {showFailure, showFailureMessage} from '../failure';
import {getCurrentRouteName} from '../nav/model';
import {choosePaymentMethod} from '../payment/methods';
import {paymentMethodStorage} from '../payment/service';
import {createActionTypes} from '../slice';
import type {ApiResponse, FetchingAction, Injections, PlainAction, RootState, Thunk} from '../types';

import {DELIVERY_TYPES, REASON_CHANGE_STORE} from './methods';
import {normalizeHotspot, normalizeStore} from './normalisers';
import * as deliveryService from './service';
import type {
  DeliveryValues,
  DispatchChoice,
  DispatchMethod,
  DispatchTab,
  RawPickUpPlaces,
  RawStore,
  Store,
} from './types';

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
    'GET_STORE_BY_ID',
  ],
);

const {fetching, set, update} = actionsOf<RootState['delivery']>();

const selectStore = (store: Store): PlainAction => set(actions.SET_STORE, 'selectedStore', store);

const selectDeliveryType = (method: DispatchMethod): PlainAction =>
  set(actions.SET_DELIVERY_TYPE, 'deliveryType', method);

const clearValue = (target: keyof DeliveryValues): PlainAction => update(actions.CLEAR_VALUE, target);

/** Sets when an order for later is wanted, in the back end's format; null means as soon as possible. */
const setRequestedTime = (time: string | null): PlainAction => set(actions.SET_REQUESTED_TIME, 'requestedTime', time);

const setScheduledDelivery = (slot: ScheduledDelivery): PlainAction =>
  set(actions.SET_SCHEDULED_DELIVERY, 'scheduledDelivery', slot);

const setDeliveryTime = (slot: ScheduledDelivery): PlainAction => set(actions.SET_DELIVERY_TIME, 'deliveryTime', slot);

const setTypeDeliveryTime = (option: DeliveryValues['typeDeliveryTime']): PlainAction =>
  set(actions.SET_TYPE_DELIVERY_TIME, 'typeDeliveryTime', option);

const setDispatchMethod = (tab: DispatchTab): PlainAction => set(actions.SET_DISPATCH_METHOD, 'dispatchMethod', tab);

const setFutureOrderNotSetted = (isUnset: boolean): PlainAction =>
  set(actions.SET_FUTURE_ORDER_NOT_SETTED, 'futureOrderNotSetted', isUnset);

const setCurrentOnlyFutureOrder = (onlyLater: boolean): PlainAction =>
  set(actions.SET_CURRENT_ONLY_FUTURE_ORDER, 'onlyFutureOrder', onlyLater);

const setActiveFutureOrderStore = (store: Partial<Store>): PlainAction =>
  set(actions.SET_ACTIVE_FUTURE_ORDER_STORES, 'activeFutureOrderStore', store);

const setCurrentScheduleTime = (text: string): PlainAction =>
  set(actions.SET_CURRENT_SCHEDULE_TIME, 'currentScheduleTime', text);

const setSelectedPointDelivery =
  (point: DispatchChoice): Thunk =>
  dispatch => {
    deliveryService.setPointDeliveryType(point);
    dispatch(set(actions.SET_POINT_DELIVERY_STORES, 'selectedPointDelivery', point));
  };

/** Reloads and selects the store, unless the request fails or another store has been selected meanwhile. */
const loadStore =
  (id: number | string, dispatchMethod?: DispatchMethod | null): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const method = dispatchMethod ?? undefined;
    const {selectedStore} = getState().delivery;
    const {ok, data} = await deliveryService.getStoreById({id, dispatchMethod: method});
    if (ok && data && getState().delivery.selectedStore === selectedStore) {
      dispatch(selectStore(normalizeStore(data, method)));
    }
  };

/** Until an address is known, the menu comes from a default store. Its address is not a delivery address. */
const setGhostStore =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    const {ghostStoreId} = getState().settings.settings;
    const {activeAddress} = getState().auth;
    const method = ghostStoreId ? DELIVERY_TYPES.IN_STORE : DELIVERY_TYPES.QZ_DELIVERY;
    deliveryService.setDeliveryType(method);
    dispatch(selectDeliveryType(method));
    await dispatch(loadStore(ghostStoreId || buildValue('STORE_ID'), method));

    const {selectedStore} = getState().delivery;
    if (!selectedStore || getState().auth.activeAddress !== activeAddress) return;
    await dispatch(auth.setActiveAddress({...selectedStore, textAddress: ''}));
  };

const getCurrentLocation = (): Thunk<Promise<void>> => async dispatch => {
  const position = await getKnownPosition();
  if (position) dispatch(set(actions.SET_CURRENT_COORDINATES, 'currentCoordinates', position));
};

/** Restores the store, dispatch method and address of the last visit, without overwriting a choice made meanwhile. */
const restoreChoice =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    const [method, point, storeId] = await Promise.all([
      deliveryService.getDeliveryType(),
      deliveryService.getPointDeliveryType(),
      deliveryService.getStore(),
    ]);
    await dispatch(auth.getActiveAddress());
    const {activeAddress} = getState().auth;
    const needsGhostStore = !storeId || !hasValidAddress(activeAddress);

    if (method) dispatch(selectDeliveryType(method));
    if (point) dispatch(set(actions.SET_POINT_DELIVERY_STORES, 'selectedPointDelivery', point));
    if (storeId) await dispatch(loadStore(storeId, method));
    if (needsGhostStore && getState().auth.activeAddress === activeAddress) await dispatch(setGhostStore());
  };

/** Runs at start-up and after a sign-in or sign-out. A store or address chosen before signing in is kept. */
const setUp = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const {auth, delivery} = getState();
  const {selectedStore, deliveryType} = delivery;
  // The default store's address has no text.
  if (selectedStore && deliveryType && auth.activeAddress.textAddress) {
    deliveryService.setStore(selectedStore);
    deliveryService.setDeliveryType(deliveryType);
  } else {
    await dispatch(restoreChoice());
  }
  dispatch(getCurrentLocation());
};

/** Keeps the payment method only if the new store accepts it. */
const setStore =
  (store: Store): Thunk<Promise<void>> =>
  async (dispatch, getState, {payment}) => {
    if (getState().auth.currentUser) deliveryService.setStore(store);
    dispatch(selectStore(store));
    const wanted = await paymentMethodStorage.getPaymentMethod();
    dispatch(payment.updatePaymentMethod(choosePaymentMethod(getState().auth.cards, store.paymentMethods, wanted)));
  };

const setDeliveryType =
  (method: DispatchMethod): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().auth.currentUser) deliveryService.setDeliveryType(method);
    dispatch(selectDeliveryType(method));
  };

/** A link can name a store: the order is then picked up there. */
const setStoreFromLinkParams =
  (id: number | string): Thunk<Promise<void>> =>
  async (dispatch, _getState, {auth}) => {
    const {ok, data} = await deliveryService.getStoreById({id});
    if (!ok || !data) {
      dispatch(showFailureMessage(home.STORE_DOES_NOT_EXIST()));
      return;
    }
    const store = normalizeStore(data, DELIVERY_TYPES.IN_STORE);
    await dispatch(setStore(store));
    await dispatch(setDeliveryType(DELIVERY_TYPES.IN_STORE));
    await dispatch(auth.setActiveAddress({id: store.id, textAddress: store.textAddress, ...store.coordinate}));
  };

/** The saved store no longer serves the saved address, so the customer has to choose again. */
const dropStore =
  (reason: string, user?: User | null): Thunk =>
  (dispatch, getState, {analytics, auth}) => {
    dispatch(analytics.logEvent(EVENTS.VALIDATE_STORED_ADDRESS(reason)));
    // The check runs in the background and must not close a screen that the customer has opened since.
    const screen = getCurrentRouteName(getState().nav);
    if (screen === 'InitialLoading' || screen === 'Menu') dispatch(auth.redirectWithAddress(user, getState()));
    dispatch(clearValue('selectedStore'));
  };

/** Finds the store that delivers to an address. With `validate`, the selected store has to be the right one for it. */
const getDeliveryStore =
  (
    {formattedAddress, latitude, longitude, commune, region, textAddress}: Address,
    {user, validate = false}: {user?: User | null; validate?: boolean} = {},
  ): Thunk<Promise<ApiResponse<RawStore>>> =>
  (dispatch, getState, {analytics}) =>
    dispatch(
      fetching({
        type: actions.GET_DELIVERY_STORES,
        target: 'deliveryStore',
        service: deliveryService.getDeliveryStoreByLocation,
        payload: {formattedAddress, latitude, longitude, commune, region, textAddress},
        successSelector: ({data}) => (data ? normalizeStore(data) : null),
        injections: {
          withPostSuccess: () => {
            const {deliveryStore: found, selectedStore, deliveryType} = getState().delivery;
            if (!found || deliveryType !== DELIVERY_TYPES.QZ_DELIVERY) return;
            const isSame = found.id === selectedStore?.id;
            if (isSame && compareTwoObjects(found.paymentMethods, selectedStore.paymentMethods)) return;
            if (!isSame) {
              dispatch(analytics.logEvent(EVENTS.VALIDATE_STORED_ADDRESS(REASON_CHANGE_STORE.setDeliveryStore)));
            }
            dispatch(selectStore(found));
          },
          withPostFailure: () => {
            dispatch(clearValue('deliveryStore'));
            const {selectedStore, deliveryType} = getState().delivery;
            if (validate && selectedStore && deliveryType === DELIVERY_TYPES.QZ_DELIVERY) {
              dispatch(dropStore(REASON_CHANGE_STORE.noDeliveryStore, user));
            }
          },
        },
      }),
    );

/** Whether the selected store, or the chosen point, is still one of those near the address. */
const isStillOffered = ({selectedStore, selectedPointDelivery, deliveryType, pointDeliveryStores}: DeliveryValues) => {
  if (Array.isArray(pointDeliveryStores) || !deliveryType || deliveryType === DELIVERY_TYPES.QZ_DELIVERY) return true;
  const {pickupStores, publicSpaces} = pointDeliveryStores;
  if (deliveryType === DELIVERY_TYPES.IN_STORE) return pickupStores.some(({id}) => id === selectedStore?.id);

  const pointId = selectedPointDelivery.store?.hotspotId ?? selectedStore?.hotspotId;
  return publicSpaces.some(({id, stores}) =>
    pointId ? id === pointId : stores.some(store => store.id === selectedStore?.id),
  );
};

/** Finds where an order can be picked up near a position. With `validate`, the selected place has to be among them. */
const getPointDelivery =
  (latitude: Degrees, longitude: Degrees, validate = false): Thunk<Promise<ApiResponse<RawPickUpPlaces>>> =>
  (dispatch, getState) =>
    dispatch(
      fetching({
        type: actions.GET_POINT_DELIVERY_STORES,
        target: 'pointDeliveryStores',
        service: deliveryService.getPointDeliveryTypeByLocation,
        payload: {latitude, longitude},
        successSelector: ({data}) => normalizeHotspot(data ?? {}),
        injections: {
          withPostSuccess: () => {
            const {delivery} = getState();
            if (validate && delivery.selectedStore && !isStillOffered(delivery)) {
              dispatch(dropStore(REASON_CHANGE_STORE.noPickupStore));
            }
          },
          withPostFailure: () => {
            const {selectedStore, deliveryType} = getState().delivery;
            if (validate && selectedStore && deliveryType !== DELIVERY_TYPES.QZ_DELIVERY) {
              dispatch(dropStore(REASON_CHANGE_STORE.noStore));
            }
            dispatch(clearValue('pointDeliveryStores'));
          },
        },
      }),
    );

const findAddress = (
  position: deliveryService.Position,
  injections?: Injections<GeocodingResponse>,
): FetchingAction<deliveryService.Position, GeocodingResponse> =>
  fetching({
    type: actions.GET_ADDRESS_BY_LOCATION,
    target: 'address',
    service: deliveryService.getAddressByLocation,
    payload: position,
    successSelector: ({data}) => getAddressOfPosition(data),
    injections,
  });

/** Reverse-geocodes a position. The address is then either adjusted on the map or saved as the customer continues. */
const getAddressByLocation =
  (latitude: Degrees, longitude: Degrees, openMap = false, keep = false): Thunk<Promise<unknown>> =>
  (dispatch, getState, {auth, nav}) =>
    dispatch(
      findAddress(
        {latitude, longitude},
        {
          withPostSuccess: () => {
            const {address} = getState().delivery;
            if (openMap) {
              dispatch(auth.setLoginAddress(address));
              dispatch(nav.navigate('FixLocation'));
            }
            if (keep) dispatch(auth.setTemporaryAddress(address));
          },
          withPostFailure: (_dispatch, response) => dispatch(showFailure(response)),
        },
      ),
    );

/** Prepares the user's address from the back end for confirmation. */
const getLoginAddress =
  ({fullAddress, ...record}: Address & {fullAddress?: string | null}): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    const {latitude, longitude} = record;
    const address = {
      formattedAddress: fullAddress ?? undefined,
      ...record,
      latitude: Number(latitude),
      longitude: Number(longitude),
    };
    const confirm = (confirmed: Address) => {
      dispatch(auth.setLoginAddress(confirmed));
      dispatch(auth.setTemporaryAddress(confirmed));
    };
    if (fullAddress) {
      confirm(address);
      return;
    }
    const {ok} = await dispatch(findAddress({latitude, longitude}));
    const {formattedAddress} = getState().delivery.address;
    if (ok && formattedAddress) confirm({...address, formattedAddress});
  };

export default {
  setRequestedTime,
  setScheduledDelivery,
  setDeliveryTime,
  setTypeDeliveryTime,
  setDispatchMethod,
  setFutureOrderNotSetted,
  setCurrentOnlyFutureOrder,
  setActiveFutureOrderStore,
  setCurrentScheduleTime,
  setSelectedPointDelivery,
  getCurrentLocation,
  setUp,
  setStore,
  setDeliveryType,
  setStoreFromLinkParams,
  getDeliveryStore,
  getPointDelivery,
  getAddressByLocation,
  getLoginAddress,
};
