import {buildValue} from './build';
import type {DeviceInfo} from './deviceInfo.types';

/** In a wide window the app is a column of this width. */
export const MAX_WINDOW_WIDTH = 430;

const page = typeof document === 'undefined' ? undefined : document.documentElement;

/** Code that only distinguishes iOS and Android treats a browser as a recent Android phone. */
export const deviceInfo: DeviceInfo = {
  os: 'android',
  apiLevel: 35,
  model: '',
  hasNotch: false,
  statusBarHeight: 0,
  width: Math.min(page?.clientWidth ?? 0, MAX_WINDOW_WIDTH),
  height: page?.clientHeight ?? 0,
  version: buildValue('PACKAGE_VERSION'),
  applicationId: '',
};
