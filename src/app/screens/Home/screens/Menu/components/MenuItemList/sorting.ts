import type {MenuItem} from '@/store/menu/types';
import type {Promotion} from '@/store/offer/types';

export type SectionItem = MenuItem | Promotion;

export const isOfferItem = (item: SectionItem): item is Promotion => 'offerType' in item && !!item.offerType;

export const isLoyaltyOffer = (item: SectionItem): item is Promotion =>
  isOfferItem(item) && !!item.loyaltyLevels?.length;

const levelOf = ({loyaltyLevels}: Promotion) => loyaltyLevels?.[0]?.level ?? 0;

/** The lowest level first, so that a member sees what they can order before what is locked. */
export const sortFirstLoyaltyOffers = (one: Promotion, other: Promotion): number => levelOf(one) - levelOf(other);

/** Puts the loyalty offers first while the programme is shown; the other items keep their order. */
export const handleSortItems = (items: readonly SectionItem[], showLoyalty: boolean): readonly SectionItem[] =>
  showLoyalty
    ? [...items.filter(isLoyaltyOffer).sort(sortFirstLoyaltyOffers), ...items.filter(item => !isLoyaltyOffer(item))]
    : items;
