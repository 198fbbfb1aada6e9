import {PERMISSION_STATUS} from '@/utils/permissionsUtils';

import {askFor, type Permission, safeRequest} from '../permissions';

import {getPermission, readPosition, requestPermission} from './device';
import type {Position} from './types';

export type {Position} from './types';

const {AUTHORIZED} = PERMISSION_STATUS;

const permission: Permission = {name: 'GEOLOCATION', getPermission, requestPermission};

/** Customers can share only the area that they are in, and its middle may be kilometres away. */
const AREA_METRES = 1000;

const ignore = () => undefined;

/** Runs the callback if the location may be read. Never asks. */
export const checkLocationPermission = async <Result>(onGranted: () => Result) =>
  (await getPermission().catch(ignore)) === AUTHORIZED ? onGranted() : undefined;

export const requestLocationPermission = <Result>(onGranted: () => Result) => askFor(permission, onGranted);

export const safeLocationRequest = <Result>(onGranted: () => Result) => safeRequest(permission, onGranted);

/** Null when the device gets no fix in time. It needs the permission. */
export const getCurrentPosition = async ({isSilent = false} = {}): Promise<Position | null> => {
  const fix = await readPosition(isSilent).catch(ignore);
  if (!fix || (isSilent && Number(fix.accuracy) > AREA_METRES)) return null;
  return {latitude: fix.latitude, longitude: fix.longitude};
};

/** Where the device is, if the customer has allowed the app to know. It never asks; null when it isn't known. */
export const getKnownPosition = async (): Promise<Position | null> =>
  (await checkLocationPermission(() => getCurrentPosition({isSilent: true}))) ?? null;
