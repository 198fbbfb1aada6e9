import {applicationId, nativeApplicationVersion} from 'expo-application';
import {modelName} from 'expo-device';
import {Dimensions, Platform, StatusBar} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';

import type {DeviceInfo} from './deviceInfo.types';

/** Phones have no wider window. */
export const MAX_WINDOW_WIDTH = Infinity;

const PLAIN_STATUS_BAR_HEIGHT = 24;

const {width, height} = Dimensions.get('window');

export const deviceInfo: DeviceInfo = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  apiLevel: Platform.OS === 'android' ? Platform.Version : 0,
  model: modelName ?? '',
  // Infer a notch from the status bar, which is taller beside one.
  hasNotch: (initialWindowMetrics?.insets.top ?? 0) > PLAIN_STATUS_BAR_HEIGHT,
  statusBarHeight: StatusBar.currentHeight ?? 0,
  width,
  height,
  version: nativeApplicationVersion ?? '',
  applicationId: applicationId ?? '',
};
