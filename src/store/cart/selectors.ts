import {createSelector} from 'reselect';

import {type ApiError, getErrorMessage} from '@/utils/errors';

import {isLoggedUserSelector} from '../auth/selectors';
import type {MenuItem} from '../menu/types';
import type {RootState} from '../types';

import {cartWithIndex, countUnits, type IndexedCartItem, isGarlicSauce, isSameProduct} from './helpers';
import {getCartItem} from './identity';
import type {CartItem} from './types';

interface ProductProps {
  item: Pick<MenuItem, 'menuableId' | 'menuableType' | 'selectedVariantId'>;
}

interface OfferProps {
  item: {id: number; variants?: readonly {id: number}[] | null};
}

// Always the same list, so that a change to the cart doesn't re-render the cards that have nothing in it.
const NO_LINES: IndexedCartItem[] = [];

const orNoLines = (lines: IndexedCartItem[]) => (lines.length ? lines : NO_LINES);

export const getItems = ({cart}: RootState): CartItem[] => cart.prices?.items ?? NO_LINES;

export const isPricingSelector = ({cart}: RootState): boolean => cart.pricesLoading;

const getMenuList = ({menu}: RootState) => menu.menuList;

const indexedItemsSelector = createSelector([getItems], cartWithIndex);

/** The lines of a menu product that are paid with money. */
export const cartItemSelector = createSelector(
  [indexedItemsSelector, (_state: RootState, {item}: ProductProps) => item],
  (lines, {menuableId, menuableType, selectedVariantId}): IndexedCartItem[] => {
    if (selectedVariantId) {
      return orNoLines(lines.filter(line => line.productMenuableId === menuableId && !line.withLoyalty));
    }
    const line = getCartItem({menuableId, menuableType}, lines);
    return line ? [line] : NO_LINES;
  },
);

/** The lines of an offer, or of all the variants of a promotion. */
export const cartOfferItemSelector = createSelector(
  [indexedItemsSelector, (_state: RootState, {item}: OfferProps) => item],
  (lines, item): IndexedCartItem[] => {
    const offers = item.variants?.length ? item.variants : [item];
    return orNoLines(lines.filter(({offerId}) => offers.some(({id}) => id === offerId)));
  },
);

/** Whether these are only gift cards, which go by e-mail. */
export const isDigitalDispatch = (lines: readonly CartItem[]): boolean =>
  lines.length > 0 && lines.every(line => line.isGiftCard);

/** Whether the cart holds only gift cards, so that there is nothing to deliver. */
export const isDigitalDispatchSelector = createSelector([getItems], isDigitalDispatch);

/** The garlic sauce of the menu, with how many of it the cart holds. */
export const extraSauceSelector = createSelector([getMenuList, getItems], (menuList, lines) => {
  const sauce = menuList?.find(isGarlicSauce);
  const line = lines.find(candidate => isSameProduct(sauce, candidate));
  return {...sauce, isVisible: Boolean(sauce), quantity: line?.quantity ?? 0, total: line?.total ?? 0};
});

export const currentAlcoholItemsSelector = createSelector([getMenuList, getItems], (menuList, lines) => {
  const alcoholic = menuList?.filter(({menuable}) => menuable.isAlcohol) ?? [];
  const onSale = alcoholic.flatMap(entry => [entry, ...(entry.variants ?? [])]);
  return {currentAlcoholItems: lines.filter(line => onSale.some(entry => isSameProduct(entry, line)))};
});

export const alcoholSelector = createSelector(
  [({settings}: RootState) => settings.settings.maxAlcoholItems ?? 0, currentAlcoholItemsSelector],
  (maxAlcoholItems, {currentAlcoholItems}) => {
    const currentAlcoholQuantity = countUnits(currentAlcoholItems);
    const limitExceeded = currentAlcoholQuantity >= maxAlcoholItems;
    return {maxAlcoholItems, currentAlcoholItems, currentAlcoholQuantity, limitExceeded};
  },
);

export const upsellingModalSelector = createSelector(
  [
    ({loyalties}: RootState) => loyalties.unconfirmedPoints,
    ({cart}: RootState) => cart.suggestions,
    isLoggedUserSelector,
  ],
  (userPoints, suggestions, isLoggedUser) => ({userPoints, suggestions, isLoggedUser}),
);

/** Why the back end refused the last code, in the customer's words. */
export const couponErrorMessageSelector = ({cart, delivery}: RootState): string | undefined =>
  cart.couponError ? getErrorMessage(cart.couponError as ApiError, [], delivery.selectedStore) : undefined;
