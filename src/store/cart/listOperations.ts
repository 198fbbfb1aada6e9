import {actions} from './actionTypes';
import {serializeItem} from './conversions';
import {cartItemIndex, isRulePriced, isSameCartItem} from './identity';
import {buildVariantName} from './names';
import type {CartItem} from './types';

type Lines = readonly CartItem[];

interface LineChange {
  item: CartItem;
  quantity?: number;
}

/** A pizza of the menu is described by its size and crust. One that was built, or an offer, brings its description. */
const describeItem = ({menuableType, size, crust, side}: CartItem) =>
  menuableType === 'PizzaVariant' ? buildVariantName({size, crust}) : side?.name;

/** The item as a line of its own, with its quantity and description. */
const prepareCartItem = ({item, quantity = 1}: LineChange): CartItem => {
  if (!item.menuableType && !item.offerType) return item;
  return {...item, quantity, variantName: describeItem(item) || item.variantName};
};

/**
 * The position of the item's line, or -1. Modifying a line can make it equal to another, so among equal lines it is
 * the one at the item's position, else the one with its quantity.
 */
const findLine = (item: CartItem, lines: Lines): number => {
  const sent = serializeItem(item);
  const matches = lines.flatMap((line, index) => (isSameCartItem(serializeItem(line), sent) ? [index] : []));
  return (
    matches.find(index => index === item.cartIndex) ??
    matches.find(index => lines[index]?.quantity === item.quantity) ??
    matches[0] ??
    -1
  );
};

const changeAt = (lines: Lines, position: number | undefined, change: (line: CartItem) => CartItem | CartItem[]) =>
  lines.flatMap((line, index) => (index === position ? change(line) : line));

const withMore = (line: CartItem, units: number): CartItem =>
  line.isGiftCard ? line : {...line, quantity: (line.quantity ?? 1) + units};

export const addCartItem = (change: LineChange, lines: Lines): CartItem[] => {
  const {item, quantity = 1} = change;
  const position = item.ruleId ? -1 : findLine(item, lines);
  return position < 0
    ? [...lines, prepareCartItem(change)]
    : changeAt(lines, position, line => withMore(line, quantity));
};

/** One unit less. */
export const removeCartItem = ({item}: LineChange, lines: Lines): CartItem[] =>
  changeAt(lines, findLine(item, lines), line => ((line.quantity ?? 1) > 1 ? withMore(line, -1) : []));

export const removeAllCartItem = ({item}: LineChange, lines: Lines): CartItem[] =>
  changeAt(lines, findLine(item, lines), () => []);

/** Without a quantity, the new line keeps the old one's. */
export const replaceCartItem = (change: LineChange, lines: Lines, index?: number): CartItem[] =>
  changeAt(lines, index, line => prepareCartItem({...change, quantity: change.quantity ?? line.quantity}));

const withoutRulePromos = ({appliedPromos: _promos, ruleId: _ruleId, ...line}: CartItem): CartItem => line;

const hasRule = (line: CartItem) => isRulePriced(line) || Boolean(line.ruleId);

/** Puts the products that a cart rule made cheaper back at their usual price. Merged with a plain twin, they go last. */
export const removeItemsWithRules = (lines: Lines): CartItem[] => {
  const position = lines.findIndex(hasRule);
  const ruled = lines[position];
  if (!ruled) return [...lines];

  const plain = withoutRulePromos(ruled);
  const twin = lines.find(line => !hasRule(line) && isSameCartItem(line, plain));
  return removeItemsWithRules(
    twin
      ? [...lines.filter(line => line !== ruled && line !== twin), withMore(twin, plain.quantity ?? 1)]
      : changeAt(lines, position, () => plain),
  );
};

/** Adds a priced line, amounts included. */
export const addOptimizedCartItem = (added: CartItem, lines: Lines): CartItem[] => {
  const position = cartItemIndex(added, lines);
  if (position < 0) return [...lines, added];
  return changeAt(lines, position, line => {
    const sum = (key: 'quantity' | 'discount' | 'total' | 'subtotal') => (line[key] ?? 0) + (added[key] ?? 0);
    return {
      ...line,
      quantity: sum('quantity'),
      discount: sum('discount'),
      total: sum('total'),
      subtotal: sum('subtotal'),
    };
  });
};

const cartListOperations = {
  [actions.ADD_CART_ITEM]: addCartItem,
  [actions.REMOVE_CART_ITEM]: removeCartItem,
  [actions.REMOVE_ALL_CART_ITEM]: removeAllCartItem,
  [actions.REPLACE_CART_ITEM]: replaceCartItem,
};

interface LineEdit {
  type: keyof typeof cartListOperations;
  item: CartItem;
  /** The position of the line to replace. */
  index?: number;
  quantity?: number;
}

/** A change to one line, to the whole list, or the same change again after it broke a cart rule. */
export type CartEdit =
  | LineEdit
  | {type: typeof actions.REPLACE_CART_ITEMS; items: Lines}
  | {type: typeof actions.REMOVE_ITEMS_WITH_RULES; refused: CartEdit};

/** The lines after the edit. */
export const applyEdit = (edit: CartEdit, lines: Lines): CartItem[] => {
  if (edit.type === actions.REPLACE_CART_ITEMS) return [...edit.items];
  if (edit.type === actions.REMOVE_ITEMS_WITH_RULES) return removeItemsWithRules(applyEdit(edit.refused, lines));
  const {type, item, index, quantity} = edit;
  return cartListOperations[type]({item, quantity}, lines, index);
};

/** The line that the edit is about; none when it replaces the whole list. */
export const getEditedItem = (edit: CartEdit): CartItem | undefined => {
  if (edit.type === actions.REMOVE_ITEMS_WITH_RULES) return getEditedItem(edit.refused);
  return edit.type === actions.REPLACE_CART_ITEMS ? undefined : edit.item;
};
