import {removeUserHeaders} from '@/platform/api';
import {within} from '@/utils/within';

import {removeCart} from '../cart/service';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {isCartBeingPaid} from '../payment/openPayments';
import {paymentMethodStorage} from '../payment/service';
import {getDeviceId} from '../pushNotifications/service';
import type {PlainAction, Thunk} from '../types';

import {actions, set} from './actionTypes';
import {hasGuestOrderSelector, isGuest, isLoggedUserSelector} from './selectors';
import {authService} from './service';
import type {Redirect, SignUpValues} from './types';
import {redirectToProfile} from './userFlowHelpers';

/** How long a sign-out waits for the orders, which only decide on a question. */
const CHECK_MS = 5000;

interface LogoutOptions {
  /** Opens the sign-up instead of the login. */
  toSignUp?: boolean;
  /** Prefills the sign-up. */
  userData?: Partial<Omit<SignUpValues, 'password'>>;
  /** Keeps the app's state, and runs after the next sign-in. */
  redirect?: Redirect;
  /** Opens nothing above the menu. */
  noNavigation?: boolean;
}

const setRedirectGuestUser = (redirect: Redirect): PlainAction => set(actions.SET_REDIRECT_GUEST_USER, redirect);

const deleteRedirectGuestUser = (): PlainAction => set(actions.DELETE_REDIRECT_GUEST_USER, null);

/** Runs the pending redirect, once. */
const redirectGuestUser = (): Thunk => (dispatch, getState) => {
  const {redirectGuestUser: redirect} = getState().auth;
  if (!redirect) return;
  dispatch(deleteRedirectGuestUser());
  redirect(dispatch);
};

/** Ends the session. With a redirect the customer is only about to sign in, so the app keeps its state. */
const clearUserSession =
  (redirect?: Redirect): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, pushNotifications, settings}) => {
    const {
      activeAddress: {id: _id, kind: _kind, ...place},
      currentUser,
    } = getState().auth;
    if (redirect) dispatch(setRedirectGuestUser(redirect));
    // A member whose record is late is still signed in when they go to sign in, and may not need to.
    if (!currentUser && (redirect || !(await dispatch(auth.hasSession())))) return;

    const deviceId = await getDeviceId();
    const unregistered = deviceId ? dispatch(pushNotifications.deleteToken(deviceId)) : undefined;
    // There can be a session whose user never loaded.
    if (!currentUser || currentUser.email) await authService.logout(unregistered);

    if (redirect) {
      // A guest who gives up signing in continues as the guest.
      if (!(await authService.isCreatedGuest())) removeUserHeaders();
      return;
    }
    removeUserHeaders();
    authService.cleanLocalStorage();
    // Orders still go there, but it isn't one of the saved addresses any more.
    await dispatch(auth.setActiveAddress(place));
    await paymentMethodStorage.cleanLocalStorage();
    await removeCart();
    dispatch(settings.resetLocalSettings());
    dispatch(set(actions.LOGOUT, null));
  };

/**
 * Asks a guest who would lose sight of a running order. While they are being charged for it, they have to wait: only their
 * session learns of a refusal. Resolves to whether it may end.
 */
const confirmLosingOrder =
  ({isAsked = false} = {}): Thunk<Promise<boolean>> =>
  async (dispatch, getState, {dialog, order}) => {
    const state = getState();
    if (isGuest(state.auth.currentUser?.externalId) && isCartBeingPaid()) {
      dispatch(dialog.showDialog(getDialog(dialogNames.PAYMENT_CHECK)));
      return false;
    }
    // Whoever comes back to the profile after the sign-in has been asked before it.
    if (isAsked || state.auth.redirectGuestUser === redirectToProfile) return true;
    // The list is as old as the last look at the orders, and theirs may have been delivered since.
    if (hasGuestOrderSelector(state)) await within(CHECK_MS, () => dispatch(order.getActiveOrders({silent: true})));
    if (!hasGuestOrderSelector(getState())) return true;
    return new Promise(resolve => {
      dispatch(dialog.showDialog(getDialog(dialogNames.LOSE_GUEST_ORDER)(resolve)));
    });
  };

const logout =
  ({toSignUp, userData, redirect, noNavigation}: LogoutOptions = {}): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, nav}) => {
    // A member has a pending redirect only after abandoning the profile form; it no longer applies.
    const pending = isLoggedUserSelector(getState()) ? null : getState().auth.redirectGuestUser;
    // A guest who is about to sign up or in goes on with the same order.
    if (!toSignUp && !redirect) dispatch(auth.endAddress());
    await dispatch(clearUserSession(redirect));

    dispatch(nav.reset('Home'));
    if (!noNavigation) dispatch(toSignUp ? nav.navigate('SignUp', {userData}) : nav.navigate('Login'));
    pending?.(dispatch);
  };

/** Signs out on a screen that closes by itself. The menu below it was the former customer's. */
const leaveSession =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {menu}) => {
    await dispatch(clearUserSession());
    if (!getState().menu.menuChoice) dispatch(menu.reloadMenu());
  };

/** Starts over after a sign-in that can't succeed. A guest keeps their session; any other leftover is cleared. */
const abandonLogin =
  ({noNavigation}: Pick<LogoutOptions, 'noNavigation'> = {}): Thunk<Promise<void>> =>
  async (dispatch, _getState, {nav}) => {
    if (!(await authService.isCreatedGuest())) return dispatch(logout({noNavigation}));
    dispatch(nav.reset('Home'));
    if (!noNavigation) dispatch(nav.navigate('Login'));
  };

const loginFromGuest =
  (redirect: Redirect): Thunk =>
  (dispatch, _getState, {nav}) => {
    void dispatch(clearUserSession(redirect));
    dispatch(nav.navigate('Login', {isGuestUser: true}));
  };

export default {
  clearUserSession,
  confirmLosingOrder,
  logout,
  leaveSession,
  abandonLogin,
  loginFromGuest,
  setRedirectGuestUser,
  deleteRedirectGuestUser,
  redirectGuestUser,
};
