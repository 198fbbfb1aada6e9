import {type ReactNode, useEffect} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {Easing, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {WINDOW_HEIGHT} from '@/config/device';

export interface SlidingSheetProps {
  visible: boolean;
  /** Whether a swipe moves the sheet, and not the content in it. */
  canSwipe: boolean;
  /** The customer swiped the sheet down, or pressed the back button or Escape. */
  onClose: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Duration of the sheet's slide in and out, in milliseconds. */
export const DEFAULT_TIMING = 300;

// Less than a scroll view needs, or a list in the sheet would take every swipe.
const SWIPE_BEGINS = 6;
const SIDEWAYS = 15;
const CLOSING_DISTANCE = 100;
/** In points per millisecond. */
const CLOSING_VELOCITY = 0.8;

const TIMING = {duration: DEFAULT_TIMING, easing: Easing.out(Easing.cubic)};

/** Slides in and out, and follows a finger on the UI thread. */
export const SlidingSheet = ({visible, canSwipe, onClose, style, children}: SlidingSheetProps) => {
  const offset = useSharedValue(WINDOW_HEIGHT);
  const position = useAnimatedStyle(() => ({transform: [{translateY: offset.get()}]}));

  useEffect(() => offset.set(withTiming(visible ? 0 : WINDOW_HEIGHT, TIMING)), [offset, visible]);

  const swipe = Gesture.Pan()
    .withTestId('sheet')
    .enabled(visible && canSwipe)
    .activeOffsetY(SWIPE_BEGINS)
    .failOffsetY(-SWIPE_BEGINS)
    .failOffsetX([-SIDEWAYS, SIDEWAYS])
    .onUpdate(({translationY}) => offset.set(Math.max(0, translationY)))
    .onEnd(({translationY, velocityY}, isReleased) => {
      if (isReleased && (translationY > CLOSING_DISTANCE || velocityY / 1000 > CLOSING_VELOCITY)) scheduleOnRN(onClose);
      else if (visible) offset.set(withTiming(0, TIMING));
    });

  return (
    <GestureDetector gesture={swipe}>
      <Animated.View pointerEvents={visible ? 'auto' : 'none'} style={[style, position]}>
        {children}
      </Animated.View>
    </GestureDetector>
  );
};
