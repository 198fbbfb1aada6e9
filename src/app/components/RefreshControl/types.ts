import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** False while a finger is on a map inside: Android would also refresh when the finger pulls the map down. */
  enabled?: boolean;
  /** The scroll view passes these two to its `refreshControl`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}
