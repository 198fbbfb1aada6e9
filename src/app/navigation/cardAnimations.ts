import {StyleSheet, type ViewStyle} from 'react-native';

// The browser's cards move by CSS animations, which keep running while JavaScript is busy rendering the next screen.

export const TRANSITION_MS = 180;

export type Direction = 'enter' | 'exit';

const animation = (keyframes: object) =>
  ({
    animationKeyframes: keyframes,
    animationDuration: `${TRANSITION_MS}ms`,
    animationTimingFunction: 'cubic-bezier(0.33, 1, 0.68, 1)',
    animationFillMode: 'both',
  }) as ViewStyle;

// The other keyframe is the element's own style, so a swiped card leaves from where the finger let go.
const enterAndExit = (hidden: object): Record<Direction, ViewStyle> =>
  StyleSheet.create({enter: animation({from: hidden}), exit: animation({to: hidden})});

export const slideSideways = enterAndExit({transform: 'translateX(100%)'});
export const slideVertically = enterAndExit({transform: 'translateY(100%)'});
export const fade = enterAndExit({opacity: 0});
