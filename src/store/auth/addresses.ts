import {type Address, type AddressKind, hasValidAddress} from '@/utils/addresses';

import * as deliveryService from '../delivery/service';
import {tryStep} from '../tryStep';
import type {ApiResponse, PlainAction, Thunk} from '../types';

import {actions, fetching, set} from './actionTypes';
import {normalizeUserAddresses} from './normalisers';
import {isLoggedUserSelector} from './selectors';
import {authService, INVITED_USER_ID} from './service';
import type {RawAddress, User} from './types';
import {enabledKinds} from './userFlowHelpers';

const SET_UP_MS = 5000;

/** Whoever signs in waits only so long for the store, and the menu loads it then. */
export const restoreStore =
  (): Thunk<Promise<void>> =>
  (dispatch, _getState, {delivery}) =>
    tryStep(() => dispatch(delivery.setUp()), SET_UP_MS);

const setRecentAddresses = (addresses: Address[]): PlainAction => set(actions.SET_RECENT_ADDRESSES, addresses);

export const setKinds = (kinds: AddressKind[]): PlainAction => set(actions.SET_ADDRESSES_KINDS, kinds);

const setTemporaryAddress = (address: Address | null): PlainAction => set(actions.SET_TEMPORARY_ADDRESS, address);

const setLoginAddress = (address: Address | null): PlainAction => set(actions.SET_LOGIN_ADDRESS, address);

/** Sends orders to the address from now on. */
export const activateAddress = (address: Address): PlainAction => set(actions.SET_ACTIVE_ADDRESS, address);

/** Offers the address again later, unless it is a saved one. */
const offerAgain =
  ({memberId: _memberId, guestEmail: _guestEmail, ...address}: Address): Thunk<Promise<void>> =>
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
    const owner = isLoggedUserSelector(state) && {memberId: state.auth.currentUser?.id, guestEmail: undefined};
    const address = {...chosen, ...owner};
    dispatch(activateAddress(address));
    dispatch(keepChoice());
    return dispatch(offerAgain(address));
  };

type Member = Pick<User, 'id' | 'email'>;

/** Whether another customer has left the address behind. */
const isOthers = ({memberId, guestEmail}: Address, {id, email}: Member) =>
  memberId === undefined ? guestEmail !== undefined && guestEmail !== email?.toLowerCase() : memberId !== id;

/** Whether this member's orders can go there. */
export const isUsableBy = (address: Address, member: Member): boolean =>
  hasValidAddress(address) && !isOthers(address, member);

/** A guest's address becomes theirs alone: a member who signs in next starts with their own. */
const endAddress = (): Thunk => (dispatch, getState) => {
  const {activeAddress, currentUser} = getState().auth;
  if (!currentUser || isLoggedUserSelector(getState())) return;
  dispatch(activateAddress({...activeAddress, guestEmail: currentUser.email?.toLowerCase()}));
  dispatch(keepChoice());
};

/** Nobody orders to the address that another customer has left behind, in their way and at their time, or sees its menu. */
const leaveFormerAddress =
  (member: Member): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart, delivery, menu}) => {
    if (!isOthers(getState().auth.activeAddress, member)) return;
    dispatch(delivery.setDispatchMethod('qz_delivery'));
    dispatch(cart.schedule());
    dispatch(activateAddress({}));
    void authService.removeActiveAddress();
    dispatch(delivery.forgetStore());
    await dispatch(restoreStore());
    dispatch(menu.reloadMenu());
  };

/** Whoever has signed in keeps the address that was chosen before. Only a guest may go on with another customer's. */
const claimAddress = (): Thunk => (dispatch, getState) => {
  const {activeAddress, currentUser} = getState().auth;
  if (activeAddress.memberId === currentUser!.id) return;
  if (isUsableBy(activeAddress, currentUser!)) void dispatch(setActiveAddress(activeAddress));
  else if (isLoggedUserSelector(getState())) void dispatch(leaveFormerAddress(currentUser!));
};

/** Restores the address. An earlier version hasn't noted which store delivers there, so the stored one counts. */
const getActiveAddress =
  (servedBy?: number): Thunk<Promise<void>> =>
  async dispatch => {
    const address = await authService.getActiveAddress();
    if (address && hasValidAddress(address)) dispatch(activateAddress({servedBy, ...address}));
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
};
