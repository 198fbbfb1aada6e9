import type {CartItem} from '../cart/types';
import type {Promotion} from '../offer/types';
import {type Assortment, orderItemsToCartItems} from '../order/items';
import type {OrderItem} from '../order/types';

import {isHidden} from './sections';
import type {MenuableType, MenuItem, MenuVariant} from './types';

type Line = Pick<CartItem, 'menuableId' | 'menuableType' | 'offerId' | 'offerType'>;

const sells = (line: Line) => (entry: MenuItem | MenuVariant) =>
  entry.menuableId === line.menuableId && entry.menuableType === line.menuableType;

/** The entry that sells the line's product, or else has it as a variant: a sauce is also a choice of some sides. */
export const findEntryOfLine = (line: Line, menuItems: readonly MenuItem[]): MenuItem | undefined =>
  menuItems.find(sells(line)) ?? menuItems.find(({variants}) => variants?.some(sells(line)));

/** Despite its name, true when nothing that was ordered is hidden now. */
export const hasHiddenProducts = (
  orderItems?: readonly Line[] | null,
  menuItems: readonly MenuItem[] = [],
  promotions: readonly Promotion[] = [],
): boolean =>
  (orderItems ?? []).every(line => {
    const entry =
      findEntryOfLine(line, menuItems) ??
      promotions.find(({id, offerType}) => id === line.offerId && offerType === line.offerType);
    return !entry || !isHidden(entry);
  });

/** The promotion with this id, which may be a variant of another. */
export const findPromotionById = (promotions: readonly Promotion[], id: number): Promotion | undefined =>
  promotions.flatMap(promotion => [promotion, ...(promotion.variants ?? [])]).find(promotion => promotion.id === id);

export interface FlatMenuEntry {
  menuableId: number;
  menuableType: MenuableType;
  data: MenuItem | MenuVariant;
}

/** The entries and their variants by type and product id, such as "Pizza12". Of two with one key the later stays. */
export const flattenMenu = (menuItems: readonly MenuItem[]): Record<string, FlatMenuEntry> =>
  Object.fromEntries(
    menuItems
      .flatMap(item => [...(item.variants ?? []), item])
      .map(entry => {
        const {menuableId, menuableType} = entry;
        return [`${menuableType}${menuableId}`, {menuableId, menuableType, data: {...entry}}];
      }),
  );

/** Despite its name, true when the store still sells everything that was ordered. */
export const hasMissingItems = (orderItems: readonly OrderItem[] | null | undefined, assortment: Assortment): boolean =>
  orderItemsToCartItems(orderItems, assortment).missingItems.length === 0;
