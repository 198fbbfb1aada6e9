import {getProblemMessage} from '@/utils/errors';

import {actionsOf} from '../actionsOf';
import {showFailureMessage} from '../failure';
import {findRoute, getScreenKey} from '../nav/model';
import {createActionTypes} from '../slice';
import type {ApiResponse, RootState, Thunk} from '../types';

import * as helpCenterService from './service';
import {formatContactForm} from './ticket';
import type {ContactFormValues} from './types';

export const actions = createActionTypes(
  '@@HELP',
  {
    GET_SECTIONS: 'sections',
    GET_CATEGORIES: 'categories',
    GET_ARTICLES: 'articles',
    SEARCH: 'searchResults',
    SEND_CONTACT_FORM: 'contactForm',
    SEND_ATTACHMENT: 'attachment',
  },
  {
    SET_CURRENT_CATEGORY: 'currentCategory',
    ADD_ATTACHMENT: 'attachments',
    UPDATE_ARTICLES: 'articles',
    RESET_SEARCH_RESULTS: 'searchResults',
    SET_SHOW_RESULTS: 'showResults',
    SET_CONTACT_FORM_STORE: 'contactFormStore',
    CLEAN_ATTACHMENTS: 'attachments',
    REMOVE_ATTACHMENT: 'attachments',
  },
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
    const screenKey = form === undefined ? getScreenKey(getState().nav) : form;
    const response = await dispatch(
      fetching({
        type: actions.SEND_CONTACT_FORM,
        service: helpCenterService.submitContactForm,
        payload: formatContactForm(values),
      }),
    );
    if (!response.ok) {
      const {error} = (response.data ?? {}) as {error?: {message?: string}};
      const reason = error?.message ?? getProblemMessage(response.problem);
      if (onFailure) onFailure(reason);
      else dispatch(showFailureMessage(reason));
    } else if (screenKey && findRoute(getState().nav, screenKey)) {
      // If the form has been closed, the photos may be another message's.
      dispatch(nav.closed([screenKey]));
      dispatch(update(actions.CLEAN_ATTACHMENTS));
    }
    return response;
  };

export default {submitContactForm};
