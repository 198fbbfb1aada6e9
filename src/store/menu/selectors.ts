import {createSelector} from 'reselect';

import type {StoreChoice} from '../delivery/types';
import type {RootState} from '../types';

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
