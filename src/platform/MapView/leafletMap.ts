import L from 'leaflet';

interface Options extends L.MapOptions {
  tilesUrl: string;
  labels: Record<'zoomIn' | 'zoomOut', string>;
  /** Called whenever the map is laid out with a size. */
  onLayout?: () => void;
}

/** Further out, the tiles of this level are scaled down. */
const MIN_TILE_ZOOM = 13;

/** A map with tiles and zoom buttons that follows the size of its container. */
export const createLeafletMap = (container: HTMLElement, {tilesUrl, labels, onLayout, ...options}: Options) => {
  const map = L.map(container, {attributionControl: false, boxZoom: false, zoomControl: false, ...options});
  L.tileLayer(tilesUrl, {minNativeZoom: MIN_TILE_ZOOM}).addTo(map);
  L.control.zoom({position: 'bottomright', zoomInTitle: labels.zoomIn, zoomOutTitle: labels.zoomOut}).addTo(map);

  // Leaflet only follows the window's size. A covered screen has no size at all.
  const observer = new ResizeObserver(() => {
    if (!container.clientWidth) return;
    map.invalidateSize();
    onLayout?.();
  });
  observer.observe(container);

  const remove = () => {
    observer.disconnect();
    // Leaflet leaves the timers of a pending and of a running zoom behind, which would throw once the map is gone.
    clearTimeout((map.scrollWheelZoom as L.Handler & {_timer?: number})._timer);
    Object.assign(map, {_animatingZoom: false}).remove();
  };

  return {map, remove};
};
