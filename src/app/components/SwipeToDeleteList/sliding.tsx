import {useRef, useState} from 'react';
import {Animated, Easing} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';

import {PanArea} from './PanArea';
import {follow, settle, SLIDE_MS, WIDTH_DELETE_BUTTON} from './geometry';
import type {SlidingViewProps} from './sliding.types';

export type Motion = ReturnType<typeof useSliding>['motion'];

/** Slides a row to the left, off the button behind it, and back. */
export const useSliding = (onOpen: () => void) => {
  const reducedMotion = useReducedMotion();
  const [offset] = useState(() => new Animated.Value(0));
  const rest = useRef(0);

  const slideTo = (target: number) => {
    rest.current = target;
    if (target) onOpen();
    Animated.timing(offset, {
      toValue: target,
      duration: reducedMotion ? 0 : SLIDE_MS,
      easing: Easing.out(Easing.ease),
      useNativeDriver: false,
    }).start();
  };

  return {
    open: () => slideTo(-WIDTH_DELETE_BUTTON),
    close: () => {
      if (rest.current) slideTo(0);
    },
    motion: {
      offset,
      onPan: (distance: number) => offset.setValue(follow(rest.current, distance)),
      onPanEnd: (distance: number) => slideTo(settle(rest.current, distance)),
    },
  };
};

/** The part of the row that follows the finger. */
export const SlidingContent = ({motion: {offset, ...pan}, style, children}: SlidingViewProps<Motion>) => (
  <Animated.View style={[style, {transform: [{translateX: offset}]}]}>
    <PanArea {...pan}>{children}</PanArea>
  </Animated.View>
);

/** Comes in with the row's edge, while its children grow from nothing. */
export const SlidingAction = ({motion: {offset}, style, children}: SlidingViewProps<Motion>) => {
  const inputRange = [-WIDTH_DELETE_BUTTON, 0];
  const translateX = offset.interpolate({inputRange, outputRange: [0, WIDTH_DELETE_BUTTON]});
  const scale = offset.interpolate({inputRange, outputRange: [1, 0], extrapolate: 'clamp'});

  return (
    <Animated.View style={[style, {transform: [{translateX}]}]}>
      <Animated.View style={{transform: [{scale}]}}>{children}</Animated.View>
    </Animated.View>
  );
};
