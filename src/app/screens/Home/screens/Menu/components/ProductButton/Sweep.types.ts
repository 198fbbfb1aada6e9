import type {ReactNode} from 'react';

export const SWEEP_MS = 2000;
export const REST_MS = 2000;

/** Where the band starts and ends, as shares of the button's width. */
export const SWEEP_FROM = -56 / 90;
export const SWEEP_TO = 100 / 90;

export interface SweepProps {
  children: ReactNode;
}
