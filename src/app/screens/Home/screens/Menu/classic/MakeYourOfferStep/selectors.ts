import {createSelector} from 'reselect';

import {buildOfferProductName} from '@/store/cart/names';
import {getSauces} from '@/store/offer/helpers';
import {isAlcoholicDrink} from '@/store/offer/stepProducts';
import type {OfferGroup} from '@/store/offer/types';
import type {RootState} from '@/store/types';

const getMenuList = ({menu}: RootState) => menu.menuList;

export const stepItemsSelector = createSelector(
  [getMenuList, (_state: RootState, group: OfferGroup) => group.productOfferGroups],
  (menuList, products) =>
    products.map(product => ({
      ...product.menuable,
      ...product,
      name: buildOfferProductName(product).trim(),
      // A variant doesn't say so itself.
      isAlcohol: product.menuable.isAlcohol || isAlcoholicDrink(menuList, product.menuable),
    })),
);

export const saucesSelector = createSelector([getMenuList], menuList =>
  getSauces(menuList).map(sauce => ({...sauce, id: sauce.menuableId, name: sauce.name ?? ''})),
);

export type StepItem = ReturnType<typeof stepItemsSelector>[number];
export type StepSauce = ReturnType<typeof saucesSelector>[number];
