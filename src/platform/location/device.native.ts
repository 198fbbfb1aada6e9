import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  type PermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import {Linking} from 'react-native';

import {isAndroid} from '@/config/device';
import {PERMISSION_STATUS, type PermissionStatus} from '@/utils/permissionsUtils';
import {LATE, within} from '@/utils/within';

import {currentPositionConfig, type Position} from './types';

const {AUTHORIZED, DENIED, RESTRICTED, UNDETERMINED} = PERMISSION_STATUS;

// The library reports a location that iOS restricts as denied too.
const toStatus = ({granted, status, canAskAgain}: PermissionResponse): PermissionStatus => {
  if (granted) return AUTHORIZED;
  if (status !== 'denied') return UNDETERMINED;
  return isAndroid && !canAskAgain ? RESTRICTED : DENIED;
};

export const getPermission = async (): Promise<PermissionStatus> => toStatus(await getForegroundPermissionsAsync());

export const requestPermission = async (): Promise<PermissionStatus> =>
  toStatus(await requestForegroundPermissionsAsync());

/** When the location is switched off, Android offers to switch it on unless `isSilent`. */
export const readPosition = async (isSilent: boolean): Promise<Position | null> => {
  const {enableHighAccuracy, timeout} = currentPositionConfig;
  const accuracy = enableHighAccuracy ? Accuracy.High : Accuracy.Balanced;
  const reading = await within(timeout, () =>
    getCurrentPositionAsync({accuracy, mayShowUserSettingsDialog: !isSilent}),
  );
  return reading === LATE ? null : reading.coords;
};

export const openSettings: (() => void) | null = () => void Linking.openSettings().catch(() => undefined);
