import type {Region} from '@/platform/MapView/types';
import type {Position} from '@/platform/location';
import {formatLocation, type Point} from '@/utils/maps';

/** In degrees. */
const MARGIN = 0.002;

/** Null unless both coordinates are known. A zero stands for an unknown one. */
export const toPosition = (point?: Point | null): Position | null => {
  const {coordinate} = formatLocation(point ?? {});
  return coordinate.latitude && coordinate.longitude ? coordinate : null;
};

/** A region centred on the courier that includes every known place. */
export const getTrackingRegion = (courier: Position, places: (Position | null)[]): Region => {
  const span = (axis: keyof Position) =>
    2 * Math.max(0, ...places.map(place => (place ? Math.abs(place[axis] - courier[axis]) : 0))) + MARGIN;
  return {...courier, latitudeDelta: span('latitude'), longitudeDelta: span('longitude')};
};
