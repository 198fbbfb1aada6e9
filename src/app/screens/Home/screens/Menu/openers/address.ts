import {needsAddressSelector} from '@/store/delivery/selectors';
import type {SelectedMenuItem} from '@/store/menu/types';
import {redirectIfHasInvalidAddress} from '@/store/nav/helpers';
import type {Thunk} from '@/store/types';

/** Whether there is an address with a store. If not, asks for one and remembers the choice, to open it afterwards. */
export const requireAddress =
  (choice?: SelectedMenuItem): Thunk<boolean> =>
  (dispatch, getState, {menu}) => {
    if (!needsAddressSelector(getState())) return true;
    if (choice) dispatch(menu.setSelectedMenuItem(choice));
    redirectIfHasInvalidAddress(dispatch);
    return false;
  };
