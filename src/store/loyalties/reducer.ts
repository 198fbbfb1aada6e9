import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actions';
import type {Loyalty, LoyaltyLevel} from './types';

interface LoyaltiesValues {
  loyalties: {loyaltiesList: Loyalty[]; closestToRedeem: Loyalty | null};
  loyaltyLevels: LoyaltyLevel[];
  /** The points left to spend: the confirmed points minus those used in the cart. */
  unconfirmedPoints: number;
}

const values: LoyaltiesValues = {
  loyalties: {loyaltiesList: [], closestToRedeem: null},
  loyaltyLevels: [],
  unconfirmedPoints: 0,
};

const initialState = withRequests(values, ['unconfirmedPoints']);

export default createSliceReducer(initialState, actions);
