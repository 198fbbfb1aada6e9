import {useEffect, useRef, useState} from 'react';
import {Animated} from 'react-native';

import {formatMoney} from '@/utils/format';

import {stopAnimation, valueAnimation} from '../animations';
import {useReducedMotion} from '../animations/useReducedMotion';

/** The formatted total. When it changes, the text counts from the displayed amount to the new one. */
export const useCountedPrice = (total = 0): string => {
  const [priceAnimation] = useState(() => new Animated.Value(total));
  const [price, setPrice] = useState(() => formatMoney(total));
  const previous = useRef(total);
  const reducedMotion = useReducedMotion();

  useEffect(() => {
    const listener = priceAnimation.addListener(({value}) => setPrice(formatMoney(value)));
    return () => {
      priceAnimation.removeListener(listener);
      stopAnimation(priceAnimation);
    };
  }, [priceAnimation]);

  useEffect(() => {
    if (previous.current === total) return;
    previous.current = total;
    if (reducedMotion) priceAnimation.setValue(total);
    else valueAnimation(priceAnimation, total).start();
  }, [priceAnimation, reducedMotion, total]);

  return price;
};
