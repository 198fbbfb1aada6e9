import {formatDelta} from '@/utils/format';
import {getPizzaVariantText, getStepCategoryTitle, productCategories} from '@/utils/products';

import type {MenuItem, Product} from '../menu/types';

import type {OfferProduct, Side} from './types';

type Named = Pick<Product, 'name' | 'variantName'> & {menuable?: Product; side?: Side};
type Identified = Partial<Pick<OfferProduct, 'offerGroupId' | 'menuable'>>;

/** Sorts in place: cheapest first, then by size, then by crust. */
export const sortStepVariants = (
  products: OfferProduct[],
  sizes: readonly (string | undefined)[],
  crusts: readonly (string | undefined)[],
): OfferProduct[] =>
  products.sort(
    (one, other) =>
      (one.delta ?? 0) - (other.delta ?? 0) ||
      sizes.indexOf(one.menuable.size) - sizes.indexOf(other.menuable.size) ||
      crusts.indexOf(one.menuable.crust) - crusts.indexOf(other.menuable.crust),
  );

export const getStepName = (category?: string, name?: string | null): string | undefined =>
  name || getStepCategoryTitle(category);

/** The product's name without its variant. */
export const getProductNameOB = ({menuable, name}: Named): string => menuable?.name || name || '';

export const getProductName = (product: Named): string => {
  const variant = product.menuable?.variantName || product.variantName || product.side?.name;
  return [getProductNameOB(product), variant].filter(Boolean).join(' ');
};

export const getProductDelta = ({delta}: Pick<OfferProduct, 'delta'>): string => (delta ? formatDelta(delta) : '');

export const getDescription = (product?: Pick<OfferProduct, 'menuable'>): string | undefined => {
  const {variantName, size, crust} = product?.menuable ?? {};
  if (variantName) return variantName;
  return size && crust ? `${getPizzaVariantText(size)}, ${getPizzaVariantText(crust)}` : undefined;
};

export const isAlcoholicDrink = (menuList: readonly MenuItem[], {productId}: Pick<Product, 'productId'>): boolean =>
  menuList.some(
    ({menuableId, menuable}) =>
      menuableId === productId && menuable.category === productCategories.DRINK && menuable.isAlcohol,
  );

export const isSelectedProduct = (matched: Identified | undefined, {offerGroupId, menuable}: Identified): boolean =>
  matched !== undefined &&
  matched.offerGroupId === offerGroupId &&
  matched.menuable?.productId === menuable?.productId &&
  matched.menuable?.id === menuable?.id;

/** Puts the word for sauce before a sauce's name, unless the name already starts with it. */
export const getSauceText = (word: string, name: string): string =>
  name.toLowerCase().startsWith(word.toLowerCase()) ? name : `${word} ${name}`;
