import {createSelector} from 'reselect';

import type {RootState} from '../types';

import type {Notification} from './types';

/** Whether the customer opened the app to track an order. */
export const hasTrackingNotification = (opened: readonly Notification[]): boolean =>
  opened.some(({type}) => type === 'tracking');

/** The notification opened last if it invites to a survey, with the survey's `url`; otherwise an empty object. */
export const npsNotificationSelector = createSelector(
  [({pushNotifications}: RootState) => pushNotifications.readNotifications],
  (opened): Partial<Notification> => {
    const last = opened.at(-1);
    const url = last?.url || last?.data?.url || last?.data?.aps?.url;
    return typeof url === 'string' && url.includes('nps') ? {...last, url} : {};
  },
);
