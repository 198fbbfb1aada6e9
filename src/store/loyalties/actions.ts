import {camelKeys} from '@/utils/keys';

import {actionsOf} from '../actionsOf';
import type {CartItem} from '../cart/types';
import {createActionTypes} from '../slice';
import type {FetchingAction, PlainAction, RootState, Thunk} from '../types';

import {calculateClosestToRedeem} from './points';
import {pointsLeftSelector} from './selectors';
import * as loyaltyService from './service';
import type {Loyalty, RawLoyalty, RawLoyaltyLevel} from './types';

export const actions = createActionTypes(
  '@@LOYALTIES',
  ['GET_LOYALTIES', 'GET_LOYALTY_LEVELS'],
  ['UPDATE_CLOSEST_TO_REDEEM', 'UPDATE_UNCONFIRMED_POINTS'],
);

const {fetching, set} = actionsOf<RootState['loyalties']>();

const withClosest = (loyaltiesList: Loyalty[], points: number) => ({
  loyaltiesList,
  closestToRedeem: calculateClosestToRedeem(loyaltiesList, points),
});

const updateUnconfirmedPoints = (points?: number): PlainAction =>
  set(actions.UPDATE_UNCONFIRMED_POINTS, 'unconfirmedPoints', points || 0);

const updateClosestToRedeem =
  (points: number): Thunk =>
  (dispatch, getState) => {
    const {loyaltiesList} = getState().loyalties.loyalties;
    dispatch(set(actions.UPDATE_CLOSEST_TO_REDEEM, 'loyalties', withClosest(loyaltiesList, points)));
  };

/** Loads the selected store's rewards. The points are read when they arrive: the user or the cart may have changed. */
const getLoyalties = (): FetchingAction<number | undefined, RawLoyalty[]> =>
  fetching({
    type: actions.GET_LOYALTIES,
    target: 'loyalties',
    service: loyaltyService.getLoyalties,
    latest: true,
    payload: ({delivery}) => delivery.selectedStore?.id,
    successSelector: ({data}, state) => withClosest(camelKeys(data ?? []), pointsLeftSelector(state)),
    injections: {
      withPostSuccess: (dispatch, _response, state) => dispatch(updateUnconfirmedPoints(pointsLeftSelector(state))),
    },
  });

const getLoyaltyLevels = (): FetchingAction<string | undefined, RawLoyaltyLevel[]> =>
  fetching({
    type: actions.GET_LOYALTY_LEVELS,
    target: 'loyaltyLevels',
    service: loyaltyService.getLoyaltyLevels,
    latest: true,
    perCustomer: true,
    payload: ({auth}) => auth.currentUser?.externalId,
    successSelector: ({data}) => camelKeys(data ?? []),
  });

/** Works out what is left to spend from the customer's balance and the cart. */
const recountPoints = (): Thunk => (dispatch, getState) => {
  const pointsLeft = pointsLeftSelector(getState());
  dispatch(updateClosestToRedeem(pointsLeft));
  dispatch(updateUnconfirmedPoints(pointsLeft));
};

/** Adds one unit of a reward, or of a line paid with points, to the cart. The back end decides what it costs. */
const redeemLoyalty =
  (product: CartItem): Thunk<Promise<unknown>> =>
  (dispatch, _getState, {cart}) => {
    const withPostSuccess = () => dispatch(recountPoints());
    return dispatch(cart.addCartItem({...product, quantity: 1, withLoyalty: true}, {injections: {withPostSuccess}}));
  };

/** Gives back the points of a reward that left the cart. */
const reestablishUnconfirmedPoints =
  (points?: number): Thunk =>
  (dispatch, getState) => {
    const pointsLeft = getState().loyalties.unconfirmedPoints + (points || 0);
    dispatch(updateUnconfirmedPoints(pointsLeft));
    dispatch(updateClosestToRedeem(pointsLeft));
  };

export default {
  getLoyalties,
  getLoyaltyLevels,
  redeemLoyalty,
  recountPoints,
  updateUnconfirmedPoints,
  reestablishUnconfirmedPoints,
};
