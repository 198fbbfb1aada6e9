import {PERMISSION_STATUS, type PermissionStatus} from '@/utils/permissionsUtils';

const {AUTHORIZED, RESTRICTED, UNDETERMINED} = PERMISSION_STATUS;

// A browser that has been told no doesn't ask again.
const STATUSES = {granted: AUTHORIZED, denied: RESTRICTED, prompt: UNDETERMINED};

/** Some browsers can't tell without asking. */
export const queryPermission = async (name: 'camera' | 'geolocation'): Promise<PermissionStatus> => {
  const permission = await navigator.permissions?.query({name}).catch(() => undefined);
  return STATUSES[permission?.state ?? 'prompt'];
};
