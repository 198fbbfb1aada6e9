import {hasValidAddress, isOwnAddress, isSameAddress} from '@/utils/addresses';
import {camelKeys} from '@/utils/keys';

import {showFailure} from '../failure';
import {isStaleResponse} from '../fetching';
import type {ApiResponse, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set} from './actionTypes';
import addresses, {setKinds} from './addresses';
import {createOnce} from './createOnce';
import {deleteOnce} from './deleteOnce';
import {normalizeUserAddress} from './normalisers';
import {authService} from './service';
import type {AddressValues, RawAddress, SavedAddress, User} from './types';
import {enabledKinds} from './userFlowHelpers';

const {getUserAddresses, setActiveAddress} = addresses;

const setAddresses = (addresses: SavedAddress[]): PlainAction => set(actions.UPDATE_ADDRESSES, addresses);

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
    const servedBy = isSamePlace ? activeAddress.servedBy : 0;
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

const deleteAddress =
  ({id}: Pick<SavedAddress, 'id'>): Thunk<Promise<ApiResponse>> =>
  async (dispatch, getState) => {
    const address = getState().auth.addresses.find(saved => saved.id === id);
    const response = await dispatch(
      fetching({
        type: actions.DELETE_ADDRESS,
        service: deleteOnce(authService.deleteAddress, authService.getUserAddresses),
        perCustomer: true,
        payload: id,
      }),
    );
    if (!response.ok) dispatch(showFailure(response));
    else if (address) dispatch(dropAddress(address));
    return response;
  };

export default {createAddress, updateAddress, deleteAddress};
