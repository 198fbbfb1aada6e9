import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated';

import type {SlidingHighlightProps} from './SlidingHighlight.types';

/** Marks the selected one of several tabs, and slides to the next. */
export const SlidingHighlight = ({x, width, duration, style}: SlidingHighlightProps) => {
  const position = useAnimatedStyle(() => ({
    width: withTiming(width, {duration}),
    transform: [{translateX: withTiming(x, {duration})}],
  }));
  return <Animated.View style={[style, position]} />;
};
