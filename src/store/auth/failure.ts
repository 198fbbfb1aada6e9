import {API_ERROR_CODES, apiConstants, getErrorMessage, getResponseError} from '@/utils/errors';

import {dialogNames, getDialog} from '../dialog/catalogue';
import type {ApiResponse, Thunk} from '../types';

type Failed = Pick<ApiResponse, 'problem' | 'data'>;

/** Why the identity service refused; the problems of back-end calls have no code. */
export const getRefusalCode = ({problem}: Failed) => (typeof problem === 'string' ? undefined : problem?.code);

/** Tells the customer why a request failed. */
export const showFailure =
  (response: Failed): Thunk =>
  (dispatch, getState, {dialog}) => {
    const isOffline = getRefusalCode(response) === apiConstants.NetworkError;
    const error = isOffline ? {code: API_ERROR_CODES.NETWORK_ERROR} : getResponseError(response);
    const message = getErrorMessage(error, getState().cart.prices.items);
    dispatch(dialog.showDialog(getDialog(dialogNames.ON_FAILURE)(message)));
  };
