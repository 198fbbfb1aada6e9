import {isIos} from '@/config/device';
import {strings} from '@/config/texts/app';
import api from '@/platform/api';
import {cancelNotifications, cancelScheduledNotifications, scheduleNotification, setBadge} from '@/platform/push';
import {storage} from '@/platform/storage';

const KEY = '@Push:token';
const LEAVE_CART_DELAY = 900000;

/** This device's push token. It survives a logout. */
export const getDeviceId = () => storage.get<string>(KEY);
export const setDeviceId = (token: string) => storage.set(KEY, token);

export const updateDeviceToken = (token: string | null) =>
  api.put('/users/add_device_token', {device_type: isIos ? 'ios' : 'android', device_token: token});

export const deleteDeviceToken = (token: string | null) => api.put('/users/delete_device_token', {device_token: token});

export const cancelAllPushNotifications = () => cancelNotifications();

/** Reminds a customer who left with something in the cart. */
export const scheduleLeaveCartWarning = () =>
  scheduleNotification(strings.LEAVE_CART_WARNING(), new Date(Date.now() + LEAVE_CART_DELAY));

export const cancelLeaveCartWarning = () => cancelScheduledNotifications();

export const setApplicationIconBadgeNumber = async (count: number) => isIos && setBadge(count);
