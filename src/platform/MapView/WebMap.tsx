import L from 'leaflet';
import {useEffect, useEffectEvent, useRef} from 'react';

import MovablePin from '@drawings/pin-movable.svg';
import Pin from '@drawings/pin.svg';

import {createLeafletMap} from './leafletMap';
import {mapTooltipProps, type MapViewProps} from './types';
import {FILL, WEB_MAP_STYLES} from './webMapStyles';

interface Props extends MapViewProps {
  tilesUrl: string;
}

const ZOOM = 16;
const PIN_SIZE = 44;

const KEY_STEP = 12;
const ARROWS: Partial<Record<string, L.PointTuple>> = {
  ArrowLeft: [-KEY_STEP, 0],
  ArrowRight: [KEY_STEP, 0],
  ArrowUp: [0, -KEY_STEP],
  ArrowDown: [0, KEY_STEP],
};
const DROP_AFTER_MS = 700;

/** The arrow keys move the pin. It drops after a pause, or when the focus leaves it. Returns the clean-up. */
const moveByKeys = (map: L.Map, marker: L.Marker, element: HTMLElement) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const drop = () => {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    marker.fire('dragend');
  };
  element.onblur = drop;
  element.onkeydown = event => {
    const step = ARROWS[event.key];
    if (!step) return;
    event.preventDefault();
    event.stopPropagation();
    if (timer === undefined) marker.fire('dragstart');
    marker.setLatLng(map.unproject(map.project(marker.getLatLng()).add(step)));
    map.panInside(marker.getLatLng(), {padding: [PIN_SIZE, PIN_SIZE]});
    clearTimeout(timer);
    timer = setTimeout(drop, DROP_AFTER_MS);
  };
  return () => {
    clearTimeout(timer);
    timer = undefined;
  };
};

/** The browser's map. Phones without a native one render it in a web view. */
export default function WebMap({region, recentreCount, coordinate, draggable, onDragEnd, labels, tilesUrl}: Props) {
  const host = useRef<HTMLDivElement>(null);
  const pin = useRef<HTMLDivElement>(null);
  const shown = useRef<{map: L.Map; marker: L.Marker}>(null);
  // The response to an earlier drop must not pull the pin out of the customer's hand.
  const isHeld = useRef(false);

  const reportDrop = useEffectEvent(({lat, lng}: L.LatLng) => onDragEnd({latitude: lat, longitude: lng}));

  const createMap = useEffectEvent((container: HTMLElement, html: HTMLElement) => {
    const {map, remove} = createLeafletMap(container, {
      center: [region.latitude, region.longitude],
      zoom: ZOOM,
      minZoom: 13,
      tilesUrl,
      labels,
    });

    const icon = draggable
      ? L.divIcon({html, iconSize: [mapTooltipProps.width, mapTooltipProps.height]})
      : L.divIcon({html, iconSize: [PIN_SIZE, PIN_SIZE], iconAnchor: [PIN_SIZE / 2, PIN_SIZE]});
    const options = {icon, draggable, keyboard: draggable, interactive: draggable, autoPanOnFocus: false};
    const marker = L.marker([coordinate.latitude, coordinate.longitude], options).addTo(map);
    marker.on('dragstart', () => (isHeld.current = true));
    marker.on('dragend', () => {
      isHeld.current = false;
      reportDrop(marker.getLatLng().wrap());
    });

    const element = marker.getElement()!;
    element.setAttribute('aria-label', labels.pin);
    // Screen readers pass the arrow keys on to an application.
    element.setAttribute('role', draggable ? 'application' : 'img');
    const stopKeys = moveByKeys(map, marker, element);

    shown.current = {map, marker};
    return () => {
      stopKeys();
      remove();
    };
  });

  useEffect(() => createMap(host.current!, pin.current!), []);

  useEffect(() => {
    if (!isHeld.current) shown.current?.map.panTo([region.latitude, region.longitude]);
  }, [region.latitude, region.longitude, recentreCount]);

  useEffect(() => {
    if (!isHeld.current) shown.current?.marker.setLatLng([coordinate.latitude, coordinate.longitude]);
  }, [coordinate.latitude, coordinate.longitude]);

  return (
    <>
      <style>{WEB_MAP_STYLES}</style>
      <div aria-label={labels.map} ref={host} role="region" style={FILL} />
      {/* Leaflet moves the pin from here into its marker. */}
      <div hidden>
        <div ref={pin}>{draggable ? <MovablePin {...mapTooltipProps} /> : <Pin size={PIN_SIZE} />}</div>
      </div>
    </>
  );
}
