import type {Loyalty} from '@/store/loyalties/types';
import {getPizzaVariantText} from '@/utils/products';

import {strings} from './texts';

export interface ProductCardProps {
  product: Loyalty;
  disabled: boolean;
  /** With the name of its variant, which the cart shows. */
  onRedeemProduct: (product: Loyalty & {variantName?: string}) => void;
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

/** Starts with the visible label, by which voice control finds the button, and which is the same on several cards. */
export const getRedeemLabel = (product: Loyalty): string =>
  `${strings.REDEEM()} ${product.points} ${strings.POINTS_ABBREVIATION()}: ${describeProduct(product).name}`;
