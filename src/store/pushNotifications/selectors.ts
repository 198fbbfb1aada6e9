import type {Notification} from './types';

/** Whether the customer came to see where an order is. */
export const hasTrackingNotification = (opened: readonly Notification[]): boolean =>
  opened.some(({type}) => type === 'tracking');
