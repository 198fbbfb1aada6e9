import type {ReactNode} from 'react';

export interface PanAreaProps {
  /** Hears how far the finger has gone to the right since it touched; to the left is below zero. */
  onPan: (distance: number) => void;
  onPanEnd: (distance: number) => void;
  children: ReactNode;
}

/** Less than this is a press with an unsteady hand. */
export const PAN_START = 10;
