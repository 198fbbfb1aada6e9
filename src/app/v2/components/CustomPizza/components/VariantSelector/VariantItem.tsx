import {memo} from 'react';
import {StyleSheet} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {colors, typography} from '@/app/styles';
import {IS_SMALL_DEVICE, WINDOW_WIDTH} from '@/config/device';

interface Props {
  index: number;
  title: string;
  priceLine?: string;
  isSelected: boolean;
  disabled: boolean;
  onSelect: (index: number) => void;
}

export const VariantItem = memo(function VariantItem({index, title, priceLine, isSelected, disabled, onSelect}: Props) {
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={disabled}
      onPress={() => onSelect(index)}
      style={[styles.capsule, isSelected ? styles.selected : disabled && styles.disabled]}
    >
      <CustomText center style={[typography.swipeableSelectorTitle, isSelected && styles.selectedText]}>
        {title}
      </CustomText>
      {!!priceLine && (
        <CustomText light style={[styles.price, isSelected && styles.selectedText]}>
          {priceLine}
        </CustomText>
      )}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  capsule: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: WINDOW_WIDTH * (IS_SMALL_DEVICE ? 0.33 : 0.27),
    marginHorizontal: 3,
    paddingHorizontal: 10,
    borderWidth: 1.5,
    borderRadius: 50,
    borderColor: colors.mercury,
  },
  selected: {borderColor: colors.oceanGreen},
  disabled: {opacity: 0.3},
  price: {fontSize: 13, lineHeight: 16},
  selectedText: {color: colors.oceanGreen},
});
