import {AppState, type AppStateStatus} from 'react-native';

import {ACTIVE, BACKGROUND} from '@/config/device';
import {onLink} from '@/platform/links';
import {attempt} from '@/store/attempt';
import {resolveHandledOpenURL} from '@/store/links';
import {
  cancelAllPushNotifications,
  scheduleLeaveCartWarning,
  setApplicationIconBadgeNumber,
} from '@/store/pushNotifications/service';
import type {Dispatch, Thunk} from '@/store/types';

/** Who leaves the app with a full cart is reminded of it, and the back end is told. */
const remindOfCart =
  (): Thunk =>
  (dispatch, getState, {auth}) => {
    const {cart, auth: session} = getState();
    if (!cart.prices?.quantity || !session.currentUser) return;
    void scheduleLeaveCartWarning();
    void dispatch(auth.abandonedCart());
  };

const handleAppStateChange = (dispatch: Dispatch, state: AppStateStatus) => {
  if (state === ACTIVE) {
    void setApplicationIconBadgeNumber(0);
    void cancelAllPushNotifications();
  }
  if (state === BACKGROUND) dispatch(remindOfCart());
};

/** Follows the app to the background and back, and the links that arrive meanwhile; returns the function that ends it. */
export const listenToDevice = (dispatch: Dispatch): (() => void) => {
  const appState = AppState.addEventListener('change', state => handleAppStateChange(dispatch, state));
  const stopLinks = onLink(url => void attempt(() => resolveHandledOpenURL(dispatch, url)));
  return () => {
    stopLinks();
    appState.remove();
  };
};
