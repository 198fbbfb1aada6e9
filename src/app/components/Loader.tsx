import {useEffect, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {colors} from '@/app/styles';

import {PizzaSpinner} from './PizzaSpinner';
import {accessibleNames} from './accessibleNames';

interface Props {
  pizzaBox?: boolean;
  /** The customer has waited before this. */
  isLate?: boolean;
}

/** Most loading ends sooner, and a spinner would only flicker. */
export const SPINNER_DELAY_MS = 300;

/** Replaces a screen's content while its data is loading. */
export const Loader = ({pizzaBox, isLate = false}: Props) => {
  const [isSpinning, setSpinning] = useState(isLate);

  useEffect(() => {
    const timer = setTimeout(() => setSpinning(true), SPINNER_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  const spinner = pizzaBox ? (
    <PizzaSpinner size={75} />
  ) : (
    <ActivityIndicator aria-hidden color={colors.oceanGreen} size="large" />
  );
  return (
    <View accessible aria-label={accessibleNames.loading} role="progressbar" style={styles.screen}>
      {isSpinning && spinner}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {height: '100%', alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white},
});
