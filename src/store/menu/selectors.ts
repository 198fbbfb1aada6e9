import {createSelector} from 'reselect';

import {isBetween} from '@/utils/dates';

import type {StoreChoice} from '../delivery/types';
import {assortmentSelector, pastOrdersSelector} from '../order/selectors';
import type {RootState} from '../types';

import {hasHiddenProducts, hasMissingItems} from './lookups';
import {sectionsMenu} from './sections';
import type {Banner} from './types';

/** Whether the menu changed to another store or method while a request was pending. Ingredients have no method. */
export const isForFormerMenu = (
  {menu: {menuChoice}}: RootState,
  {storeId, dispatchMethod = menuChoice?.dispatchMethod}: Partial<StoreChoice>,
  stateAtStart: RootState,
): boolean =>
  menuChoice !== null &&
  menuChoice !== stateAtStart.menu.menuChoice &&
  (menuChoice.storeId !== storeId || menuChoice.dispatchMethod !== dispatchMethod);

/** The hours in which alcohol is sold, and whether the customer has confirmed being of legal age. */
export const alcoholicDrinksSelector = createSelector(
  [({settings}: RootState) => settings.settings, ({auth}: RootState) => auth.legalAge],
  ({openingAlcoholTime, closingAlcoholTime}, legalAge) => ({openingAlcoholTime, closingAlcoholTime, legalAge}),
);

/** Whether alcohol is sold right now. It reads the clock, so call it when the result is needed. */
export const canSellAlcoholSelector = (state: RootState): boolean => {
  const {openingAlcoholTime, closingAlcoholTime} = alcoholicDrinksSelector(state);
  return !!openingAlcoholTime && !!closingAlcoholTime && isBetween(openingAlcoholTime, closingAlcoholTime);
};

export const isMenuLoadingSelector = ({menu, offer}: RootState): boolean =>
  menu.menuListLoading || offer.promotionsLoading;

export const hasMenuErrorSelector = ({menu, offer}: RootState): boolean =>
  Boolean(menu.menuListError || offer.promotionsError);

export const getChoiceKey = ({storeId, dispatchMethod}: StoreChoice): string => `${storeId} ${dispatchMethod}`;

/** The shown menu's banners; undefined until they have arrived. Nothing may wait for them. */
export const bannersSelector = ({menu: {banners, menuChoice}}: RootState): Banner[] | undefined =>
  menuChoice ? banners[getChoiceKey(menuChoice)] : undefined;

/** What the menu's first section features. */
export const promotedPromotionsSelector = createSelector([({offer}: RootState) => offer.promotions], promotions =>
  promotions.filter(({promoted}) => promoted),
);

export const menuSectionsSelector = createSelector(
  [({offer}: RootState) => offer.promotions, ({menu}: RootState) => menu.menuList],
  sectionsMenu,
);

/** The newest past order, if the store still offers all of it. */
export const repeatableOrderSelector = createSelector(
  [pastOrdersSelector, assortmentSelector],
  ([order], assortment) =>
    order &&
    // What the menu hides still counts as sold.
    hasMissingItems(order.orderItems, assortment) &&
    hasHiddenProducts(order.orderItems, assortment.menuItems, assortment.promotions)
      ? order
      : undefined,
);

/** Whether the menu was requested while no store was known. */
export const isMenuWithoutStoreSelector = ({menu: {menuChoice}}: RootState): boolean =>
  menuChoice !== null && !menuChoice.storeId;
