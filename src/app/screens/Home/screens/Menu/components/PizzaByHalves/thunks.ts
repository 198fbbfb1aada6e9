import {hasSameValuesByHalves} from '@/store/analytics/changes';
import {EDIT_PERSONALIZE, PIZZA_BY_HALVES} from '@/store/analytics/constants';
import {EVENTS} from '@/store/analytics/events';
import {isCartIndex} from '@/store/cart/helpers';
import type {CartItem} from '@/store/cart/types';
import pizzaActions from '@/store/pizza/actions';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import {getOrderablePizza} from '@/store/pizza/orderable';
import type {CartPizza} from '@/store/pizza/types';
import type {ApiResponse, Thunk} from '@/store/types';

import type {PizzaDetailProps} from '../PizzaDetail/types';

export type PizzaByHalvesProps = Pick<PizzaDetailProps, 'pizzaItem' | 'customizationLocation'>;

export type Halves = CartPizza['halves'];

export const loadPizza =
  (pizzaItem?: CartItem): Thunk<Promise<ApiResponse>> =>
  dispatch => {
    if (!pizzaItem) return dispatch(pizzaActions.setDefaultCustomPizzaValues(true));
    const load = isCartIndex(pizzaItem.cartIndex)
      ? pizzaActions.setCartPizzaValues
      : pizzaActions.setDefaultEditPizzaValues;
    return dispatch(load({...pizzaItem, id: pizzaItem.productMenuableId}));
  };

export const getHalves = (): Thunk<Halves> => (_dispatch, getState) =>
  getOrderablePizza(getState(), COMPOSITION_ID)?.halves;

const areSameHalves = (one: Halves, other: Halves) => {
  const withLists = (halves: Halves) => ({
    left: {ingredients: halves?.left.ingredients ?? []},
    right: {ingredients: halves?.right.ingredients ?? []},
  });
  return (
    one?.left.menuableId === other?.left.menuableId &&
    one?.right.menuableId === other?.right.menuableId &&
    hasSameValuesByHalves(withLists(one), withLists(other))
  );
};

export const leaveStep =
  (step: number): Thunk =>
  dispatch => {
    if (step === 0) dispatch(pizzaActions.emptyUnavailableHalves());
    dispatch(pizzaActions.setStepsHalves(step + 1));
  };

/** Adds the pizza to the cart, or puts it in place of the line that it came from. */
export const confirmPizza =
  ({pizzaItem, customizationLocation}: PizzaByHalvesProps, loadedHalves: Halves): Thunk =>
  (dispatch, _getState, {analytics}) => {
    const cartIndex = pizzaItem?.cartIndex;
    if (!isCartIndex(cartIndex)) {
      void dispatch(pizzaActions.addPizzaToCart());
      return;
    }
    if (customizationLocation && !areSameHalves(loadedHalves, dispatch(getHalves()))) {
      dispatch(analytics.logEvent(EVENTS.MODIFY_PRODUCT(EDIT_PERSONALIZE, customizationLocation, PIZZA_BY_HALVES)));
    }
    void dispatch(pizzaActions.replacePizzaFromCart(cartIndex));
  };
