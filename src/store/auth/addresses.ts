import {type Address, type AddressKind, hasValidAddress, isOwnAddress, isSameAddress} from '@/utils/addresses';
import {camelKeys} from '@/utils/keys';

import * as deliveryService from '../delivery/service';
import {showFailure} from '../failure';
import {isStaleResponse} from '../fetching';
import {tryStep} from '../tryStep';
import type {ApiResponse, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set} from './actionTypes';
import {createOnce} from './createOnce';
import {normalizeUserAddress, normalizeUserAddresses} from './normalisers';
import {isLoggedUserSelector} from './selectors';
import {authService, INVITED_USER_ID} from './service';
import type {AddressValues, RawAddress, SavedAddress, User} from './types';
import {enabledKinds} from './userFlowHelpers';

const SET_UP_MS = 5000;

/** Whoever signs in waits only so long for the store, and the menu loads it then. */
export const restoreStore =
  (): Thunk<Promise<void>> =>
  (dispatch, _getState, {delivery}) =>
    tryStep(() => dispatch(delivery.setUp()), SET_UP_MS);

const setRecentAddresses = (addresses: Address[]): PlainAction => set(actions.SET_RECENT_ADDRESSES, addresses);

const setAddresses = (addresses: SavedAddress[]): PlainAction => set(actions.UPDATE_ADDRESSES, addresses);

const setKinds = (kinds: AddressKind[]): PlainAction => set(actions.SET_ADDRESSES_KINDS, kinds);

const setTemporaryAddress = (address: Address | null): PlainAction => set(actions.SET_TEMPORARY_ADDRESS, address);

const setLoginAddress = (address: Address | null): PlainAction => set(actions.SET_LOGIN_ADDRESS, address);

/** Sends orders to the address from now on. */
export const activateAddress = (address: Address): PlainAction => set(actions.SET_ACTIVE_ADDRESS, address);

/** Offers the address again later, unless it is a saved one. */
const offerAgain =
  ({memberId: _memberId, ...address}: Address): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {addresses, currentUser} = getState().auth;
    const isSaved = addresses.some(({textAddress}) => textAddress === address.textAddress);
    // A store's address is not worth offering again. The ghost store's has no text.
    if (isSaved || address.id || !address.textAddress || address.storeId) return;
    dispatch(setRecentAddresses(await authService.updateRecentAddresses(address, currentUser?.id ?? INVITED_USER_ID)));
  };

/** Keeps where and how orders go for the next start and the next customer, always all of it. */
const keepChoice = (): Thunk => (_dispatch, getState) => {
  const {auth, delivery} = getState();
  // The default store, which only has a menu, isn't a choice.
  if (!hasValidAddress(auth.activeAddress)) return;
  void authService.setActiveAddress(auth.activeAddress);
  // An address screen may have selected another store for a while.
  const {selectedStore} = delivery.formerChoice ?? delivery;
  // Early in the start, the rest is still to be restored.
  if (!selectedStore || !delivery.deliveryType) return;
  void deliveryService.setStore(selectedStore);
  void deliveryService.setDeliveryType(delivery.deliveryType);
  void deliveryService.setPointDeliveryType(delivery.selectedPointDelivery);
};

/** Every choice of a store, a method or an address ends here, once the rest of it is in force. */
const setActiveAddress =
  (chosen: Address): Thunk<Promise<void>> =>
  (dispatch, getState) => {
    const state = getState();
    const address = {...chosen, ...(isLoggedUserSelector(state) && {memberId: state.auth.currentUser?.id})};
    dispatch(activateAddress(address));
    dispatch(keepChoice());
    return dispatch(offerAgain(address));
  };

/** Whether this member's orders can go there: an address that another customer has left behind isn't theirs. */
export const isUsableBy = (address: Address, memberId?: number): boolean =>
  hasValidAddress(address) && (address.memberId === undefined || address.memberId === memberId);

/** The address becomes this customer's alone, also a guest's: a member who signs in next starts with their own. */
const endAddress = (): Thunk => (dispatch, getState) => {
  const {activeAddress, currentUser} = getState().auth;
  if (!currentUser) return;
  dispatch(activateAddress({...activeAddress, memberId: activeAddress.memberId ?? currentUser.id}));
  dispatch(keepChoice());
};

/** Nobody orders to the address that another customer has left behind, or looks at the menu of its store. */
const leaveFormerAddress =
  (memberId: number): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery, menu}) => {
    const {activeAddress} = getState().auth;
    if (activeAddress.memberId === undefined || activeAddress.memberId === memberId) return;
    dispatch(activateAddress({}));
    void authService.removeActiveAddress();
    dispatch(delivery.forgetStore());
    await dispatch(restoreStore());
    dispatch(menu.reloadMenu());
  };

/** A member who has signed in keeps the address that was chosen before, unless it is another customer's. */
const claimAddress = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const {activeAddress, currentUser} = state.auth;
  if (!isLoggedUserSelector(state) || activeAddress.memberId === currentUser!.id) return;
  if (isUsableBy(activeAddress, currentUser!.id)) void dispatch(setActiveAddress(activeAddress));
  else void dispatch(leaveFormerAddress(currentUser!.id));
};

const getActiveAddress = (): Thunk<Promise<void>> => async dispatch => {
  const address = await authService.getActiveAddress();
  if (address && hasValidAddress(address)) dispatch(activateAddress(address));
};

const getRecentAddresses =
  (userId: number): Thunk<Promise<void>> =>
  async dispatch => {
    const stored = await authService.getRecentAddresses();
    dispatch(setRecentAddresses(stored?.[userId] ?? []));
  };

const getUserAddresses = (): Thunk<Promise<ApiResponse<RawAddress[]>>> => async (dispatch, getState) => {
  const response = await dispatch(
    fetching({
      type: actions.GET_USER_ADDRESSES,
      service: authService.getUserAddresses,
      latest: true,
      perCustomer: true,
      successSelector: ({data}) => normalizeUserAddresses(data),
    }),
  );
  if (response.ok) dispatch(setKinds(enabledKinds(getState().auth.addresses)));
  return response;
};

const updateAddresses =
  (addresses: SavedAddress[]): Thunk =>
  (dispatch, getState) => {
    dispatch(setAddresses(addresses));
    dispatch(setKinds(enabledKinds(addresses)));
    // A list that is still on its way may be older than the change.
    if (getState().auth.addressesLoading) void dispatch(getUserAddresses());
  };

/** Whether orders go to this saved address. One that was saved as it was chosen has no id yet. */
const isInUse = ({auth: {activeAddress}}: RootState, {id, kind, textAddress}: SavedAddress) =>
  isOwnAddress(activeAddress) &&
  (activeAddress.id
    ? activeAddress.id === id
    : activeAddress.kind === kind && activeAddress.textAddress === textAddress);

/**
 * Puts the saved address at the end of the list, which may have been loaded with it meanwhile. If orders go there, they go
 * by the new details, and another place needs to be checked for its store.
 */
const keepAddress =
  (address: SavedAddress): Thunk =>
  (dispatch, getState, {delivery}) => {
    const state = getState();
    const {activeAddress, addresses} = state.auth;
    dispatch(updateAddresses([...addresses.filter(({id}) => id !== address.id), address]));
    if (!hasValidAddress(address) || !isInUse(state, address)) return;
    const hasMoved = activeAddress.textAddress !== address.textAddress;
    // Where houses have no number, the pin may have moved under the same line.
    const isSamePlace = isSameAddress(activeAddress, address);
    const servedBy = isSamePlace ? activeAddress.servedBy : undefined;
    void dispatch(setActiveAddress({...(!hasMoved && activeAddress), ...address, servedBy}));
    if (!isSamePlace) void dispatch(delivery.checkStores(address));
  };

/** Orders go on to a deleted address, as to any other that isn't saved. */
const dropAddress =
  (deleted: SavedAddress): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(updateAddresses(state.auth.addresses.filter(({id}) => id !== deleted.id)));
    if (!isInUse(state, deleted)) return;
    const {id: _id, kind: _kind, ...place} = state.auth.activeAddress;
    void dispatch(setActiveAddress(place));
  };

/** What creating and changing an address have in common: the form closes once the back end has the address. */
const saveAddress =
  <Values extends AddressValues>(
    name: 'CREATE_ADDRESS' | 'UPDATE_ADDRESS',
    service: (values: Values) => Promise<ApiResponse<RawAddress>>,
    payload: Values,
    toUserAddress: (record: RawAddress) => User['address'],
  ): Thunk<Promise<ApiResponse<RawAddress>>> =>
  async (dispatch, _getState, {nav}) => {
    const form = dispatch(nav.watchScreen());
    const response = await dispatch(
      fetching({
        type: actions[name],
        service,
        perCustomer: true,
        payload,
        successSelector: ({data}, {auth: {currentUser}}) =>
          currentUser && {...currentUser, address: toUserAddress(data!)},
        injections: {withFlowDetermination: ({ok, data}) => ok && Boolean(data)},
      }),
    );
    if (response.ok && response.data) {
      dispatch(keepAddress(normalizeUserAddress(response.data)));
      form.close();
    } else {
      dispatch(showFailure(response));
      // It may have been saved even so.
      if (!isStaleResponse(response)) void dispatch(getUserAddresses());
    }
    return response;
  };

const createAddress =
  (values: AddressValues): Thunk<Promise<ApiResponse<RawAddress>>> =>
  (dispatch, getState) => {
    const create = createOnce(authService.createAddress, authService.getUserAddresses, 'addresses', getState());
    return dispatch(saveAddress('CREATE_ADDRESS', create, values, camelKeys));
  };

const updateAddress = (values: AddressValues & {id: number}) =>
  saveAddress('UPDATE_ADDRESS', authService.updateAddress, values, normalizeUserAddress);

/** A deletion that has failed may have gone through even so. */
const checkDeletion =
  (deleted: SavedAddress): Thunk<Promise<void>> =>
  async dispatch => {
    const {ok, data} = await dispatch(getUserAddresses());
    if (ok && !data?.some(({id}) => id === deleted.id)) dispatch(dropAddress(deleted));
  };

const deleteAddress =
  ({id}: Pick<SavedAddress, 'id'>): Thunk<Promise<ApiResponse>> =>
  async (dispatch, getState) => {
    const address = getState().auth.addresses.find(saved => saved.id === id);
    const response = await dispatch(
      fetching({
        type: actions.DELETE_ADDRESS,
        service: authService.deleteAddress,
        perCustomer: true,
        payload: id,
      }),
    );
    if (!response.ok) dispatch(showFailure(response));
    if (address && !isStaleResponse(response)) dispatch(response.ok ? dropAddress(address) : checkDeletion(address));
    return response;
  };

export default {
  endAddress,
  leaveFormerAddress,
  setActiveAddress,
  claimAddress,
  getActiveAddress,
  setTemporaryAddress,
  setLoginAddress,
  getRecentAddresses,
  getUserAddresses,
  createAddress,
  updateAddress,
  deleteAddress,
};
