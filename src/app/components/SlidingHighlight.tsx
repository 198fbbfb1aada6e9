import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated';

interface Props {
  /** Where it lies in its parent, in points. */
  x: number;
  width: number;
  /** Milliseconds that it takes to get there. */
  duration: number;
  style: StyleProp<ViewStyle>;
}

/** Marks the selected one of several tabs, and slides to the next. */
export const SlidingHighlight = ({x, width, duration, style}: Props) => {
  const position = useAnimatedStyle(() => ({
    width: withTiming(width, {duration}),
    transform: [{translateX: withTiming(x, {duration})}],
  }));
  return <Animated.View style={[style, position]} />;
};
