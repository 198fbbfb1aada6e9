import {StyleSheet, View, type ViewStyle} from 'react-native';

import {useSwipeDown} from '@/app/components/animations/swipeDown';

import {DEFAULT_TIMING, type SlidingSheetProps} from './SlidingSheet.types';

/** Slides in and out, and follows a finger or a mouse. */
export const SlidingSheet = ({visible, canSwipe, onClose, style, children}: SlidingSheetProps) => {
  const {panHandlers, swipeStyle} = useSwipeDown(() => canSwipe, onClose);

  return (
    <View
      {...panHandlers}
      pointerEvents={visible ? 'auto' : 'none'}
      style={[style, styles.swipeable, visible ? [styles.shown, swipeStyle] : styles.hidden]}
    >
      {children}
    </View>
  );
};

const BELOW = 'translateY(100%)';
const EASING = 'cubic-bezier(0.33, 1, 0.68, 1)';

// React Native's types lack these CSS values.
const styles = StyleSheet.create({
  // The browser leaves a swipe to us wherever nothing scrolls, and a mouse moves the sheet instead of selecting text.
  swipeable: {touchAction: 'none', userSelect: 'none'} as ViewStyle,
  shown: {
    animationKeyframes: {from: {transform: BELOW}},
    animationDuration: `${DEFAULT_TIMING}ms`,
    animationTimingFunction: EASING,
  } as ViewStyle,
  hidden: {
    transform: BELOW,
    transitionProperty: 'transform',
    transitionDuration: `${DEFAULT_TIMING}ms`,
    transitionTimingFunction: EASING,
  } as ViewStyle,
});
