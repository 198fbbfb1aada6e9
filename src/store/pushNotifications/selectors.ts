import {createSelector} from 'reselect';

import {buildValue} from '@/config/build';
import {isUnderUrl} from '@/utils/urls';

import type {RootState} from '../types';

import {type Notification, PUSH_NOTIFICATION_TYPES} from './types';

/** Whether the customer has opened it. */
export const hasUserInteraction = ({userInteraction, data}: Notification): boolean =>
  Boolean(userInteraction || data?.userInteraction);

/** Whether the customer opened the app to track an order. */
export const hasTrackingNotification = (opened: readonly Notification[]): boolean =>
  opened.some(({type}) => type === PUSH_NOTIFICATION_TYPES.TRACKING);

/** On Android any app can start ours with what looks like an opened notification, and the survey shows no address bar. */
const isSurvey = (url: unknown): url is string =>
  typeof url === 'string' &&
  url.includes(PUSH_NOTIFICATION_TYPES.NPS) &&
  buildValue('SURVEY_URLS')
    .split(',')
    .some(base => isUnderUrl(url, base));

/** The notification opened last if it invites to a survey, with the survey's `url`; otherwise an empty object. */
export const npsNotificationSelector = createSelector(
  [({pushNotifications}: RootState) => pushNotifications.readNotifications],
  (opened): Partial<Notification> => {
    const last = opened.at(-1);
    const url = last?.url || last?.data?.url || last?.data?.aps?.url;
    return isSurvey(url) ? {...last, url} : {};
  },
);
