import type {MenuableType, Product} from '@/store/menu/types';
import type {Side} from '@/store/offer/types';
import {formatMoneyNoSpace} from '@/utils/format';

/** A menu entry, a product of an offer's step, or a variant of either. */
export interface Choice extends Omit<Product, 'id'> {
  id: number;
  menuableId: number;
  menuableType: MenuableType;
  menuable?: Product;
  price?: number;
  /** What one unit adds: its price from the menu, its surcharge within an offer. */
  deltaNumber?: number;
  side?: Side;
  productRequiresSauce?: boolean;
}

/** NaN when a variant has no price, as within an offer. */
export const getMinPrice = (variants: readonly Choice[]): number =>
  Math.min(...variants.map(({price}) => price ?? NaN));

/** The first of the cheapest variants, or the product itself when it has none. */
export const getDefaultVariant = (item: Choice | undefined, variants: readonly Choice[]): Choice | undefined => {
  if (variants.length) {
    const minPrice = getMinPrice(variants);
    return variants.find(({price}) => price === minPrice);
  }
  if (!item) return undefined;
  const {id, menuableId, menuableType, price, menuable} = item;
  return {...menuable, id, menuableId, menuableType, price, menuable, deltaNumber: price};
};

/** What the variant costs more than the cheapest one or, within an offer, more than the offer. */
export const getDeltaText = ({price, deltaNumber = 0}: Choice, minPrice: number): string => {
  const difference = price === undefined ? deltaNumber : price - minPrice;
  return difference > 0 ? `+ ${formatMoneyNoSpace(difference)}` : '';
};

export type StepItem = Pick<Choice, 'id' | 'menuableId' | 'side'>;

/** What an offer's step stores. The variants of a product that requires a sauce are the sauces. */
export const getStepItem = (item: Choice | undefined, {id, menuableId, menuableType, name, side}: Choice): StepItem =>
  item?.productRequiresSauce ? {...item, side: {menuableId, menuableType, name}} : {id, menuableId, side};
