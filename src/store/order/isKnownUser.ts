import {isLoggedUserSelector} from '../auth/selectors';
import type {Thunk} from '../types';

/** Only members and created guests have orders. The back end refuses anybody else's request for them. */
export const isKnownUser =
  (): Thunk<Promise<boolean>> =>
  async (dispatch, getState, {auth}) =>
    isLoggedUserSelector(getState()) || dispatch(auth.isGuestUser());
