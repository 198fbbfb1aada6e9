/**
 * Notices outside the app. No push service is built in yet, and a browser stays silent, so each of these does nothing and
 * answers that it isn't available.
 */
const notAvailable = async (): Promise<boolean> => false;

/** Takes back every notice of the app, shown or still to come. */
export const cancelNotices: () => Promise<boolean> = notAvailable;

/** Shows a notice at a later moment, whether or not the app is open. */
export const scheduleNotice: (message: string, moment: Date) => Promise<boolean> = notAvailable;

/** Shows a number on the app's icon; 0 takes it off. */
export const setBadge: (count: number) => Promise<boolean> = notAvailable;
