import type {LoyaltyBenefit} from '@/store/loyalties/types';
import {shouldShowLoyalty} from '@/store/settings/flags';
import {getPizzaVariantText} from '@/utils/products';

import {strings} from './texts';

/** The discount, in percent, that makes a product free. */
export const MAX_DISCOUNT = 100;

interface DiscountedProduct {
  id: number;
  discount?: number;
  pizzaSize?: string;
}

/** The best discount that the customer's loyalty level gives on a product. */
export const getPizzaDiscount = <Product extends DiscountedProduct>(
  products: readonly Product[] | null | undefined,
  menuableId?: number,
) => {
  const matches = (products ?? [])
    .filter(({id}) => id === menuableId)
    .sort((one, other) => (other.discount ?? 0) - (one.discount ?? 0));
  const [discountProduct] = matches;
  return {
    discountProduct,
    discountTagActive: discountProduct !== undefined && shouldShowLoyalty(),
    pizzaSizeDiscount: getPizzaVariantText(discountProduct?.pizzaSize),
    hasSeveralBenefits: matches.length > 1,
  };
};

export const handleDiscountTagName = (hasSeveralBenefits: boolean, discount: number, name: string): string =>
  hasSeveralBenefits ? strings.UNTIL_OFF(discount) : strings.OFF_PIZZA(discount, name);

export const handlerIsFreeProduct = (
  benefit: Pick<LoyaltyBenefit, 'discount' | 'products'> | null | undefined,
  menuableId?: number,
): boolean => benefit?.discount === MAX_DISCOUNT && Boolean(benefit.products?.some(({id}) => id === menuableId));
