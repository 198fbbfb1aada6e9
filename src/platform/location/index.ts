import {isIos} from '@/config/device';
import {PERMISSION_STATUS} from '@/utils/permissionsUtils';
import {strings} from '@/utils/permissionsUtils/texts';

import {showSystemAlert} from '../alert';

import {getPermission, openSettings, readPosition, requestPermission} from './device';
import type {Position} from './types';

export type {Position} from './types';

const {AUTHORIZED, DENIED, RESTRICTED} = PERMISSION_STATUS;

const ignore = () => undefined;

const showSettingsAlert = () =>
  showSystemAlert({
    title: strings.GEOLOCATION_RESTRICTED_ALERT_TITLE(),
    message: strings.GEOLOCATION_RESTRICTED_ALERT_CONTENT(),
    buttons: openSettings
      ? [
          {text: strings.GEOLOCATION_RESTRICTED_ALERT_DENY(), isCancel: true},
          {text: strings.GEOLOCATION_RESTRICTED_ALERT_OPEN_SETTINGS(), onPress: openSettings},
        ]
      : undefined,
  });

const showBlockedAlert = () =>
  showSystemAlert({
    title: strings.GEOLOCATION_BLOCKED_ALERT_TITLE(),
    message: strings.GEOLOCATION_BLOCKED_ALERT_CONTENT(),
  });

/** Runs the callback if the location may be read. Never asks. */
export const checkLocationPermission = async <Result>(onGranted: () => Result) =>
  (await getPermission().catch(ignore)) === AUTHORIZED ? onGranted() : undefined;

/** Shows the system's prompt, and runs the callback if the customer agrees. */
export const requestLocationPermission = async <Result>(onGranted: () => Result) =>
  (await requestPermission().catch(ignore)) === AUTHORIZED ? onGranted() : undefined;

/** Runs the callback if the location may be read: asks where the system still can, and explains where it can't. */
export const safeLocationRequest = async <Result>(onGranted: () => Result) => {
  const status = await getPermission().catch(ignore);
  if (status === AUTHORIZED) return onGranted();
  if (status === RESTRICTED && isIos) showBlockedAlert();
  else if (status === (isIos ? DENIED : RESTRICTED)) showSettingsAlert();
  else if (status) return requestLocationPermission(onGranted);
  return undefined;
};

/** Null when the device gets no fix in time. It needs the permission. */
export const getCurrentPosition = async ({isSilent = false} = {}): Promise<Position | null> => {
  const position = await readPosition(isSilent).catch(ignore);
  return position ? {latitude: position.latitude, longitude: position.longitude} : null;
};

/** Where the device is, if the customer has allowed the app to know. It never asks; null when it isn't known. */
export const getKnownPosition = async (): Promise<Position | null> =>
  (await checkLocationPermission(() => getCurrentPosition({isSilent: true}))) ?? null;
