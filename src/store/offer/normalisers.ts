import {camelKeys} from '@/utils/keys';
import {isMakeYourPizzaCategory} from '@/utils/products';
import {filterByProp} from '@/utils/records';

import type {CartItem} from '../cart/types';

import type {Offer, OfferGroup, OfferProduct, Promotion, RawOffer, RawPromotion} from './types';

const isOwnCreation = ({menuable}: OfferProduct) => isMakeYourPizzaCategory(menuable.category);

const withOwnCreationsFirst = ({productOfferGroups: products, ...group}: OfferGroup): OfferGroup => ({
  ...group,
  productOfferGroups: [...products.filter(isOwnCreation), ...products.filter(product => !isOwnCreation(product))],
});

/** Throws when the response is not an offer with steps. */
export const normalizeOffer = (record: RawOffer | null | undefined): Offer => {
  if (!record?.groups) throw new Error('The offer has no steps.');
  const offer = camelKeys(record) as Omit<Offer, 'offerStepsLabels'>;
  return {
    ...offer,
    // Their keys are ingredient categories, such as "extra_cheese", which are snake_case everywhere.
    ingredientsEnabled: record.ingredients_enabled,
    limitFreeExtrasByCategory: record.limit_free_extras_by_category,
    groups: offer.groups.map(withOwnCreationsFirst),
    offerStepsLabels: offer.groups.map(({name}) => name),
  };
};

/** The promotions with those of one grouper folded into the first of them. */
export const normalizePromotions = (records: readonly RawPromotion[]): Promotion[] =>
  (camelKeys(records) as Promotion[]).flatMap((promotion, _index, all) => {
    const {id, grouper} = promotion;
    if (!grouper) return promotion;
    const variants = all.filter(other => other.grouper === grouper);
    return promotion === variants[0] ? {...promotion, variants, selectedPromotionVariantId: id} : [];
  });

const CHOICE_KEYS = ['offerGroupId', 'menuableType', 'menuableId', 'ingredients', 'halves', 'side'] as const;

/** A priced offer line as it is sent again: its products reduced to what the customer chose. */
export const denormalizeOffer = (line: CartItem): CartItem => ({
  ...line,
  quantity: line.quantity ?? 1,
  groupProducts: line.groupProducts?.map(product => filterByProp(product, CHOICE_KEYS)),
});
