import {sendLoginEvent} from '@/platform/selligent';

import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState, Thunk} from '../types';

import * as pushService from './service';

export const actions = createActionTypes(
  '@@PUSH_NOTIFICATIONS',
  {
    UPDATE_TOKEN: 'user',
    DELETE_TOKEN: 'user',
  },
  {
    REGISTER: 'token',
    NOTIFICATION_RECEIVED: null,
  },
);

const {fetching, set} = actionsOf<RootState['pushNotifications']>();

/** Keeps the device's new push token, which outlives the session. */
const register =
  (token: string): Thunk<PlainAction> =>
  dispatch => {
    void pushService.setDeviceId(token);
    return dispatch(set(actions.REGISTER, token));
  };

const updateToken = (token: string | null) =>
  fetching({type: actions.UPDATE_TOKEN, service: pushService.updateDeviceToken, payload: token});

/** Stops the back end from sending notifications to this device. */
const deleteToken = (token: string | null) =>
  fetching({type: actions.DELETE_TOKEN, service: pushService.deleteDeviceToken, payload: token});

/** Registers this device for the customer's notifications. */
const refreshToken = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const {forceRefreshToken} = getState().settings.remoteConfigValues;
  const token = await pushService.getDeviceId();
  const {currentUser} = getState().auth;
  if (currentUser?.email) sendLoginEvent({email: currentUser.email, data: {externalId: String(currentUser.id)}});
  if (forceRefreshToken) await dispatch(deleteToken(token));
  await dispatch(updateToken(token));
};

export default {register, refreshToken, updateToken, deleteToken};
