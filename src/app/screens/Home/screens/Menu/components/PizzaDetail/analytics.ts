import {
  CHECKOUT,
  EDIT_PERSONALIZE,
  MAKE_YOUR_PIZZA,
  PIZZA_BY_HALVES,
  VIEW_PERSONALIZE,
} from '@/store/analytics/constants';
import {EVENTS} from '@/store/analytics/events';
import {isModalLocationCheckOrder, isModalLocationCheckout} from '@/store/analytics/locations';
import {serializeItemForViewItem} from '@/store/analytics/serializers';
import type {PizzaVariant} from '@/store/pizza/types';
import type {RootState, Thunk} from '@/store/types';

import type {PizzaDetailProps} from './types';

const getPage = ({nav}: RootState, {offerId}: PizzaDetailProps) => {
  if (isModalLocationCheckout(nav)) return CHECKOUT;
  return offerId ? 'OrderBuilder' : 'Menu';
};

/** Whoever opens a pizza of the menu reports it; a custom one is reported from here. */
export const logCustomPizzaView =
  ({isMakeYourPizza, isPizzaByHalves}: PizzaDetailProps, item: PizzaVariant, price: number): Thunk =>
  (dispatch, getState, {analytics}) => {
    const {nav} = getState();
    const event = isModalLocationCheckOrder(nav)
      ? EVENTS.MODIFY_PRODUCT(
          VIEW_PERSONALIZE,
          isModalLocationCheckout(nav) ? CHECKOUT : 'Cart',
          isMakeYourPizza ? MAKE_YOUR_PIZZA : PIZZA_BY_HALVES,
        )
      : EVENTS.VIEW_ITEM(
          serializeItemForViewItem({item, price, isMakeYourPizza, isPizzaByHalves, isCustomPizza: true}),
        );
    dispatch(analytics.logEvent(event));
  };

export const logIngredientsOpened =
  (props: PizzaDetailProps, name = ''): Thunk =>
  (dispatch, getState, {analytics}) =>
    void dispatch(analytics.logEvent(EVENTS.MODIFY_PRODUCT(VIEW_PERSONALIZE, getPage(getState(), props), name)));

export const logIngredientsEdited =
  (props: PizzaDetailProps, name = ''): Thunk =>
  (dispatch, getState, {analytics}) => {
    const page = props.customizationLocation ?? getPage(getState(), props);
    const productName = props.isMakeYourPizza ? MAKE_YOUR_PIZZA : name;
    dispatch(analytics.logEvent(EVENTS.MODIFY_PRODUCT(EDIT_PERSONALIZE, page, productName)));
  };
