/** An open ring with its gap at the bottom: 300 degrees clockwise from 210. */
export const SIZE = 120;
export const STROKE = 10;

const START = 210;
const SWEEP = 300;
const RADIUS = (SIZE - STROKE) / 2;
const LENGTH = (2 * Math.PI * RADIUS * SWEEP) / 360;

/** The point at this angle, clockwise from the top. */
const pointAt = (degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${SIZE / 2 + RADIUS * Math.sin(angle)} ${SIZE / 2 - RADIUS * Math.cos(angle)}`;
};

export const ARC = `M${pointAt(START)}A${RADIUS} ${RADIUS} 0 1 1 ${pointAt(START + SWEEP)}`;

/** The dash that fills this share of the arc, and the gap after it. */
export const getDash = (percentage: number): [number, number] => [
  (LENGTH * Math.min(percentage, 100)) / 100,
  2 * LENGTH,
];

export interface ProgressArcProps {
  /** Percent. */
  fill: number;
}
