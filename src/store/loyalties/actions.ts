import {createActionTypes} from '../slice';
import type {PlainAction} from '../types';

export const actions = createActionTypes(
  '@@LOYALTIES',
  ['GET_LOYALTIES', 'GET_LOYALTY_LEVELS'],
  ['UPDATE_CLOSEST_TO_REDEEM', 'UPDATE_UNCONFIRMED_POINTS'],
);

const updateUnconfirmedPoints = (points: number): PlainAction => ({
  type: actions.UPDATE_UNCONFIRMED_POINTS,
  target: 'unconfirmedPoints',
  payload: points || 0,
});

export default {updateUnconfirmedPoints};
