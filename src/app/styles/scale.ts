import {Dimensions} from 'react-native';

// Sizes are drawn for a window of this many points.
const DESIGN_WIDTH = 350;
const DESIGN_HEIGHT = 680;

const {width, height} = Dimensions.get('window');
const shortSide = Math.min(width, height);
const longSide = Math.max(width, height);

export const scale = (size: number) => (shortSide / DESIGN_WIDTH) * size;
export const verticalScale = (size: number) => (longSide / DESIGN_HEIGHT) * size;
export const moderateScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor;
