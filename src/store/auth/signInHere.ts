import type {Thunk} from '../types';

import type {Redirect} from './types';

/** Opens the sign-in on top of the current screen. The redirect runs after it. */
const signInHere =
  (redirect: Redirect, hasSessionEnded?: boolean): Thunk =>
  (dispatch, _getState, {auth, nav}) => {
    dispatch(auth.setRedirectGuestUser(redirect));
    dispatch(nav.navigate('Login', {isGuestUser: true, hasSessionEnded}));
  };

/**
 * Opens the sign-in after the end of a session. The same customer then finds every screen as it is now, and what had
 * failed can be repeated; anybody else starts at the menu.
 */
const signInAgain =
  (retry?: () => unknown): Thunk =>
  (dispatch, getState, {nav}) => {
    const {auth: former, nav: screens} = getState();
    const comeBack = (): Thunk => (_dispatch, getNow) => {
      if (getNow().auth.currentUser?.id !== former.currentUser?.id) return;
      dispatch(nav.restore(screens));
      retry?.();
    };
    dispatch(signInHere(send => send(comeBack()), true));
  };

/** Leaves the sign-in for the menu. A session that has ended goes, because the back end refuses whatever is sent with it. */
const continueAsGuest =
  (hasSessionEnded = false): Thunk =>
  (dispatch, _getState, {auth, nav}) => {
    dispatch(nav.navigate('Menu'));
    if (hasSessionEnded) void dispatch(auth.leaveSession());
  };

export default {signInHere, signInAgain, continueAsGuest};
