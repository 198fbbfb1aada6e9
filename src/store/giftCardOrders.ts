import type {Middleware} from 'redux';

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

const followCart =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery}) => {
    // The action that made it due may be one of several that belong together.
    await Promise.resolve();
    const state = getState();
    const choice = dueChoiceSelector(state);
    if (!choice || !isDueSelector(state)) return;
    const isDigital = isDigitalDispatchSelector(state);
    const ownChoice = isDigital ? currentChoiceSelector(state) : undefined;
    // By the time the menu arrives, the cart may hold something else.
    const inBackground = (now: RootState) => isDigitalDispatchSelector(now) === isDigital;
    await dispatch(delivery.changeDelivery(choice, undefined, {inBackground, ownChoice}));
  };

/** Switches to pick-up for a cart of gift cards, and back. What has failed is tried again after the next edit. */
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
        if (dueFor) void dispatch(followCart());
      }
      return result;
    };
};
