import {useEffect, useRef, useState} from 'react';
import {Animated, type StyleProp, type TextStyle} from 'react-native';

import {CustomText} from '../CustomText';
import {moveAnimation, scaleAnimation} from '../animations';
import {useReducedMotion} from '../animations/useReducedMotion';

import {useCountedPrice} from './useCountedPrice';

/** The amount counts to a new total, while it grows and settles again. */
export const PulsingPrice = ({total, style}: {total: number; style?: StyleProp<TextStyle>}) => {
  const price = useCountedPrice(total);
  const reducedMotion = useReducedMotion();
  const [size] = useState(() => new Animated.Value(1));
  const [position] = useState(() => new Animated.Value(0));
  const previous = useRef(total);

  useEffect(() => {
    if (previous.current === total || reducedMotion) return undefined;
    previous.current = total;
    const pulse = Animated.sequence([
      Animated.parallel([scaleAnimation(size, 1.25), moveAnimation(position, -5)]),
      Animated.parallel([scaleAnimation(size, 1), moveAnimation(position, 0)]),
    ]);
    pulse.start();
    return () => pulse.stop();
  }, [position, reducedMotion, size, total]);

  return (
    <CustomText animated cartButton right style={[style, {transform: [{scale: size}, {translateX: position}]}]}>
      {price}
    </CustomText>
  );
};
