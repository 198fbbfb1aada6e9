import L from 'leaflet';
import {useEffect, useEffectEvent, useRef, useState} from 'react';

import type {Position} from '../location';

import {createLeafletMap} from './leafletMap';
import {TRACKING_MARKERS} from './trackingMarkers';
import type {Region, TrackingMapProps} from './types';
import {FILL, WEB_MAP_STYLES} from './webMapStyles';

interface Props extends TrackingMapProps {
  tilesUrl: string;
}

// Leaflet stacks markers by their height on the screen, in pixels.
const Z_STEP = 1000;
const FIRST_VIEW: L.FitBoundsOptions = {animate: false, maxZoom: 17, padding: [16, 16]};

const toBounds = ({latitude, longitude, latitudeDelta, longitudeDelta}: Region): L.LatLngBoundsLiteral => [
  [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
  [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
];

type MarkerProps = Omit<(typeof TRACKING_MARKERS)[number], 'name'> & Position & {map: L.Map; label: string};

const Marker = ({map, Image, size, zIndex, label, latitude, longitude}: MarkerProps) => {
  const image = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const icon = L.divIcon({html: image.current!, iconSize: [size, size]});
    const options = {icon, interactive: false, keyboard: false, zIndexOffset: zIndex * Z_STEP};
    const marker = L.marker([latitude, longitude], options).addTo(map);
    return () => void marker.remove();
  }, [map, size, zIndex, latitude, longitude]);

  // Leaflet moves the image from here into its marker.
  return (
    <div hidden>
      <div aria-label={label} ref={image} role="img">
        <Image size={size} />
      </div>
    </div>
  );
};

/** The browser's map of a delivery. Phones without a native one render it in a web view. */
export default function WebTrackingMap({initialRegion, positions, labels, tilesUrl}: Props) {
  const host = useRef<HTMLDivElement>(null);
  const [framedMap, setFramedMap] = useState<L.Map>();

  const createMap = useEffectEvent((container: HTMLElement) => {
    let isFramed = false;
    // The zoom that fits depends on the map's size, which it lacks while its tab is hidden.
    const onLayout = () => {
      if (!isFramed) setFramedMap(map.fitBounds(toBounds(initialRegion), FIRST_VIEW));
      isFramed = true;
    };
    // The wheel scrolls the list around the map.
    const {map, remove} = createLeafletMap(container, {
      minZoom: 11,
      scrollWheelZoom: false,
      tilesUrl,
      labels,
      onLayout,
    });
    return remove;
  });

  useEffect(() => createMap(host.current!), []);

  return (
    <>
      <style>{WEB_MAP_STYLES}</style>
      <div aria-label={labels.map} ref={host} role="region" style={FILL} />
      {TRACKING_MARKERS.map(({name, ...look}) => {
        const position = positions[name];
        return (
          framedMap && position && <Marker key={name} {...look} {...position} label={labels[name]} map={framedMap} />
        );
      })}
    </>
  );
}
