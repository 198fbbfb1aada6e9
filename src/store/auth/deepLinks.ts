import {DEEP_LINK_PATHS, getDeepLinkParams} from '@/utils/deepLink';
import {onlyNumbers} from '@/utils/format';
import {camelKeys} from '@/utils/keys';
import {getLastSlugUrl, getLastWordUrl, getQueryParams, withoutFragment} from '@/utils/urls';

import {findRouteByName, getCurrentRouteName, isOnNewScreen} from '../nav/model';
import {isOrderingSelector} from '../order/selectors';
import type {Dispatch, PlainAction, RootState, Thunk} from '../types';

import {actions, set} from './actionTypes';
import type {DeepLinkParams} from './types';
import {hasDeepLinkValues, redirectToEspecificTab} from './userFlowHelpers';

const openMenu = (dispatch: Dispatch, queryParams: DeepLinkParams) =>
  redirectToEspecificTab(dispatch, 'Menu', {queryParams});

const setDeepLinkUrl = (url: string): PlainAction => set(actions.SET_DEEP_LINK_URL, url);

const setDeepLinkParams = (params: DeepLinkParams | null): PlainAction => set(actions.SET_DEEP_LINK_PARAMS, params);

const isId = (value: unknown): value is string =>
  typeof value === 'string' && /^\d+$/.test(value) && Number(value) > 0 && Number.isSafeInteger(Number(value));

/** A link's values. Anybody can write a link, so an id that isn't a number is none. */
const readValues = (url: string): DeepLinkParams => {
  const {storeId, promoId, ...others} = camelKeys(getQueryParams(url)) as DeepLinkParams;
  return {...others, ...(isId(storeId) && {storeId}), ...(isId(promoId) && {promoId})};
};

/** The result tells whether the link still counts: no newer one has come, and the customer isn't busy elsewhere. */
const watchLink = (getState: () => RootState) => {
  const {auth: opened, nav: before} = getState();
  return () => {
    const state = getState();
    const hasGoneOn = getCurrentRouteName(state.nav) !== 'Menu' && isOnNewScreen(before, state.nav);
    return state.auth.deepLinkUrl === opened.deepLinkUrl && !hasGoneOn && !isOrderingSelector(state);
  };
};

/** A link to the menu, of a store or with a promotion. */
const redirectFromDeepLink =
  (navigate = false): Thunk<Promise<void>> =>
  async (dispatch, getState, {delivery}) => {
    const values = readValues(getState().auth.deepLinkUrl ?? '');
    if (!hasDeepLinkValues(values)) return;

    const isWanted = watchLink(getState);
    if (values.storeId) await dispatch(delivery.setStoreFromLinkParams(values.storeId, isWanted));
    const isSelected = getState().delivery.selectedStore?.id === Number(values.storeId);
    // The start passes them to the menu, which has to be that store's.
    if (!values.storeId || (!navigate && isSelected)) dispatch(setDeepLinkParams(values));
    if (navigate && isWanted() && getState().delivery.selectedStore) openMenu(dispatch, values);
  };

/** A link to an offer, whose number ends its path: "order-builder/two-pizzas-45". */
const redirectFromDeepLinkToOffer =
  (navigate = false): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [path = ''] = withoutFragment(getState().auth.deepLinkUrl ?? '').split('?');
    const promoId = onlyNumbers(getLastWordUrl(getLastSlugUrl(path)));
    if (!isId(promoId)) return;

    dispatch(setDeepLinkParams({promoId}));
    if (navigate && getState().delivery.selectedStore) openMenu(dispatch, {promoId});
  };

const redirectFromDeepLinkToPizzas =
  (navigate = true): Thunk<Promise<void>> =>
  async dispatch => {
    const values = {goToPizzas: true};
    dispatch(setDeepLinkParams(values));
    if (navigate) openMenu(dispatch, values);
  };

/** Handles the launch link during the start-up, which then passes the stored values to the menu. */
const handleDeeplinkOnAppReady = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const {urlPath} = getDeepLinkParams(getState().auth.deepLinkUrl);
  // First, since an offer may be called "menu-familiar".
  if (urlPath.includes(DEEP_LINK_PATHS.ORDER_BUILDER)) await dispatch(redirectFromDeepLinkToOffer());
  else if (urlPath.includes(DEEP_LINK_PATHS.MENU)) await dispatch(redirectFromDeepLink());
  else if (urlPath.includes(DEEP_LINK_PATHS.PIZZAS)) await dispatch(redirectFromDeepLinkToPizzas(false));
};

/** Passes the stored values to a menu that opened without them, and leaves every screen open. */
export const passLinkToMenu =
  (): Thunk =>
  (dispatch, getState, {nav}) => {
    const queryParams = getState().auth.deepLinkParams;
    const menu = findRouteByName(getState().nav, 'Menu');
    if (queryParams && menu) dispatch(nav.setParams(menu.key, {queryParams}));
  };

export default {
  setDeepLinkUrl,
  setDeepLinkParams,
  handleDeeplinkOnAppReady,
  redirectFromDeepLink,
  redirectFromDeepLinkToOffer,
  redirectFromDeepLinkToPizzas,
};
