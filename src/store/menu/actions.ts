import {createActionTypes} from '../slice';

export const actions = createActionTypes(
  '@@MENU',
  ['GET_MENU_BY_MENU_ID', 'GET_BANNERS'],
  ['SET_SELECTED_MENU_ITEM', 'CONFIRM_MENU', 'CONFIRM_BANNERS', 'MODALS_HAS_BEEN_SHOWN'],
);

export default {};
