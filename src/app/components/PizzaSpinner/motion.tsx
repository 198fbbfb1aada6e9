import {StyleSheet, View, type ViewStyle} from 'react-native';

import type {FadingProps, TurningProps} from './motion.types';

// The browser runs these off the main thread, so they keep going during start-up.
const endless = (keyframes: object, timing: string) =>
  ({animationKeyframes: keyframes, animationTimingFunction: timing, animationIterationCount: 'infinite'}) as ViewStyle;

const styles = StyleSheet.create({
  turning: endless({to: {transform: 'rotate(360deg)'}}, 'linear'),
  turningBack: endless({to: {transform: 'rotate(-360deg)'}}, 'linear'),
  fading: endless({'50%': {opacity: 0.4}}, 'ease-in-out'),
});

const withDuration = (duration: number) => ({animationDuration: `${duration}ms`}) as ViewStyle;

export const Turning = ({duration, back, style, children}: TurningProps) => (
  <View style={[back ? styles.turningBack : styles.turning, withDuration(duration), style]}>{children}</View>
);

export const Fading = ({children}: FadingProps) => <View style={[styles.fading, withDuration(2000)]}>{children}</View>;
