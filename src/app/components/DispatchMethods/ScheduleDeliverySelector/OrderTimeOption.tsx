import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';

import {strings} from '../texts';

interface Props {
  label: string;
  selected: boolean;
  onPress: () => void;
  deliveryWaitTime?: string;
  /** Adds a line with the chosen time, and a button to change it. A press on the rest does so too. */
  chooseTime?: {label: string; onPress: () => void};
}

export const OrderTimeOption = ({label, selected, onPress, deliveryWaitTime, chooseTime}: Props) => {
  const color = selected ? colors.success700 : colors.grey300;

  return (
    <View style={[styles.row, selected && styles.selected]}>
      <Touchable
        accessibilityRole="radio"
        aria-checked={selected}
        onPress={chooseTime?.onPress ?? onPress}
        style={styles.option}
      >
        <View style={[styles.radio, {borderColor: color}]}>{selected && <View style={styles.dot} />}</View>
        <View style={styles.texts}>
          <Text xsBodyBold style={{color}}>
            {label}
          </Text>
          {chooseTime && (
            <Text xxsBody style={{color}}>
              {chooseTime.label}
            </Text>
          )}
        </View>
        {Boolean(deliveryWaitTime) && (
          <View style={styles.wait}>
            <Icon color={color} name="time-outline" size={16} />
            <Text xxsBody style={[styles.waitText, {color}]}>
              {deliveryWaitTime}
            </Text>
          </View>
        )}
      </Touchable>
      {chooseTime && (
        <Touchable accessibilityLabel={strings.CHOOSE_TIME()} onPress={chooseTime.onPress} style={styles.button}>
          <Icon color={colors.white} name="chevron-forward" size={22} />
        </Touchable>
      )}
    </View>
  );
};

const {SPACING_XXS, SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 8, borderColor: colors.grey100},
  selected: {borderColor: colors.success500, backgroundColor: colors.success50},
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XS,
    minHeight: 56,
    paddingHorizontal: SPACING_SM,
    paddingVertical: SPACING_XXS,
  },
  radio: {alignItems: 'center', justifyContent: 'center', width: 20, height: 20, borderWidth: 2, borderRadius: 10},
  dot: {width: 10, height: 10, borderRadius: 5, backgroundColor: colors.success700},
  texts: {flexGrow: 1, flexShrink: 1},
  wait: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS, maxWidth: '50%'},
  waitText: {flexShrink: 1},
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    marginRight: 6,
    borderRadius: 6,
    backgroundColor: colors.basil500,
  },
});
