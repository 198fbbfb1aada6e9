import type {SelectedMenuItem} from '@/store/menu/types';
import {redirectIfHasInvalidAddress} from '@/store/nav/helpers';
import type {Thunk} from '@/store/types';
import {hasValidAddress} from '@/utils/addresses';

/** Whether there is a valid address. If not, asks for one and remembers the choice, when given, to open it afterwards. */
export const requireAddress =
  (choice?: SelectedMenuItem): Thunk<boolean> =>
  (dispatch, getState, {menu}) => {
    if (hasValidAddress(getState().auth.activeAddress)) return true;
    if (choice) dispatch(menu.setSelectedMenuItem(choice));
    redirectIfHasInvalidAddress(dispatch);
    return false;
  };
