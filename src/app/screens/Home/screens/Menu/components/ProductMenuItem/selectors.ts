// Each returns a string, a number or a boolean, so that a card re-renders only when what it shows has changed.

import {getPizzaDiscount, handleDiscountTagName, handlerIsFreeProduct} from '@/app/screens/Home/screens/Menu/discounts';
import {getItemQuantity} from '@/app/screens/Home/screens/Menu/products';
import {cartItemSelector} from '@/store/cart/selectors';
import {freeExtraBenefitSelector, getDiscountProductPizzaSelector} from '@/store/loyalties/selectors';
import type {MenuItem} from '@/store/menu/types';
import type {RootState} from '@/store/types';

export const quantitySelector = (state: RootState, item: MenuItem) =>
  getItemQuantity(cartItemSelector(state, {item})) ?? 0;

export const isFreeProductSelector = (state: RootState, {menuableId}: Pick<MenuItem, 'menuableId'>): boolean =>
  handlerIsFreeProduct(freeExtraBenefitSelector(state), menuableId);

/** The discount that the customer's level gives on a pizza today. */
export const discountTextSelector = (state: RootState, {menuableId, menuable}: MenuItem): string | undefined => {
  const {discountProduct, discountTagActive, pizzaSizeDiscount, hasSeveralBenefits} = getPizzaDiscount(
    getDiscountProductPizzaSelector(state),
    menuableId,
  );
  if (!discountTagActive) return undefined;
  return handleDiscountTagName(
    hasSeveralBenefits,
    discountProduct?.discount ?? 0,
    pizzaSizeDiscount || (menuable.name ?? ''),
  );
};
