import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import type {Props as CustomTextProps} from '@/app/components/CustomText';
import {FieldMessage} from '@/app/components/FieldParts';
import {Separator} from '@/app/components/Separator';
import {withFormikField} from '@/app/components/withFormikField';
import {useFlag} from '@/app/useFlag';
import type {PizzaSide} from '@/store/pizza/types';
import {shouldShowOrderBuilder} from '@/store/settings/flags';
import {formatDelta} from '@/utils/format';
import {sides} from '@/utils/products';

import {CustomCheckbox} from './components/CustomCheckbox';
import {
  type CheckboxItem,
  getSelectedItem,
  getSelectedItems,
  getSelectedItemsWithTooltip,
  getSingleOptionSelectedItems,
  isItemDelta,
  isItemDisabled,
} from './selection';

export type {CheckboxItem} from './selection';

interface Props<Item extends CheckboxItem> {
  items: readonly Item[];
  multiOption?: boolean;
  /** The controlled selection. A caller that sets it has to pass back every reported selection. */
  selected?: readonly Item[] | null;
  /** Selected automatically while the caller's selection has nothing on the list's side. */
  defaultValue?: Item | null;
  /** A long press opens the choice of the side and the double portion. */
  enabledTooltip?: boolean;
  /** The side of the pizza that the list is for. */
  enabledTooltipSide?: PizzaSide;
  enabledItems?: readonly (string | Pick<CheckboxItem, 'id' | 'category'>)[];
  /** Only default ingredients can be pressed. */
  disabled?: boolean;
  /** Ignores presses without looking disabled. */
  paused?: boolean;
  category?: string;
  /** `changed` is the entry that was pressed, or the list's side after a choice by long press. */
  onChange?: (
    priceFlag: boolean | undefined,
    selection: readonly Item[],
    category: string | undefined,
    changed: Item | PizzaSide | undefined,
  ) => void;
  title?: string;
  invalid?: boolean;
  error?: string;
  itemListStyle?: StyleProp<ViewStyle>;
  checkboxContainerStyle?: StyleProp<ViewStyle>;
  checkboxStyle?: StyleProp<ViewStyle>;
  checkboxTextProps?: CustomTextProps;
}

const asksForPrice = ({priceModifier, base}: CheckboxItem) => priceModifier || !base;

const deltaOf = ({delta, priceModifier, base, offerGroupId, option}: CheckboxItem) =>
  ((offerGroupId || option) && delta) || isItemDelta(delta, priceModifier, base) ? formatDelta(delta) : undefined;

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
    category,
    onChange,
    title,
    invalid = false,
    error,
  } = props;

  const hidesDisabled = useFlag(shouldShowOrderBuilder);
  const [own, setOwn] = useState<readonly Item[]>([]);
  const [wasDisabled, setWasDisabled] = useState(disabled);
  if (wasDisabled !== disabled) {
    setWasDisabled(disabled);
    if (disabled) setOwn([]);
  }

  // Two presses can come before the next render, and the second must build on the first.
  const held = useRef(own);
  useLayoutEffect(() => {
    held.current = selected ?? own;
  });

  const hold = (selection: readonly Item[]) => {
    held.current = selection;
    setOwn(selection);
  };

  const press = (entry: Item) => {
    const isSelected = Boolean(getSelectedItem(held.current, entry, side));
    if (multiOption) {
      hold(isSelected ? getSelectedItems(held.current, entry, side) : [...held.current, entry]);
    } else {
      if (isSelected) return;
      hold(getSingleOptionSelectedItems(side, isSelected, entry, held.current));
    }
    onChange?.(entry.calculatePrice, held.current, category, entry);
  };

  const changeByTooltip = (changed: Item) => {
    hold(getSelectedItemsWithTooltip(held.current, changed, side));
    onChange?.(true, held.current, category, side);
  };

  const chooseDefault = useEffectEvent(() => {
    const defaultSide = side ?? sides.ALL;
    if (!defaultValue || selected?.some(entry => entry.side === defaultSide)) return;
    // The customer may have moved it to another side, and a press would deselect it.
    if (getSelectedItem(held.current, defaultValue, side)) return;
    press({side: defaultSide, quantity: 1, ...defaultValue, calculatePrice: asksForPrice(defaultValue)});
  });
  useEffect(() => {
    chooseDefault();
  }, [defaultValue, selected]);

  const shown = 'selected' in props ? (selected ?? []) : own;

  const renderItem = (item: Item) => {
    const entry = getSelectedItem(shown, item, side);
    const isDisabled =
      (enabledItems && isItemDisabled(enabledItems, item)) ||
      entry?.preselected ||
      (disabled && !item.isDefaultIngredient) ||
      false;
    if (isDisabled && hidesDisabled) return null;

    return (
      <CustomCheckbox
        key={item.id}
        checked={Boolean(entry) && !isDisabled}
        containerStyle={props.checkboxContainerStyle}
        delta={deltaOf(item)}
        disabled={isDisabled}
        enabledTooltip={enabledTooltip}
        item={entry ?? item}
        multiOption={multiOption}
        onPress={press}
        onTooltipChange={changeByTooltip}
        paused={paused}
        side={side}
        style={props.checkboxStyle}
        textProps={props.checkboxTextProps}
        title={!multiOption && item.priceModifier ? `${item.name}*` : item.name}
      />
    );
  };

  return (
    <View aria-label={title} role={multiOption ? 'group' : 'radiogroup'}>
      {!!title && <Separator style={styles.title} text={title} />}
      <View style={[styles.items, props.itemListStyle]}>{items.map(renderItem)}</View>
      <FieldMessage style={styles.error}>{invalid ? error : undefined}</FieldMessage>
    </View>
  );
};

export const FormField = withFormikField(CustomCheckboxList);

const styles = StyleSheet.create({
  title: {marginVertical: 7},
  // The badges on the top row's edges need room, too.
  items: {flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4, paddingTop: 7},
  error: {marginVertical: 5} as TextStyle,
});
