import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Touchable} from '@/app/components/Touchable';
import {colors, scale} from '@/app/styles';

const iconProps = {name: 'checkmark', size: scale(9), color: colors.white} as const;

/** The box alone, for a row that is pressed as a whole. */
export const SquareBox = ({isSelected}: {isSelected: boolean}) => (
  <View style={[styles.box, isSelected && styles.selected]}>{isSelected && <Icon {...iconProps} />}</View>
);

interface Props {
  isSelected: boolean;
  onPress?: () => void;
  /** The accessible name. Screen readers don't associate the text beside the box with it. */
  accessibilityLabel: string;
}

export const SquareCheckbox = ({isSelected, onPress, accessibilityLabel}: Props) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    onPress={() => onPress?.()}
  >
    <SquareBox isSelected={isSelected} />
  </Touchable>
);

const styles = StyleSheet.create({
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
