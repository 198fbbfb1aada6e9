import {authService} from '@/store/auth/service';
import type {Thunk} from '@/store/types';

/** Loads the customer's balance and level. The responses may arrive in any order. */
export const loadStanding =
  (): Thunk =>
  async (dispatch, _getState, {auth, loyalties}) => {
    dispatch(loyalties.getLoyaltyLevels());
    // Without a session this would fail, and the login that visitors are invited to would show the error.
    if (await authService.isLogged()) dispatch(auth.getUserInfo());
  };

/** Loads everything that the tab shows. */
export const loadPoints =
  (): Thunk =>
  (dispatch, _getState, {loyalties}) => {
    dispatch(loyalties.getLoyalties());
    dispatch(loadStanding());
  };
