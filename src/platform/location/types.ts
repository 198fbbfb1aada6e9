import {isIos} from '@/config/device';

export interface Position {
  latitude: number;
  longitude: number;
}

export interface Fix extends Position {
  /** How many metres it may be off. */
  accuracy: number | null;
}

export const currentPositionConfig = {enableHighAccuracy: isIos, timeout: 20000};
