import type {StoreChoice} from '../delivery/types';
import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actions';
import type {Banner, MenuItem, SelectedMenuItem} from './types';

interface MenuValues {
  menuList: MenuItem[];
  /** The store and method that `menuList` was loaded for; the selected ones may differ while an address is chosen. */
  menuChoice: StoreChoice | null;
  /** By store and method, see `getChoiceKey`. */
  banners: Partial<Record<string, Banner[]>>;
  /** The menu's start-up dialogs have already been shown. */
  modalsHasBeenShown: boolean;
  selectedMenuItem: SelectedMenuItem | null;
}

const values: MenuValues = {
  menuList: [],
  menuChoice: null,
  banners: {},
  modalsHasBeenShown: false,
  selectedMenuItem: null,
};

const initialState = withRequests(values, ['menuChoice']);

export default createSliceReducer(initialState, actions, {
  // What was loaded elsewhere supersedes a request that has failed or is still pending.
  handlers: {
    [actions.SET_MENU_CHOICE]: (_state, {payload}) => ({
      menuChoice: payload,
      menuListLoading: false,
      menuListError: null,
    }),
    [actions.GET_BANNERS_SUCCESS]: ({banners}, {payload}) => ({
      banners: {...banners, ...(payload as MenuValues['banners'])},
      bannersLoading: false,
      bannersError: null,
    }),
  },
});
