import {AppState, type AppStateStatus} from 'react-native';

import {ACTIVE, BACKGROUND} from '@/config/device';
import {onLink} from '@/platform/links';
import {hasScheduleClearCart} from '@/store/cart/expiry';
import delivery from '@/store/delivery/actions';
import {dialogTypes} from '@/store/dialog/types';
import {resolveHandledOpenURL} from '@/store/links';
import menu from '@/store/menu/actions';
import order from '@/store/order/actions';
import {
  cancelAllPushNotifications,
  scheduleLeaveCartWarning,
  setApplicationIconBadgeNumber,
} from '@/store/pushNotifications/service';
import settings from '@/store/settings/actions';
import {tryStep} from '@/store/tryStep';
import type {Dispatch, Thunk} from '@/store/types';

/** After this long, the store's waiting time may have changed, and the customer may be somewhere else. */
const RECHECK_MS = 30 * 60 * 1000;

/** When the customer leaves the app with items in the cart, schedules a reminder and tells the back end. */
const remindOfCart =
  (): Thunk =>
  (dispatch, getState, {auth}) => {
    const {cart, auth: session, dialog} = getState();
    // An order that is paid at the door stays in the cart until this dialog closes.
    const hasOrdered = dialog.dialogs.some(({dialogType}) => dialogType === dialogTypes.ORDER_CREATED);
    if (!cart.prices.quantity || !session.currentUser || hasOrdered) return;
    void scheduleLeaveCartWarning();
    void dispatch(auth.abandonedCart());
  };

const handleAppStateChange = (dispatch: Dispatch, state: AppStateStatus) => {
  if (state === ACTIVE) {
    void setApplicationIconBadgeNumber(0);
    void cancelAllPushNotifications();
    void dispatch(settings.reloadFailedSettings());
  }
  if (state === BACKGROUND) {
    dispatch(order.sendConfirmedOrder());
    dispatch(remindOfCart());
  }
};

/** Listens for app state changes and incoming links. Returns a function that unsubscribes. */
export const listenToDevice = (dispatch: Dispatch): (() => void) => {
  // The system reports changes only. A reminder or a badge may be left from the last visit.
  handleAppStateChange(dispatch, AppState.currentState);
  let menuDate = new Date();
  let checkedAt = Date.now();
  const appState = AppState.addEventListener('change', state => {
    handleAppStateChange(dispatch, state);
    if (state !== ACTIVE) return;
    if (Date.now() - checkedAt > RECHECK_MS) {
      void dispatch(delivery.getCurrentLocation());
      void dispatch(delivery.updateStorePayments()).then(response => {
        if (response?.ok) checkedAt = Date.now();
      });
    }
    // By the next day, the menu and its prices have changed.
    if (!hasScheduleClearCart(menuDate)) return;
    void dispatch(order.reloadMenuAndValidateCart());
    // Whoever has no connection yet gets them at their next return.
    void dispatch(menu.getBanners()).then(({ok}) => {
      if (ok) menuDate = new Date();
    });
  });
  const stopLinks = onLink(url => void tryStep(() => resolveHandledOpenURL(dispatch, url)));
  return () => {
    stopLinks();
    appState.remove();
  };
};
