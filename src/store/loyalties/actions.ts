import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@LOYALTIES',
  ['GET_LOYALTIES', 'GET_LOYALTY_LEVELS'],
  ['UPDATE_CLOSEST_TO_REDEEM', 'UPDATE_UNCONFIRMED_POINTS'],
);

export default {};
