import {useRef, useState} from 'react';
import {Animated, Easing} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';

export const WIDTH_DELETE_BUTTON = 70;

/** The finger's movement is divided by this. */
const FRICTION = 2;
/** A row released further than this from where it started snaps to the other end. */
const THRESHOLD = 40;
const DURATION_MS = 250;

/** A dragged row's offset from its closed position: to the left, up to the button's width. */
const follow = (rest: number, distance: number) =>
  Math.min(0, Math.max(-WIDTH_DELETE_BUTTON, rest + distance / FRICTION));

const settle = (rest: number, distance: number) => {
  const isOtherEnd = Math.abs(follow(rest, distance) - rest) > THRESHOLD;
  return isOtherEnd ? -WIDTH_DELETE_BUTTON - rest : rest;
};

/** Slides a row left to reveal the button behind it, and back. */
export const useSliding = (onOpen: () => void) => {
  const reducedMotion = useReducedMotion();
  const [offset] = useState(() => new Animated.Value(0));
  const rest = useRef(0);

  const slideTo = (target: number) => {
    rest.current = target;
    if (target) onOpen();
    Animated.timing(offset, {
      toValue: target,
      duration: reducedMotion ? 0 : DURATION_MS,
      easing: Easing.out(Easing.ease),
      useNativeDriver: false,
    }).start();
  };

  return {
    offset,
    open: () => slideTo(-WIDTH_DELETE_BUTTON),
    close: () => {
      if (rest.current) slideTo(0);
    },
    onPan: (distance: number) => offset.setValue(follow(rest.current, distance)),
    onPanEnd: (distance: number) => slideTo(settle(rest.current, distance)),
  };
};
