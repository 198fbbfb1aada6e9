import type {Middleware} from 'redux';

import {retryLater} from './apiSetup';
import {isDigitalDispatchSelector} from './cart/selectors';
import {currentChoiceSelector, pickUpPlacesSelector} from './delivery/selectors';
import type {DispatchChoice} from './delivery/types';
import {isOrderingSelector} from './order/selectors';
import type {Dispatch, RootState, Thunk} from './types';

/**
 * How the cart has to be ordered, if that isn't in force: nothing but gift cards is always picked up, and everything else
 * is ordered as the customer chose.
 */
const dueChoiceSelector = (state: RootState): DispatchChoice | null => {
  const {deliveryType, ownChoice} = state.delivery;
  if (!isDigitalDispatchSelector(state)) return ownChoice;
  const [store] = pickUpPlacesSelector(state).pickupStores;
  return store && deliveryType !== 'in_store' ? {store, type: 'in_store'} : null;
};

/** An order, or an address that is being chosen, comes first. */
const isDueSelector = (state: RootState) =>
  Boolean(dueChoiceSelector(state)) && !state.delivery.formerChoice && !isOrderingSelector(state);

/** Resolves to false if the back end has failed. */
const followCart =
  (): Thunk<Promise<boolean>> =>
  async (dispatch, getState, {delivery}) => {
    // The action that made it due may be one of several that belong together.
    await Promise.resolve();
    const state = getState();
    const choice = dueChoiceSelector(state);
    if (!choice || !isDueSelector(state)) return true;
    const isDigital = isDigitalDispatchSelector(state);
    const ownChoice = isDigital ? currentChoiceSelector(state) : undefined;
    // By the time the menu arrives, the cart may hold something else.
    const inBackground = (now: RootState) => isDigitalDispatchSelector(now) === isDigital;
    return dispatch(delivery.changeDelivery(choice, undefined, {inBackground, ownChoice}));
  };

const follow = (): Thunk<Promise<void>> => async dispatch => {
  if (!(await dispatch(followCart()))) await retryLater(() => dispatch(followCart()));
};

/** Switches to pick-up for a cart of gift cards, and back. */
export const createGiftCardMiddleware = (): Middleware<unknown, RootState, Dispatch> => {
  let triedFor: RootState['cart']['prices'] | null = null;

  return ({dispatch, getState}) =>
    next =>
    action => {
      const result = next(action);
      const state = getState();
      const dueFor = isDueSelector(state) ? state.cart.prices : null;
      if (dueFor !== triedFor) {
        triedFor = dueFor;
        if (dueFor) void dispatch(follow());
      }
      return result;
    };
};
