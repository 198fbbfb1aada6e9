import {Camera} from 'expo-camera';

import type {PermissionStatus} from '@/utils/permissionsUtils';

import {toStatus} from '../permissions/phone';

export const getPermission = async (): Promise<PermissionStatus> => toStatus(await Camera.getCameraPermissionsAsync());

export const requestPermission = async (): Promise<PermissionStatus> =>
  toStatus(await Camera.requestCameraPermissionsAsync());
