import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {
  categoriesOrder,
  getAvailableProducts,
  getCategoryTitle,
  isRealPizza,
  productCategories,
  screensCategories,
} from '@/utils/products';

import type {Promotion} from '../offer/types';

import type {MenuItem, MenuSection, MenuVariant} from './types';

export const IDENTIFIER = {
  HOME: screensCategories.HOME,
  PROMOTIONS: productCategories.PROMOTION,
  PIZZA: productCategories.PIZZA,
  SIDE: productCategories.SIDE,
  DRINK: productCategories.DRINK,
  DESSERT: productCategories.DESSERT,
  EXTRA: productCategories.EXTRA,
} as const;

type SectionItem = MenuItem | Promotion;

export const isMenuItem = (item: SectionItem): item is MenuItem => 'menuable' in item;

/** The menu keeps hidden variants, since a cart or a past order may hold one. */
export const getOfferedVariants = ({variants}: Pick<MenuItem, 'variants'>): MenuVariant[] =>
  variants?.filter(({menuable}) => !menuable?.hidden) ?? [];

const hasOnlyHiddenVariants = (item: MenuItem) => !!item.variants?.length && !getOfferedVariants(item).length;

export const isHidden = (item: SectionItem): boolean =>
  Boolean(item.hidden || (isMenuItem(item) && (item.menuable.productHide || hasOnlyHiddenVariants(item))));

const sectionOf = ({menuable: {category}}: MenuItem) => {
  if (category === productCategories.SAUCE) return IDENTIFIER.EXTRA;
  return isRealPizza(category) ? IDENTIFIER.PIZZA : category;
};

/** A section for each category that has items. */
export const buildMenuObject = (menuItems?: readonly MenuItem[] | null): MenuSection[] =>
  categoriesOrder.flatMap(identifier => {
    const items = menuItems?.filter(item => sectionOf(item) === identifier);
    if (!items?.length) return [];
    return {title: getCategoryTitle(identifier) ?? '', identifier, data: [getAvailableProducts(items)]};
  });

/** The sections of the Menu tab: home, the promotions, then the categories. */
export const sectionsMenu = (promotions: Promotion[], menuItems?: readonly MenuItem[] | null): MenuSection[] => [
  {title: strings.HOME_CATEGORY(), identifier: IDENTIFIER.HOME, data: []},
  {title: strings.OFFERS_CATEGORY(), identifier: IDENTIFIER.PROMOTIONS, data: [promotions]},
  ...buildMenuObject(menuItems),
];

const itemsOf = ({data: [items = []]}: MenuSection) => items;

/** The section without its hidden items. */
export const findSection = (sections: readonly MenuSection[], identifier: string): MenuSection | undefined => {
  const section = sections.find(candidate => candidate.identifier === identifier);
  return section && {...section, data: [itemsOf(section).filter(item => !isHidden(item))]};
};
