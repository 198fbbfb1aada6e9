import {StyleSheet} from 'react-native';

import {colors} from '@/app/styles';
import Tick from '@drawings/tick.svg';

import {Touchable} from './Touchable';

interface Props {
  selected?: boolean;
  onPress?: () => void;
  /** Looks busy, and still reports presses. */
  loading?: boolean;
  disabled?: boolean;
  /** The accessible name. Screen readers don't associate the text beside the box with it. */
  accessibilityLabel: string;
}

export const RoundCheckbox = ({selected = false, onPress, loading = false, disabled, accessibilityLabel}: Props) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    accessibilityRole="checkbox"
    aria-busy={loading}
    aria-checked={selected}
    disabled={disabled}
    onPress={onPress}
    style={[styles.box, selected && styles.selected, loading && styles.loading]}
  >
    {selected && <Tick color={colors.white} size={12} />}
  </Touchable>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    marginRight: 10,
    borderWidth: 2,
    borderRadius: 4,
    borderColor: colors.silver,
  },
  selected: {borderColor: colors.oceanGreen, backgroundColor: colors.oceanGreen},
  loading: {backgroundColor: colors.silver},
});
