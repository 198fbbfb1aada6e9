import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {colors, typography} from '@/app/styles';
import AllSelected from '@drawings/size_option_all_selected.svg';

import {findOption, INGREDIENT_QUANTITY, type Portion, type PortionOption, QUANTITY_VALUES} from './constants';

const ICON_SIZE = 20;
export const OPTION_HEIGHT = 44;

interface Props {
  option: PortionOption;
  selectedOption: Portion;
  onPress: (portion: Portion) => void;
}

export const TooltipOption = ({option, selectedOption, onPress}: Props) => {
  const {title, side, quantity} = option;
  const isSelected = findOption(selectedOption) === option;
  const isDouble = quantity === INGREDIENT_QUANTITY.two;
  const Icon = isDouble && isSelected ? AllSelected : option.icon;

  return (
    <Touchable
      accessibilityLabel={title}
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onPress({side, quantity})}
      style={styles.row}
    >
      <View style={[styles.icon, side === 'right' && styles.rightHalf]}>
        <Icon
          color={isSelected ? colors.oceanGreen : colors.boulder}
          height={ICON_SIZE}
          width={side === 'all' ? ICON_SIZE : ICON_SIZE / 2}
        />
        {isDouble && (
          <CustomText center style={styles.quantity}>
            {QUANTITY_VALUES.double}
          </CustomText>
        )}
      </View>
      <CustomText light={!isSelected} style={!isSelected && styles.unselected}>
        {title}
      </CustomText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, height: OPTION_HEIGHT, paddingHorizontal: 10},
  icon: {width: ICON_SIZE, height: ICON_SIZE},
  rightHalf: {alignItems: 'flex-end'},
  quantity: {...typography.quantityBadge, ...StyleSheet.absoluteFill, lineHeight: ICON_SIZE},
  unselected: {color: colors.emperor},
});
