import type {Promotion} from '../offer/types';
import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actions';
import type {Banner, MenuItem, Product} from './types';

interface MenuValues {
  menuList: MenuItem[];
  banners: Banner[];
  /** The menu's start-up dialogs have already been shown. */
  modalsHasBeenShown: boolean;
  /** What the customer chose before an address was set: a menu entry, a promotion, or only the builder to open. */
  selectedMenuItem: MenuItem | Promotion | {menuable: Product} | null;
}

const values: MenuValues = {menuList: [], banners: [], modalsHasBeenShown: false, selectedMenuItem: null};

const initialState = withRequests(values);

export default createSliceReducer(initialState, actions);
