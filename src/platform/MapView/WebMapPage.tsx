'use dom';

import type {DOMProps} from 'expo/dom';

import WebMap from './WebMap';
import WebTrackingMap from './WebTrackingMap';
import type {MapViewProps, TrackingMapProps} from './types';

type Props = (MapViewProps | TrackingMapProps) & {tilesUrl: string; dom: DOMProps};

/** Both web maps, for phones. A second 'use dom' component would add another copy of React and Leaflet to the app. */
export default function WebMapPage(props: Props) {
  return 'positions' in props ? <WebTrackingMap {...props} /> : <WebMap {...props} />;
}
