import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {PizzaSpinner} from '@/app/components/PizzaSpinner';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';

interface Props {
  pizzaBox?: boolean;
}

/** Replaces a screen's content while its data is loading. */
export const Loader = ({pizzaBox}: Props) => (
  <View accessible aria-label={accessibleNames.loading} role="progressbar" style={styles.screen}>
    {pizzaBox ? <PizzaSpinner size={75} /> : <ActivityIndicator aria-hidden color={colors.oceanGreen} size="large" />}
  </View>
);

const styles = StyleSheet.create({
  screen: {height: '100%', alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white},
});
