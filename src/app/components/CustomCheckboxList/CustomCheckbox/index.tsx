import {useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import type {Props as CustomTextProps} from '@/app/components/CustomText';
import {Tooltip} from '@/app/components/Tooltip';
import type {PizzaSide} from '@/store/pizza/types';
import {sides} from '@/utils/products';

import type {CheckboxItem} from '../selection';

import {CheckboxButton} from './CheckboxButton';
import {getIngredientImage, ItemIcon} from './ItemIcon';
import {TooltipOptions} from './TooltipOptions';
import {assignDefaultValue, getCheckboxSideIcon, getCheckboxSideName} from './sides';

interface Props<Item extends CheckboxItem> {
  /** The chosen entry, or the item while it isn't chosen. */
  item: Item;
  title: string;
  delta?: string;
  checked: boolean;
  disabled: boolean;
  paused: boolean;
  multiOption: boolean;
  enabledTooltip: boolean;
  canDouble: boolean;
  /** The list's side. */
  side?: PizzaSide;
  onPress: (entry: Item) => void;
  onTooltipChange: (changed: Item) => void;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  textProps?: CustomTextProps;
}

export const CustomCheckbox = <Item extends CheckboxItem>({
  item,
  title,
  delta,
  checked,
  disabled,
  paused,
  multiOption,
  enabledTooltip,
  canDouble,
  side,
  onPress,
  onTooltipChange,
  containerStyle,
  style,
  textProps,
}: Props<Item>) => {
  const box = useRef<View>(null);
  const [isTooltipOpen, setTooltipOpen] = useState(false);
  // A selected entry can come back without its images.
  const [icon, setIcon] = useState(() => getIngredientImage(item));
  if (!icon && getIngredientImage(item)) setIcon(getIngredientImage(item));

  if (item.unavailableForHalves && multiOption && side) return null;

  const hasTooltip = enabledTooltip && !item.unavailableForHalves;
  const isDouble = item.quantity === 2;
  const shownSide = item.side ?? sides.ALL;

  const choose = () => assignDefaultValue(side, item, onPress);

  const openTooltip = () => {
    if (!hasTooltip || disabled || paused) return;
    setTooltipOpen(true);
    if (!checked) choose();
  };

  // A right click and the menu key act as a long press. Phones have neither.
  const menuProps = {
    onContextMenu: (event: {preventDefault: () => void}) => {
      if (hasTooltip) event.preventDefault();
      openTooltip();
    },
  };

  return (
    <View {...menuProps} style={[styles.row, containerStyle]}>
      <CheckboxButton
        checked={checked}
        delta={delta}
        disabled={disabled}
        icon={icon !== undefined && <ItemIcon size={20} source={icon} style={styles.icon} />}
        // Any handler would keep a slow press from choosing.
        onLongPress={hasTooltip ? openTooltip : undefined}
        onPress={choose}
        paused={paused}
        ref={box}
        role={multiOption ? 'checkbox' : 'radio'}
        sign={
          hasTooltip && checked
            ? {Icon: getCheckboxSideIcon(shownSide, isDouble), name: getCheckboxSideName(shownSide, isDouble)}
            : undefined
        }
        style={style}
        textProps={textProps}
        title={title}
      />
      {hasTooltip && (
        <Tooltip accessibilityLabel={title} anchor={box} onClose={() => setTooltipOpen(false)} visible={isTooltipOpen}>
          <TooltipOptions
            canDouble={canDouble}
            icon={icon}
            isDouble={isDouble}
            listSide={side}
            onDoubleChange={() => onTooltipChange({...item, quantity: isDouble ? 1 : 2})}
            onSideChange={chosen => onTooltipChange({...item, side: chosen})}
            side={shownSide}
          />
        </Tooltip>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {width: '50%', marginBottom: 20, paddingHorizontal: 4},
  icon: {marginRight: 8},
});
