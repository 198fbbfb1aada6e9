interface GroupProduct {
  menuableId?: number | null;
  menuableType?: string | null;
}

/** What tells offers apart, in the cart and among the suggested promotions. */
export interface OfferLine {
  offerId?: number | null;
  offerType?: string | null;
  groupProducts?: readonly GroupProduct[] | null;
}

/** The store holds an empty list while no promotion is chosen. */
export type SelectedPromo = OfferLine | readonly never[] | null;

/** Whether the line has every product that the promotion asks for. */
export const groupProductMatchFinder = (promotion: OfferLine, item: OfferLine) =>
  promotion.groupProducts?.every(wanted =>
    item.groupProducts?.some(
      ({menuableId, menuableType}) => menuableId === wanted.menuableId && menuableType === wanted.menuableType,
    ),
  ) ?? false;

export const selectedPromoSellingFinder = (promotion: OfferLine, item: OfferLine, hasItsProducts: boolean) =>
  Object.keys(promotion).length > 0 &&
  promotion.offerId === item.offerId &&
  promotion.offerType === item.offerType &&
  hasItsProducts;

/** Whether the line is the promotion that the customer has chosen among the suggested ones. */
export const isPromoFromPromoSelling = (promotion: SelectedPromo | undefined, item: OfferLine) => {
  const chosen = (promotion ?? {}) as OfferLine;
  return selectedPromoSellingFinder(chosen, item, groupProductMatchFinder(chosen, item));
};
