import type {ReactNode} from 'react';

export interface PanAreaProps {
  /** Receives the horizontal distance since the touch began; negative is to the left. */
  onPan: (distance: number) => void;
  onPanEnd: (distance: number) => void;
  children: ReactNode;
}

/** A shorter movement counts as a press. */
export const PAN_START = 10;
