import {isVariant, productTypes} from '@/utils/products';

import type {MenuableType, MenuItem} from '../menu/types';
import type {Promotion} from '../offer/types';
import type {Ingredient} from '../pizza/types';

import type {OrderItem} from './types';

/** What the selected store sells now. */
export interface Assortment {
  menuItems: readonly MenuItem[];
  ingredients: readonly Ingredient[];
  promotions: readonly Promotion[];
}

/** Both lists keep the order of the lines. */
export interface Split<Kept, Missing = Kept> {
  cartItems: Kept[];
  missingItems: Missing[];
}

/** A product of an earlier order as today's menu entry, or an offer or gift card as it was. */
export type RepeatedItem =
  OrderItem | (Omit<MenuItem, 'description'> & Pick<OrderItem, 'quantity' | 'ingredients' | 'halves' | 'description'>);

type ProductLine = Pick<OrderItem, 'menuableId' | 'menuableType' | 'side' | 'ingredients' | 'halves'>;
type Line = ProductLine & Pick<OrderItem, 'offerId' | 'groupProducts' | 'isGiftCard'>;

const BASE_TYPES: Partial<Record<MenuableType, MenuableType>> = {
  [productTypes.PIZZA_VARIANT]: productTypes.PIZZA,
  [productTypes.COMPLEMENT_VARIANT]: productTypes.COMPLEMENT,
};

const findVariant = (item: MenuItem, menuableId?: number) =>
  item.variants?.find(variant => variant.menuableId === menuableId);

/** The menu entry of a product or of one of its variants. The last match wins. */
export const findMenuItem = (menuableId: number | undefined, menu: readonly MenuItem[]): MenuItem | null =>
  menu.filter(item => item.menuableId === menuableId || findVariant(item, menuableId)).at(-1) ?? null;

const selectVariant = (item: MenuItem | undefined, menuableId?: number): MenuItem | undefined => {
  const variant = item && findVariant(item, menuableId);
  return variant && {...item, selectedVariantId: variant.id};
};

const findVariantOwner = ({menuableId, menuableType}: ProductLine, menu: readonly MenuItem[]) => {
  const baseType = menuableType && (BASE_TYPES[menuableType] ?? menuableType);
  const owner = menu.find(item => item.menuableType === baseType && findVariant(item, menuableId));
  return selectVariant(owner, menuableId);
};

/** The menu entry that sells the line's product, with the line's variant or side selected. */
export const findMenuMatch = (line: ProductLine, menu: readonly MenuItem[]): MenuItem | undefined => {
  const {menuableId, menuableType, side} = line;
  if (isVariant(menuableType)) return findVariantOwner(line, menu);
  if (!side) return menu.find(item => item.menuableType === menuableType && item.menuableId === menuableId);
  const entry = menu.find(item => item.menuableId === menuableId);
  return selectVariant(entry, side.menuableId);
};

/** An ingredient that the customer took out needn't be in stock. */
const hasAddedIngredients = ({ingredients: changes}: ProductLine, stock: Assortment['ingredients']) =>
  (changes ?? []).every(({id, action}) => action === 'remove' || stock.some(ingredient => ingredient.id === id));

const isItemStillValid = (line: ProductLine, {menuItems, ingredients}: Assortment): boolean => {
  const areHalvesValid = [line.halves?.left, line.halves?.right].every(
    half =>
      !half || ((!half.menuableId || findVariantOwner(half, menuItems)) && hasAddedIngredients(half, ingredients)),
  );
  return (
    areHalvesValid &&
    (hasAddedIngredients(line, ingredients) || Boolean(findMenuItem(line.menuableId, menuItems)?.ingredientsDisabled))
  );
};

const findValidMatch = (line: ProductLine, assortment: Assortment) =>
  isItemStillValid(line, assortment) ? findMenuMatch(line, assortment.menuItems) : undefined;

const isOfferAvailable = ({offerId, groupProducts}: Line, assortment: Assortment): boolean =>
  assortment.promotions.some(({id, variants}) => id === offerId || variants?.some(variant => variant.id === offerId)) &&
  Boolean(groupProducts?.every(product => findValidMatch(product, assortment)));

const split = <Item extends Line, Converted>(
  lines: readonly Item[] | null | undefined,
  assortment: Assortment,
  convert: (line: Item, entry: MenuItem) => Converted,
): Split<Item | Converted, Item> => {
  const keep = (line: Item) => {
    if (line.offerId) return isOfferAvailable(line, assortment) ? line : undefined;
    if (line.isGiftCard) return line;
    const entry = findValidMatch(line, assortment);
    return entry && convert(line, entry);
  };

  const result: Split<Item | Converted, Item> = {cartItems: [], missingItems: []};
  for (const line of lines ?? []) {
    const kept = keep(line);
    if (kept) result.cartItems.push(kept);
    else result.missingItems.push(line);
  }
  return result;
};

/** Splits an order's lines into those that can be ordered again, as entries of today's menu, and the rest. */
export const orderItemsToCartItems = (
  lines: readonly OrderItem[] | null | undefined,
  assortment: Assortment,
): Split<RepeatedItem, OrderItem> =>
  split(lines, assortment, ({quantity, ingredients, halves}, entry) => ({...entry, quantity, ingredients, halves}));

/** Splits the cart's lines, unchanged, into those that the store still sells and the rest. */
export const validateCartItems = <Item extends Line>(
  lines: readonly Item[] | null | undefined,
  assortment: Assortment,
): Split<Item> => split(lines, assortment, line => line);

/** The cart items that `orderItemsToCartItems` made of these lines, each with the description of its own line. */
export const descriptionIntoCartItems = (
  lines: readonly OrderItem[],
  {cartItems, missingItems}: Split<RepeatedItem, OrderItem>,
): RepeatedItem[] => {
  const sources = lines.filter(line => !missingItems.includes(line));
  return cartItems.map((item, index) => ({...item, description: sources[index]?.description}));
};

/** Gift cards have no product, and each has its own amount and receiver. */
const isPlain = ({menuableId, offerId, ingredients, halves}: Line) =>
  Boolean(menuableId) && !offerId && !ingredients && !halves;

const isSameProduct = (one: Line, other: Line) =>
  one.menuableId === other.menuableId &&
  one.menuableType === other.menuableType &&
  one.side?.menuableId === other.side?.menuableId;

/** Merges the lines of the same unmodified product. */
export const groupOrderItems = (lines?: readonly OrderItem[] | null): OrderItem[] => {
  const grouped: OrderItem[] = [];
  for (const line of lines ?? []) {
    const twin = isPlain(line) && grouped.find(other => isPlain(other) && isSameProduct(line, other));
    if (twin) twin.quantity = (twin.quantity ?? 0) + (line.quantity ?? 0);
    else grouped.push({...line});
  }
  return grouped;
};

const identify = ({menuableId, offerId, amount, receiver}: OrderItem) =>
  JSON.stringify([offerId ?? menuableId, amount, receiver?.email]);

const countUnits = (lines: readonly OrderItem[], id: string) =>
  lines.reduce((count, line) => count + (identify(line) === id ? (line.quantity ?? 1) : 0), 0);

/** Whether the cart still holds everything that was ordered. */
export const holdsOrder = (cart: readonly OrderItem[], ordered: readonly OrderItem[]): boolean =>
  ordered.every(line => countUnits(cart, identify(line)) >= countUnits(ordered, identify(line)));
