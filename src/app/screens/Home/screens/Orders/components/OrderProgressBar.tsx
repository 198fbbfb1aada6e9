import {useEffect, useState} from 'react';
import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {colors} from '@/app/styles';

interface Props {
  /** From 0 to 1. */
  value: number;
  style?: StyleProp<ViewStyle>;
}

const DURATION_MS = 2000;

/** Starts empty, and fills up to each new value from where it stands. */
export const OrderProgressBar = ({value, style}: Props) => {
  const reducedMotion = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(0));
  const [width] = useState(() => progress.interpolate({inputRange: [0, 1], outputRange: ['0%', '100%']}));

  useEffect(() => {
    const duration = reducedMotion ? 0 : DURATION_MS;
    const animation = Animated.timing(progress, {toValue: value, duration, useNativeDriver: false});
    animation.start();
    return () => animation.stop();
  }, [progress, value, reducedMotion]);

  return (
    <View style={[styles.track, style]}>
      <Animated.View style={[styles.fill, {width}]} />
    </View>
  );
};

const styles = StyleSheet.create({
  track: {backgroundColor: colors.alto},
  fill: {height: '100%', backgroundColor: colors.success500},
});
