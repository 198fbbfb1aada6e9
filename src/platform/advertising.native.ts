import {getAndroidId, getIosIdForVendorAsync} from 'expo-application';
import {getAdvertisingId, getTrackingPermissionsAsync} from 'expo-tracking-transparency';

import {isIos} from '@/config/device';

import type {AdvertisingInformation} from './advertising.types';
import {afterPaint} from './afterPaint';

const getDeviceId = async () => (isIos ? getIosIdForVendorAsync() : getAndroidId());

const getTrackingPermissions = async () => (isIos ? (await getTrackingPermissionsAsync()).status : 'unavailable');

/** Null when the customer limits tracking. Fails on an Android phone without Google's services. */
export const getAdvertisingInformation = async (): Promise<AdvertisingInformation | null> => {
  // On Android the next call blocks the app until Google's services have responded.
  await new Promise<void>(afterPaint);
  const advertisingId = getAdvertisingId();
  const deviceId = await getDeviceId();
  const appTrackingTransparency = await getTrackingPermissions();
  return advertisingId ? {advertisingId, deviceId, platform: isIos ? 'ios' : 'android', appTrackingTransparency} : null;
};
