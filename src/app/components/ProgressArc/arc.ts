export interface ProgressArcProps {
  size: number;
  /** How thick the line is. */
  stroke: number;
  /** Where the line starts, and how far it goes: in degrees, clockwise from the top. */
  start?: number;
  sweep?: number;
  color: string;
  /** The colour of the part that isn't filled. */
  track?: string;
  /** From 0 to 1. */
  fill: number;
}

// A path can't end where it starts.
const FULL_TURN = 359.99;

/** The arc's path, and the dash that fills its share with the gap after it. */
export const getArc = ({size, stroke, start = 0, sweep = FULL_TURN, fill}: ProgressArcProps) => {
  const radius = (size - stroke) / 2;
  const length = (2 * Math.PI * radius * sweep) / 360;
  const pointAt = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${size / 2 + radius * Math.sin(angle)} ${size / 2 - radius * Math.cos(angle)}`;
  };
  return {
    path: `M${pointAt(start)}A${radius} ${radius} 0 ${sweep > 180 ? 1 : 0} 1 ${pointAt(start + sweep)}`,
    dash: [length * Math.min(fill, 1), 2 * length],
  };
};
