import {getTotalTaxes} from '@/utils/prices';
import {isComplement, isVariant} from '@/utils/products';

import type {MenuItem} from '../menu/types';
import type {OfferProduct} from '../offer/types';

import {getCartItem, sameIngredients} from './identity';
import type {CartItem, OfferCompletion, Prices, Sellable} from './types';

type UsedGroup = OfferCompletion['usedGroups'][number];
type Priced = Pick<Prices, 'items' | 'total'> & Partial<Prices>;

export type IndexedCartItem = CartItem & {cartIndex: number};

const sum = (values: readonly (number | undefined)[]) =>
  values.reduce<number>((total, value) => total + (value ?? 0), 0);

/** How many things the lines hold. A gift card has no quantity and counts as one. */
export const countUnits = (lines: readonly CartItem[]): number =>
  sum(lines.map(line => (line.isGiftCard ? 1 : line.quantity)));

export const offersAmount = (lines: readonly CartItem[]): number => countUnits(lines.filter(line => line.offerId));

export const isCartIndex = (index?: number): index is number => index !== undefined && index >= 0;

export const cartWithIndex = (lines: readonly CartItem[]): IndexedCartItem[] =>
  lines.map((line, cartIndex) => ({...line, cartIndex}));

export const checkIfCartHasFreeExtra = (lines: readonly CartItem[] = [], ids: readonly number[] = []): boolean =>
  lines.some(({menuableId}) => menuableId !== undefined && ids.includes(menuableId));

export const isAddedFromCrossSelling = ({isPromotedProduct}: Sellable): boolean => Boolean(isPromotedProduct);

export const isGarlicSauce = ({menuableType, menuable}: MenuItem): boolean =>
  isComplement(menuableType) && Boolean(menuable?.garlicSauce);

const describeLine = ({name, menuableType, variantName}: CartItem) =>
  isVariant(menuableType) && variantName ? `${name} ${variantName.toLowerCase()}` : name;

/** What the cart costs, however it is paid: `total` leaves out what a gift card covers. */
const getCost = ({total, giftCard, subtotal = 0, discount = 0, appliedTaxes, delivery = 0}: Priced) =>
  giftCard ? subtotal - discount + getTotalTaxes(appliedTaxes) + delivery : total;

/** What the optimized cart saves, what its new offers cost, and which products went into them. */
export const getOptimizedItemsData = (
  current: Priced,
  optimized: Priced,
  optimizedItems: readonly {menuableId: number}[],
) => ({
  savedCash: Math.round((getCost(current) - getCost(optimized)) * 100) / 100,
  price: sum(
    optimized.items
      .filter(line => line.offerId)
      .map(line => (line.total ?? 0) - (getCartItem(line, current.items)?.total ?? 0)),
  ),
  itemsNames: optimizedItems
    .flatMap(({menuableId}) => current.items.find(line => line.menuableId === menuableId && !line.withLoyalty) ?? [])
    .map(describeLine)
    .join(', '),
});

export const isSameProduct = (one: CartItem | undefined, other: CartItem | undefined): boolean =>
  one !== undefined && one.menuableId === other?.menuableId && one.menuableType === other?.menuableType;

/** The offer's choice that the cart still lacks. */
export const findRemainingProductInOffer = ({
  offer,
  remainingGroup: {group, matchingItems},
}: Pick<OfferCompletion, 'offer' | 'remainingGroup'>): OfferProduct | undefined =>
  offer.groups
    .find(({id}) => id === group.id)
    ?.productOfferGroups.find(product => isSameProduct(product, matchingItems[0]));

const isFilledBy =
  (line: CartItem) =>
  ({matchingItems: [match]}: UsedGroup) =>
    isSameProduct(match, line) && sameIngredients(match?.ingredients, line.ingredients);

/** The first of an offer's groups that the line fills. */
export const getGroupedOfferItems = (usedGroups: readonly UsedGroup[], line: CartItem): UsedGroup | undefined =>
  usedGroups.find(isFilledBy(line));
