import {camelKeys} from '@/utils/keys';
import {filterByProp} from '@/utils/records';

import type {CartItem} from '../cart/types';

import type {Promotion, RawPromotion} from './types';

/** The promotions with those of one grouper folded into the first of them. */
export const normalizePromotions = (records: readonly RawPromotion[]): Promotion[] => {
  const groups = new Map<string | number, Promotion[]>();
  const promotions: Promotion[] = [];
  for (const promotion of camelKeys(records) as Promotion[]) {
    const {id, grouper} = promotion;
    const group = grouper && groups.get(grouper);
    if (group) {
      group.push(promotion);
    } else if (grouper) {
      const variants = [promotion];
      groups.set(grouper, variants);
      promotions.push({...promotion, variants, selectedPromotionVariantId: id});
    } else {
      promotions.push(promotion);
    }
  }
  return promotions;
};

const CHOICE_KEYS = ['offerGroupId', 'menuableType', 'menuableId', 'ingredients', 'halves', 'side'] as const;

/** A priced offer line as it is sent again: its products reduced to what the customer chose. */
export const denormalizeOffer = (line: CartItem): CartItem => ({
  ...line,
  quantity: line.quantity ?? 1,
  groupProducts: line.groupProducts?.map(product => filterByProp(product, CHOICE_KEYS)),
});
