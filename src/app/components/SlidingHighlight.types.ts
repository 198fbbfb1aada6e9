import type {StyleProp, ViewStyle} from 'react-native';

export interface SlidingHighlightProps {
  /** Where it lies in its parent, in points. */
  x: number;
  width: number;
  /** Milliseconds that it takes to get there. */
  duration: number;
  style: StyleProp<ViewStyle>;
}
