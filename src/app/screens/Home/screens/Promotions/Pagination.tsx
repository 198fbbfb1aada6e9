import {StyleSheet, View} from 'react-native';

import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {colors} from '@/app/styles';
import type {Promotion} from '@/store/offer/types';

const INACTIVE_DOTS_OPACITY = 0.4;
const INACTIVE_DOTS_SCALE = 0.6;

interface Props {
  promotions: Promotion[];
  position: number;
  onPress: (position: number) => void;
}

export const Pagination = ({promotions, position, onPress}: Props) => (
  <View accessibilityRole="tablist" style={styles.dots}>
    {promotions.map(({id, name}, index) => (
      <Touchable
        key={id}
        accessibilityLabel={name}
        accessibilityRole="tab"
        aria-selected={index === position}
        style={styles.target}
        onPress={() => onPress(index)}
      >
        <View style={[styles.dot, index !== position && styles.inactive]} />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: {flexDirection: 'row', justifyContent: 'center', marginBottom: 5},
  // Where the dots don't fit they share the width, and none may take its neighbour's presses.
  target: {
    width: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: colors.oceanGreen},
  inactive: {opacity: INACTIVE_DOTS_OPACITY, transform: [{scale: INACTIVE_DOTS_SCALE}]},
});
