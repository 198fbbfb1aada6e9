import {getInitialLink} from '@/platform/links';
import {DEEP_LINK_PATHS, getDeepLinkParams} from '@/utils/deepLink';

import {isLoggedUserSelector} from './auth/selectors';
import {finishHostedSignIn} from './auth/service';
import {getCurrentRouteName} from './nav/model';
import {isOrderingSelector} from './order/selectors';
import type {Dispatch, Thunk} from './types';

const loadFromLink =
  (): Thunk<Promise<void>> =>
  async (dispatch, _getState, {auth}) => {
    const link = await getInitialLink();
    if (link && getDeepLinkParams(link).isValidDeepLink) dispatch(auth.setDeepLinkUrl(link));
    await dispatch(auth.initialLoading());
    if (link) await finishHostedSignIn(link);
  };

/** Opens the sign-in screen for a customer who comes back from a provider's page. Returns whether it did. */
export const openSignIn =
  (): Thunk<boolean> =>
  (dispatch, getState, {nav}) => {
    const state = getState();
    const isBusy = isOrderingSelector(state) || getCurrentRouteName(state.nav) === 'Maintenance';
    if (isBusy || isLoggedUserSelector(state)) return false;
    dispatch(nav.navigate('Login'));
    return true;
  };

/** Saves the launch link, then sets up the session, which acts on it. A bad link never prevents the set-up. */
export const setupGetInitialURL = async (dispatch: Dispatch): Promise<void> => {
  try {
    await dispatch(loadFromLink());
  } catch {
    await dispatch((send, _getState, {auth}) => send(auth.initialLoading()));
  }
};

/** Follows a link that arrives while the app runs. One that isn't ours, or would end an order, does nothing. */
export const resolveHandledOpenURL = (dispatch: Dispatch, url: string): Promise<void> =>
  dispatch(async (send, getState, {auth}) => {
    const {isValidDeepLink, urlPath} = getDeepLinkParams(url);
    if (!isValidDeepLink || isOrderingSelector(getState())) return;
    await send(auth.setDeepLinkUrl(url));
    if (urlPath.includes(DEEP_LINK_PATHS.ORDER_BUILDER)) await send(auth.redirectFromDeepLinkToOffer(true));
    else if (urlPath.includes(DEEP_LINK_PATHS.PIZZAS)) await send(auth.redirectFromDeepLinkToPizzas());
    else await send(auth.redirectFromDeepLink(true));
  });
