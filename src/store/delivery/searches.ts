import {getLookupProblem} from '@/platform/http/problem';
import {type Address, type Degrees, hasCoordinates, hasValidAddress, isSameAddress} from '@/utils/addresses';
import {compareTwoObjects} from '@/utils/records';
import {within} from '@/utils/within';

import {EVENTS} from '../analytics/events';
import {retryLater} from '../apiSetup';
import type {User} from '../auth/types';
import {isDigitalDispatchSelector} from '../cart/selectors';
import {getCurrentRouteName} from '../nav/model';
import type {FetchingAction, RootState, Thunk} from '../types';

import {actions, clearValue, fetching, selectStore} from './actionTypes';
import {DELIVERY_TYPES, isDelivery, isPickUp, REASON_CHANGE_STORE} from './methods';
import {normalizeHotspot, normalizeStore} from './normalisers';
import {counterSelector, failedTabsSelector, isServedSelector, pickUpPlacesSelector} from './selectors';
import * as deliveryService from './service';
import type {DispatchTab, PickUpPlaces, RawPickUpPlaces, RawStore, Store} from './types';

/** How long an order waits for a store that has to be found first. */
const SEARCH_MS = 5000;

/** A search belongs to the address screen that asked for it, or else to the active address. */
const isForOtherAddress = (state: RootState, _payload: unknown, stateAtStart: RootState): boolean => {
  const {formerChoice} = stateAtStart.delivery;
  if (state.delivery.formerChoice !== formerChoice) return true;
  return !formerChoice && !isSameAddress(state.auth.activeAddress, stateAtStart.auth.activeAddress);
};

/** Without a usable response nobody knows whether the saved store still serves the address, so it is kept. */
const hasFailed = (state: RootState, tab: DispatchTab) => failedTabsSelector(state).includes(tab);

/** The saved store no longer serves the saved address, so the customer has to choose again. */
const dropStore =
  (reason: string, user?: User | null): Thunk =>
  (dispatch, getState, {analytics, auth}) => {
    dispatch(analytics.logEvent(EVENTS.VALIDATE_STORED_ADDRESS(reason)));
    // The check runs in the background and must not close a screen that the customer has opened since.
    const screen = getCurrentRouteName(getState().nav);
    if (screen === 'InitialLoading' || screen === 'Menu') void dispatch(auth.redirectWithAddress(user));
    dispatch(clearValue('selectedStore'));
    void dispatch(auth.setActiveAddress({...getState().auth.activeAddress, servedBy: 0}));
  };

/** With home delivery, the store that delivers to the address is the selected one. */
const selectDeliveryStore =
  (validate: boolean): Thunk =>
  (dispatch, getState, {analytics, auth, delivery, menu}) => {
    const {activeAddress} = getState().auth;
    const {deliveryStore: found, selectedStore, deliveryType, formerChoice} = getState().delivery;
    // Without a store to go back to, one for an unconfirmed address would stay selected.
    if (!found || !isDelivery(deliveryType) || formerChoice?.selectedStore === null) return;
    const isSame = found.id === selectedStore?.id;
    if (!isSame) dispatch(analytics.logEvent(EVENTS.VALIDATE_STORED_ADDRESS(REASON_CHANGE_STORE.setDeliveryStore)));
    if (!isSame || !compareTwoObjects(found.paymentMethods, selectedStore.paymentMethods)) dispatch(selectStore(found));
    if (!validate) return;
    if (!isSame) {
      dispatch(menu.reloadMenu());
      void dispatch(delivery.checkCart(found));
    }
    if (!isSame || activeAddress.servedBy !== found.id)
      void dispatch(auth.setActiveAddress({...activeAddress, servedBy: found.id}));
  };

/** Finds the store that delivers to an address. With `validate`, the selected store has to be the right one for it. */
const getDeliveryStore = (
  {formattedAddress, latitude, longitude, commune, region, textAddress}: Address,
  {user, validate = false}: {user?: User | null; validate?: boolean} = {},
): FetchingAction<deliveryService.DeliveryAddress, RawStore> =>
  fetching({
    type: actions.GET_DELIVERY_STORES,
    service: deliveryService.getDeliveryStoreByLocation,
    payload: {formattedAddress, latitude, longitude, commune, region, textAddress},
    latest: true,
    isStale: isForOtherAddress,
    successSelector: ({data}) => (data ? normalizeStore(data, '', DELIVERY_TYPES.QZ_DELIVERY) : null),
    failureSelector: getLookupProblem,
    injections: {
      withPostSuccess: dispatch => dispatch(selectDeliveryStore(validate)),
      withPostFailure: (dispatch, _response, state) => {
        const {selectedStore, deliveryType} = state.delivery;
        dispatch(clearValue('deliveryStore'));
        if (validate && selectedStore && isDelivery(deliveryType) && !hasFailed(state, 'qz_delivery')) {
          dispatch(dropStore(REASON_CHANGE_STORE.noDeliveryStore, user));
        }
      },
    },
  });

/** The store that a link has chosen, while orders are picked up there. It needn't be near the address. */
const linkedStoreSelector = ({auth, delivery: {deliveryType, selectedStore}}: RootState): Store | undefined => {
  const {linkedStoreId, storeId} = auth.activeAddress;
  const isLinked = isPickUp(deliveryType) && selectedStore?.id === (linkedStoreId ?? storeId);
  return (isLinked && selectedStore) || undefined;
};

/** The customer goes on finding the linked store among those near the address that it was chosen for. */
const withLinkedStore = (
  places: PickUpPlaces,
  {latitude, longitude}: deliveryService.Position,
  state: RootState,
): PickUpPlaces => {
  const {activeAddress} = state.auth;
  const linked = linkedStoreSelector(state);
  const isElsewhere = latitude !== activeAddress.latitude || longitude !== activeAddress.longitude;
  if (!linked || isElsewhere || places.pickupStores.some(({id}) => id === linked.id)) return places;
  return {...places, pickupStores: [...places.pickupStores, linked]};
};

/** Whether the selected store, or the chosen point, is still one of those near the address. */
const isStillOffered = (state: RootState): boolean => {
  const {selectedStore, selectedPointDelivery, deliveryType} = state.delivery;
  if (!deliveryType || isDelivery(deliveryType)) return true;
  const {pickupStores, publicSpaces} = pickUpPlacesSelector(state);
  if (isPickUp(deliveryType)) return pickupStores.some(({id}) => id === selectedStore?.id);

  const pointId = selectedPointDelivery.store?.hotspotId ?? selectedStore?.hotspotId;
  return publicSpaces.some(({id, stores}) =>
    pointId ? id === pointId : stores.some(store => store.id === selectedStore?.id),
  );
};

/** Finds where an order can be picked up near a position. With `validate`, the selected place has to be among them. */
const getPointDelivery = (
  latitude: Degrees,
  longitude: Degrees,
  validate = false,
): FetchingAction<deliveryService.Position, RawPickUpPlaces> =>
  fetching({
    type: actions.GET_POINT_DELIVERY_STORES,
    service: deliveryService.getPointDeliveryTypeByLocation,
    payload: {latitude, longitude},
    latest: true,
    isStale: isForOtherAddress,
    successSelector: ({data}, state) => withLinkedStore(normalizeHotspot(data ?? {}), {latitude, longitude}, state),
    failureSelector: getLookupProblem,
    injections: {
      withPostSuccess: (dispatch, _response, state) => {
        if (validate && state.delivery.selectedStore && !isStillOffered(state)) {
          dispatch(dropStore(REASON_CHANGE_STORE.noPickupStore));
        }
      },
      withPostFailure: (dispatch, _response, state) => {
        const {selectedStore, deliveryType} = state.delivery;
        const isChecked = validate && selectedStore && !isDelivery(deliveryType) && !linkedStoreSelector(state);
        if (isChecked && !hasFailed(state, 'in_store')) dispatch(dropStore(REASON_CHANGE_STORE.noStore));
        dispatch(clearValue('pointDeliveryStores'));
      },
    },
  });

/**
 * Finds the store that the order needs, if none is known: the one that delivers to an address that has changed, or has
 * never been found, and for gift cards one with a counter.
 */
const findMissingStore = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const {activeAddress} = getState().auth;
  if (!hasValidAddress(activeAddress) || !hasCoordinates(activeAddress)) return;
  const {latitude, longitude} = activeAddress;
  const needsCounter = isDigitalDispatchSelector(getState()) && !counterSelector(getState());
  if (needsCounter) await within(SEARCH_MS, () => dispatch(getPointDelivery(latitude, longitude)));
  else if (!isServedSelector(getState()))
    await within(SEARCH_MS, () => dispatch(getDeliveryStore(activeAddress, {validate: true})));
};

/** Finds the stores near a position; without one, all stores. */
const getStoresList = (latitude: Address['latitude'], longitude: Address['longitude']) =>
  fetching({
    type: actions.GET_LIST_STORES,
    service: deliveryService.getStoresList,
    payload: {latitude, longitude},
    latest: true,
    successSelector: ({data}) => (data?.page ?? []).map(store => normalizeStore(store)),
    failureSelector: getLookupProblem,
    injections: {withPostFailure: dispatch => dispatch(clearValue('stores'))},
  });

/** Finds everything that an address screen offers for an address. To that of a store, nothing is delivered. */
const findStores =
  (address: Address & {latitude: Degrees; longitude: Degrees}): Thunk<Promise<unknown>> =>
  dispatch => {
    const {latitude, longitude, storeId} = address;
    return Promise.all([
      storeId ? dispatch(clearValue('deliveryStore')) : dispatch(getDeliveryStore(address)),
      dispatch(getPointDelivery(latitude, longitude)),
    ]);
  };

/**
 * Finds out in the background whether the selected store still serves the address that orders go to. A new address, whose
 * store isn't known yet, is looked up again after a failure.
 */
const checkStores =
  (address: Address, user?: User | null): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isDecided = () => isServedSelector(getState()) || !hasFailed(getState(), 'qz_delivery');
    void dispatch(getPointDelivery(address.latitude!, address.longitude!, true));
    await dispatch(getDeliveryStore(address, {user, validate: true}));
    if (isDecided()) return;
    await retryLater(async () => {
      await dispatch(findMissingStore());
      return isDecided();
    });
  };

export default {checkStores, findMissingStore, getDeliveryStore, getPointDelivery, getStoresList, findStores};
