import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {ProgressArc} from '@/app/components/ProgressArc';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {colors} from '@/app/styles';
import Pizza from '@drawings/spinner-pizza.svg';

const SECOND = 1000;

/** The crust shortens by two pixels in this time. An update on each frame would keep an older phone busy all the while. */
const INTERVAL_MS = 50;

interface Props {
  size: number;
  /** Both in milliseconds. */
  deadline: number;
  duration: number;
}

const Crust = ({size, deadline, duration}: Props) => {
  const reducedMotion = useReducedMotion();
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    const timer = setInterval(() => {
      setNow(Date.now());
      if (Date.now() >= deadline) clearInterval(timer);
    }, INTERVAL_MS);
    return () => clearInterval(timer);
  }, [deadline]);

  const step = reducedMotion ? SECOND : 1;
  const left = Math.ceil(Math.max(0, deadline - now) / step) * step;
  return <ProgressArc color={colors.giftcardOrange} fill={left / duration} size={size} stroke={size / 12} />;
};

/** A pizza whose crust burns down until the deadline. */
export const CrustClock = (props: Props) => (
  <View aria-hidden style={{width: props.size, height: props.size}}>
    <Crust {...props} />
    <Pizza size={props.size} style={StyleSheet.absoluteFill} />
  </View>
);
