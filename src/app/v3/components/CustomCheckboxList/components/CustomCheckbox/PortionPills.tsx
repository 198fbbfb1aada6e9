import {StyleSheet, View} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

import {strings} from './texts';

interface Props {
  /** Of the ingredient. */
  name: string;
  portion: 1 | 2;
  disabled: boolean;
  onChange: (portion: 1 | 2) => void;
}

export const PortionPills = ({name, portion, disabled, onChange}: Props) => {
  const isDouble = portion === 2;

  const renderPill = (title: string, isCurrent: boolean, onPress: () => void) => (
    <Touchable
      accessibilityRole="radio"
      activeOpacity={activeOpacities.DEFAULT}
      aria-checked={isCurrent}
      disabled={disabled}
      onPress={onPress}
      style={[styles.pill, isCurrent && styles.current]}
    >
      <Text xsLabel grey300 style={isCurrent && styles.currentText}>
        {title}
      </Text>
    </Touchable>
  );

  return (
    <View aria-label={name} role="radiogroup" style={styles.pills}>
      {renderPill(strings.NORMAL(), !isDouble, () => isDouble && onChange(1))}
      {renderPill(strings.DOUBLE(), isDouble, () => onChange(isDouble ? 1 : 2))}
    </View>
  );
};

const styles = StyleSheet.create({
  pills: {flexDirection: 'row', columnGap: 8, paddingBottom: 10},
  pill: {
    justifyContent: 'center',
    height: 32,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.grey50,
    backgroundColor: colors.white,
  },
  current: {borderColor: colors.success500, backgroundColor: colors.success500},
  currentText: {color: colors.white},
});
