import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {Easing, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {follow, PAN_START, settle, SLIDE_MS, WIDTH_DELETE_BUTTON} from './geometry';
import type {SlidingViewProps} from './sliding.types';

export type Motion = ReturnType<typeof useSliding>['motion'];

const TIMING = {duration: SLIDE_MS, easing: Easing.out(Easing.ease)};

/** Slides a row to the left, off the button behind it, and back. The row moves on the UI thread. */
export const useSliding = (onOpen: () => void) => {
  const offset = useSharedValue(0);
  const rest = useSharedValue(0);

  const slideTo = (target: number) => {
    'worklet';
    rest.set(target);
    offset.set(withTiming(target, TIMING));
  };

  const pan = Gesture.Pan()
    .activeOffsetX([-PAN_START, PAN_START])
    .onUpdate(({translationX}) => offset.set(follow(rest.get(), translationX)))
    .onEnd(({translationX}) => {
      const target = settle(rest.get(), translationX);
      slideTo(target);
      if (target) scheduleOnRN(onOpen);
    });

  return {
    open: () => {
      slideTo(-WIDTH_DELETE_BUTTON);
      onOpen();
    },
    close: () => {
      if (rest.get()) slideTo(0);
    },
    motion: {offset, pan},
  };
};

/** The part of the row that follows the finger. */
export const SlidingContent = ({motion: {offset, pan}, style, children}: SlidingViewProps<Motion>) => {
  const position = useAnimatedStyle(() => ({transform: [{translateX: offset.get()}]}));

  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={[style, position]}>{children}</Animated.View>
    </GestureDetector>
  );
};

/** Comes in with the row's edge, while its children grow from nothing. */
export const SlidingAction = ({motion: {offset}, style, children}: SlidingViewProps<Motion>) => {
  const position = useAnimatedStyle(() => ({transform: [{translateX: WIDTH_DELETE_BUTTON + offset.get()}]}));
  const size = useAnimatedStyle(() => ({transform: [{scale: -offset.get() / WIDTH_DELETE_BUTTON}]}));

  return (
    <Animated.View style={[style, position]}>
      <Animated.View style={size}>{children}</Animated.View>
    </Animated.View>
  );
};
