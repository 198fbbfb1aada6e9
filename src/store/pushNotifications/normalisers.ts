import {isIos} from '@/config/device';
import {isRecord} from '@/utils/records';

import type {Notification} from './types';

/** A text sent through Apple's sandbox arrives in a JSON string. Whatever can't be read stays as it came. */
const unwrap = (value: unknown, name: 'alert' | 'message'): unknown => {
  const wrapped = isRecord(value) && value.APNS_SANDBOX;
  if (!wrapped) return value;
  try {
    return JSON.parse(String(wrapped)).aps[name];
  } catch {
    return value;
  }
};

/** The notification in one shape for both systems; null if it isn't one. */
export const normalizeNotification = (raw: unknown): Notification | null => {
  if (!isRecord(raw)) return null;
  const {alert, message, data} = raw;
  return {
    ...raw,
    alert: unwrap(alert, 'alert'),
    message: unwrap(message, 'message'),
    ...(isIos && isRecord(data) && isRecord(data.aps) && {data: {...data, ...data.aps}}),
  } as Notification;
};
