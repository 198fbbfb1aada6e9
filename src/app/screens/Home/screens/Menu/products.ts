import {getOfferedVariants} from '@/store/menu/sections';
import type {MenuItem, MenuVariant, Product} from '@/store/menu/types';
import {formatMoney} from '@/utils/format';
import {findVariantBySize, findVariantBySizeAndCrust, getPizzaVariantText, isPizza} from '@/utils/products';

import {strings} from './texts';

const MAX_SHOWN_QUANTITY = 9;

export type FormattedVariant = Product & MenuVariant & {delta?: string; deltaNumber?: number};

/** The variants that can be chosen, each with the fields of its product. A pizza's stay as they are. */
export const formatVariants = (item: MenuItem): FormattedVariant[] =>
  getOfferedVariants(item).map(variant =>
    isPizza(variant.menuableType)
      ? variant
      : {...item.menuable, ...variant, delta: formatMoney(variant.price), deltaNumber: variant.price},
  );

/** A price that follows a word. Euro amounts start with a space of their own, which would double the text's. */
export const formatCardPrice = (amount?: number): string => formatMoney(amount).trim();

type PricedItem = MenuItem & {crossSellingItem?: {id?: number; size?: string | null; price?: number}};

/** The price as a product's card shows it. */
export const getDefaultVariantWithPrice = (item: PricedItem, defaultSize?: string, defaultCrust?: string): string => {
  const promoted = item.crossSellingItem;
  if (promoted) {
    const price = formatCardPrice(promoted.price);
    return isPizza(item.menuableType) ? strings.BY_SIZE(getPizzaVariantText(promoted.size), price) : price;
  }

  const variants = getOfferedVariants(item).sort((one, other) => one.price - other.price);
  const [cheapest] = variants;
  if (!cheapest) return strings.ADD_BY(formatCardPrice(item.price));

  if (isPizza(item.menuableType)) {
    const {menuable, price} =
      findVariantBySizeAndCrust(variants, defaultSize, defaultCrust) ??
      findVariantBySize(variants, defaultSize) ??
      cheapest;
    return [getPizzaVariantText(menuable?.size), formatCardPrice(price)].filter(Boolean).join(': ');
  }
  const text = variants.every(({price}) => price === cheapest.price) ? strings.ADD_BY : strings.ADD_FROM_PRICE;
  return text(formatCardPrice(cheapest.price));
};

/** The counter on a card: how many units its cart lines hold. */
export const getItemQuantity = (lines?: readonly {quantity?: number}[] | null): number | '+9' | undefined => {
  const sum = lines?.reduce((total, {quantity = 0}) => total + quantity, 0);
  return sum !== undefined && sum > MAX_SHOWN_QUANTITY ? '+9' : sum;
};
