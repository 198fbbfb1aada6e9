import {useEffect, useEffectEvent} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import type {Props as CustomTextProps} from '@/app/components/CustomText';
import {FieldMessage} from '@/app/components/FieldParts';
import {Separator} from '@/app/components/Separator';
import {useFlag} from '@/app/useFlag';
import {shouldShowOrderBuilder} from '@/store/settings/flags';
import {formatDelta} from '@/utils/format';

import {CustomCheckbox} from './CustomCheckbox';
import {type CheckboxItem, type EnabledItem, getItemPrice, getSelectedItem, isItemDisabled} from './selection';
import {type SelectionProps, useSelection} from './useSelection';

export type {CheckboxItem} from './selection';

interface Props<Item extends CheckboxItem> extends SelectionProps<Item> {
  items: readonly Item[];
  /** A long press opens the choice of the side and the double portion. */
  enabledTooltip?: boolean;
  /** The recipe's own ingredients offer no double portion. */
  singleDefaults?: boolean;
  enabledItems?: readonly EnabledItem[];
  /** Ignores presses without looking disabled. */
  paused?: boolean;
  title?: string;
  invalid?: boolean;
  error?: string;
  itemListStyle?: StyleProp<ViewStyle>;
  checkboxContainerStyle?: StyleProp<ViewStyle>;
  checkboxStyle?: StyleProp<ViewStyle>;
  checkboxTextProps?: CustomTextProps;
}

/** Options as a grid of boxes: one of them can be chosen, one for each side of a pizza, or several. */
export const CustomCheckboxList = <Item extends CheckboxItem>(props: Props<Item>) => {
  const {
    items,
    multiOption = false,
    selected,
    defaultValue,
    enabledTooltip = false,
    enabledTooltipSide: side,
    enabledItems,
    disabled = false,
    paused = false,
    title,
    invalid = false,
    error,
  } = props;

  const hidesDisabled = useFlag(shouldShowOrderBuilder);
  const {shown, press, changeEntry, chooseDefault} = useSelection(props);

  const ensureDefault = useEffectEvent(chooseDefault);
  useEffect(() => {
    ensureDefault();
  }, [defaultValue, selected]);

  const renderItem = (item: Item) => {
    const entry = getSelectedItem(shown, item, side);
    const isDisabled =
      (enabledItems && isItemDisabled(enabledItems, item)) ||
      entry?.preselected ||
      (disabled && !item.isDefaultIngredient) ||
      false;
    if (isDisabled && hidesDisabled) return null;

    const price = getItemPrice(item, entry?.quantity === 2);
    return (
      <CustomCheckbox
        key={item.id}
        canDouble={!(props.singleDefaults && item.isDefaultIngredient)}
        checked={Boolean(entry) && !isDisabled}
        containerStyle={props.checkboxContainerStyle}
        delta={price === undefined ? undefined : formatDelta(price)}
        disabled={isDisabled}
        enabledTooltip={enabledTooltip}
        item={entry ?? item}
        multiOption={multiOption}
        onPress={press}
        onTooltipChange={changeEntry}
        paused={paused}
        side={side}
        style={props.checkboxStyle}
        textProps={props.checkboxTextProps}
        title={!multiOption && item.priceModifier ? `${item.name}*` : item.name}
      />
    );
  };

  const boxes = items.map(renderItem);
  if (!boxes.some(Boolean) && !invalid) return null;

  return (
    <View aria-label={title} role={multiOption ? 'group' : 'radiogroup'}>
      {!!title && <Separator style={styles.title} text={title} />}
      <View style={[styles.items, props.itemListStyle]}>{boxes}</View>
      <FieldMessage style={styles.error}>{invalid ? error : undefined}</FieldMessage>
    </View>
  );
};

const styles = StyleSheet.create({
  title: {marginVertical: 7},
  // The badges on the top row's edges need room, too.
  items: {flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4, paddingTop: 7},
  error: {marginVertical: 5} as TextStyle,
});
