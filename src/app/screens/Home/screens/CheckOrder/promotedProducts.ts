import {limitAverageTicketByCountry} from '@/config/country';
import type {CartItem, PromotedProduct} from '@/store/cart/types';

const MAX_PROMOTED_LINES = 2;

/** The promoted products that the cart doesn't hold yet. */
export const filteredPromotedProducts = (lines: readonly CartItem[], products: readonly PromotedProduct[]) =>
  products.filter(({crossSellingItem}) => !lines.some(line => line.menuableId === crossSellingItem.id));

export const hasMaxPromotedProductsInCart = (lines: readonly CartItem[]): boolean =>
  lines.filter(line => line.promoted).length >= MAX_PROMOTED_LINES;

export const hasLimitAverageTicket = (subtotal: number): boolean => subtotal >= limitAverageTicketByCountry();
