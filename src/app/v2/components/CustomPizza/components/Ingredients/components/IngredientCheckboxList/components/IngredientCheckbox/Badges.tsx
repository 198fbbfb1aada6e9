import {StyleSheet, View} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, typography} from '@/app/styles';
import {isHalfPizza} from '@/store/pizza/ingredients';
import BadgeSide from '@drawings/badge_side.svg';

import {BADGE_SIZE, INGREDIENT_QUANTITY, type Portion, QUANTITY_VALUES} from './constants';

interface RemoveBadgeProps {
  name: string;
  disabled: boolean;
  onPress: () => void;
}

export const RemoveBadge = ({name, disabled, onPress}: RemoveBadgeProps) => (
  <Touchable
    accessibilityLabel={`${accessibleNames.delete} ${name}`}
    activeOpacity={activeOpacities.NONE}
    disabled={disabled}
    onPress={onPress}
    style={[styles.badge, styles.remove]}
  >
    <View style={styles.dash} />
  </Touchable>
);

/** Shows the half that the ingredient is on, or how much of it is on the whole pizza. */
export const SelectionBadge = ({selectedOption: {side, quantity}}: {selectedOption: Portion}) =>
  isHalfPizza(side) ? (
    <View style={[styles.badge, styles.selection, styles.half, side === 'left' && styles.turned]}>
      <BadgeSide height={BADGE_SIZE} width={BADGE_SIZE / 2} />
    </View>
  ) : (
    <View aria-hidden style={[styles.badge, styles.selection]}>
      <CustomText style={typography.quantityBadge}>
        {quantity === INGREDIENT_QUANTITY.one ? QUANTITY_VALUES.one : QUANTITY_VALUES.double}
      </CustomText>
    </View>
  );

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
  },
  remove: {left: 0, borderWidth: 2, borderColor: colors.thunderbird, backgroundColor: colors.snow},
  dash: {width: BADGE_SIZE * 0.45, height: 2.5, backgroundColor: colors.thunderbird},
  selection: {right: 0, backgroundColor: colors.oceanGreen, pointerEvents: 'none'},
  half: {alignItems: 'flex-end', backgroundColor: colors.alto},
  turned: {transform: [{rotate: '180deg'}]},
});
