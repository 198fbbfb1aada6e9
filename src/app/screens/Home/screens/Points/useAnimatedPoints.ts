import {Easing} from 'react-native';

import {useCountedPrice} from '@/app/components/TotalPriceButton/useCountedPrice';

const COUNT = {
  from: 0,
  duration: 2000,
  easing: Easing.out(Easing.exp),
  format: (points: number) => String(Math.round(points)),
};

/** Counts from 0 to the customer's points, then on to every new value. Re-renders at each step: use it in a leaf. */
export const useAnimatedPoints = (userPoints: number): number => Number(useCountedPrice(userPoints, COUNT));
