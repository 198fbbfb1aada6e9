import {useEffect, useState} from 'react';
import {Animated, Easing} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {LOYALTY_LEVELS, MAX_PERCENTAGE_LEVEL} from '@/store/loyalties/constants';
import type {UserLevel} from '@/store/loyalties/types';

import {LevelProgressBar} from './LevelProgressBar';

const levelAnimation = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, {toValue, duration: 850, easing: Easing.inOut(Easing.ease), useNativeDriver: false});

const getLevelProgress = (value: Animated.Value) =>
  value.interpolate({inputRange: [0, MAX_PERCENTAGE_LEVEL], outputRange: ['0%', '100%'], extrapolate: 'clamp'});

/** The way from bronze over silver to gold. Its two bars fill one after the other. */
export const LevelProgress = ({progress}: Pick<UserLevel, 'progress'>) => {
  const [silver] = useState(() => new Animated.Value(0));
  const [gold] = useState(() => new Animated.Value(0));
  const reducedMotion = useReducedMotion();
  const {[LOYALTY_LEVELS.SILVER]: silverProgress = 0, [LOYALTY_LEVELS.GOLD]: goldProgress = 0} = progress;

  useEffect(() => {
    if (reducedMotion) {
      silver.setValue(silverProgress);
      gold.setValue(goldProgress);
      return undefined;
    }
    const filling = Animated.sequence([levelAnimation(silver, silverProgress), levelAnimation(gold, goldProgress)]);
    filling.start();
    return () => filling.stop();
  }, [gold, goldProgress, reducedMotion, silver, silverProgress]);

  return <LevelProgressBar widthGoldLevel={getLevelProgress(gold)} widthSilverLevel={getLevelProgress(silver)} />;
};
