import {authService} from '@/store/auth/service';
import type {Thunk} from '@/store/types';

/** Loads what the tab shows. The responses may arrive in any order. */
export const loadPoints =
  (): Thunk =>
  async (dispatch, _getState, {auth, loyalties}) => {
    dispatch(loyalties.getLoyalties());
    dispatch(loyalties.getLoyaltyLevels());
    // Without a session this would fail, and the login that visitors are invited to would show the error.
    if (await authService.isLogged()) dispatch(auth.getUserInfo());
  };
