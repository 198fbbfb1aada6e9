import {getProblemMessage} from '@/utils/errors';

import {actionsOf} from '../actionsOf';
import {showFailureMessage} from '../failure';
import {findRoute, getPlace} from '../nav/model';
import {createActionTypes} from '../slice';
import type {ApiResponse, RootState, Thunk} from '../types';

import * as helpCenterService from './service';
import {formatContactForm} from './ticket';
import type {ContactFormValues} from './types';

export const actions = createActionTypes(
  '@@HELP',
  ['GET_SECTIONS', 'GET_CATEGORIES', 'GET_ARTICLES', 'SEARCH', 'SEND_CONTACT_FORM', 'SEND_ATTACHMENT'],
  [
    'SET_CURRENT_CATEGORY',
    'ADD_ATTACHMENT',
    'UPDATE_ARTICLES',
    'RESET_SEARCH_RESULTS',
    'SET_SHOW_RESULTS',
    'SET_CONTACT_FORM_STORE',
    'CLEAN_ATTACHMENTS',
    'REMOVE_ATTACHMENT',
  ],
);

const {fetching, update} = actionsOf<RootState['help']>();

interface Options {
  /** The key of the screen that the message was written on. By default the shown one; null closes none. */
  form?: string | null;
  /** Replaces the failure dialog. */
  onFailure?: (reason: string) => unknown;
}

/** Sends a message to the help desk and closes its form, also one under another screen, which could be sent again. */
const submitContactForm =
  (values: ContactFormValues, {form, onFailure}: Options = {}): Thunk<Promise<ApiResponse>> =>
  async (dispatch, getState, {nav}) => {
    const place = form === undefined ? getPlace(getState().nav) : form;
    const response = await dispatch(
      fetching({
        type: actions.SEND_CONTACT_FORM,
        target: 'contactForm',
        service: helpCenterService.submitContactForm,
        payload: formatContactForm(values),
      }),
    );
    if (!response.ok) {
      const {error} = (response.data ?? {}) as {error?: {message?: string}};
      const reason = error?.message ?? getProblemMessage(response.problem);
      if (onFailure) onFailure(reason);
      else dispatch(showFailureMessage(reason));
    } else if (place && findRoute(getState().nav, place)) {
      // If the form has been closed, the photos may be another message's.
      dispatch(nav.closed([place]));
      dispatch(update(actions.CLEAN_ATTACHMENTS, 'attachments'));
    }
    return response;
  };

export default {submitContactForm};
