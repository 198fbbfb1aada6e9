import {setAuthHeader, setEmailHeader} from '@/platform/api';
import {hasValidAddress} from '@/utils/addresses';
import {camelKeys} from '@/utils/keys';

import {updateAdvertisingId} from '../analytics/advertising';
import {apiSetup, waitForBackEnd} from '../apiSetup';
import {attempt} from '../attempt';
import {closeFailure} from '../failure';
import {isStaleResponse} from '../fetching';
import {getCurrentRouteName, getPlace, isShown} from '../nav/model';
import {hasTrackingNotification} from '../pushNotifications/selectors';
import {watchSession} from '../sessionChanges';
import {shouldShowPasswordless} from '../settings/flags';
import type {ApiResponse, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set, targets, update} from './actionTypes';
import {activateAddress} from './addresses';
import {passLinkToMenu} from './deepLinks';
import {isSignInOpenSelector} from './selectors';
import {authService, checkSession} from './service';
import type {RawUser, User} from './types';
import {handleCompleteUserInfo, shouldCompleteUserInfo, redirectToEspecificTab} from './userFlowHelpers';

const isAt = ({nav}: RootState, name: 'InitialLoading' | 'Maintenance') => getCurrentRouteName(nav) === name;

const setAppReady = (): PlainAction => update(actions.FINISH_INITIAL_LOADING, targets.initial);

const isGuestUser = (): Thunk<Promise<boolean>> => () => authService.isCreatedGuest();

const showMaintenance =
  (): Thunk =>
  (dispatch, getState, {nav}) => {
    if (getState().auth.initialLoading || isAt(getState(), 'Maintenance')) return;
    dispatch(closeFailure());
    dispatch(nav.reset('Maintenance'));
  };

/** Opens the menu with the launch link's values. */
const openHome =
  (): Thunk =>
  (dispatch, getState, {nav}) => {
    dispatch(nav.reset('Home', {queryParams: getState().auth.deepLinkParams}));
  };

/** Falls back to the menu when the start-up is taking too long or hasn't navigated anywhere. */
const leaveLoading = (): Thunk => (dispatch, getState) => {
  if (isAt(getState(), 'InitialLoading')) dispatch(openHome());
};

/**
 * Opens the menu and, when only the user's record has an address, the screen that confirms it. Resolves to whether it
 * navigated.
 */
const redirectWithAddress =
  (user: User | null | undefined, state: RootState): Thunk<Promise<boolean>> =>
  async (dispatch, getState, {delivery, nav}) => {
    if (isAt(state, 'Maintenance') || isAt(getState(), 'Maintenance')) return false;
    const address = user?.address;
    if (!address || !hasValidAddress(address) || hasValidAddress(getState().auth.activeAddress)) {
      dispatch(nav.reset('Home'));
      return true;
    }
    const place = getPlace(getState().nav);
    await dispatch(delivery.getLoginAddress(address));
    if (!isShown(getState().nav, place)) return false;
    dispatch(nav.reset('Home'));
    dispatch(nav.navigate('EditAddress', {showCloseButton: true}));
    return true;
  };

/** Opens the menu and validates the restored store in the background; without one, asks to confirm the address. */
const openFirstScreen =
  (user: User): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery, order}) => {
    const state = getState();
    const address = state.delivery.selectedStore && (await authService.getActiveAddress());
    const isRestored = address && hasValidAddress(address);
    if (isRestored) {
      dispatch(activateAddress(address));
      dispatch(delivery.getPointDelivery(address.latitude!, address.longitude!, true));
      dispatch(delivery.getDeliveryStore(address, {user, validate: true}));
    }

    if (hasTrackingNotification(state.pushNotifications.readNotifications)) {
      dispatch(order.getActiveOrders());
      redirectToEspecificTab(dispatch, 'Menu');
    } else if (isRestored) {
      dispatch(openHome());
    } else {
      await dispatch(redirectWithAddress(user, state));
      dispatch(passLinkToMenu());
    }
  };

const openProfileForm =
  (user: User): Thunk =>
  (dispatch, getState, {nav}) => {
    const loading = isAt(getState(), 'InitialLoading') ? [getPlace(getState().nav)] : [];
    handleCompleteUserInfo(user, true, dispatch);
    // Going back from the form would be stuck on the loading screen.
    dispatch(nav.closed(loading));
  };

/** Loads the session's user, along with what the device stores about them. */
const loadUser =
  (): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, _getState, {auth, loyalties}) => {
    const [socialUsers, adults] = await Promise.all([authService.getSocialLogin(), authService.getLegalAge()]);
    return dispatch(
      fetching({
        type: actions.USER_INFO,
        target: targets.user,
        service: authService.getSessionUser,
        perCustomer: true,
        successSelector: ({data}) => ({
          ...(camelKeys(data!) as User),
          socialLogin: Boolean(socialUsers?.includes(data!.id)),
        }),
        injections: {
          withFlowDetermination: ({ok, data}) => ok && Boolean(data?.id),
          withPostSuccess: (_dispatch, _response, state) => {
            const user = state.auth.currentUser!;
            if (user.email) setEmailHeader(user.email);
            dispatch(set(actions.SET_LEGAL_AGE, targets.legalAge, Boolean(adults?.[user.id])));
            dispatch(loyalties.reestablishUnconfirmedPoints());
            dispatch(auth.getRecentAddresses(user.id));
          },
        },
      }),
    );
  };

const isRefused = ({problem}: ApiResponse) => problem === 'CLIENT_ERROR';

/** Whether the session may still be good: the back end wasn't reached, or it failed. */
const isUndecided = (response: ApiResponse<RawUser>) =>
  !(response.ok && response.data?.id) && !isRefused(response) && !isStaleResponse(response);

/** Loads the user as soon as the back end can be reached. Meanwhile somebody may sign in, or be about to. */
const loadUserLater =
  (hasSessionChanged: () => boolean): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    let isDecided = false;
    while (!isDecided) {
      await waitForBackEnd();
      if (hasSessionChanged() || getState().auth.currentUser) return;
      isDecided = !isSignInOpenSelector(getState()) && !isUndecided(await dispatch(loadUser()));
    }
    if (!getState().auth.currentUser) return;
    dispatch(auth.getCards());
    void updateAdvertisingId();
  };

/** Loads the stored session's user, if necessary long after the start. */
const restoreUser = (): Thunk<Promise<ApiResponse<RawUser>>> => async dispatch => {
  const response = await dispatch(loadUser());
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
      // The menu goes underneath, for a customer who can't sign in now and orders as a guest.
      dispatch(openHome());
      if (isRefused(response)) dispatch(nav.navigate('Login'));
    }
  };

/** Reloads the current user. With `redirect` it then navigates as the start-up does. Moves no customer who has gone on. */
const getUserInfo =
  ({redirect = false}: {redirect?: boolean} = {}): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, getState) => {
    const place = getPlace(getState().nav);
    const response = await dispatch(loadUser());
    if (isShown(getState().nav, place)) await dispatch(navigateForUser(response, redirect));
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

    await attempt(() => dispatch(delivery.setUp()));
    await attempt(() => dispatch(auth.handleDeeplinkOnAppReady()));
    // If this has taken too long, the menu is already open, and nothing below navigates.
    dispatch(passLinkToMenu());
    const isWaiting = () => isAt(getState(), 'InitialLoading');

    if (!userLoaded) {
      if (redirect && isWaiting()) dispatch(openHome());
      dispatch(setAppReady());
      return;
    }
    const response = await userLoaded;
    await Promise.all([isWaiting() && dispatch(navigateForUser(response, redirect)), dispatch(auth.getCards())]);
    void updateAdvertisingId();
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
  setUp,
  leaveLoading,
  getUserInfo,
  redirectWithAddress,
  setAppReady,
  showMaintenance,
  isGuestUser,
  abandonedCart,
};
