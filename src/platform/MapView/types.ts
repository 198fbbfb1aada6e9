import type {Position} from '../location';

export type Region = Position & {latitudeDelta: number; longitudeDelta: number};

/** Plain data and functions only: on some phones they cross into a web view. */
export interface MapViewProps {
  /** The map moves there whenever it changes; in between the customer may pan. */
  region: Region;
  /** Counts up to bring the map back to an unchanged region. */
  recentreCount: number;
  /** Of the pin. */
  coordinate: Position;
  draggable: boolean;
  onDragEnd: (position: Position) => void;
  /** Accessible names. */
  labels: Record<'map' | 'pin' | 'zoomIn' | 'zoomOut', string>;
}

/** The size of the pin that can be dragged. Its tip is in the middle, with arrows around it. */
export const mapTooltipProps = {height: 160, width: 160};

export type TrackingMarker = 'store' | 'courier' | 'destination';

export interface TrackingMapProps {
  /** The first view only: after that, the map stays where the customer leaves it. */
  initialRegion: Region;
  /** A marker without a position is left out. */
  positions: Record<TrackingMarker, Position | null>;
  /** Accessible names. */
  labels: Record<'map' | 'zoomIn' | 'zoomOut' | TrackingMarker, string>;
}
