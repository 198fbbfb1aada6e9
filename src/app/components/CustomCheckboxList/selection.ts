import type {PizzaSide} from '@/store/pizza/types';
import type {SourceModel} from '@/utils/models';

/** The fields that the list reads. A selected record also has its side of the pizza and its quantity. */
export interface CheckboxItem {
  id: number;
  name: string;
  /** The key of an address kind, a size and the like. */
  option?: string;
  /** Of an ingredient. */
  category?: string;
  /** The difference in price. */
  delta?: number | null;
  priceModifier?: boolean;
  base?: boolean;
  offerGroupId?: number;
  isDefaultIngredient?: boolean;
  /** What a second portion of a recipe's ingredient costs. */
  defaultIngredientDelta?: number | null;
  isSecondPortionCharged?: boolean;
  /** Can't be deselected. */
  preselected?: boolean;
  unavailableForHalves?: boolean;
  icon?: SourceModel;
  pictures?: readonly {category: string; url: string}[] | null;
  side?: PizzaSide;
  /** 2 is a double portion. */
  quantity?: number;
  /** Of a default choice: it changes the price. */
  calculatePrice?: boolean;
}

type Identity = Pick<CheckboxItem, 'id' | 'option' | 'side'>;

/**
 * The id of a size or a crust is only its place in some list, so its key decides. Without a side, an item is the same
 * wherever it lies.
 */
const isSame = ({id, option, side}: Identity, item: Identity, listSide?: PizzaSide) =>
  (option && item.option ? option === item.option : id === item.id) && (!listSide || side === listSide);

export const getSelectedItem = <Item extends Identity>(selection: readonly Item[], item: Identity, side?: PizzaSide) =>
  selection.find(entry => isSame(entry, item, side));

/** The selection without the item. */
export const getSelectedItems = <Item extends Identity>(selection: readonly Item[], item: Identity, side?: PizzaSide) =>
  selection.filter(entry => !isSame(entry, item, side));

export const getSelectedItemsWithTooltip = <Item extends Identity>(
  selection: readonly Item[],
  changed: Item,
  side?: PizzaSide,
) => selection.map(entry => (isSame(entry, changed, side) ? changed : entry));

/** One entry per side, or one in total. */
export const getSingleOptionSelectedItems = <Item extends Identity>(
  side: PizzaSide | undefined,
  isSelected: boolean,
  entry: Item,
  selection: readonly Item[],
): readonly Item[] => {
  if (isSelected) return selection;
  if (!side) return [entry];
  const isTaken = selection.some(other => other.side === side);
  return isTaken ? selection.map(other => (other.side === side ? entry : other)) : [...selection, entry];
};

export type EnabledItem = string | Pick<CheckboxItem, 'id' | 'category'>;

/** Ingredients are enabled by category and id, everything else by its key. */
export const isItemDisabled = (enabledItems: readonly EnabledItem[], {id, category, option}: Partial<CheckboxItem>) =>
  !enabledItems.some(enabled =>
    category ? typeof enabled === 'object' && enabled.category === category && enabled.id === id : enabled === option,
  );

export const isItemDelta = (delta: unknown, priceModifier?: boolean, base?: boolean) =>
  typeof delta === 'number' && Boolean(priceModifier) && !base;

/** Whether the item's row shows its difference in price. */
export const hasPrice = ({delta, priceModifier, base, offerGroupId, option}: CheckboxItem) =>
  Boolean((offerGroupId || option) && delta) || isItemDelta(delta, priceModifier, base);

/** What the item adds to the price, with both portions if it is doubled; undefined when it is free. */
export const getItemPrice = (item: CheckboxItem, isDouble: boolean): number | undefined => {
  if (hasPrice(item)) return (item.delta ?? 0) * (isDouble ? 2 : 1);
  const paysSecondOnly = isDouble && (item.isDefaultIngredient || item.isSecondPortionCharged);
  return (paysSecondOnly && item.defaultIngredientDelta) || undefined;
};
