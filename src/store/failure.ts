import {getErrorCode} from '@/platform/http/problem';
import {API_ERROR_CODES, apiConstants, getErrorMessage, getResponseError} from '@/utils/errors';

import type {CartItem} from './cart/types';
import {dialogNames, getDialog} from './dialog/catalogue';
import type {DialogDescriptor} from './dialog/types';
import {isStaleResponse} from './fetching';
import {getCurrentRouteName} from './nav/model';
import {getProblem, SESSION_ENDED} from './sessionChanges';
import type {ApiResponse, Thunk} from './types';

let lastFailure: DialogDescriptor | undefined;

/** Opens a failure's dialog, except over the maintenance screen, which already explains why nothing works. */
const showFailureDialog =
  (descriptor: DialogDescriptor): Thunk =>
  (dispatch, getState, {dialog}) => {
    if (getCurrentRouteName(getState().nav) === 'Maintenance') return;
    lastFailure = descriptor;
    dispatch(dialog.showDialog(descriptor));
  };

/** Only a failed order brings a title of its own: the usual one says nothing about orders. */
export const showFailureMessage = (message?: string | null, onCloseDialog?: () => void, title?: string): Thunk =>
  showFailureDialog(getDialog(dialogNames.ON_FAILURE)(message, onCloseDialog, title));

/** Closes the failure dialog if it is open, and no other. */
export const closeFailure =
  (): Thunk =>
  (dispatch, _getState, {dialog}) => {
    if (lastFailure) dispatch(dialog.closeDialog(0, lastFailure));
  };

/**
 * Tells the customer why a request failed, with the sign-in if their session has ended. The message may name some of the
 * lines, by default those in the cart.
 */
export const showFailure =
  (response: Pick<ApiResponse, 'problem' | 'data' | 'status'>, lines?: readonly CartItem[]): Thunk =>
  (dispatch, getState) => {
    if (isStaleResponse(response)) return;
    const problem = getProblem(response, getState());
    if (problem === SESSION_ENDED) {
      dispatch(showFailureDialog(getDialog(dialogNames.SESSION_ENDED)()));
      return;
    }
    const isOffline = getErrorCode(response.problem) === apiConstants.NetworkError;
    const failure = problem === response.problem ? response : {problem};
    const error = isOffline ? {code: API_ERROR_CODES.NETWORK_ERROR} : getResponseError(failure);
    dispatch(showFailureMessage(getErrorMessage(error, lines ?? getState().cart.prices.items)));
  };
