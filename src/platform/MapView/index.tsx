import {buildValue} from '@/config/build';

import WebMap from './WebMap';
import WebTrackingMap from './WebTrackingMap';
import type {MapViewProps, TrackingMapProps} from './types';

/** A map with one pin. It fills its parent. */
const MapView = (props: MapViewProps) => <WebMap {...props} tilesUrl={buildValue('MAP_TILES_URL')} />;

/** A map of a delivery. It fills its parent. */
export const TrackingMap = (props: TrackingMapProps) => (
  <WebTrackingMap {...props} tilesUrl={buildValue('MAP_TILES_URL')} />
);

export default MapView;
