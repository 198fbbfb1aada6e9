import {actionsOf} from '../actionsOf';
import {storeChoiceSelector} from '../delivery/selectors';
import type {StoreChoice} from '../delivery/types';
import {createActionTypes} from '../slice';
import type {FetchingAction, PlainAction, RootState, Thunk} from '../types';

import {normalizeBanners, normalizeMenuList} from './normalisers';
import * as menuService from './service';
import type {RawBanner, RawMenuItem} from './types';

export const actions = createActionTypes(
  '@@MENU',
  ['GET_MENU_BY_MENU_ID', 'GET_BANNERS'],
  ['SET_SELECTED_MENU_ITEM', 'CONFIRM_MENU', 'CONFIRM_BANNERS', 'MODALS_HAS_BEEN_SHOWN'],
);

const {fetching, set} = actionsOf<RootState['menu']>();

/** Loads the menu of the selected store and dispatch method. */
const getMenu = (): FetchingAction<StoreChoice, RawMenuItem[]> =>
  fetching({
    type: actions.GET_MENU_BY_MENU_ID,
    target: 'menuList',
    service: menuService.getMenu,
    latest: true,
    payload: storeChoiceSelector,
    successSelector: ({data}) => normalizeMenuList(data ?? []),
  });

const getBanners = (): FetchingAction<StoreChoice, RawBanner[]> =>
  fetching({
    type: actions.GET_BANNERS,
    target: 'banners',
    service: menuService.getBanners,
    latest: true,
    payload: storeChoiceSelector,
    successSelector: ({data}) => normalizeBanners(data ?? []),
  });

/** Loads everything that the menu shows, in parallel. Start-up is complete when the first such load ends. */
const reloadMenu =
  (): Thunk =>
  (dispatch, _getState, {cart, offer, pizza}) => {
    dispatch(offer.getPromotions());
    dispatch(pizza.getIngredients());
    dispatch(pizza.getPizzaVariants());
    dispatch(getMenu());
    dispatch(getBanners());
    dispatch(cart.setPricesLoadingFalse());
  };

/** Forgets what the customer chose before an address was set. */
const cleanSelectedMenuItem = (): PlainAction => set(actions.SET_SELECTED_MENU_ITEM, 'selectedMenuItem', null);

export default {reloadMenu, getMenu, getBanners, cleanSelectedMenuItem};
