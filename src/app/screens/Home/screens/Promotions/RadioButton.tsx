import {StyleSheet, View} from 'react-native';

import {colors, scale} from '@/app/styles';

const SIZE = scale(20);
const DOT_SIZE = SIZE * 0.75;

/** The mark of a single-choice row. The row itself takes the press and has the role. */
export const RadioButton = ({selected = false}: {selected?: boolean}) => (
  <View style={styles.circle}>{selected && <View style={styles.dot} />}</View>
);

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    borderWidth: 1,
    borderColor: colors.boulder,
  },
  dot: {width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2, backgroundColor: colors.oceanGreen},
});
