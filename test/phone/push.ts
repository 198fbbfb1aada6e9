import type {Notification} from 'expo-notifications';
import {Platform} from 'react-native';

import {device} from './device';

type Library = typeof import('expo-notifications');

const isAndroid = Platform.OS === 'android';

// The library's JavaScript needs more native modules than the app uses, so all of it is replaced.
const newApp = () => ({
  onToken: new Set<Parameters<Library['addPushTokenListener']>[0]>(),
  onReceived: new Set<Parameters<Library['addNotificationReceivedListener']>[0]>(),
  onOpened: new Set<Parameters<Library['addNotificationResponseReceivedListener']>[0]>(),
  handler: null as Parameters<Library['setNotificationHandler']>[0],
});

/** What the running app has told the library. */
let app = newApp();

const subscribe = <Listener>(listeners: Set<Listener>, listener: Listener) => {
  listeners.add(listener);
  return {remove: () => void listeners.delete(listener)};
};

const create = (id: string, content: object, trigger: object | null) =>
  ({date: Date.now(), request: {identifier: id, content, trigger}}) as Notification;

/** A push message as the library reports it on this platform. */
export const createPush = (payload: Record<string, string>, body: string | null = null, id = 'push-1') => {
  const trigger = isAndroid ? {type: 'push', remoteMessage: {data: payload}} : {type: 'push', payload};
  return create(id, {body, data: isAndroid ? payload : null}, trigger);
};

/** A notification arrives while the app is open, which decides whether it shows. Without a handler none does. */
export const receiveNotification = async (notification: Notification) => {
  app.onReceived.forEach(listener => listener(notification));
  const behavior = await app.handler?.handleNotification(notification);
  if (behavior?.shouldShowBanner) device.push.shown.push(notification);
};

/** The customer opens a notification, which starts the app if it isn't running. */
export const openNotification = (notification: Notification) => {
  const response = {actionIdentifier: 'expo.modules.notifications.actions.DEFAULT', notification};
  device.push.opened = response;
  app.onOpened.forEach(listener => listener(response));
};

const createLibrary = () => {
  app = newApp();
  return {
    SchedulableTriggerInputTypes: {DATE: 'date'},
    setNotificationHandler: handler => void (app.handler = handler),
    addPushTokenListener: listener => subscribe(app.onToken, listener),
    addNotificationReceivedListener: listener => subscribe(app.onReceived, listener),
    addNotificationResponseReceivedListener: listener => subscribe(app.onOpened, listener),
    getLastNotificationResponse: () => device.push.opened,
    clearLastNotificationResponse: () => void (device.push.opened = null),
    getDevicePushTokenAsync: async () => {
      const {token: data} = device.push;
      if (!data) throw new Error('Unable to get Firebase Messaging instance');
      const token = {type: Platform.OS, data} as Awaited<ReturnType<Library['getDevicePushTokenAsync']>>;
      app.onToken.forEach(listener => listener(token));
      return token;
    },
    requestPermissionsAsync: async () => {
      device.push.permission = await device.push.choice;
      return {status: device.push.permission} as Awaited<ReturnType<Library['requestPermissionsAsync']>>;
    },
    scheduleNotificationAsync: async ({identifier = 'local', content, trigger}) => {
      const notification = create(identifier, {data: isAndroid ? null : {}, ...content}, trigger as object | null);
      if (trigger) device.push.scheduled.push(notification);
      else await receiveNotification(notification);
      return identifier;
    },
    cancelAllScheduledNotificationsAsync: async () => void (device.push.scheduled = []),
    getPresentedNotificationsAsync: async () => device.push.shown,
    dismissNotificationAsync: async id => {
      device.push.shown = device.push.shown.filter(({request}) => request.identifier !== id);
    },
    setBadgeCountAsync: async count => {
      device.push.badge = count;
      return true;
    },
  } satisfies {[Name in keyof Library]?: Name extends `${string}Types` ? object : Library[Name]};
};

jest.doMock('expo-notifications', createLibrary);
