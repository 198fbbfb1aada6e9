import {StyleSheet, View} from 'react-native';

import Line from '@drawings/spinner-line.svg';
import Pizza from '@drawings/spinner-pizza.svg';

import {useReducedMotion} from '../animations/useReducedMotion';

import {Fading, Turning} from './motion';

const LINE_TURN_MS = 1200;
const PIZZA_TURN_MS = 8000;

interface Props {
  size: number;
  /** 1 is normal. */
  speed?: number;
}

/** The loading animation: the crust runs round the pizza, which slowly turns the other way. */
export const PizzaSpinner = ({size, speed = 1}: Props) => {
  const reducedMotion = useReducedMotion();
  if (reducedMotion) {
    return (
      <Fading>
        <Line size={size} />
        <Pizza size={size} style={styles.over} />
      </Fading>
    );
  }

  return (
    <View style={{width: size, height: size}}>
      <Turning duration={LINE_TURN_MS / speed}>
        <Line size={size} />
      </Turning>
      <Turning duration={PIZZA_TURN_MS / speed} back style={styles.over}>
        <Pizza size={size} />
      </Turning>
    </View>
  );
};

const styles = StyleSheet.create({over: {position: 'absolute'}});
