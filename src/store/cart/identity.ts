import {isReplacement} from '../pizza/ingredients';
import type {IngredientChange} from '../pizza/types';

import type {AppliedPromo, CartItem} from './types';

type Changes = readonly IngredientChange[] | null | undefined;
type Choice = Pick<CartItem, 'menuableId' | 'menuableType' | 'ingredients' | 'halves' | 'side'>;

/** The back end sends null where the app leaves a field out. */
const equal = (one: unknown, other: unknown) => (one ?? null) === (other ?? null);

const sameBy = (describe: (change: IngredientChange) => string) => {
  const summarise = (changes: Changes) => changes?.map(describe).sort().join();
  return (one: Changes, other: Changes): boolean => summarise(one) === summarise(other);
};

/** The same ingredients in the same amounts, whether added or removed. An empty list differs from none. */
export const sameIngredients = sameBy(({id, quantity}) => `${id} ${quantity ?? ''}`);

const sameChanges = sameBy(change => [change.id, change.quantity, change.action, isReplacement(change)].join(' '));

const sameChoice = (one: Choice, other: Choice) =>
  equal(one.menuableId, other.menuableId) &&
  equal(one.menuableType, other.menuableType) &&
  equal(one.side?.menuableId, other.side?.menuableId) &&
  equal(one.side?.menuableType, other.side?.menuableType) &&
  sameChanges(one.ingredients, other.ingredients) &&
  (['left', 'right'] as const).every(
    half =>
      equal(one.halves?.[half].menuableId, other.halves?.[half].menuableId) &&
      sameChanges(one.halves?.[half].ingredients, other.halves?.[half].ingredients),
  );

const sameOffer = (line: CartItem, item: CartItem) => {
  const chosen = line.groupProducts ?? [];
  const wanted = item.groupProducts ?? [];
  return (
    line.offerId === item.offerId &&
    chosen.length === wanted.length &&
    chosen.every((product, index) => sameChoice(product, wanted[index] ?? {}))
  );
};

export const getRulePromo = ({appliedPromos}: CartItem): AppliedPromo | undefined =>
  Array.isArray(appliedPromos) ? appliedPromos.find(({type}) => type === 'Rule') : undefined;

export const isRulePriced = ({appliedPromos}: CartItem): boolean => appliedPromos?.[0]?.type === 'Rule';

/** Whether the item is another unit of the line: the same thing, made and paid for in the same way. */
export const isSameCartItem = (line: CartItem, item: CartItem): boolean => {
  if (item.offerType) return sameOffer(line, item);
  if (item.isGiftCard) return Boolean(line.isGiftCard) && line.giftCardId === item.giftCardId;
  return (
    !line.isGiftCard &&
    sameChoice(line, item) &&
    Boolean(line.withLoyalty) === Boolean(item.withLoyalty) &&
    Boolean(line.pointsSpent) === Boolean(item.pointsSpent) &&
    getRulePromo(line)?.id === getRulePromo(item)?.id
  );
};

/** Whether an order of the item paid for this line. Gift cards are numbered anew in each cart, so their details count too. */
export const isSamePurchase = (line: CartItem, item: CartItem): boolean =>
  isSameCartItem(line, item) && line.amount === item.amount && line.receiver?.email === item.receiver?.email;

/** The position of the first line that is the same as the item, or -1. */
export const cartItemIndex = (item: CartItem, lines: readonly CartItem[]): number =>
  lines.findIndex(line => isSameCartItem(line, item));

export const getCartItem = <Line extends CartItem>(item: CartItem, lines?: readonly Line[]): Line | undefined =>
  lines?.find(line => isSameCartItem(line, item));
