import {View, type ViewStyle} from 'react-native';

import type {SlidingHighlightProps} from './SlidingHighlight.types';

/** Marks the selected one of several tabs, and slides to the next. */
export const SlidingHighlight = ({x, width, duration, style}: SlidingHighlightProps) => {
  const transition = {transitionProperty: 'transform, width', transitionDuration: `${duration}ms`} as ViewStyle;
  return <View style={[style, transition, {width, transform: [{translateX: x}]}]} />;
};
