import {PERMISSION_STATUS, type PermissionStatus} from '@/utils/permissionsUtils';

import {queryPermission} from '../permissions/browser';

import {currentPositionConfig, type Fix} from './types';

const {AUTHORIZED, RESTRICTED} = PERMISSION_STATUS;

const locate = () =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, currentPositionConfig),
  );

export const getPermission = (): Promise<PermissionStatus> => queryPermission('geolocation');

/** A browser only asks when the position is read. */
export const requestPermission = (): Promise<PermissionStatus> =>
  locate().then(
    () => AUTHORIZED,
    (error: GeolocationPositionError) => (error.code === error.PERMISSION_DENIED ? RESTRICTED : AUTHORIZED),
  );

export const readPosition = async (_isSilent: boolean): Promise<Fix | null> => (await locate()).coords;
