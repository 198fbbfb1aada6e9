import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export interface TurningProps {
  /** Milliseconds that a whole turn takes. */
  duration: number;
  /** Anticlockwise. */
  back?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export interface FadingProps {
  children: ReactNode;
}
