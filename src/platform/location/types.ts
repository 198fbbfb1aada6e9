import {isIos} from '@/config/device';

export interface Position {
  latitude: number;
  longitude: number;
}

export const currentPositionConfig = {enableHighAccuracy: isIos, timeout: 20000};
