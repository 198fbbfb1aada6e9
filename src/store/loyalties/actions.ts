import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState} from '../types';

export const actions = createActionTypes(
  '@@LOYALTIES',
  ['GET_LOYALTIES', 'GET_LOYALTY_LEVELS'],
  ['UPDATE_CLOSEST_TO_REDEEM', 'UPDATE_UNCONFIRMED_POINTS'],
);

const {set} = actionsOf<RootState['loyalties']>();

const updateUnconfirmedPoints = (points: number): PlainAction =>
  set(actions.UPDATE_UNCONFIRMED_POINTS, 'unconfirmedPoints', points || 0);

export default {updateUnconfirmedPoints};
