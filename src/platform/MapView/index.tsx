import {buildValue} from '@/config/build';

import WebMap from './WebMap';
import type {MapViewProps} from './types';

/** A map with one pin. It fills its parent. */
const MapView = (props: MapViewProps) => <WebMap {...props} tilesUrl={buildValue('MAP_TILES_URL')} />;

export default MapView;
