import {useEffect, useState} from 'react';
import type {EasingFunction} from 'react-native';

import {useStableCallback} from '@/app/useStableCallback';
import {formatMoney} from '@/utils/format';

import {COUNTING} from '../animations';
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

/** Nobody can read the digits in between. A re-render on each frame would keep an older phone busy during the whole count. */
const INTERVAL_MS = 50;

/**
 * The formatted total. When it changes, the text counts from the displayed amount to the new one. The first total, and the
 * first after a time without one, shows at once.
 */
export const useCountedPrice = (
  total: number | undefined,
  {format = formatMoney, easing = COUNTING.easing, duration = COUNTING.duration, from = total}: Options = {},
): string => {
  const reducedMotion = useReducedMotion();
  const [shown, setShown] = useState(from);
  const isAtOnce = shown === undefined || total === undefined || reducedMotion;
  if (isAtOnce && !Object.is(shown, total)) setShown(total);

  const count = useStableCallback(() => {
    if (isAtOnce || shown === total) return undefined;
    const start = Date.now();
    const timer = setInterval(() => {
      const progress = Math.min(1, (Date.now() - start) / duration);
      // An exponential easing ends a thousandth short of its target.
      setShown(progress < 1 ? shown + (total - shown) * easing(progress) : total);
      if (progress === 1) clearInterval(timer);
    }, INTERVAL_MS);
    return () => clearInterval(timer);
  });

  useEffect(() => count(), [count, total]);

  return format(shown ?? 0);
};
