import {useEffect, useState} from 'react';
import {Animated, Easing} from 'react-native';

import type {FadingProps, TurningProps} from './motion.types';

const useEndless = (duration: number, easing: (value: number) => number) => {
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const loop = Animated.loop(Animated.timing(progress, {toValue: 1, duration, easing, useNativeDriver: true}));
    loop.start();
    return () => loop.stop();
  }, [progress, duration, easing]);

  return progress;
};

export const Turning = ({duration, back, style, children}: TurningProps) => {
  const progress = useEndless(duration, Easing.linear);
  const rotate = progress.interpolate({inputRange: [0, 1], outputRange: ['0deg', back ? '-360deg' : '360deg']});
  return <Animated.View style={[{transform: [{rotate}]}, style]}>{children}</Animated.View>;
};

export const Fading = ({children}: FadingProps) => {
  const progress = useEndless(2000, Easing.linear);
  const opacity = progress.interpolate({inputRange: [0, 0.5, 1], outputRange: [1, 0.4, 1]});
  return <Animated.View style={{opacity}}>{children}</Animated.View>;
};
