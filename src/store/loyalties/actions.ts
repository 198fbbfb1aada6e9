import {camelKeys} from '@/utils/keys';

import {actionsOf} from '../actionsOf';
import type {CartItem} from '../cart/types';
import {createActionTypes} from '../slice';
import type {ApiResponse, FetchingAction, PlainAction, RootState, Thunk} from '../types';

import {calculateClosestToRedeem} from './points';
import {pointsLeftSelector} from './selectors';
import * as loyaltyService from './service';
import type {Loyalty, RawLoyalty, RawLoyaltyLevel} from './types';

export const actions = createActionTypes(
  '@@LOYALTIES',
  {
    GET_LOYALTIES: 'loyalties',
    GET_LOYALTY_LEVELS: 'loyaltyLevels',
  },
  {
    UPDATE_CLOSEST_TO_REDEEM: 'loyalties',
    UPDATE_UNCONFIRMED_POINTS: 'unconfirmedPoints',
  },
);

const {fetching, set} = actionsOf<RootState['loyalties']>();

const withClosest = (loyaltiesList: Loyalty[], points: number) => ({
  loyaltiesList,
  closestToRedeem: calculateClosestToRedeem(loyaltiesList, points),
});

const updateUnconfirmedPoints = (points?: number): PlainAction => set(actions.UPDATE_UNCONFIRMED_POINTS, points || 0);

/** Loads the selected store's rewards. The points are read when they arrive: the user or the cart may have changed. */
const getLoyalties = (): Thunk<Promise<ApiResponse<RawLoyalty[]>>> => async (dispatch, getState) => {
  const response = await dispatch(
    fetching({
      type: actions.GET_LOYALTIES,
      service: loyaltyService.getLoyalties,
      latest: true,
      payload: ({delivery}) => delivery.selectedStore?.id,
      successSelector: ({data}, state) => withClosest(camelKeys(data ?? []), pointsLeftSelector(state)),
    }),
  );
  if (response.ok) dispatch(updateUnconfirmedPoints(pointsLeftSelector(getState())));
  return response;
};

const getLoyaltyLevels = (): FetchingAction<string | undefined, RawLoyaltyLevel[]> =>
  fetching({
    type: actions.GET_LOYALTY_LEVELS,
    service: loyaltyService.getLoyaltyLevels,
    latest: true,
    perCustomer: true,
    payload: ({auth}) => auth.currentUser?.externalId,
    successSelector: ({data}) => camelKeys(data ?? []),
  });

/** Works out what is left to spend, after a change to the customer's balance or to the rewards in the cart. */
const reestablishUnconfirmedPoints = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const pointsLeft = pointsLeftSelector(state);
  const rewards = withClosest(state.loyalties.loyalties.loyaltiesList, pointsLeft);
  dispatch(set(actions.UPDATE_CLOSEST_TO_REDEEM, rewards));
  dispatch(updateUnconfirmedPoints(pointsLeft));
};

/** Adds one unit of a reward, or of a line paid with points, to the cart. The back end decides what it costs. */
const redeemLoyalty =
  (product: CartItem & {points?: number}): Thunk<Promise<boolean>> =>
  (dispatch, _getState, {cart}) => {
    // Only with its points does it join the line of an equal reward.
    const pointsSpent = product.pointsSpent ?? product.points;
    return dispatch(cart.addCartItem({...product, pointsSpent, quantity: 1, withLoyalty: true}));
  };

export default {
  getLoyalties,
  getLoyaltyLevels,
  redeemLoyalty,
  updateUnconfirmedPoints,
  reestablishUnconfirmedPoints,
};
