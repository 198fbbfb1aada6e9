import type {PermissionResponse} from 'expo';

import {isAndroid} from '@/config/device';
import {PERMISSION_STATUS, type PermissionStatus} from '@/utils/permissionsUtils';

const {AUTHORIZED, DENIED, RESTRICTED, UNDETERMINED} = PERMISSION_STATUS;

/** Expo reports a permission that iOS restricts as denied too. */
export const toStatus = ({granted, status, canAskAgain}: PermissionResponse): PermissionStatus => {
  if (granted) return AUTHORIZED;
  if (status !== 'denied') return UNDETERMINED;
  return isAndroid && !canAskAgain ? RESTRICTED : DENIED;
};
