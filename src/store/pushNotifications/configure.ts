import {listenToPush} from '@/platform/push';
import {setFirebaseToken} from '@/platform/selligent';

import {attempt} from '../attempt';
import {authService} from '../auth/service';
import type {Dispatch, Thunk} from '../types';

/** A member is registered with the new token at once; a guest when they next order. */
const registerDevice =
  (token: string): Thunk<Promise<void>> =>
  async (dispatch, _getState, {pushNotifications}) => {
    void dispatch(pushNotifications.register(token));
    setFirebaseToken(token);
    if (await authService.isLogged()) await dispatch(pushNotifications.refreshToken());
  };

/**
 * Registers the device for push notifications and handles them, also the one that launched the app. Returns a function
 * that unsubscribes.
 */
export const configurePushNotifications = (dispatch: Dispatch): (() => void) =>
  listenToPush({
    onToken: token => void attempt(() => dispatch(registerDevice(token))),
    onNotification: notification =>
      void attempt(async () => {
        const {handleNotification} = await import('./received');
        dispatch(handleNotification(notification));
      }),
  });
