import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** The scroll view passes these two to its `refreshControl`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}
