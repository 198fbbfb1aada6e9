import {Animated, Easing, type EasingFunction} from 'react-native';

/** An animated number handed to a component. */
export type AnimatedValueModel = Animated.Value;

const DURATION_MS = 450;
const DELAY_MS = 50;
const FADE_DURATION_MS = 250;

/** How an amount counts to another: fast at first, then slowing towards it. */
export const COUNTING = {duration: 500, easing: Easing.bezier(0, 0.75, 0, 1)};

const timing = (value: AnimatedValueModel, config: Omit<Animated.TimingAnimationConfig, 'useNativeDriver'>) =>
  // Listeners and layout read these values, which the native driver doesn't support.
  Animated.timing(value, {...config, useNativeDriver: false});

// A missing target or duration arrives as undefined or zero; both mean the default.

export const scaleAnimation = (value: AnimatedValueModel, target?: number) =>
  timing(value, {toValue: target || 1, duration: DURATION_MS, delay: DELAY_MS, easing: Easing.bounce});

export const moveAnimation = (value: AnimatedValueModel, target?: number, duration?: number) =>
  timing(value, {
    toValue: target || 0,
    duration: duration || DURATION_MS,
    delay: DELAY_MS,
    easing: Easing.bounce,
  });

export const valueAnimation = (value: AnimatedValueModel, target: number, easing: EasingFunction = COUNTING.easing) =>
  timing(value, {toValue: target, duration: COUNTING.duration, easing});

export const fadeAnimation = (value: AnimatedValueModel, target?: number, duration?: number) =>
  timing(value, {toValue: target || 0, duration: duration || FADE_DURATION_MS});

export const opacityAnimation = fadeAnimation;

export const stopAnimation = (value: AnimatedValueModel) => value.stopAnimation();
