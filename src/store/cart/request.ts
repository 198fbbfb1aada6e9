import {snakeKeys} from '@/utils/keys';
import {filterByProp} from '@/utils/records';

import {replaceToDeliveryType} from '../delivery/methods';
import type {StoreChoice} from '../delivery/types';

import {sideValidProps} from './conversions';
import {getRulePromo} from './identity';
import type {CartItem} from './types';

export interface ShoppingCart extends StoreChoice {
  items: readonly CartItem[];
  coupon?: string | null;
  giftCard?: string | null;
}

const SENT_KEYS = [
  'menuableType',
  'menuableId',
  'quantity',
  'ingredients',
  'halves',
  'offerId',
  'offerType',
  'offerGroupId',
  'amount',
  'buyer',
  'message',
  'receiver',
  'name',
  'promoted',
] as const;

/** What the back end prices of a line. An order repeats it, so that it costs what was shown. */
export const toRequestLine = (line: CartItem & {offerGroupId?: number}): object => ({
  ...filterByProp(line, SENT_KEYS),
  // A gift card is never a reward, and goes with its own fields only.
  withLoyalty: line.isGiftCard ? undefined : line.withLoyalty,
  ruleId: getRulePromo(line)?.id ?? line.ruleId ?? undefined,
  side: filterByProp(line.side, sideValidProps),
  groupProducts: line.groupProducts?.map(toRequestLine),
});

/** The body of every shopping-cart request. */
export const buildShoppingCartObject = ({items, storeId, dispatchMethod, coupon, giftCard}: ShoppingCart) => ({
  with_loyalties: items.some(line => line.withLoyalty),
  shopping_cart: {
    store_id: storeId,
    items: snakeKeys(items.map(toRequestLine)),
    dispatch_method: replaceToDeliveryType(dispatchMethod),
    ...(coupon && {coupon}),
    ...(giftCard && {gift_card: giftCard}),
  },
});
