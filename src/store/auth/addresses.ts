import {type Address, type AddressKind, hasValidAddress} from '@/utils/addresses';
import {camelKeys} from '@/utils/keys';

import {showFailure} from '../failure';
import type {ApiResponse, PlainAction, Thunk} from '../types';

import {actions, fetching, set, targets} from './actionTypes';
import {normalizeUserAddress, normalizeUserAddresses} from './normalisers';
import {isLoggedUserSelector} from './selectors';
import {authService, INVITED_USER_ID} from './service';
import type {AddressValues, RawAddress, SavedAddress, User} from './types';
import {enabledKinds, removeScheduledTimeFromAddress} from './userFlowHelpers';

const setRecentAddresses = (addresses: Address[]): PlainAction =>
  set(actions.SET_RECENT_ADDRESSES, targets.recentAddresses, addresses);

const setAddresses = (addresses: SavedAddress[]): PlainAction =>
  set(actions.UPDATE_ADDRESSES, targets.addresses, addresses);

const setKinds = (kinds: AddressKind[]): PlainAction =>
  set(actions.SET_ADDRESSES_KINDS, targets.enabledAddressKinds, kinds);

const setTemporaryAddress = (address: Address | null): PlainAction =>
  set(actions.SET_TEMPORARY_ADDRESS, targets.temporaryAddress, address);

const setLoginAddress = (address: Address | null): PlainAction =>
  set(actions.SET_LOGIN_ADDRESS, targets.loginAddress, address);

/** Sends orders to the address from now on, and offers it again later unless it is a saved one. */
export const activateAddress =
  (address: Address): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery}) => {
    dispatch(set(actions.SET_ACTIVE_ADDRESS, targets.activeAddress, address));
    dispatch(delivery.setSlot(address.scheduledTime));
    const {addresses, currentUser} = getState().auth;
    const isSaved = Boolean(currentUser) && addresses.some(({textAddress}) => textAddress === address.textAddress);
    // A store's address is not worth offering again. The ghost store's has no text.
    if (isSaved || !address.textAddress || address.storeId) return;
    dispatch(setRecentAddresses(await authService.updateRecentAddresses(address, currentUser?.id ?? INVITED_USER_ID)));
  };

const setActiveAddress =
  (chosen: Address, persist = true): Thunk<Promise<void>> =>
  (dispatch, getState) => {
    const state = getState();
    const address = {...chosen, memberId: isLoggedUserSelector(state) ? state.auth.currentUser?.id : undefined};
    if (persist) void authService.setActiveAddress(removeScheduledTimeFromAddress(address));
    return dispatch(activateAddress(address));
  };

/** Whether this member's orders can go there: an address that another one has left behind isn't theirs. */
export const isUsableBy = (address: Address, memberId?: number): boolean =>
  hasValidAddress(address) && (address.memberId === undefined || address.memberId === memberId);

/** A member who has signed in keeps the address that was chosen before, unless it was another member's. */
const claimAddress = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const {activeAddress, currentUser} = state.auth;
  if (!isLoggedUserSelector(state) || activeAddress.memberId === currentUser!.id) return;
  if (isUsableBy(activeAddress, currentUser!.id)) void dispatch(setActiveAddress(activeAddress));
  else if (activeAddress.memberId !== undefined) {
    void dispatch(activateAddress({}));
    void authService.removeActiveAddress();
  }
};

const getActiveAddress = (): Thunk<Promise<void>> => async dispatch => {
  const address = await authService.getActiveAddress();
  if (address && hasValidAddress(address)) await dispatch(activateAddress(address));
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
      target: targets.addresses,
      service: authService.getUserAddresses,
      perCustomer: true,
      successSelector: ({data}) => normalizeUserAddresses(data),
    }),
  );
  if (response.ok) dispatch(setKinds(enabledKinds(getState().auth.addresses)));
  return response;
};

const updateAddresses =
  (addresses: SavedAddress[]): Thunk =>
  dispatch => {
    dispatch(setAddresses(addresses));
    dispatch(setKinds(enabledKinds(addresses)));
  };

/** The saved address, at the end of the list: the list may have been loaded with it meanwhile. */
const keepAddress =
  (address: SavedAddress): Thunk =>
  (dispatch, getState) => {
    const addresses = [...getState().auth.addresses.filter(({id}) => id !== address.id), address];
    dispatch(updateAddresses(addresses));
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
        target: targets.user,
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
    } else dispatch(showFailure(response));
    return response;
  };

const createAddress = (values: AddressValues) =>
  saveAddress('CREATE_ADDRESS', authService.createAddress, values, camelKeys);

const updateAddress = (values: AddressValues & {id: number}) =>
  saveAddress('UPDATE_ADDRESS', authService.updateAddress, values, normalizeUserAddress);

const deleteAddress =
  ({id}: Pick<SavedAddress, 'id'>): Thunk<Promise<ApiResponse>> =>
  async (dispatch, getState) => {
    const response = await dispatch(
      fetching({
        type: actions.DELETE_ADDRESS,
        target: targets.removeAddress,
        service: authService.deleteAddress,
        perCustomer: true,
        payload: id,
      }),
    );
    if (response.ok) dispatch(updateAddresses(getState().auth.addresses.filter(address => address.id !== id)));
    else dispatch(showFailure(response));
    return response;
  };

export default {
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
