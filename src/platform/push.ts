import type {LocalNotification, PushListeners} from './push.types';

const nothing = async (): Promise<void> => {};

/** Like a phone, keeps what arrives before the app listens. */
const early: unknown[] = [];
const keep = (notification: unknown) => void early.push(notification);
let handle: PushListeners['onNotification'] = keep;

// A browser gets no notifications, but a test passes one as a "push" event with the notification in `detail`.
globalThis.addEventListener?.('push', event => handle((event as unknown as CustomEvent).detail));

export const listenToPush = ({onNotification}: PushListeners): (() => void) => {
  handle = onNotification;
  early.splice(0).forEach(onNotification);
  return () => void (handle = keep);
};

/** Asks for the permission where the system requires it before the first notification: on Android 13 and later. */
export const requestNotificationPermission = nothing;

/** Whether the customer has the app in front of them. */
export const isAppActive = () => true;

/** Whether the customer has left the app. An iPhone's is inactive while a call or the control centre covers it. */
export const isAppInBackground = () => false;

/** Shows a notification at once. */
export const showNotification: (notification: LocalNotification) => Promise<void> = nothing;

/** Schedules a notification, which is shown whether or not the app is open. */
export const scheduleNotification: (message: string, moment: Date) => Promise<void> = nothing;

/** Cancels the scheduled notifications that haven't been shown yet. */
export const cancelScheduledNotifications = nothing;

/** Cancels the app's own notifications, shown or scheduled. Those of the push service stay. */
export const cancelNotifications = nothing;

/** Sets the badge on the app's icon; 0 removes it. */
export const setBadge: (count: number) => Promise<void> = nothing;
