import {StyleSheet, View, type ViewStyle} from 'react-native';

import {REST_MS, SWEEP_FROM, SWEEP_MS, SWEEP_TO, type SweepProps} from './Sweep.types';

const at = (share: number) => ({transform: `translateX(${share * 100}%)`});

/** Keeps moving its content across its parent. The browser runs the animation off the main thread. */
export const Sweep = ({children}: SweepProps) => <View style={styles.sweep}>{children}</View>;

const styles = StyleSheet.create({
  sweep: {
    ...StyleSheet.absoluteFill,
    animationKeyframes: {
      '0%': at(SWEEP_FROM),
      [`${(100 * SWEEP_MS) / (SWEEP_MS + REST_MS)}%`]: at(SWEEP_TO),
      '100%': at(SWEEP_TO),
    },
    animationDuration: `${SWEEP_MS + REST_MS}ms`,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
