import {getLargeProductImage} from '@/store/menu/pictures';
import type {Picture} from '@/store/menu/types';
import type {PizzaVariant} from '@/store/pizza/types';
import type {SourceModel} from '@/utils/models';
import {imageCategories} from '@/utils/products';
import DefaultPizza from '@drawings/make_your_own_pizza.svg';

/** A pizza's variants by size, then by crust. */
export const transformPizzaVariants = (variants?: readonly PizzaVariant[] | null) => {
  const bySize: Record<string, Record<string, PizzaVariant>> = {};
  for (const variant of variants ?? []) {
    const {size, crust} = variant.menuable ?? {};
    if (size && crust) (bySize[size] ??= {})[crust] = variant;
  }
  return bySize;
};

export const getPizzaImage = (menuable?: {pictures?: Picture[]}): SourceModel =>
  getLargeProductImage(menuable?.pictures, imageCategories.PHOTO_APP) ?? DefaultPizza;
