import type {Position} from '../location';

/** Plain data and functions only: on some phones they cross into a web view. */
export interface MapViewProps {
  /** The map moves there whenever it changes; in between the customer may pan. */
  region: Position & {latitudeDelta: number; longitudeDelta: number};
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
