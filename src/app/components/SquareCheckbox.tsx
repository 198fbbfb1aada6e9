import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {colors, scale, spacingTokens} from '@/app/styles';

import {Icon} from './Icon';
import {Touchable} from './Touchable';

const iconProps = {name: 'checkmark', size: scale(9), color: colors.white} as const;

/** The box alone, for a row that is pressed as a whole. */
export const SquareBox = ({isSelected}: {isSelected: boolean}) => (
  <View style={[styles.box, isSelected && styles.selected]}>{isSelected && <Icon {...iconProps} />}</View>
);

interface Props {
  isSelected: boolean;
  /** Dims the box. It can still be pressed. */
  isLoading?: boolean;
  onPress: () => void;
  /** The label, which is pressed together with the box. */
  children: ReactNode;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export const SquareCheckbox = ({isSelected, isLoading, onPress, children, accessibilityLabel, style}: Props) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    accessibilityRole="checkbox"
    aria-busy={isLoading}
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.row, style]}
  >
    <View style={isLoading && styles.loading}>
      <SquareBox isSelected={isSelected} />
    </View>
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: spacingTokens.SPACING_XS, minHeight: 44},
  loading: {opacity: 0.4},
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(14),
    height: scale(14),
    borderWidth: 1,
    borderRadius: 2,
    borderColor: colors.grey200,
  },
  selected: {borderColor: colors.success500, backgroundColor: colors.success500},
});
