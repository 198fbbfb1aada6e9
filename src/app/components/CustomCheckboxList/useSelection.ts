import {useLayoutEffect, useRef, useState} from 'react';

import type {PizzaSide} from '@/store/pizza/types';
import {sides} from '@/utils/products';

import {
  type CheckboxItem,
  getSelectedItem,
  getSelectedItems,
  getSelectedItemsWithTooltip,
  getSingleOptionSelectedItems,
} from './selection';

export interface SelectionProps<Item extends CheckboxItem> {
  multiOption?: boolean;
  /** The controlled selection. A caller that sets it has to pass back every reported selection. */
  selected?: readonly Item[] | null;
  /** Selected automatically if the caller's selection has nothing on the list's side. */
  defaultValue?: Item | null;
  /** The side of the pizza that the list is for. */
  enabledTooltipSide?: PizzaSide;
  /** Only default ingredients can be pressed. */
  disabled?: boolean;
  category?: string;
  /** `changed` is the entry that was pressed, or the list's side when an entry's portion or side changed. */
  onChange?: (
    priceFlag: boolean | undefined,
    selection: readonly Item[],
    category: string | undefined,
    changed: Item | PizzaSide | undefined,
  ) => void;
}

const asksForPrice = ({priceModifier, base}: CheckboxItem) => priceModifier || !base;

/** Turns a list's presses into new selections, and reports them. */
export const useSelection = <Item extends CheckboxItem>(props: SelectionProps<Item>) => {
  const {multiOption, selected, defaultValue, enabledTooltipSide: side, disabled = false, category, onChange} = props;

  const [own, setOwn] = useState<readonly Item[]>([]);
  const [wasDisabled, setWasDisabled] = useState(disabled);
  if (wasDisabled !== disabled) {
    setWasDisabled(disabled);
    if (disabled) setOwn([]);
  }

  const shown = 'selected' in props ? (selected ?? []) : own;

  // Two presses can come before the next render, and the second must build on the first.
  const held = useRef(shown);
  useLayoutEffect(() => {
    held.current = shown;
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

  const changeEntry = (changed: Item) => {
    hold(getSelectedItemsWithTooltip(held.current, changed, side));
    onChange?.(true, held.current, category, side);
  };

  const chooseDefault = () => {
    const defaultSide = side ?? sides.ALL;
    if (!defaultValue || selected?.some(entry => entry.side === defaultSide)) return;
    // The customer may have moved it to another side, and a press would deselect it.
    if (getSelectedItem(held.current, defaultValue, side)) return;
    press({side: defaultSide, quantity: 1, ...defaultValue, calculatePrice: asksForPrice(defaultValue)});
  };

  return {shown, press, changeEntry, chooseDefault};
};
