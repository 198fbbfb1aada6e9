import {buildValue} from '@/config/build';
import {strings as home} from '@/config/texts/home';
import {getKnownPosition} from '@/platform/location';
import {hasValidAddress, isOwnAddress} from '@/utils/addresses';
import {compareTwoObjects} from '@/utils/records';

import {retryLater} from '../apiSetup';
import {getItems} from '../cart/selectors';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailure, showFailureMessage} from '../failure';
import {isStaleResponse} from '../fetching';
import {hasMenuErrorSelector} from '../menu/selectors';
import {prefetchMenu} from '../menu/service';
import {getScreenKey, isShown} from '../nav/model';
import {isOrderingSelector} from '../order/selectors';
import {choosePaymentMethod, isKnownMethod} from '../payment/methods';
import {paymentMethodStorage} from '../payment/service';
import type {ApiResponse, PlainAction, Thunk} from '../types';

import {actions, clearValue, fetching, selectDeliveryType, selectStore, set, setFormerChoice} from './actionTypes';
import {DELIVERY_TYPES, isDelivery} from './methods';
import {normalizeStore} from './normalisers';
import {isServedSelector, isStoreClosedSelector, storeChoiceSelector} from './selectors';
import * as deliveryService from './service';
import timing from './timing';
import type {DispatchChoice, DispatchMethod, DispatchTab, RawStore, Store} from './types';

const NOT_FOUND = 404;

/** How long a first visitor's menu waits to hear which store it comes from. */
const SETTINGS_MS = 2000;

/** Stands in while no address is known, unless the settings name another store. */
const GHOST_STORE = {STORE_ID: buildValue('STORE_ID'), DELIVERY_TYPE: DELIVERY_TYPES.QZ_DELIVERY};

const setDispatchMethod = (tab: DispatchTab): PlainAction => set(actions.SET_DISPATCH_METHOD, tab);

const setSelectedPointDelivery = (point: Partial<DispatchChoice>): PlainAction =>
  set(actions.SET_POINT_DELIVERY_STORES, point);

/** Reloads and selects the store, unless another has been selected meanwhile. Resolves to false if the back end fails. */
const loadStore =
  (id: number | string, dispatchMethod?: DispatchMethod | null): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const method = dispatchMethod ?? undefined;
    const {selectedStore, deliveryType} = getState().delivery;
    const request = deliveryService.getStoreById({id, dispatchMethod: method});
    // The menu opens as soon as the store is known.
    prefetchMenu({storeId: Number(id), dispatchMethod: deliveryType});
    const {ok, data, problem} = await request;
    if (ok && data && getState().delivery.selectedStore === selectedStore) {
      dispatch(selectStore(normalizeStore(data, method)));
    }
    return ok || problem === 'CLIENT_ERROR';
  };

/** Until an address is known, the menu comes from a default store. Its address is not a delivery address. */
const setGhostStore =
  (): Thunk<Promise<boolean>> =>
  async (dispatch, getState, {auth, settings}) => {
    const {activeAddress} = getState().auth;
    const {selectedStore: former} = getState().delivery;
    await dispatch(settings.waitForSettings(SETTINGS_MS));
    if (getState().auth.activeAddress !== activeAddress || getState().delivery.selectedStore !== former) return true;
    const {ghostStoreId} = getState().settings.settings;
    const method = ghostStoreId ? DELIVERY_TYPES.IN_STORE : GHOST_STORE.DELIVERY_TYPE;
    dispatch(selectDeliveryType(method));
    const isDecided = await dispatch(loadStore(ghostStoreId || GHOST_STORE.STORE_ID, method));

    const {selectedStore} = getState().delivery;
    if (selectedStore && getState().auth.activeAddress === activeAddress)
      await dispatch(auth.setActiveAddress({...selectedStore, textAddress: ''}));
    return isDecided;
  };

const getCurrentLocation = (): Thunk<Promise<void>> => async dispatch => {
  const position = await getKnownPosition();
  if (position) dispatch(set(actions.SET_CURRENT_COORDINATES, position));
};

/** Selects the payment method of the last visit. The saved cards may arrive later, and their key counts from then on. */
const restorePaymentMethod =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {payment}) => {
    const wanted = await paymentMethodStorage.getPaymentMethod();
    const {delivery, payment: chosen} = getState();
    if (typeof wanted !== 'string' || chosen.paymentMethod) return;
    const isRefused = isKnownMethod(wanted) && !delivery.selectedStore?.paymentMethods.includes(wanted);
    if (!isRefused) dispatch(payment.updatePaymentMethod(wanted));
  };

let restorations = 0;

/**
 * Restores the store, dispatch method and address of the last visit, without overwriting a choice made meanwhile. If the
 * back end fails, the store and its menu follow once it responds again.
 */
const restoreChoice =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, menu}) => {
    const {selectedStore} = getState().delivery;
    const id = ++restorations;
    const [method, point, storeId] = await Promise.all([
      deliveryService.getDeliveryType(),
      deliveryService.getPointDeliveryType(),
      deliveryService.getStore(),
    ]);
    await dispatch(auth.getActiveAddress((isDelivery(method) && storeId) || undefined));
    const {activeAddress} = getState().auth;
    // Without an address, the stored one may be somebody else's choice.
    const stored = hasValidAddress(activeAddress) && storeId;

    if (method) dispatch(selectDeliveryType(method));
    if (point) dispatch(setSelectedPointDelivery(point));
    const restoreStore = async () => {
      if (getState().delivery.selectedStore !== selectedStore) return true;
      const isDecided = await dispatch(stored ? loadStore(stored, method) : setGhostStore());
      await dispatch(restorePaymentMethod());
      return isDecided;
    };
    if (await restoreStore()) return;
    void retryLater(async () => {
      // A newer call, such as that of the menu's retry button, takes over.
      if (id !== restorations) return true;
      const isDone = await restoreStore();
      if (isDone && hasMenuErrorSelector(getState())) dispatch(menu.reloadMenu());
      return isDone;
    });
  };

/** Runs at start-up and after a sign-in or sign-out. A store chosen before signing in is kept. */
const setUp = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const {selectedStore, deliveryType} = getState().delivery;
  if (!selectedStore || !deliveryType) await dispatch(restoreChoice());
  void dispatch(getCurrentLocation());
};

/** Until `setUp` has found the next one. */
const forgetStore = (): PlainAction => clearValue('selectedStore');

/** Keeps the payment method only if the new store accepts it. */
const setStore =
  (store: Store): Thunk<Promise<void>> =>
  async (dispatch, getState, {payment}) => {
    dispatch(setFormerChoice(null));
    dispatch(selectStore(store));
    const wanted = await paymentMethodStorage.getPaymentMethod();
    dispatch(payment.updatePaymentMethod(choosePaymentMethod(getState().auth.cards, store.paymentMethods, wanted)));
  };

/**
 * Asks about the lines that this store doesn't sell, after a link or a search has selected it. Left in the cart, they would
 * make the back end refuse every edit.
 */
const checkCart =
  (store: Store): Thunk<Promise<void>> =>
  async (dispatch, getState, {dialog, order}) => {
    if (getItems(getState()).length === 0) return;
    const checked = await dispatch(order.reloadMenuAndValidateCart());
    const state = getState();
    if (checked.missingItems.length === 0 || state.delivery.selectedStore?.id !== store.id) return;
    if (!isOrderingSelector(state)) dispatch(dialog.showDialog(getDialog(dialogNames.BLOCKED_ITEMS)(checked)));
  };

/**
 * A link can name a store: the order is then picked up there, also without an address of the customer's own. `isWanted`
 * is asked once the store has loaded.
 */
const setStoreFromLinkParams =
  (id: number | string, isWanted = () => true): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    const atStart = storeChoiceSelector(getState());
    const response = await deliveryService.getStoreById({id});
    const hasChosenSince = atStart.storeId && !compareTwoObjects(atStart, storeChoiceSelector(getState()));
    if (hasChosenSince || !isWanted()) return;
    if (!response.ok || !response.data) {
      const isGone = response.status === NOT_FOUND;
      dispatch(isGone ? showFailureMessage(home.STORE_DOES_NOT_EXIST()) : showFailure(response));
      return;
    }
    const store = normalizeStore(response.data, DELIVERY_TYPES.IN_STORE);
    // In one go, or the store would be in force with the former method for a moment.
    await Promise.all([dispatch(setStore(store)), dispatch(selectDeliveryType(DELIVERY_TYPES.IN_STORE))]);
    const {activeAddress} = getState().auth;
    const place = {region: '', commune: '', googlePlaceId: '', ...store.coordinate};
    const address = isOwnAddress(activeAddress)
      ? {...activeAddress, linkedStoreId: store.id}
      : {storeId: store.id, textAddress: store.textAddress, ...place};
    await dispatch(auth.setActiveAddress(address));
    void dispatch(checkCart(store));
  };

/**
 * An address screen has opened. Its searches and its time picker write to the slice before anything is confirmed, so
 * what is in force is remembered for `discardChoice`. By default its tab is that of the method in force, if there is an
 * address: the default store's method says nothing about the customer.
 */
const beginChoice =
  (tab?: DispatchTab): Thunk =>
  (dispatch, getState) => {
    const {auth, cart, delivery} = getState();
    dispatch(setFormerChoice({selectedStore: delivery.selectedStore}));
    dispatch(timing.setSlot(cart.slot));
    const {deliveryType} = delivery;
    if (tab) dispatch(setDispatchMethod(tab));
    else if (deliveryType && hasValidAddress(auth.activeAddress))
      dispatch(setDispatchMethod(isDelivery(deliveryType) ? 'qz_delivery' : 'in_store'));
  };

/** Undoes what the address screen has written, unless its choice was applied. */
const discardChoice =
  (): Thunk =>
  (dispatch, getState, {menu}) => {
    const {formerChoice: former, selectedStore} = getState().delivery;
    if (!former) return;
    // A new object, so that the searches still pending count as stale.
    dispatch(setFormerChoice({...former}));
    dispatch(timing.setSlot(getState().cart.slot));
    if (!former.selectedStore || former.selectedStore === selectedStore) return;

    dispatch(selectStore(former.selectedStore));
    // The menu may have been requested while the other store was selected.
    const {menuChoice, menuListLoading} = getState().menu;
    if (menuListLoading || menuChoice?.storeId !== former.selectedStore.id) dispatch(menu.reloadMenu());
  };

/** The address screen is gone. It may have written more while it was sliding away, and ended a search that was under way. */
const endChoice =
  (): Thunk =>
  (dispatch, _getState, {delivery}) => {
    dispatch(discardChoice());
    dispatch(setFormerChoice(null));
    void dispatch(delivery.findMissingStore());
  };

/** Reloads the selected store: it may have closed, or its payment methods or waiting time may have changed. */
const updateStorePayments = (): Thunk<Promise<ApiResponse<RawStore> | null>> => async (dispatch, getState) => {
  const {selectedStore, deliveryType: dispatchMethod} = getState().delivery;
  if (!selectedStore) return null;
  const {latitude, longitude, formattedAddress} = getState().auth.activeAddress;
  const response = await dispatch(
    fetching({
      type: actions.GET_STORE_BY_ID,
      service: deliveryService.getStoreById,
      payload: {id: selectedStore.id, dispatchMethod, latitude, longitude, formattedAddress},
      isStale: ({delivery}) => delivery.selectedStore !== selectedStore,
    }),
  );
  if (response.ok && response.data) dispatch(selectStore(normalizeStore(response.data, dispatchMethod)));
  return response;
};

/** Has the customer choose another time, store or address, and go on to the checkout from there. */
const reviseChoice =
  (): Thunk =>
  (dispatch, _getState, {nav}) =>
    dispatch(nav.navigate('EditAddress', {showCloseButton: true, goToCart: true}));

/**
 * Opens the checkout if the selected store is open or the order is scheduled. If it has closed or is gone, the customer
 * chooses another store or a time first. A customer who has left the screen or edited the cart meanwhile stays put.
 */
const confirmOpenStore =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery, nav}) => {
    if (!hasValidAddress(getState().auth.activeAddress)) return dispatch(reviseChoice());
    const screenKey = getScreenKey(getState().nav);
    const {updatedAt} = getState().cart;
    await dispatch(delivery.findMissingStore());
    const response = isServedSelector(getState()) ? await dispatch(updateStorePayments()) : null;
    if (!isShown(getState().nav, screenKey) || getState().cart.updatedAt !== updatedAt) return;
    // The response is stale if the store has been selected afresh, with a record that is as new.
    const isKnown = response && (response.ok || isStaleResponse(response));
    if (response && !isKnown && response.status !== NOT_FOUND) return dispatch(showFailure(response));

    if (isKnown && !isStoreClosedSelector(getState())) dispatch(nav.navigate('Cart'));
    else dispatch(reviseChoice());
  };

export default {
  forgetStore,
  setUp,
  setStore,
  setDeliveryType: selectDeliveryType,
  setDispatchMethod,
  setSelectedPointDelivery,
  setStoreFromLinkParams,
  getCurrentLocation,
  beginChoice,
  discardChoice,
  endChoice,
  reviseChoice,
  checkCart,
  confirmOpenStore,
  updateStorePayments,
};
