import {actionsOf} from '../actionsOf';
import {storeChoiceSelector} from '../delivery/selectors';
import type {StoreChoice} from '../delivery/types';
import {getScreenKey, isShown} from '../nav/model';
import {shouldShowLoyalty} from '../settings/flags';
import {createActionTypes} from '../slice';
import type {ApiResponse, PlainAction, RootState, Thunk} from '../types';

import {normalizeBanners, normalizeMenuList, renamePizzaVariants} from './normalisers';
import {getChoiceKey, isForFormerMenu} from './selectors';
import * as menuService from './service';
import {chooseStartUpDialogs} from './startUpDialogs';
import type {MenuItem, RawBanner, RawMenuItem, SelectedMenuItem} from './types';

export const actions = createActionTypes(
  '@@MENU',
  {
    GET_MENU_BY_MENU_ID: 'menuList',
    GET_BANNERS: 'banners',
  },
  {
    SET_SELECTED_MENU_ITEM: 'selectedMenuItem',
    SET_MENU_CHOICE: 'menuChoice',
    CONFIRM_MENU: 'menuList',
    MODALS_HAS_BEEN_SHOWN: 'modalsHasBeenShown',
  },
);

const {fetching, set} = actionsOf<RootState['menu']>();

const setMenuChoice = (choice: StoreChoice): PlainAction => set(actions.SET_MENU_CHOICE, choice);

/** Loads the menu of the selected store and dispatch method. */
const getMenu = (): Thunk<Promise<ApiResponse<RawMenuItem[]>>> => (dispatch, getState) => {
  const choice = storeChoiceSelector(getState());
  return dispatch(
    fetching({
      type: actions.GET_MENU_BY_MENU_ID,
      service: menuService.getMenu,
      latest: true,
      isStale: isForFormerMenu,
      payload: choice,
      successSelector: ({data}) => normalizeMenuList(data ?? []),
      injections: {withPostSuccess: () => dispatch(setMenuChoice(choice))},
    }),
  );
};

/**
 * Shows a menu that was loaded elsewhere, by default for the selected store and method. Responses still pending for
 * another store or method are dropped.
 */
const replaceMenu =
  (menuList: MenuItem[], choice?: StoreChoice): Thunk =>
  (dispatch, getState) => {
    dispatch(set(actions.CONFIRM_MENU, menuList));
    dispatch(setMenuChoice(choice ?? storeChoiceSelector(getState())));
  };

/** The names of sizes and crusts may arrive after the menu, whose variants depend on them. */
const renameVariants = (): Thunk => (dispatch, getState) => {
  const {menuList} = getState().menu;
  const renamed = menuList.map(renamePizzaVariants);
  if (renamed.some((item, index) => item !== menuList[index])) dispatch(set(actions.CONFIRM_MENU, renamed));
};

/** Loads the banners of a store and method, by default the selected ones. They show once its menu does. */
const getBanners =
  (choice?: StoreChoice): Thunk<Promise<ApiResponse<RawBanner[]>>> =>
  (dispatch, getState) => {
    const payload = choice ?? storeChoiceSelector(getState());
    const key = getChoiceKey(payload);
    return dispatch(
      fetching({
        type: actions.GET_BANNERS,
        service: menuService.getBanners,
        latest: key,
        payload,
        successSelector: ({data}) => ({[key]: normalizeBanners(data ?? [])}),
      }),
    );
  };

/** Loads everything that the menu shows, in parallel. Start-up is complete when the first such load ends. */
const reloadMenu =
  (): Thunk =>
  (dispatch, _getState, {cart, offer, pizza}) => {
    void dispatch(offer.getPromotions());
    void dispatch(pizza.getIngredients());
    void dispatch(pizza.getPizzaVariants());
    void dispatch(getMenu());
    void dispatch(getBanners());
    dispatch(cart.setPricesLoadingFalse());
  };

/** Queues the start-up dialogs, once per session, when the settings are there. */
const getMenuModals =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {dialog, settings}) => {
    if (getState().menu.modalsHasBeenShown) return;
    // Set first: the tab can be created again while the counters are being read.
    dispatch(set(actions.MODALS_HAS_BEEN_SHOWN, true));
    const screenKey = getScreenKey(getState().nav);
    await dispatch(settings.waitForSettings());
    const dialogs = await chooseStartUpDialogs(getState(), isShown(getState().nav, screenKey));
    if (dialogs.length > 0) dispatch(dialog.showDialogs(dialogs));
  };

/** Everything that the Menu tab loads when it is created. */
const setUp =
  (): Thunk =>
  (dispatch, _getState, {cart, loyalties}) => {
    dispatch(reloadMenu());
    void dispatch(cart.getStoredCart());
    if (shouldShowLoyalty()) void dispatch(loyalties.getLoyalties());
    void dispatch(getMenuModals());
  };

/** Discards the offer and the pizza that were being put together. */
const resetProductMakers =
  (): Thunk =>
  (dispatch, _getState, {offer, pizza}) => {
    dispatch(offer.clearOffers());
    dispatch(pizza.resetValues());
  };

/** Remembers what the customer chose without an address, to open it once there is one. */
const setSelectedMenuItem = (item: SelectedMenuItem): PlainAction => set(actions.SET_SELECTED_MENU_ITEM, item);

/** Forgets what the customer chose before an address was set. */
const cleanSelectedMenuItem = (): PlainAction => set(actions.SET_SELECTED_MENU_ITEM, null);

export default {
  setUp,
  getMenuModals,
  reloadMenu,
  getMenu,
  replaceMenu,
  renameVariants,
  getBanners,
  resetProductMakers,
  setSelectedMenuItem,
  cleanSelectedMenuItem,
};
