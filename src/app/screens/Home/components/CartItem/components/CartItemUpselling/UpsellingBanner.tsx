import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Icon} from '@/app/components/Icon';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {accessibleNames} from '@/app/components/accessibleNames';
import {strings} from '@/app/screens/Home/screens/Cart/texts';
import {colors, scale, typography, verticalScale} from '@/app/styles';
import {formatMoneyNoSpace} from '@/utils/format';
import Upsell from '@drawings/upsell.svg';

interface Props {
  label: string;
  deltaPrice?: number;
  /** The price is that of each of several units. */
  isPerUnit: boolean;
  isTaken: boolean;
  disabled: boolean;
  onPress: () => void;
}

const ILLUSTRATION_SIZE = scale(42);
const LINES = {numberOfLines: 3};

export const UpsellingBanner = memo(({label, deltaPrice, isPerUnit, isTaken, disabled, onPress}: Props) => {
  const color = {color: disabled ? colors.dustyGray : colors.basil500};
  const style = [styles.banner, disabled && [styles.grey, styles.faded]];

  const content = (
    <>
      <View>
        <Upsell size={ILLUSTRATION_SIZE} />
        {isTaken && (
          <View style={styles.check}>
            <Icon color={colors.white} name="checkmark" size={scale(13)} />
          </View>
        )}
      </View>
      <CustomText secondary style={[styles.text, color]} textProps={LINES}>
        {label}
        <CustomText style={[typography.upsellingLabelBold, color]}>
          {strings.UPSELLING_PRICE(formatMoneyNoSpace(deltaPrice))}
        </CustomText>
        {isPerUnit && strings.UPSELLING_EACH_ONE()}
      </CustomText>
    </>
  );

  return isTaken ? (
    <View style={style}>
      {content}
      <Touchable accessibilityLabel={accessibleNames.undo} disabled={disabled} style={styles.undo} onPress={onPress}>
        <Icon {...color} name="close-circle-outline" size={26} />
      </Touchable>
    </View>
  ) : (
    // The wrapper holds the disabled look: a touchable manages its own opacity.
    <View style={disabled && styles.faded}>
      <Touchable disabled={disabled} style={[styles.banner, disabled && styles.grey]} onPress={onPress}>
        {content}
      </Touchable>
    </View>
  );
});
UpsellingBanner.displayName = 'UpsellingBanner';

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: verticalScale(60),
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: colors.oceanGreenLight,
  },
  grey: {backgroundColor: colors.separator},
  faded: {opacity: 0.5},
  text: {flex: 1},
  check: {
    position: 'absolute',
    top: -3,
    right: -3,
    padding: 3,
    borderWidth: 2,
    borderRadius: 20,
    borderColor: colors.white,
    backgroundColor: colors.oceanGreenDarker,
  },
  undo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    marginHorizontal: -8,
  },
});
