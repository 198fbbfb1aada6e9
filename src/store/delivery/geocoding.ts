import {type Address, hasCoordinates} from '@/utils/addresses';
import {type GeocodingResponse, getAddressOfPosition} from '@/utils/places';

import {showFailure} from '../failure';
import {getScreenKey, isShown} from '../nav/model';
import type {ApiResponse, Thunk} from '../types';

import {actions, fetching} from './actionTypes';
import * as deliveryService from './service';

/** The geocoder reports success even when it has found nothing. */
const hasPlace = ({ok, data}: ApiResponse<GeocodingResponse>) => ok && hasCoordinates(getAddressOfPosition(data));

interface Search {
  /** Returns false once the customer has chosen something else, which drops the response. */
  isWanted?: () => boolean;
  onFailure?: (response: ApiResponse) => void;
}

/** Resolves to the address at a position, unless the request fails or comes too late. */
const findAddress =
  (
    position: deliveryService.Position,
    {isWanted = () => true, onFailure}: Search = {},
  ): Thunk<Promise<Address | null>> =>
  async (dispatch, getState) => {
    const screenKey = getScreenKey(getState().nav);
    const response = await dispatch(
      fetching({
        type: actions.GET_ADDRESS_BY_LOCATION,
        service: deliveryService.getAddressByLocation,
        payload: position,
        latest: true,
        isStale: ({nav}) => !isShown(nav, screenKey) || !isWanted(),
        successSelector: ({data}) => getAddressOfPosition(data),
        injections: {withFlowDetermination: hasPlace, withPostFailure: (_dispatch, failure) => onFailure?.(failure)},
      }),
    );
    return hasPlace(response) ? getState().delivery.address : null;
  };

interface NextSteps extends Pick<Search, 'isWanted'> {
  /** Have the customer adjust the address on the map. */
  openMap?: boolean;
  /** Make it the temporary address. */
  keep?: boolean;
}

/** Reverse-geocodes a position. Resolves to null if that fails, or if the customer has left the screen meanwhile. */
const getAddressByLocation =
  (position: deliveryService.Position, {openMap, keep, isWanted}: NextSteps = {}): Thunk<Promise<Address | null>> =>
  async (dispatch, _getState, {auth, nav}) => {
    const address = await dispatch(
      findAddress(position, {isWanted, onFailure: response => dispatch(showFailure(response))}),
    );
    if (address && openMap) {
      dispatch(auth.setLoginAddress(address));
      dispatch(nav.navigate('FixLocation'));
    }
    if (address && keep) dispatch(auth.setTemporaryAddress(address));
    return address;
  };

/** Prepares the user's address from the back end for confirmation. */
const getLoginAddress =
  ({fullAddress, ...record}: Address & {fullAddress?: string | null}): Thunk<Promise<void>> =>
  async (dispatch, _getState, {auth}) => {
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
    const found = await dispatch(findAddress({latitude, longitude}));
    if (found?.formattedAddress) confirm({...address, formattedAddress: found.formattedAddress});
  };

export default {getAddressByLocation, getLoginAddress};
