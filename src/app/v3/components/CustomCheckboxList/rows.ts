import {
  type CheckboxItem,
  type EnabledItem,
  getItemPrice,
  getSelectedItem,
  isItemDisabled,
} from '@/app/components/CustomCheckboxList/selection';
import {ingredientCategories} from '@/store/pizza/constants';
import type {PizzaSide} from '@/store/pizza/types';
import {formatDelta, formatMoney} from '@/utils/format';

export interface RowRules {
  multiOption?: boolean;
  enabledTooltipSide?: PizzaSide;
  /** When given, all other items are locked. */
  enabledItems?: readonly EnabledItem[];
  /** Selected rows offer a double portion. */
  enabledTooltip?: boolean;
  /** The recipe's own ingredients offer no double portion. */
  singleDefaults?: boolean;
  disabled?: boolean;
  /** Checkbox rows ignore presses without looking disabled. */
  paused?: boolean;
  /** Ingredients can only be removed. */
  reachedMaxIngredients?: boolean;
  /** Nothing can be changed until the size and the crust are chosen. */
  disableByBaseSelection?: boolean;
  showPriceInsteadDelta?: boolean;
}

/** What a row shows. Only primitives, so that a row whose item was merely rebuilt doesn't re-render. */
export interface Row {
  name: string;
  price?: string;
  selected: boolean;
  disabled: boolean;
  paused: boolean;
  /** Set while the row offers a choice of portion. */
  portion?: 1 | 2;
}

const getPrice = (item: CheckboxItem, isDouble: boolean, showPriceInsteadDelta = false) => {
  const price = getItemPrice(item, isDouble);
  if (showPriceInsteadDelta) return formatMoney(price ?? 0);
  return price === undefined ? undefined : formatDelta(price);
};

export const getRow = (
  item: CheckboxItem,
  selection: readonly CheckboxItem[],
  rules: RowRules,
): Row & {isLocked: boolean} => {
  const entry = getSelectedItem(selection, item, rules.enabledTooltipSide);
  const isRemovable = item.isDefaultIngredient && item.category !== ingredientCategories.BASE_SAUCE;
  const isLocked = Boolean(
    (rules.enabledItems && isItemDisabled(rules.enabledItems, item)) ||
    entry?.preselected ||
    (rules.disabled && !isRemovable),
  );
  const isBlocked = Boolean(
    rules.disableByBaseSelection || (rules.reachedMaxIngredients && rules.multiOption && !entry),
  );

  const selected = Boolean(entry) && !isLocked;
  const isDouble = selected && (entry?.quantity ?? 1) > 1;
  const offersPortions =
    selected &&
    rules.enabledTooltip &&
    !(item.unavailableForHalves || entry?.unavailableForHalves) &&
    !(rules.singleDefaults && item.isDefaultIngredient);
  const portion = isDouble ? 2 : 1;

  return {
    name: !rules.multiOption && item.priceModifier ? `${item.name}*` : item.name,
    price: getPrice(item, isDouble, rules.showPriceInsteadDelta),
    selected,
    disabled: isLocked || (!entry && isBlocked),
    paused: Boolean(rules.paused) || isBlocked,
    portion: offersPortions ? portion : undefined,
    isLocked,
  };
};
