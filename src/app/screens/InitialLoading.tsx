import {StyleSheet, View} from 'react-native';

import {PizzaSpinner} from '@/app/components/PizzaSpinner';
import {colors} from '@/app/styles';

/** Rendered behind the splash until the session is known. */
const InitialLoading = () => (
  <View style={styles.screen}>
    <PizzaSpinner size={75} />
  </View>
);

export default InitialLoading;

const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white},
});
