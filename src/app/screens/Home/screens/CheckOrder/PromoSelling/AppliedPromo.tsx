import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {strings} from '@/app/screens/Home/screens/Cart/texts';
import {colors, spacingTokens} from '@/app/styles';

interface Props {
  disabled: boolean;
  onUndo: () => void;
}

export const AppliedPromo = ({disabled, onUndo}: Props) => (
  <View style={styles.bar}>
    <Icon color={colors.success500} name="checkmark-circle" size={22} />
    <Text xsBodyBold style={styles.message} textProps={{role: 'status'}}>
      {strings.APPLIED_PROMO()}
    </Text>
    <Touchable disabled={disabled} onPress={onUndo}>
      <Text xsBodyBold style={[styles.undo, disabled && styles.disabled]}>
        {strings.UNDO_APPLIED_PROMO()}
      </Text>
    </Touchable>
  </View>
);

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XS,
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: SPACING_MD,
    backgroundColor: colors.success100,
  },
  message: {flex: 1},
  undo: {color: colors.success700, textDecorationLine: 'underline'},
  disabled: {color: colors.grey200},
});
