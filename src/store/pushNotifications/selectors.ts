import type {Notification} from './types';

/** Whether the customer opened the app to track an order. */
export const hasTrackingNotification = (opened: readonly Notification[]): boolean =>
  opened.some(({type}) => type === 'tracking');
