import {listenToPush} from '@/platform/push';
import {setFirebaseToken} from '@/platform/selligent';

import {hasCurrentUserSelector} from '../auth/selectors';
import {tryStep} from '../tryStep';
import type {Dispatch, Thunk} from '../types';

import {getDeviceId} from './service';

/** Registers the customer with a new token. One whose record is still loading is registered when it arrives. */
const registerDevice =
  (token: string): Thunk<Promise<void>> =>
  async (dispatch, getState, {pushNotifications}) => {
    const isNew = token !== (await getDeviceId());
    dispatch(pushNotifications.register(token));
    setFirebaseToken(token);
    if (isNew && hasCurrentUserSelector(getState())) await dispatch(pushNotifications.refreshToken());
  };

/**
 * Registers the device for push notifications and handles them, also the one that launched the app. Returns a function
 * that unsubscribes.
 */
export const configurePushNotifications = (dispatch: Dispatch): (() => void) =>
  listenToPush({
    onToken: token => void tryStep(() => dispatch(registerDevice(token))),
    onNotification: notification =>
      void tryStep(async () => {
        const {handleNotification} = await import('./received');
        dispatch(handleNotification(notification));
      }),
  });
