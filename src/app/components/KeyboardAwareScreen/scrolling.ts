import type {NativeScrollEvent} from 'react-native';

export interface BottomProps {
  /** Called on every scroll event at the end of the content, until `bottomReached` is set. */
  onBottomReached?: () => void;
  bottomReached?: boolean;
  /** How far from its end the content already counts as read. Without it the end is never reached. */
  paddingToBottom?: number;
}

export const isAtBottom = ({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent, paddingToBottom = NaN) =>
  layoutMeasurement.height + contentOffset.y >= contentSize.height - paddingToBottom;
