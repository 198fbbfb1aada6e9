import * as Notifications from 'expo-notifications';
import {AppState} from 'react-native';

import {ACTIVE, BACKGROUND, isAndroid, isIos} from '@/config/device';

import type {LocalNotification, PushListeners} from './push.types';

type Received = Notifications.Notification;

/** The library's name for a notification that Android shows by itself, because the app wasn't open. */
const SHOWN_BY_ANDROID = 'expo-notifications://';

/** The customer may have refused notifications, and not every phone has a push service. Neither is a fault. */
const tryTo = async (work: () => Promise<unknown>): Promise<void> => {
  await work().catch(() => {});
};

const getPush = ({request: {trigger}}: Received) =>
  trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;

/** What the server sent. On iOS the content's `data` holds only a part of it. */
const getPayload = (notification: Received): Record<string, unknown> => {
  const push = getPush(notification);
  return push?.payload ?? push?.remoteMessage?.data ?? notification.request.content.data ?? {};
};

const toRecord = (notification: Received, userInteraction: boolean) => {
  const {identifier: id, content} = notification.request;
  const data: Record<string, unknown> = {id, ...getPayload(notification)};
  return {...data, title: content.title ?? undefined, message: content.body ?? data.message, userInteraction, data};
};

const register = async () => {
  // Android asks separately, in `requestNotificationPermission`.
  if (isIos) await tryTo(Notifications.requestPermissionsAsync);
  // The token arrives as an event, like each later one.
  await tryTo(Notifications.getDevicePushTokenAsync);
};

export const listenToPush = ({onToken, onNotification}: PushListeners): (() => void) => {
  // By default nothing shows while the app is in front. The store decides about pushes, and shows them as the app's own.
  Notifications.setNotificationHandler({
    handleNotification: async notification => {
      const isOwn = !getPush(notification);
      return {shouldShowBanner: isOwn, shouldShowList: isOwn, shouldPlaySound: isOwn, shouldSetBadge: false};
    },
  });

  const open = ({notification}: Notifications.NotificationResponse) => {
    // The library keeps it for the next start of the app's JavaScript otherwise.
    Notifications.clearLastNotificationResponse();
    onNotification(toRecord(notification, true));
  };
  const subscriptions = [
    Notifications.addPushTokenListener(({data}) => onToken(String(data))),
    Notifications.addNotificationReceivedListener(notification => {
      // On Android the app's own notifications are reported as received too.
      if (getPush(notification)) onNotification(toRecord(notification, false));
    }),
    Notifications.addNotificationResponseReceivedListener(open),
  ];
  const launching = Notifications.getLastNotificationResponse();
  if (launching) open(launching);

  void register();
  return () => subscriptions.forEach(subscription => subscription.remove());
};

export const requestNotificationPermission = async (): Promise<void> => {
  if (isAndroid) await tryTo(Notifications.requestPermissionsAsync);
};

export const isAppActive = () => AppState.currentState === ACTIVE;

export const isAppInBackground = () => AppState.currentState === BACKGROUND;

export const showNotification = ({id, title, message, data}: LocalNotification) =>
  tryTo(() =>
    Notifications.scheduleNotificationAsync({identifier: id, content: {title, body: message, data}, trigger: null}),
  );

export const scheduleNotification = (message: string, date: Date) =>
  tryTo(() =>
    Notifications.scheduleNotificationAsync({
      content: {body: message},
      trigger: {type: Notifications.SchedulableTriggerInputTypes.DATE, date},
    }),
  );

export const cancelScheduledNotifications = () => tryTo(Notifications.cancelAllScheduledNotificationsAsync);

export const cancelNotifications = () =>
  tryTo(async () => {
    await cancelScheduledNotifications();
    const shown = await Notifications.getPresentedNotificationsAsync();
    const own = shown.filter(
      notification => !getPush(notification) && !notification.request.identifier.startsWith(SHOWN_BY_ANDROID),
    );
    await Promise.all(own.map(({request}) => Notifications.dismissNotificationAsync(request.identifier)));
  });

export const setBadge = (count: number) => tryTo(() => Notifications.setBadgeCountAsync(count));
