import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export interface SlidingViewProps<Motion> {
  /** From `useSliding`. */
  motion: Motion;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}
