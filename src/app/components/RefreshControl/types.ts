import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Android would also refresh when a finger pulls down something inside that moves by itself. */
  enabled?: boolean;
  /** The scroll view passes these two to its `refreshControl`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}
