import {useEffect, useState} from 'react';
import {Animated, Easing, StyleSheet} from 'react-native';

import {REST_MS, SWEEP_FROM, SWEEP_MS, SWEEP_TO, type SweepProps} from './Sweep.types';

const CYCLE_MS = SWEEP_MS + REST_MS;

// The rest is part of the easing, so that the whole loop runs on the native thread.
const sweepThenRest = (time: number) => Easing.inOut(Easing.ease)(Math.min(1, (time * CYCLE_MS) / SWEEP_MS));

/** Keeps moving its content across its parent. */
export const Sweep = ({children}: SweepProps) => {
  const [progress] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);

  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(progress, {toValue: 1, duration: CYCLE_MS, easing: sweepThenRest, useNativeDriver: true}),
    );
    loop.start();
    return () => loop.stop();
  }, [progress]);

  const translateX = progress.interpolate({inputRange: [0, 1], outputRange: [SWEEP_FROM * width, SWEEP_TO * width]});
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, {transform: [{translateX}]}]}
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && children}
    </Animated.View>
  );
};
