import {removeUserHeaders} from '@/platform/api';

import {attempt} from '../attempt';
import {removeCart} from '../cart/service';
import {paymentMethodStorage} from '../payment/service';
import {getDeviceId} from '../pushNotifications/service';
import type {PlainAction, Thunk} from '../types';

import {actions, set, targets} from './actionTypes';
import {authService} from './service';
import type {Redirect, SignUpValues} from './types';

// The store of the next visit may come later than the customer goes on.
const SET_UP_MS = 5000;

const setRedirectGuestUser = (redirect: Redirect): PlainAction =>
  set(actions.SET_REDIRECT_GUEST_USER, targets.redirectGuestUser, redirect);

const deleteRedirectGuestUser = (): PlainAction =>
  set(actions.DELETE_REDIRECT_GUEST_USER, targets.redirectGuestUser, null);

/** Leads a guest who has signed in back to where that was decided. */
const redirectGuestUser = (): Thunk => (dispatch, getState) => {
  const {redirectGuestUser: redirect} = getState().auth;
  if (!redirect) return;
  dispatch(deleteRedirectGuestUser());
  redirect(dispatch);
};

/** Ends the session. With a redirect the customer only goes to sign in: the app keeps what it knows of him. */
const clearUserSession =
  (redirect?: Redirect | null): Thunk<Promise<void>> =>
  async (dispatch, getState, {pushNotifications, settings}) => {
    const {currentUser, redirectGuestUser: remembered} = getState().auth;
    if (!currentUser && remembered && !(await authService.isLogged())) {
      if (redirect) dispatch(setRedirectGuestUser(redirect));
      return;
    }

    const deviceId = await getDeviceId();
    if (deviceId) void dispatch(pushNotifications.deleteToken(deviceId));
    // Somebody whose record never arrived can have a session, too.
    if (!currentUser || currentUser.email) await authService.logout();

    if (redirect) {
      // A guest who gives up signing in goes on ordering as the guest.
      if (!(await authService.isCreatedGuest())) removeUserHeaders();
      dispatch(setRedirectGuestUser(redirect));
      return;
    }
    removeUserHeaders();
    authService.cleanLocalStorage();
    await paymentMethodStorage.cleanLocalStorage();
    await removeCart();
    dispatch(settings.resetLocalSettings());
    dispatch(set(actions.LOGOUT, targets.user, null));
  };

const logout =
  (
    toSignUp?: boolean | null,
    userData?: Partial<Omit<SignUpValues, 'password'>> | null,
    redirect?: Redirect | null,
    noNavigation?: boolean | null,
  ): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery, nav}) => {
    const {redirectGuestUser: remembered} = getState().auth;
    await dispatch(clearUserSession(redirect));
    await attempt(() => dispatch(delivery.setUp()), SET_UP_MS);

    dispatch(nav.reset('Home'));
    if (!noNavigation) dispatch(toSignUp ? nav.navigate('SignUp', {userData}) : nav.navigate('Login'));
    remembered?.(dispatch);
  };

const loginFromGuest =
  (redirect: Redirect): Thunk =>
  (dispatch, _getState, {nav}) => {
    void dispatch(clearUserSession(redirect));
    dispatch(nav.navigate('Login', {isGuestUser: true}));
  };

export default {
  clearUserSession,
  logout,
  loginFromGuest,
  setRedirectGuestUser,
  deleteRedirectGuestUser,
  redirectGuestUser,
};
