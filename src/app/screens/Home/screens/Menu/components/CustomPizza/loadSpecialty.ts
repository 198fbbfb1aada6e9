import {showFailure} from '@/store/failure';
import {getScreenKey, isShown} from '@/store/nav/model';
import type {ApiResponse, Thunk} from '@/store/types';

/** Runs the load of a pizza chosen from a list. A failure is shown only if the customer is still in the builder. */
export const loadSpecialty =
  (load: Thunk<Promise<ApiResponse>>): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const screenKey = getScreenKey(getState().nav);
    const response = await dispatch(load);
    if (!response.ok && isShown(getState().nav, screenKey)) dispatch(showFailure(response));
  };
