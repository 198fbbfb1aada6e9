import type {Loyalty} from '@/store/loyalties/types';
import {getPizzaVariantText} from '@/utils/products';

import {strings} from './texts';

export interface ProductCardProps {
  product: Loyalty;
  disabled: boolean;
  onRedeemProduct: (product: Loyalty) => void;
}

const getVariantName = ({dropdownText, name, size, crust}: Loyalty): string =>
  dropdownText || name || [size, crust].map(getPizzaVariantText).filter(Boolean).join(' - ');

/** How a card describes the product. */
export const describeProduct = (product: Loyalty) => {
  const name = product.productName || product.name;
  const variantName = getVariantName(product);
  return {
    name,
    // A product without variants would show its name twice.
    variantName: variantName === name ? '' : variantName,
    description: product.description || product.productDescription,
  };
};

/** The visible label alone would be the same on every card. */
export const getRedeemLabel = (product: Loyalty): string =>
  `${strings.REDEEM()} ${describeProduct(product).name}: ${product.points} ${strings.POINTS_ABBREVIATION()}`;
