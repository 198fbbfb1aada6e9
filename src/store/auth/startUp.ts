import {setAuthHeader, setEmailHeader} from '@/platform/api';
import {hasValidAddress} from '@/utils/addresses';
import {camelKeys} from '@/utils/keys';

import {updateAdvertisingId} from '../analytics/advertising';
import {apiSetup} from '../apiSetup';
import {attempt} from '../attempt';
import {getUnconfirmedPoints} from '../loyalties/points';
import {getCurrentRouteName, getPlace, isShown} from '../nav/model';
import {hasTrackingNotification} from '../pushNotifications/selectors';
import {countSessionChanges} from '../sessionChanges';
import {shouldShowPasswordless} from '../settings/flags';
import type {ApiResponse, FetchingAction, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set, targets, update} from './actionTypes';
import {activateAddress} from './addresses';
import {authService, checkSession} from './service';
import type {RawUser, User} from './types';
import {handleCompleteUserInfo, shouldCompleteUserInfo, redirectToEspecificTab} from './userFlowHelpers';

/** A customer who waits to be led to where he goes on. */
interface Landing {
  /** The screen on which he waits. Once he has left it by himself, a late answer leaves him where he is. */
  place?: string;
  /** Set with the answer: settled when he has been led on. */
  end?: Promise<void>;
}

const isAt = ({nav}: RootState, name: 'InitialLoading' | 'Maintenance') => getCurrentRouteName(nav) === name;

/** Nobody goes on from the loading screen by himself. */
const isWaiting = (state: RootState, place?: string) =>
  isAt(state, 'InitialLoading') || Boolean(place && isShown(state.nav, place));

const setAppReady = (): PlainAction => update(actions.FINISH_INITIAL_LOADING, targets.initial);

const isGuestUser = (): Thunk<Promise<boolean>> => () => authService.isCreatedGuest();

const showMaintenance =
  (): Thunk =>
  (dispatch, getState, {nav}) => {
    if (!getState().auth.initialLoading && !isAt(getState(), 'Maintenance')) dispatch(nav.reset('Maintenance'));
  };

/**
 * Opens the menu, and above it the address of the user's record when no other is known: it has to be confirmed. Tells
 * whether the customer waited for that, and was led on.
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
    if (!isWaiting(getState(), place)) return false;
    dispatch(nav.reset('Home'));
    dispatch(nav.navigate('EditAddress', {showCloseButton: true}));
    return true;
  };

/** Opens the menu with the store and the address of the last visit, which are checked, or has an address confirmed. */
const leadOn =
  (user: User, state: RootState): Thunk<Promise<void>> =>
  async (dispatch, _getState, {delivery, nav, order}) => {
    const isTracking = hasTrackingNotification(state.pushNotifications.readNotifications);
    const address = state.delivery.selectedStore && (await authService.getActiveAddress());
    if (address && hasValidAddress(address)) {
      const {latitude, longitude, formattedAddress, commune, region, textAddress} = address;
      dispatch(activateAddress(address));
      dispatch(delivery.getPointDelivery(latitude!, longitude!, true));
      dispatch(
        delivery.getDeliveryStore(formattedAddress, latitude!, longitude!, user, true, commune, region, textAddress),
      );
      if (!isTracking) {
        dispatch(nav.reset('Home', {queryParams: state.auth.deepLinkParams}));
        return;
      }
    }
    if (isTracking) {
      dispatch(order.getActiveOrders());
      redirectToEspecificTab(dispatch, 'Menu');
      return;
    }
    await dispatch(redirectWithAddress(user, state));
  };

/** Takes the record that has arrived, and leads a customer on who waits for it. */
const receiveUser =
  (record: RawUser, state: RootState, landing?: Landing): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, loyalties, nav}) => {
    const user = camelKeys(record) as User;
    const session = countSessionChanges();
    const socialUsers = await authService.getSocialLogin();
    const adults = await authService.getLegalAge();
    if (session !== countSessionChanges()) return;

    if (user.email) setEmailHeader(user.email);
    const socialLogin = Boolean(socialUsers?.includes(user.id));
    dispatch(set(actions.USER_INFO_SUCCESS, targets.user, {...user, socialLogin}));
    dispatch(set(actions.SET_LEGAL_AGE, targets.legalAge, Boolean(adults?.[user.id])));
    dispatch(loyalties.updateUnconfirmedPoints(getUnconfirmedPoints(user, state.cart.prices)));

    const hasGoneOn = Boolean(landing) && !isWaiting(getState(), landing?.place);
    if (!hasGoneOn && shouldShowPasswordless() && shouldCompleteUserInfo(user)) {
      const loading = isAt(getState(), 'InitialLoading') ? [getPlace(getState().nav)] : [];
      handleCompleteUserInfo(user, true, dispatch);
      // A step back from the form would end at the loading screen for good.
      dispatch(nav.closed(loading));
      return;
    }
    if (!landing) return;

    dispatch(auth.getRecentAddresses(user.id));
    // Who goes on by himself does so with the store and the address that he has by now.
    if (hasGoneOn) return;

    await dispatch(leadOn(user, state));
  };

/** Whoever can't sign in now goes on as a guest, so the menu lies below. */
const openLogin =
  (): Thunk =>
  (dispatch, getState, {nav}) => {
    dispatch(nav.reset('Home', {queryParams: getState().auth.deepLinkParams}));
    dispatch(nav.navigate('Login'));
  };

const loadUser = (landing?: Landing): FetchingAction<undefined, RawUser> =>
  fetching({
    type: actions.USER_INFO,
    target: targets.user,
    service: () => authService.getUserInfo(),
    perCustomer: true,
    injections: {
      withFlowDetermination: ({ok, data}) => ok && Boolean(data?.id),
      withSuccess: (dispatch, {data}, state) => {
        const end = dispatch(receiveUser(data!, state, landing));
        if (landing) landing.end = end;
      },
      withPostFailure: (dispatch, _response, state) => {
        if (landing && isWaiting(state, landing.place)) dispatch(openLogin());
      },
    },
  });

/** Loads the record of whoever is signed in. With `redirect` the customer is then led to where he goes on. */
const getUserInfo =
  ({redirect = false}: {redirect?: boolean} = {}): Thunk<Promise<ApiResponse<RawUser>>> =>
  (dispatch, getState) =>
    dispatch(loadUser(redirect ? {place: getPlace(getState().nav)} : undefined));

/** Takes up the session that the device keeps. */
const setUp =
  (redirect = true): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, nav}) => {
    const tokens = await authService.getTokens();
    const guestToken = await authService.getGuestToken();
    const bearer = tokens?.idToken ?? guestToken;
    // Before anything that takes time: a sign-in may come meanwhile.
    if (bearer) setAuthHeader(bearer);

    const isStarting = isAt(getState(), 'InitialLoading');
    const link = attempt(() => dispatch(auth.handleDeeplinkOnAppReady()));
    // A link to the pizzas has opened them by now, and the customer is led on from there.
    const place = isStarting ? getPlace(getState().nav) : undefined;
    await link;

    if (!bearer) {
      if (redirect && isWaiting(getState(), place)) {
        dispatch(nav.reset('Home', {queryParams: getState().auth.deepLinkParams}));
      }
      dispatch(setAppReady());
      return;
    }
    const landing: Landing | undefined = redirect ? {place} : undefined;
    await dispatch(loadUser(landing));
    await dispatch(auth.getCards());
    void updateAdvertisingId();
    await landing?.end;
  };

const initialLoading =
  (redirect = true): Thunk<Promise<void>> =>
  async (dispatch, _getState, {cart, delivery}) => {
    apiSetup(dispatch, {checkSession, showMaintenance});
    await attempt(() => dispatch(delivery.setUp()));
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
  getUserInfo,
  redirectWithAddress,
  setAppReady,
  showMaintenance,
  isGuestUser,
  abandonedCart,
};
