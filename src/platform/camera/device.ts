import {PERMISSION_STATUS, type PermissionStatus} from '@/utils/permissionsUtils';

import {queryPermission} from '../permissions/browser';

import {closeCamera, openCamera} from './stream';

const {AUTHORIZED, RESTRICTED} = PERMISSION_STATUS;

export const getPermission = (): Promise<PermissionStatus> => queryPermission('camera');

/** A browser only asks when the camera is opened. A missing or busy camera is left for the scanner to report. */
export const requestPermission = (): Promise<PermissionStatus> =>
  openCamera()
    .then(closeCamera)
    .then(
      () => AUTHORIZED,
      (error: Error) => (error.name === 'NotAllowedError' ? RESTRICTED : AUTHORIZED),
    );
