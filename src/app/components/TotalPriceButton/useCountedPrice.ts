import {useEffect, useRef, useState} from 'react';
import {Animated, type EasingFunction} from 'react-native';

import {formatMoney} from '@/utils/format';

import {stopAnimation, valueAnimation} from '../animations';
import {useReducedMotion} from '../animations/useReducedMotion';

interface Options {
  /** Must be a stable function. */
  format?: (value: number) => string;
  easing?: EasingFunction;
  /** In milliseconds. */
  duration?: number;
  /** The amount to count from on mount. Without it, the total shows at once. */
  from?: number;
}

/** The formatted total. When it changes, the text counts from the displayed amount to the new one. */
export const useCountedPrice = (
  total = 0,
  {format = formatMoney, easing, duration, from = total}: Options = {},
): string => {
  const [priceAnimation] = useState(() => new Animated.Value(from));
  const [price, setPrice] = useState(() => format(from));
  const previous = useRef(from);
  const reducedMotion = useReducedMotion();

  useEffect(() => {
    const listener = priceAnimation.addListener(({value}) => setPrice(format(value)));
    return () => {
      priceAnimation.removeListener(listener);
      stopAnimation(priceAnimation);
    };
  }, [format, priceAnimation]);

  useEffect(() => {
    if (previous.current === total) return;
    previous.current = total;
    const settle = () => priceAnimation.setValue(total);
    if (reducedMotion) settle();
    // An exponential easing ends a thousandth short of its target.
    else valueAnimation(priceAnimation, total, easing, duration).start(({finished}) => finished && settle());
  }, [duration, easing, priceAnimation, reducedMotion, total]);

  return price;
};
