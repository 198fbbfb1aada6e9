/**
 * System notifications. No push service is built in yet and the browser shows none, so each of these does nothing and
 * reports that it isn't available.
 */
const notAvailable = async (): Promise<boolean> => false;

/** Cancels all of the app's notifications, shown or scheduled. */
export const cancelNotifications: () => Promise<boolean> = notAvailable;

/** Schedules a notification, which is shown whether or not the app is open. */
export const scheduleNotification: (message: string, moment: Date) => Promise<boolean> = notAvailable;

/** Sets the badge on the app's icon; 0 removes it. */
export const setBadge: (count: number) => Promise<boolean> = notAvailable;
