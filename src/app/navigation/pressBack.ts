import nav from '@/store/nav/actions';
import {findRouteByName, getCurrentRouteName} from '@/store/nav/model';
import type {Thunk} from '@/store/types';

import {screensNavOptions} from './options';

/** The form for an incomplete profile is left only by its own buttons: saving it, or continuing as a guest. */
export const pressBack = (): Thunk => (dispatch, getState) => {
  const state = getState().nav;
  const form = getCurrentRouteName(state) === 'GuestInformation' && findRouteByName(state, 'GuestInformation');
  if (!form || !form.params?.isCompleteUserInfo) dispatch(nav.back());
};

/** On a card, the Escape key does what the back button does. */
export const pressEscape = (): Thunk => (dispatch, getState) => {
  const name = getCurrentRouteName(getState().nav);
  if (name && screensNavOptions[name]?.rising) dispatch(pressBack());
};
