import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

import type {PermissionStatus} from '@/utils/permissionsUtils';
import {LATE, within} from '@/utils/within';

import {toStatus} from '../permissions/phone';

import {currentPositionConfig, type Fix} from './types';

export const getPermission = async (): Promise<PermissionStatus> => toStatus(await getForegroundPermissionsAsync());

export const requestPermission = async (): Promise<PermissionStatus> =>
  toStatus(await requestForegroundPermissionsAsync());

/** When the location is switched off, Android offers to switch it on unless `isSilent`. */
export const readPosition = async (isSilent: boolean): Promise<Fix | null> => {
  const {enableHighAccuracy, timeout} = currentPositionConfig;
  const accuracy = enableHighAccuracy ? Accuracy.High : Accuracy.Balanced;
  const reading = await within(timeout, () =>
    getCurrentPositionAsync({accuracy, mayShowUserSettingsDialog: !isSilent}),
  );
  return reading === LATE ? null : reading.coords;
};
