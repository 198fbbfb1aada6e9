import {cartItemIndex, isSameCartItem} from '@/store/cart/identity';
import type {CartItem} from '@/store/cart/types';

/** Identifies a line in a list. It doesn't change with the quantity, so the row keeps its state. */
export const cartItemKeyExtractor = (line: CartItem): string => {
  const {menuableType, menuableId, productMenuableId = 0, variantName, withLoyalty, appliedPromos} = line;
  if (line.offerType) return `${line.offerType}${line.offerId}${variantName}`;
  if (line.isGiftCard) return `${line.giftCardId}`;
  return `${menuableType}${menuableId}${productMenuableId}${variantName}${withLoyalty}${appliedPromos?.[0]?.id ?? 0}`;
};

/** Where the line that stood at `index` is now, or -1. */
export const findLineIndex = (lines: readonly CartItem[], line: CartItem, index: number): number => {
  const atIndex = lines[index];
  return atIndex && isSameCartItem(atIndex, line) ? index : cartItemIndex(line, lines);
};
