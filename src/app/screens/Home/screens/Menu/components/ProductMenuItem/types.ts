import type {Product} from '@/store/menu/types';

import type {CardQuantity} from '../ItemQuantityBadge';

export interface ProductCardProps {
  item: Product;
  /** The price, or the word for free. */
  buttonText: string;
  quantity: CardQuantity;
  /** The hours in which the product is sold, while it can't be; an empty string if they aren't known. */
  alcoholMessage?: string;
  /** The discount of the customer's loyalty level. */
  discountText?: string;
  onPress: () => void;
}
