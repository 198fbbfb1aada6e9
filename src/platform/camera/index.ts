import {safeRequest} from '../permissions';

import {getPermission, requestPermission} from './device';

/** Runs the callback once the camera may be used. */
export const safeCameraRequest = <Result>(onGranted: () => Result) =>
  safeRequest({name: 'CAMERA', getPermission, requestPermission}, onGranted);
