import {setAuthHeader} from '@/platform/api';
import {wait} from '@/platform/api/poller';
import {UNAVAILABLE} from '@/platform/http/client';
import {hasValidAddress, isOwnAddress, isSameAddress} from '@/utils/addresses';
import {camelKeys} from '@/utils/keys';
import {LATE, within} from '@/utils/within';

import {apiSetup, waitForBackEnd} from '../apiSetup';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {closeFailure} from '../failure';
import {isStaleResponse} from '../fetching';
import {findRoute, findRouteByName, getCurrentRouteName, getScreenKey, isShown} from '../nav/model';
import {isOrderingSelector} from '../order/selectors';
import {hasTrackingNotification} from '../pushNotifications/selectors';
import {isRenewalOverdue, watchSession} from '../sessionChanges';
import {shouldShowPasswordless} from '../settings/flags';
import {tryStep} from '../tryStep';
import type {ApiResponse, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set, update} from './actionTypes';
import {activateAddress, isUsableBy} from './addresses';
import {passLinkToMenu} from './deepLinks';
import {isLoggedUserSelector, isSignInOpenSelector} from './selectors';
import {authService, checkSession, INVITED_USER_ID} from './service';
import type {RawUser, User} from './types';
import {handleCompleteUserInfo, shouldCompleteUserInfo, redirectToEspecificTab} from './userFlowHelpers';

/** How long the menu waits for the user, who may have something to confirm first. */
const USER_MS = 3000;
/** How often the maintenance screen asks whether the back end is there again. */
const MAINTENANCE_MS = 5000;
const BAD_GATEWAY = 502;

const isAt = ({nav}: RootState, name: 'InitialLoading' | 'Maintenance') => getCurrentRouteName(nav) === name;

const setAppReady = (): PlainAction => update(actions.FINISH_INITIAL_LOADING);

const isGuestUser = (): Thunk<Promise<boolean>> => () => authService.isCreatedGuest();

/** Whether a member or guest is signed in on this device, also while their record hasn't loaded. */
const hasSession = (): Thunk<Promise<boolean>> => async () =>
  (await authService.isLogged()) || authService.isCreatedGuest();

/** Restores what the device keeps for the customer. */
const restoreUserData =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    const id = getState().auth.currentUser!.id;
    void dispatch(auth.getRecentAddresses(id));
    // A guest has answered for as long as the app runs.
    if (!isLoggedUserSelector(getState())) return;
    const adults = await authService.getLegalAge();
    if (getState().auth.currentUser?.id === id) dispatch(set(actions.SET_LEGAL_AGE, Boolean(adults?.[id])));
  };

/** Opens the menu with the values of a link that it hasn't followed yet. */
const openHome =
  (): Thunk =>
  (dispatch, getState, {nav}) => {
    dispatch(nav.reset('Home', {queryParams: getState().auth.deepLinkParams}));
  };

/**
 * Opens the maintenance screen until the back end responds to the request that has led there. Then the menu opens, and above
 * it the checkout or the cart review for whoever was there: their order may not have been sent.
 */
const showMaintenance =
  (repeat?: () => Promise<ApiResponse>): Thunk<Promise<void>> =>
  async (dispatch, getState, {nav}) => {
    if (getState().auth.initialLoading || isAt(getState(), 'Maintenance')) return;
    const former = (['Cart', 'CheckOrder'] as const).find(name => findRouteByName(getState().nav, name));
    dispatch(closeFailure());
    dispatch(nav.reset('Maintenance'));
    const key = getScreenKey(getState().nav);
    // A payment's page may open above it, and lead back here.
    while (repeat && findRoute(getState().nav, key)) {
      await wait(MAINTENANCE_MS);
      const {status = UNAVAILABLE} = await repeat();
      // A proxy responds with these for a server that starts.
      if (status >= BAD_GATEWAY) continue;
      if (isShown(getState().nav, key)) {
        dispatch(openHome());
        if (former && getState().cart.prices.quantity) dispatch(nav.navigate(former));
      } else if (findRouteByName(getState().nav, 'Home')) {
        // The dialog of an order that was under way has opened the orders above it.
        dispatch(nav.closed([key]));
      }
    }
  };

/** Falls back to the menu when the start-up is taking too long or hasn't navigated anywhere. */
const leaveLoading = (): Thunk => (dispatch, getState) => {
  if (isAt(getState(), 'InitialLoading')) dispatch(openHome());
};

/** Loads the address of the user's record if the user has no other. Resolves to whether it has to be confirmed. */
const prepareAddress =
  (user?: User | null): Thunk<Promise<boolean>> =>
  async (dispatch, getState, {delivery}) => {
    const address = user?.address;
    if (!address || !hasValidAddress(address) || isUsableBy(getState().auth.activeAddress, user)) return false;
    await dispatch(delivery.getLoginAddress(address));
    return true;
  };

/** Opens the menu, and above it the screen that confirms the address that was prepared. */
const openMenu =
  (confirmsAddress: boolean): Thunk =>
  (dispatch, _getState, {nav}) => {
    dispatch(openHome());
    if (confirmsAddress) dispatch(nav.navigate('EditAddress', {showCloseButton: true}));
  };

/** Opens the menu with what the user still has to confirm, unless the customer has gone on meanwhile. */
const redirectWithAddress =
  (user?: User | null): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isAt(getState(), 'Maintenance')) return;
    const screenKey = getScreenKey(getState().nav);
    const confirmsAddress = await dispatch(prepareAddress(user));
    if (isShown(getState().nav, screenKey)) dispatch(openMenu(confirmsAddress));
  };

/** Opens the menu and validates the restored store in the background; without one, asks to confirm the address. */
const openFirstScreen =
  (user?: User): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery}) => {
    const state = getState();
    const address = state.delivery.selectedStore && (await authService.getActiveAddress());
    const isRestored = address && hasValidAddress(address);
    if (isRestored) {
      if (!isSameAddress(address, getState().auth.activeAddress)) dispatch(activateAddress(address));
      void dispatch(delivery.checkStores(address, user));
    }

    if (hasTrackingNotification(state.pushNotifications.readNotifications)) {
      redirectToEspecificTab(dispatch, 'Menu');
    } else if (isRestored) {
      dispatch(openHome());
    } else {
      await dispatch(redirectWithAddress(user));
    }
  };

/** Another store may deliver to a visitor's address by now. */
const checkAddress =
  (): Thunk =>
  (dispatch, getState, {delivery}) => {
    const {activeAddress} = getState().auth;
    if (hasValidAddress(activeAddress) && isOwnAddress(activeAddress))
      void dispatch(delivery.checkStores(activeAddress));
  };

const openProfileForm =
  (user: User): Thunk =>
  (dispatch, getState, {nav}) => {
    const loading = isAt(getState(), 'InitialLoading') ? [getScreenKey(getState().nav)] : [];
    handleCompleteUserInfo(user, true, dispatch);
    // Going back from the form would be stuck on the loading screen.
    dispatch(nav.closed(loading));
  };

/** Loads the session's user. */
const loadUser =
  (): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, _getState, {loyalties}) => {
    const socialUsers = await authService.getSocialLogin();
    return dispatch(
      fetching({
        type: actions.USER_INFO,
        service: () => authService.getUserInfo(),
        // A consent withdrawn meanwhile would come back.
        inOrder: true,
        perCustomer: true,
        successSelector: ({data}) => ({
          ...(camelKeys(data!) as User),
          socialLogin: Boolean(socialUsers?.includes(data!.id)),
        }),
        injections: {
          withFlowDetermination: ({ok, data}) => ok && Boolean(data?.id),
          // The same customer may have another balance.
          withPostSuccess: () => dispatch(loyalties.reestablishUnconfirmedPoints()),
        },
      }),
    );
  };

const isRefused = ({problem}: ApiResponse) => problem === 'CLIENT_ERROR' && !isRenewalOverdue();

/** Whether the session may still be good: the back end wasn't reached, or it failed. */
const isUndecided = (response: ApiResponse<RawUser>) =>
  !(response.ok && response.data?.id) && !isRefused(response) && !isStaleResponse(response);

/**
 * Tells a customer who is in the app already, as a visitor, that their session has been refused. Whoever is signing in or
 * ordering isn't disturbed.
 */
const reportRefusal =
  (response: ApiResponse): Thunk =>
  (dispatch, getState, {dialog}) => {
    if (!isRefused(response) || isSignInOpenSelector(getState()) || isOrderingSelector(getState())) return;
    dispatch(dialog.showDialogs([getDialog(dialogNames.SESSION_ENDED)()]));
  };

/** What follows when the record comes after the menu. A member who took themselves for signed out leaves the sign-in again. */
const endLateStart =
  (response: ApiResponse): Thunk =>
  (dispatch, getState, {auth}) => {
    dispatch(reportRefusal(response));
    if (!isLoggedUserSelector(getState()) || getCurrentRouteName(getState().nav) !== 'Login') return;
    dispatch(openMenu(false));
    dispatch(auth.redirectGuestUser());
  };

/** Loads the user as soon as the back end can be reached. Meanwhile somebody may sign in. */
const loadUserLater =
  (hasSessionChanged: () => boolean): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    for (;;) {
      await waitForBackEnd();
      if (hasSessionChanged() || getState().auth.currentUser) return;
      const response = await dispatch(loadUser());
      if (!isUndecided(response)) return dispatch(endLateStart(response));
    }
  };

let userRequest: Promise<unknown> | undefined;

/** Resolves once the start has found out who the customer is, which the menu doesn't wait for. */
const waitForUser = (): Thunk<Promise<void>> => () => tryStep(() => userRequest);

/**
 * Tries once more to load the record of somebody who is signed in, or they would order as a new guest, who takes the place
 * of their session. Once that has ended, they order as a guest. Resolves to the response if the record is still missing.
 */
const loadMissingUser = (): Thunk<Promise<ApiResponse | null>> => async (dispatch, getState) => {
  await dispatch(waitForUser());
  if (getState().auth.currentUser || !(await dispatch(hasSession()))) return null;
  const response = await dispatch(loadUser());
  return getState().auth.currentUser || isRefused(response) ? null : response;
};

/** Loads the stored session's user, if necessary long after the start. */
const restoreUser = (): Thunk<Promise<ApiResponse<RawUser>>> => async dispatch => {
  const request = dispatch(loadUser());
  userRequest = request;
  const response = await request;
  if (isUndecided(response)) void dispatch(loadUserLater(watchSession()));
  return response;
};

/** Navigates once `loadUser` has responded. Without `redirect`, only an incomplete profile opens a screen. */
const navigateForUser =
  (response: ApiResponse<RawUser>, redirect: boolean): Thunk<Promise<void>> =>
  async (dispatch, getState, {nav}) => {
    if (isStaleResponse(response)) return;
    const user = response.ok && response.data?.id ? getState().auth.currentUser : null;

    if (user && shouldShowPasswordless() && shouldCompleteUserInfo(user)) {
      dispatch(openProfileForm(user));
    } else if (redirect && user) {
      await dispatch(openFirstScreen(user));
    } else if (redirect) {
      dispatch(checkAddress());
      // The menu goes underneath, for a customer who can't sign in now and orders as a guest.
      dispatch(openHome());
      if (isRefused(response)) dispatch(nav.navigate('Login', {hasSessionEnded: true}));
    }
  };

/** Reloads the current user. With `redirect` it then navigates as the start-up does. Moves no customer who has gone on. */
const getUserInfo =
  ({redirect = false}: {redirect?: boolean} = {}): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, getState) => {
    const screenKey = getScreenKey(getState().nav);
    const response = await dispatch(loadUser());
    if (isShown(getState().nav, screenKey)) await dispatch(navigateForUser(response, redirect));
    return response;
  };

/** Restores the session and the store. The user loads at once; only the link and the navigation wait for the store. */
const setUp =
  (redirect = true): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, delivery}) => {
    const [tokens, guestToken] = await Promise.all([authService.getTokens(), authService.getGuestToken()]);
    const bearer = tokens?.idToken ?? guestToken;
    // Before any request, and before anything slow: it mustn't overwrite the header of a sign-in made meanwhile.
    if (bearer) setAuthHeader(bearer);
    const userLoaded = bearer && dispatch(restoreUser());
    if (!bearer) void dispatch(auth.getRecentAddresses(INVITED_USER_ID));

    await tryStep(() => dispatch(delivery.setUp()));
    await tryStep(() => dispatch(auth.handleDeeplinkOnAppReady()));
    // If this has taken too long, the menu is already open, and nothing below navigates.
    dispatch(passLinkToMenu());
    const isWaiting = () => isAt(getState(), 'InitialLoading');

    if (!userLoaded) {
      dispatch(checkAddress());
      if (redirect && isWaiting()) dispatch(openHome());
      dispatch(setAppReady());
      return;
    }
    const response = await within(USER_MS, () => userLoaded);
    if (response !== LATE && isWaiting()) return dispatch(navigateForUser(response, redirect));
    void userLoaded.then(late => dispatch(endLateStart(late)));
    if (redirect && isWaiting()) await dispatch(openFirstScreen());
  };

const initialLoading =
  (redirect = true): Thunk<Promise<void>> =>
  async (dispatch, _getState, {cart}) => {
    apiSetup(dispatch, {checkSession, showMaintenance});
    await dispatch(setUp(redirect));
    dispatch(cart.setUp());
  };

/** Tells the back end that the customer has left the app with a full cart. */
const abandonedCart = (): Thunk<Promise<ApiResponse>> => (dispatch, getState) =>
  dispatch(
    fetching({
      type: actions.ABANDONED_CART,
      service: authService.abandonedCart,
      payload: {dateTimeout: new Date(), viewName: getCurrentRouteName(getState().nav)},
    }),
  );

export default {
  initialLoading,
  waitForUser,
  loadUser,
  loadMissingUser,
  setUp,
  leaveLoading,
  getUserInfo,
  prepareAddress,
  openMenu,
  redirectWithAddress,
  setAppReady,
  showMaintenance,
  isGuestUser,
  hasSession,
  restoreUserData,
  abandonedCart,
};
