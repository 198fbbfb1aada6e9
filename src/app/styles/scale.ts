import {WINDOW_HEIGHT, WINDOW_WIDTH} from '@/config/device';

// Sizes are designed for a window of this many points.
const DESIGN_WIDTH = 350;
const DESIGN_HEIGHT = 680;

const shortSide = Math.min(WINDOW_WIDTH, WINDOW_HEIGHT);
const longSide = Math.max(WINDOW_WIDTH, WINDOW_HEIGHT);

export const scale = (size: number) => (shortSide / DESIGN_WIDTH) * size;
export const verticalScale = (size: number) => (longSide / DESIGN_HEIGHT) * size;
export const moderateScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor;
