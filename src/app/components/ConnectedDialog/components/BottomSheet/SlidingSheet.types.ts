import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export interface SlidingSheetProps {
  visible: boolean;
  /** Whether a swipe moves the sheet, and not the content in it. */
  canSwipe: boolean;
  /** The customer swiped the sheet down, or pressed the back button or Escape. */
  onClose: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Duration of the sheet's slide in and out, in milliseconds. */
export const DEFAULT_TIMING = 300;
