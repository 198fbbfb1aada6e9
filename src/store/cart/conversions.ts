import {getVariantName} from '@/utils/products';
import {filterByProp} from '@/utils/records';

import {denormalizeOffer} from '../offer/normalisers';
import type {Side} from '../offer/types';
import type {PizzaHalf} from '../pizza/types';

import type {CartItem, Sellable} from './types';

/** What the back end takes of a side. */
export const sideValidProps = ['menuableId', 'name', 'menuableType'] as const;

export const findSelectedVariant = <Variant extends {id: number}>({
  variants,
  selectedVariantId,
}: {
  variants?: readonly Variant[] | null;
  selectedVariantId?: number;
}): Variant | undefined => variants?.find(({id}) => id === selectedVariantId);

export const menuVariantToCartVariant = <Item extends {side?: Side}>(item: Item): Item => ({
  ...item,
  side: filterByProp(item.side, sideValidProps),
});

const withoutAbsent = (line: CartItem): CartItem =>
  Object.fromEntries(Object.entries(line).filter(([, value]) => value !== undefined && value !== null));

/** `sold` is what the line sells: the item itself or one of its variants. */
const toLine = (item: Sellable, sold: Sellable, details?: CartItem): CartItem =>
  withoutAbsent({
    menuableId: sold.menuableId,
    menuableType: sold.menuableType,
    name: item.menuable?.name,
    price: sold.price,
    side: sold.side,
    quantity: item.quantity || 1,
    category: item.menuable?.category,
    ingredients: item.ingredients,
    halves: item.halves,
    variantName: getVariantName(item.menuable, item),
    withLoyalty: item.withLoyalty,
    promoted: sold.isPromotedProduct,
    ...details,
  });

/** The line that sells this item. A line of the cart comes back without what its last pricing added. */
export const menuItemToCartItem = (item: Sellable): CartItem => {
  if (item.crossSellingItem) {
    const {menuable_id: menuableId, menuable_type: menuableType} = item.crossSellingItem;
    return toLine(item, {...item, menuableId, menuableType});
  }
  if (!item.menuableType) return item;

  const variant = findSelectedVariant(item);
  if (!variant) return toLine(item, item);

  const sold = item.menuable?.sideCategory ? menuVariantToCartVariant({...item, side: variant}) : variant;
  const {size, crust} = sold.menuable ?? {};
  return toLine(item, sold, {size, crust, productMenuableId: item.menuableId});
};

/** The lines in the form in which they are edited and sent. Without `convert`, product lines stay as they are. */
export const itemsToCartItems = (lines: readonly Sellable[], convert = true): CartItem[] =>
  lines.map(line => {
    if (line.offerId) return denormalizeOffer(line);
    if (line.isGiftCard) return withoutAbsent(line);
    return convert ? menuItemToCartItem(line) : line;
  });

/** The back end takes a half-and-half pizza's changes only by half, so those of the whole pizza go into both. */
export const serializeItem = (line: CartItem): CartItem => {
  const {ingredients, halves, ...rest} = line;
  if (!ingredients || !halves) return line;
  const complete = (half: PizzaHalf) => ({...half, ingredients: [...(half.ingredients ?? []), ...ingredients]});
  return {...rest, halves: {left: complete(halves.left), right: complete(halves.right)}};
};

export const itemsSerializer = (lines: readonly CartItem[]): CartItem[] => lines.map(serializeItem);
