import {PERMISSION_STATUS, type PermissionStatus} from '@/utils/permissionsUtils';

import {currentPositionConfig, type Position} from './types';

const {AUTHORIZED, DENIED, RESTRICTED, UNDETERMINED} = PERMISSION_STATUS;

// A browser that has been told no doesn't ask again.
const STATUSES = {granted: AUTHORIZED, denied: RESTRICTED, prompt: UNDETERMINED};

const locate = () =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, currentPositionConfig),
  );

export const getPermission = async (): Promise<PermissionStatus> => {
  // Older browsers can't tell without asking.
  if (!navigator.permissions) return UNDETERMINED;
  return STATUSES[(await navigator.permissions.query({name: 'geolocation'})).state];
};

/** A browser only asks when the position is read. */
export const requestPermission = (): Promise<PermissionStatus> =>
  locate().then(
    () => AUTHORIZED,
    (error: GeolocationPositionError) => (error.code === error.PERMISSION_DENIED ? DENIED : AUTHORIZED),
  );

export const readPosition = async (_isSilent: boolean): Promise<Position | null> => (await locate()).coords;

/** A page can't open the browser's settings. */
export const openSettings: (() => void) | null = null;
