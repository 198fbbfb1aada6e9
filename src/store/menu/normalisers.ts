import {isChile} from '@/config/country';
import {camelKeys} from '@/utils/keys';
import {getPizzaVariantText} from '@/utils/products';

import type {Banner, MenuItem, MenuVariant, RawBanner, RawMenuItem} from './types';

const REAL_PIZZAS: readonly (string | undefined)[] = ['pizza', 'premium', 'specialty'];

const isRealPizza = ({menuable}: MenuItem) => REAL_PIZZAS.includes(menuable.category);

/** A pizza's variants are named by size and crust; one whose size or crust has no name can't be offered. */
const getOwnVariants = (item: MenuItem): MenuVariant[] | undefined =>
  item.variants?.flatMap(variant => {
    const {name, size, crust} = variant.menuable ?? {};
    if (!isRealPizza(item)) return {...variant, name};
    const names = [getPizzaVariantText(size), getPizzaVariantText(crust)];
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

/** The menu with each entry's choices; the first one is chosen. */
export const normalizeMenuList = (records: readonly RawMenuItem[]): MenuItem[] => {
  const menu = camelKeys(records) as MenuItem[];
  return menu.map(item => {
    const isSideWithChoices = !isChile && item.menuable.category === 'side';
    const variants = isSideWithChoices ? getSideChoices(item, menu) : getOwnVariants(item);
    if (!variants) return item;
    return {...item, variants, selectedVariantId: variants[0]?.id ?? item.selectedVariantId};
  });
};

export const normalizeBanners = (records: readonly RawBanner[]): Banner[] =>
  (camelKeys(records) as Banner[])
    .filter(({active}) => active)
    .map(banner => ({bannerableId: banner.bannerable?.productId || banner.bannerable?.id, ...banner}));
