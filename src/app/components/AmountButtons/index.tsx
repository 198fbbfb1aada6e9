import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import {typography} from '@/app/styles';
import {IS_SMALL_DEVICE} from '@/config/device';

import {AmountButton, type AmountButtonProps} from './AmountButton';

interface Props extends Pick<AmountButtonProps, 'disabled' | 'filledButton' | 'amountButtonStyle'> {
  quantity: number | string;
  onAdd: () => void;
  onRemove: () => void;
  removeDisabled?: boolean;
  addMoreDisabled?: boolean;
  /** Shows a single cross in place of minus, amount and plus. */
  onlyRemove?: boolean;
  style?: StyleProp<ViewStyle>;
  amountStyle?: StyleProp<TextStyle>;
}

/** Minus, amount and plus. The caller sets the bounds. */
export const AmountButtons = ({
  quantity,
  onAdd,
  onRemove,
  disabled,
  removeDisabled,
  addMoreDisabled,
  onlyRemove,
  style,
  amountStyle,
  ...look
}: Props) => {
  const remove = {...look, disabled: disabled || removeDisabled, onPress: onRemove};

  return (
    <View style={[styles.row, style]}>
      {onlyRemove ? (
        <AmountButton {...remove} accessibilityLabel={accessibleNames.delete} name="plus" style={styles.cross} />
      ) : (
        <>
          <AmountButton {...remove} accessibilityLabel={accessibleNames.decrease} name="minus" />
          <Announcement onlyChanges>{quantity}</Announcement>
          <Text center style={[styles.amount, amountStyle]} textProps={{'aria-live': 'polite'}}>
            {quantity}
          </Text>
          <AmountButton
            {...look}
            accessibilityLabel={accessibleNames.increase}
            disabled={disabled || addMoreDisabled}
            name="plus"
            onPress={onAdd}
          />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  amount: {...typography.subtitleFont, width: 32, marginHorizontal: IS_SMALL_DEVICE ? 0 : 5},
  cross: {transform: [{rotate: '45deg'}]},
});
