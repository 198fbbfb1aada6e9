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

/** The field by which each kind of item is looked up. */
export const MENU_ITEM_TYPE = {OFFER: 'id', MENUABLE: 'menuableId'} as const;

export const OFFER_SECTION_INDEX = 0;

export const HOME_SECTION_ID = 1;
export const PROMOTIONS_SECTION_ID = 2;

export const IDENTIFIER = {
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
export const buildMenuObject = (menuItems?: readonly MenuItem[] | null): Omit<MenuSection, 'id'>[] =>
  categoriesOrder.flatMap(identifier => {
    const items = menuItems?.filter(item => sectionOf(item) === identifier);
    if (!items?.length) return [];
    return {title: getCategoryTitle(identifier) ?? '', identifier, data: [getAvailableProducts(items)]};
  });

/** The sections of the Menu tab: home, the promotions, then the categories. */
export const sectionsMenu = (promotions: Promotion[], menuItems?: readonly MenuItem[] | null): MenuSection[] =>
  [
    {title: strings.HOME_CATEGORY(), identifier: screensCategories.HOME, data: []},
    {title: strings.OFFERS_CATEGORY(), identifier: IDENTIFIER.PROMOTIONS, data: [promotions]},
    ...buildMenuObject(menuItems),
  ].map((section, index) => ({...section, id: index + 1}));

const itemsOf = ({data: [items = []]}: MenuSection) => items;

/** A list of the one section with this id, without its hidden items. */
export const filterMenuForSection = (sections: readonly MenuSection[], id: number): MenuSection[] =>
  sections
    .filter(section => section.id === id)
    .map(section => ({...section, data: [itemsOf(section).filter(item => !isHidden(item))]}));

/** The first item with this product id or this id of its own. */
export const findItemById = <Item extends SectionItem>(
  items: readonly Item[] | null | undefined,
  id: number,
): Item | undefined => items?.find(item => (isMenuItem(item) && item.menuableId === id) || item.id === id);

/** Looks among the promotions alone, since menu entries are numbered separately. */
export const findPromo = (sections: readonly MenuSection[], id: number): Promotion | undefined =>
  sections.flatMap(itemsOf).find((item): item is Promotion => !isMenuItem(item) && item.id === id);

/** The position of the section that holds the item, or -1. */
export const findSectionIndex = (
  sections: readonly MenuSection[],
  id: number,
  kind: (typeof MENU_ITEM_TYPE)[keyof typeof MENU_ITEM_TYPE],
): number =>
  kind === MENU_ITEM_TYPE.OFFER
    ? OFFER_SECTION_INDEX
    : sections.findIndex(section => findItemById(itemsOf(section), id));
