import {getLookupProblem} from '@/platform/http/problem';

import {getCartPrices} from '../cart/service';
import {storeChoiceSelector} from '../delivery/selectors';
import type {ApiResponse, Thunk} from '../types';

import {actions} from './actionTypes';
import {COMPOSITION_ID} from './constants';
import {getOmissions} from './missingIngredients';
import {getOrderablePizza} from './orderable';
import type {Composition} from './types';
import {fetching} from './values';

/** Every loaded pizza gets a list of variants of its own, which no edit replaces. */
export const isSamePizza = (one: Composition | undefined, other: Composition | undefined): boolean =>
  one?.variants === other?.variants;

/** The back end refuses what the store no longer sells. Without a reload, the menu would offer it again and again. */
export const reloadMenuIfRefused =
  (response: ApiResponse): Thunk =>
  (dispatch, _getState, {order}) => {
    if (getLookupProblem(response) === 'CLIENT_ERROR') void dispatch(order.reloadMenuAndValidateCart());
  };

/**
 * Asks what the pizza costs as it now stands, without what the store has run out of. Only the latest response counts, and
 * only for the same pizza.
 */
export const getPizzaPrice =
  (index = COMPOSITION_ID): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const item = getOrderablePizza(state, index, getOmissions(state.pizza.compositions[index] ?? {}));
    if (!item) return;

    const response = await dispatch(
      fetching({
        type: actions.GET_PIZZA_PRICE,
        service: getCartPrices,
        payload: {...storeChoiceSelector(state), externalId: state.auth.currentUser?.externalId, items: [item]},
        latest: true,
        isStale: ({pizza}) => !isSamePizza(pizza.compositions[index], state.pizza.compositions[index]),
        failureSelector: getLookupProblem,
        successSelector: ({data}) => {
          if (!data) throw new Error('The response holds no price.');
          return data.subtotal;
        },
      }),
    );
    dispatch(reloadMenuIfRefused(response));
  };
