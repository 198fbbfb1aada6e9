import {getErrorCode} from '@/platform/http/problem';
import {API_ERROR_CODES, apiConstants, getErrorMessage, getResponseError} from '@/utils/errors';

import {dialogNames, getDialog} from './dialog/catalogue';
import type {ApiResponse, Thunk} from './types';

/** Tells the customer why a request failed. */
export const showFailure =
  (response: Pick<ApiResponse, 'problem' | 'data'>): Thunk =>
  (dispatch, getState, {dialog}) => {
    const isOffline = getErrorCode(response.problem) === apiConstants.NetworkError;
    const error = isOffline ? {code: API_ERROR_CODES.NETWORK_ERROR} : getResponseError(response);
    const message = getErrorMessage(error, getState().cart.prices.items);
    dispatch(dialog.showDialog(getDialog(dialogNames.ON_FAILURE)(message)));
  };
