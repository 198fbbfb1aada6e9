import type {Thunk} from '../types';

import {actions, clear, set, targets} from './actionTypes';
import {isLoggedUserSelector} from './selectors';
import {authService} from './service';

/** The next member mustn't see them, not even while their own load. */
const forgetAccount = (): Thunk => dispatch => {
  const {addresses, enabledAddressKinds, cards, companies, coupons} = targets;
  for (const target of [addresses, enabledAddressKinds, cards, companies, coupons])
    dispatch(clear(actions.CLEAR_TARGET_VALUES, target));
};

/** The customer confirms being of legal age. Only a member's confirmation is stored. */
const setLegalAge = (): Thunk => (dispatch, getState) => {
  const {currentUser} = getState().auth;
  if (currentUser && isLoggedUserSelector(getState())) authService.setLegalAge(currentUser.id);
  dispatch(set(actions.SET_LEGAL_AGE, true));
};

/** The points of a paid order count at once. */
const updatePoints = (): Thunk => (dispatch, getState) => {
  dispatch({type: actions.UPDATE_CONFIRMED_POINTS, payload: getState().loyalties.unconfirmedPoints});
};

export default {forgetAccount, setLegalAge, updatePoints};
