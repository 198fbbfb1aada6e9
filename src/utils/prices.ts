/** What the cart's lines cost together. */
export const getSubtotal = (items?: readonly {total: number}[] | null): number | undefined =>
  items?.reduce((sum, {total}) => sum + total, 0);

export const getTotalTaxes = (taxes?: readonly {charge?: number}[] | null): number =>
  taxes?.reduce((sum, {charge}) => sum + (charge ?? 0), 0) ?? 0;

/** The value where it counts, else 0. */
export const getCalculationValue = (applies: boolean, value: number): number => (applies ? value : 0);

/** A past order's item as the cart knows it, where the description names the variant. */
export const descriptionAsVariantName = <Item extends {description?: string | null; variantName?: string}>(
  item: Item,
) => ({
  ...item,
  variantName: item.variantName ?? item.description ?? undefined,
});
