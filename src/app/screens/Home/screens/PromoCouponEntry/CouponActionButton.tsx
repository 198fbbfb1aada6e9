import {ActivityIndicator, StyleSheet} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {isPricingSelector} from '@/store/cart/selectors';

interface Props {
  /** There is a code to remove. */
  hasAction: boolean;
  isDisabled: boolean;
  addLabel: string;
  onAdd: () => void;
  onRemove: () => void;
}

const removeIconProps = {name: 'remove-circle-outline', size: 20, color: colors.error500} as const;

/** The control at the right end of the code field. */
export const CouponActionButton = ({hasAction, isDisabled, addLabel, onAdd, onRemove}: Props) => {
  const pricesLoading = useSelector(isPricingSelector);
  if (pricesLoading) {
    return <ActivityIndicator aria-label={accessibleNames.loading} color={colors.success500} style={styles.control} />;
  }

  return hasAction ? (
    <Touchable accessibilityLabel={accessibleNames.delete} onPress={onRemove} style={styles.control}>
      <Icon {...removeIconProps} />
    </Touchable>
  ) : (
    <Touchable disabled={isDisabled} onPress={onAdd} style={styles.control}>
      <Text xsBodyBold success500 style={isDisabled && styles.dimmed}>
        {addLabel}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  control: {alignItems: 'center', justifyContent: 'center', minWidth: 44, marginLeft: spacingTokens.SPACING_XS},
  dimmed: {opacity: 0.4},
});
