import {isIos} from '@/config/device';
import {strings} from '@/config/texts/app';
import {showSystemAlert} from '@/platform/alert';
import {isAppActive, showNotification} from '@/platform/push';

import {redirectToEspecificTab} from '../auth/userFlowHelpers';
import {isOrderingSelector} from '../order/selectors';
import {orderStatus} from '../order/status';
import type {Thunk} from '../types';

import {actions} from './actions';
import {normalizeNotification} from './normalisers';
import {hasUserInteraction} from './selectors';
import {cancelAllPushNotifications, setApplicationIconBadgeNumber} from './service';
import {type Notification, PUSH_NOTIFICATION_TYPES} from './types';

/** Opens the menu, except while an order or its payment would be lost. A marketing message may have come with a link. */
const openMenu = (): Thunk => (dispatch, getState) => {
  const state = getState();
  if (!isOrderingSelector(state)) redirectToEspecificTab(dispatch, 'Menu', {queryParams: state.auth.deepLinkParams});
};

const trackingOrder =
  (id?: string): Thunk =>
  (dispatch, getState, {order}) => {
    const {auth, pushNotifications} = getState();
    if (!auth.currentUser) return;
    void dispatch(order.getActiveOrders());
    const received = pushNotifications.unreadNotifications.find(notification => notification.id === id);
    if (received?.status === orderStatus.PICKUP) void dispatch(order.getPastOrders());
    dispatch(openMenu());
  };

const leaveCartWarning = (): Thunk => (dispatch, getState) => {
  if (getState().auth.currentUser) dispatch(openMenu());
};

/** What happens when the customer opens the notification. */
const getPushNotificationHandler = (type?: string, id?: string): Thunk => {
  if (type === PUSH_NOTIFICATION_TYPES.TRACKING) return trackingOrder(id);
  if (!type) return leaveCartWarning();
  console.warn(`Push notification with type ${type} is not being handled`);
  return () => {};
};

/** Asks an iPhone's customer whether to open the notification. Resolves to true if they agree. */
const displayPushNotificationPrompt = (title: string): Promise<true | undefined> =>
  new Promise(resolve => {
    showSystemAlert({
      title,
      buttons: [
        {text: strings.OPEN(), onPress: () => resolve(true)},
        {text: strings.CLOSE(), onPress: () => resolve(undefined), isCancel: true},
      ],
    });
  });

/** Shows a notification that arrived while the app was running, which the system leaves to the app. */
const sendPushNotificationToDevices =
  ({id, title, message, data}: Notification, type: string | undefined, handler: Thunk): Thunk<Promise<void>> =>
  async dispatch => {
    if (typeof message !== 'string' || !message) return;
    if (!isIos) await showNotification({id, title, message, data: data ?? undefined});
    else if (!isAppActive() || type === PUSH_NOTIFICATION_TYPES.MARKETING) {
      if (await displayPushNotificationPrompt(message)) dispatch(handler);
    }
  };

const notificationReceived =
  (notification: Notification): Thunk =>
  (dispatch, getState, {dialog, order}) => {
    const {type, id} = (isIos ? notification.data : notification) ?? {};
    const handler = getPushNotificationHandler(type, id);
    if (hasUserInteraction(notification)) {
      // The dialog of an order on its way is the only place to undo it.
      if (!isOrderingSelector(getState())) dispatch(dialog.closeDialog());
      void cancelAllPushNotifications();
      dispatch(handler);
    } else {
      void dispatch(sendPushNotificationToDevices(notification, type, handler));
      if (type === PUSH_NOTIFICATION_TYPES.TRACKING) {
        if (notification.status === orderStatus.PICKUP) void dispatch(order.updatePastOrders());
        void dispatch(order.getActiveOrders({silent: true}));
      }
    }
    dispatch({type: actions.NOTIFICATION_RECEIVED, payload: {notification}});
  };

/** Handles whatever the push service hands over. */
export const handleNotification =
  (raw: unknown): Thunk =>
  dispatch => {
    const notification = normalizeNotification(raw);
    if (!notification) return;
    dispatch(notificationReceived(notification));
    const total = parseInt(String(notification.total_notifications), 10);
    if (!notification.userInteraction && !Number.isNaN(total)) void setApplicationIconBadgeNumber(total);
  };
