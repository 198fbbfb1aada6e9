import {strings} from '@/config/texts/app';
import type {Prediction} from '@/platform/places';

export interface PredefinedPlace {
  description: string;
  isPredefinedCurrentLocation: true;
}

export type Row = Prediction | PredefinedPlace;

export const ROW_HEIGHT = 44;

export const getPredefinedPlaces = (): PredefinedPlace[] => [
  {description: strings.USE_CURRENT_LOCATION(), isPredefinedCurrentLocation: true},
];

export const isCurrentLocation = (row: Row): row is PredefinedPlace => 'isPredefinedCurrentLocation' in row;
