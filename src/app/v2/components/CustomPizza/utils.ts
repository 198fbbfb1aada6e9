import {isChile} from '@/config/country';
import {getLargeProductImage} from '@/store/menu/pictures';
import type {Picture} from '@/store/menu/types';
import {ingredientCategories} from '@/store/pizza/constants';
import type {Ingredient, PizzaSide, PizzaVariant} from '@/store/pizza/types';
import type {SourceModel} from '@/utils/models';
import {imageCategories} from '@/utils/products';
import DefaultPizza from '@drawings/make_your_own_pizza.svg';

export const SHOULD_DISABLE_PREMIUM_CATEGORY = isChile;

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

export const shouldDisableTooltip = (category?: string): boolean =>
  SHOULD_DISABLE_PREMIUM_CATEGORY && category === ingredientCategories.PREMIUM;

export const shouldDisablePremiumIngredients = ({category}: Partial<Ingredient>, isRestricted?: boolean): boolean =>
  Boolean(isRestricted) && shouldDisableTooltip(category);

interface Defaults {
  current?: readonly Ingredient[];
  side?: PizzaSide;
  candidates: readonly Ingredient[];
}

/** One portion of the first candidate, unless there is a value or the side already has its choice. */
export const assignDefaultValue = (
  value: unknown,
  {current = [], side, candidates}: Defaults,
): Partial<Ingredient> | undefined => {
  if (value || (current[0] && current[0].side === side)) return undefined;
  return {...candidates[0], side: side ?? 'all', quantity: 1};
};
