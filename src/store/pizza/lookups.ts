import {
  findVariantBySizeAndCrust,
  isMakeYourPizzaCategory,
  isPizza,
  pizzaCategories,
  productTypes,
} from '@/utils/products';

import {getOfferedVariants} from '../menu/sections';
import type {MenuItem} from '../menu/types';
import type {OfferProduct} from '../offer/types';

import type {Composition} from './types';

type Id = number | null | undefined;

export const getBasePizzaById = (menuList: readonly MenuItem[], id: Id): MenuItem | undefined =>
  menuList.find(({menuableId, menuableType}) => menuableType === productTypes.PIZZA && menuableId === id);

export const getBasePizzaByCategory = (menuList: readonly MenuItem[], category: string): MenuItem | undefined =>
  menuList.find(({menuable, menuableType}) => menuableType === productTypes.PIZZA && menuable.category === category);

/** The pizza with that id, or else the one that customers compose. A half-and-half has variants of its own. */
export const getBaseCustomPizza = (isHalfAndHalf: boolean, menuList: readonly MenuItem[], id?: Id) => {
  const pizza: Partial<MenuItem> =
    getBasePizzaById(menuList, id) ?? getBasePizzaByCategory(menuList, pizzaCategories.MAKE_YOUR_PIZZA) ?? {};
  const sold = isHalfAndHalf ? getBasePizzaByCategory(menuList, pizzaCategories.BY_HALVES) : pizza;
  return {pizza, variants: sold?.variants ?? [], menuableId: sold?.menuableId};
};

export const getSelectedVariantId = (
  pizza: Pick<MenuItem, 'variants'> | undefined,
  size?: string,
  crust?: string,
): number | undefined => findVariantBySizeAndCrust(pizza?.variants ?? [], size, crust)?.menuableId;

/**
 * The variant of a half's pizza in the size and crust that both halves share. The pizza that customers compose also
 * stands for a half without a specialty, so it counts even where it isn't offered whole.
 */
export const getVariantForBase = (pizza: MenuItem, {size, crust}: Pick<Composition, 'size' | 'crust'>) => {
  const isComposed = isMakeYourPizzaCategory(pizza.menuable.category);
  const variants = isComposed ? (pizza.variants ?? []) : getOfferedVariants(pizza);
  return findVariantBySizeAndCrust(variants, size?.[0]?.option, crust?.[0]?.option);
};

interface StepLookup {
  /** A variant's id with the order builder, otherwise a product's. */
  id?: Id;
  selectedItem?: {menuableId?: number} | null;
  showOrderBuilder?: boolean;
}

/** The pizza that an offer's step opens on, out of its products sorted cheapest first. */
export const getProductOfferGroup = (
  products: readonly OfferProduct[],
  {id, selectedItem, showOrderBuilder}: StepLookup,
): OfferProduct | undefined => {
  if (!showOrderBuilder && !id) return products[0];
  return products.find(({menuableId, menuableType, menuable}) => {
    const isAskedFor = (showOrderBuilder ? menuableId : menuable.productId) === id;
    return isPizza(menuableType) && (isAskedFor || menuableId === selectedItem?.menuableId);
  });
};

/** What is chosen in an offer's step, if it is that variant. */
export const getCurrentStep = <Item extends {menuableId?: number}>(
  step: number,
  selectedOfferItems: Readonly<Partial<Record<`Step${number}`, Item | null>>> | null | undefined,
  variantId: Id,
): Item | undefined => {
  const item = selectedOfferItems?.[`Step${step}`];
  return item && item.menuableId === variantId ? item : undefined;
};

/** Whether the composition holds another pizza than the selected one. */
export const shouldReloadPizzaComposition = (
  composition: Pick<Composition, 'variants'> | null | undefined,
  selectedPizza: {menuableId?: Id} | null | undefined,
): boolean => {
  const variants = composition?.variants ?? [];
  const id = selectedPizza?.menuableId;
  return variants.length > 0 && Boolean(id) && !variants.some(({menuableId}) => menuableId === id);
};
