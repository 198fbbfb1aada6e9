import {getErrorCode} from '@/platform/http/problem';
import {API_ERROR_CODES, apiConstants, getErrorMessage, getResponseError} from '@/utils/errors';

import type {CartItem} from './cart/types';
import {dialogNames, getDialog} from './dialog/catalogue';
import type {DialogDescriptor} from './dialog/types';
import {isStaleResponse} from './fetching';
import {getCurrentRouteName} from './nav/model';
import type {ApiResponse, Thunk} from './types';

let lastFailure: DialogDescriptor | undefined;

/** Opens the failure dialog, except over the maintenance screen, which already explains why nothing works. */
export const showFailureMessage =
  (message?: string | null): Thunk =>
  (dispatch, getState, {dialog}) => {
    if (getCurrentRouteName(getState().nav) === 'Maintenance') return;
    lastFailure = getDialog(dialogNames.ON_FAILURE)(message);
    dispatch(dialog.showDialog(lastFailure));
  };

/** Closes the failure dialog if it is open, and no other. */
export const closeFailure =
  (): Thunk =>
  (dispatch, _getState, {dialog}) => {
    if (lastFailure) dispatch(dialog.closeDialog(0, lastFailure));
  };

/** Tells the customer why a request failed. The message may name some of the lines, by default those in the cart. */
export const showFailure =
  (response: Pick<ApiResponse, 'problem' | 'data'>, lines?: readonly CartItem[]): Thunk =>
  (dispatch, getState) => {
    if (isStaleResponse(response)) return;
    const isOffline = getErrorCode(response.problem) === apiConstants.NetworkError;
    const error = isOffline ? {code: API_ERROR_CODES.NETWORK_ERROR} : getResponseError(response);
    dispatch(showFailureMessage(getErrorMessage(error, lines ?? getState().cart.prices.items)));
  };
