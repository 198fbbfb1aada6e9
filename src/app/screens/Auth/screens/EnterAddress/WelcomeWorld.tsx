import {StyleSheet, View} from 'react-native';

import {Turning} from '@/app/components/PizzaSpinner/motion';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {verticalScale} from '@/app/styles';
import Route from '@drawings/ic_welcome_route.svg';
import World from '@drawings/ic_welcome_world.svg';

const SIZE = verticalScale(200);
const TURN_MS = 7000;

/** A globe that the crust line travels around. */
export const WelcomeWorld = () => {
  const reducedMotion = useReducedMotion();
  const route = <Route size={SIZE} />;
  return (
    <View style={styles.square}>
      <World size={SIZE} style={StyleSheet.absoluteFill} />
      {reducedMotion ? route : <Turning duration={TURN_MS}>{route}</Turning>}
    </View>
  );
};

const styles = StyleSheet.create({square: {width: SIZE, height: SIZE, pointerEvents: 'none'}});
