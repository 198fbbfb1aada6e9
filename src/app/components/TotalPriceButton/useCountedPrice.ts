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

/**
 * The formatted total. When it changes, the text counts from the displayed amount to the new one. The first total, and the
 * first after a time without one, shows at once.
 */
export const useCountedPrice = (
  total: number | undefined,
  {format = formatMoney, easing, duration, from = total}: Options = {},
): string => {
  const [priceAnimation] = useState(() => new Animated.Value(from ?? 0));
  /** Absent while there is nothing to count from. */
  const [price, setPrice] = useState(() => (from === undefined ? undefined : format(from)));
  if (price !== undefined && total === undefined) setPrice(undefined);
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
    const last = previous.current;
    if (last === total) return;
    previous.current = total;
    if (total === undefined) {
      stopAnimation(priceAnimation);
      return;
    }
    const settle = () => priceAnimation.setValue(total);
    if (last === undefined || reducedMotion) settle();
    // An exponential easing ends a thousandth short of its target.
    else valueAnimation(priceAnimation, total, easing, duration).start(({finished}) => finished && settle());
  }, [duration, easing, priceAnimation, reducedMotion, total]);

  return price ?? format(total ?? 0);
};
