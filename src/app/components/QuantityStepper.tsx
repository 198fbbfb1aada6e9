import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {colors} from '@/app/styles';
import type {IconName} from '@/config/icons';

import {Announcement} from './Announcement';
import {IconButton} from './IconButton';
import {Text} from './Text';
import {MIN_TOUCH_SIZE} from './Touchable/types';
import {accessibleNames} from './accessibleNames';

interface Props {
  quantity: number | string;
  onRemove: () => void;
  onAdd: () => void;
  disabled?: boolean;
  addDisabled?: boolean;
  removeDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface StepProps {
  iconName: IconName;
  accessibilityLabel: string;
  disabled?: boolean;
  onPress: () => void;
}

const ICON_SIZE = 32;

const StepButton = (props: StepProps) => (
  <IconButton link {...props} style={styles.button} textStyle={[styles.icon, props.disabled && styles.disabledIcon]} />
);

export const QuantityStepper = ({quantity, onRemove, onAdd, disabled, addDisabled, removeDisabled, style}: Props) => (
  <View style={[styles.row, style]}>
    <StepButton
      iconName="remove-circle-outline"
      accessibilityLabel={accessibleNames.decrease}
      disabled={disabled || removeDisabled}
      onPress={onRemove}
    />
    <Announcement onlyChanges>{quantity}</Announcement>
    <View aria-live="polite">
      <Text xsBodyBold style={styles.quantity}>
        {quantity}
      </Text>
    </View>
    <StepButton
      iconName="add-circle-outline"
      accessibilityLabel={accessibleNames.increase}
      disabled={disabled || addDisabled}
      onPress={onAdd}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  button: {width: MIN_TOUCH_SIZE, height: MIN_TOUCH_SIZE},
  icon: {fontSize: ICON_SIZE, lineHeight: ICON_SIZE, color: colors.success500},
  disabledIcon: {color: colors.alto},
  quantity: {minWidth: 24, textAlign: 'center'},
});
