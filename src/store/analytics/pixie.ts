import {MONEY_CODE} from '@/config/country';
import type {PixieParameters} from '@/platform/pixie.types';

import type {CartItem, Prices} from '../cart/types';

export const pixieSdkEvents = {
  PAGE_VIEW: 'PageView',
  PURCHASE: 'Purchase',
  ADD_TO_CART: 'AddToCart',
  INITIATE_CHECKOUT: 'InitiateCheckout',
} as const;

export const pixieEventSerializer = (line: CartItem): PixieParameters => ({
  currency: MONEY_CODE,
  value: String(line.price ?? ''),
  itemId: String((line.isGiftCard ? line.giftCardId : (line.offerId ?? line.menuableId)) ?? ''),
  itemName: line.name ?? '',
  itemType: line.isGiftCard ? 'giftCard' : (line.offerType ?? line.menuableType ?? ''),
});

/** Lists each field over the lines that have it. */
export const pixieEventSerializerWithItems = ({items, total}: Pick<Prices, 'items' | 'total'>): PixieParameters => {
  const list = (key: keyof CartItem) => {
    const values = items.filter(line => key in line).map(line => line[key]);
    return values.some(value => value !== undefined && value !== null) ? values.join(',') : '';
  };
  return {
    currency: MONEY_CODE,
    value: String(total),
    itemId: list('offerId') || list('menuableId'),
    itemName: list('name'),
    itemType: list('menuableType') || list('offerType'),
  };
};
