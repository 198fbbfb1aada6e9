import {authService} from '@/store/auth/service';
import type {Thunk} from '@/store/types';

/** Loads the customer's balance and level. The responses may arrive in any order. */
export const loadStanding =
  (): Thunk<Promise<void>> =>
  async (dispatch, _getState, {auth, loyalties}) => {
    void dispatch(loyalties.getLoyaltyLevels());
    // Without a session this would fail, and the login that visitors are invited to would show the error.
    if (await authService.isLogged()) void dispatch(auth.loadUser());
  };

/** Loads everything that the tab shows. */
export const loadPoints =
  (): Thunk =>
  (dispatch, _getState, {loyalties}) => {
    void dispatch(loyalties.getLoyalties());
    void dispatch(loadStanding());
  };
