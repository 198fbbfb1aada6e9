import type {Middleware} from 'redux';

import type {Dispatch, RootState} from '../types';

import auth from './actions';
import {isLoggedUserSelector, isSignInOpenSelector} from './selectors';

// The customer may close the sign-in while it still loads.
const isSigningIn = (state: RootState) => isSignInOpenSelector(state) || state.auth.currentUserLoading;

/** Discards the pending redirect when the customer leaves the sign-in, by whatever route, without having signed in. */
export const pendingRedirectMiddleware: Middleware<unknown, RootState, Dispatch> =
  ({dispatch, getState}) =>
  next =>
  action => {
    const before = getState();
    const result = next(action);
    const after = getState();
    if (after.auth.redirectGuestUser && isSigningIn(before) && !isSigningIn(after) && !isLoggedUserSelector(after)) {
      dispatch(auth.deleteRedirectGuestUser());
      // A guest's device was unregistered when they went to sign in.
      if (after.auth.currentUser)
        void dispatch((_dispatch, _getState, {pushNotifications}) => dispatch(pushNotifications.refreshToken()));
    }
    return result;
  };
