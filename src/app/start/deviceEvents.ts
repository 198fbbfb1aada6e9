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

/** When the customer leaves the app with items in the cart, schedules a reminder and tells the back end. */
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

/** Listens for app state changes and incoming links. Returns a function that unsubscribes. */
export const listenToDevice = (dispatch: Dispatch): (() => void) => {
  const appState = AppState.addEventListener('change', state => handleAppStateChange(dispatch, state));
  const stopLinks = onLink(url => void attempt(() => resolveHandledOpenURL(dispatch, url)));
  return () => {
    stopLinks();
    appState.remove();
  };
};
