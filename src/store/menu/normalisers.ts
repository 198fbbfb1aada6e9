import {isChile} from '@/config/country';
import {camelKeys} from '@/utils/keys';
import {getPizzaVariantText, isRealPizza, productCategories} from '@/utils/products';

import {getOfferedVariants} from './sections';
import type {Banner, MenuItem, MenuVariant, RawBanner, RawMenuItem} from './types';

/** A pizza's variants are named by size and crust; one whose size or crust has no name can't be offered. */
const namePizzaVariants = (variants: readonly MenuVariant[]): MenuVariant[] =>
  variants.flatMap(variant => {
    const names = [getPizzaVariantText(variant.menuable?.size), getPizzaVariantText(variant.menuable?.crust)];
    return names.every(Boolean) ? {...variant, name: names.join(' - ')} : [];
  });

/** A side that comes with a sauce is chosen by the sauce. Each choice costs what the side does. */
const getSideChoices = (side: MenuItem, menu: readonly MenuItem[]): MenuVariant[] => {
  const {id, menuableId, menuableType, price = 0, priceCurrency = '', menuable} = side;
  const {sideCategory, dropdownText} = menuable;
  const choices = sideCategory ? menu.filter(item => item.menuable.category === sideCategory) : [];
  if (!choices.length) {
    return [{id, name: dropdownText ?? undefined, menuableId, menuableType, price, priceCurrency, menuable}];
  }
  return choices.map(choice => ({
    id: choice.id,
    name: [dropdownText, choice.menuable.name].filter(Boolean).join(' - '),
    menuableId: choice.menuableId,
    menuableType: choice.menuableType,
    price,
    priceCurrency: choice.priceCurrency ?? priceCurrency,
    menuable: choice.menuable,
  }));
};

const withVariants = (item: MenuItem, variants: MenuVariant[]): MenuItem => ({
  ...item,
  variants,
  selectedVariantId: getOfferedVariants({variants})[0]?.id || item.selectedVariantId,
});

/** The menu with each entry's choices; the first one on offer is chosen. */
export const normalizeMenuList = (records: readonly RawMenuItem[]): MenuItem[] => {
  const menu = camelKeys(records) as MenuItem[];
  return menu.map(item => {
    const {variants, menuable} = item;
    if (!isChile && menuable.category === productCategories.SIDE) return withVariants(item, getSideChoices(item, menu));
    if (!variants) return item;
    if (isRealPizza(menuable.category))
      return withVariants({...item, sentVariants: variants}, namePizzaVariants(variants));
    return withVariants(
      item,
      variants.map(variant => ({...variant, name: variant.menuable?.name})),
    );
  });
};

const namesOf = (variants?: readonly MenuVariant[] | null) => variants?.map(({name}) => name).join();

/** The entry with the current names of sizes and crusts; the same object if none of them changed. */
export const renamePizzaVariants = (item: MenuItem): MenuItem => {
  const variants = item.sentVariants && namePizzaVariants(item.sentVariants);
  return variants && namesOf(variants) !== namesOf(item.variants) ? withVariants(item, variants) : item;
};

export const normalizeBanners = (records: readonly RawBanner[]): Banner[] =>
  (camelKeys(records) as Banner[])
    .filter(({active}) => active)
    .map(banner => ({bannerableId: banner.bannerable?.productId || banner.bannerable?.id, ...banner}));
