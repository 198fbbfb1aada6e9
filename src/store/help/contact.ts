import {strings as home} from '@/config/texts/home';
import {getProblemMessage} from '@/utils/errors';

import {actionsOf} from '../actionsOf';
import {isLoggedUserSelector} from '../auth/selectors';
import {showFailureMessage} from '../failure';
import {findRoute, getScreenKey} from '../nav/model';
import type {ApiResponse, RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import * as helpCenterService from './service';
import {formatContactForm} from './ticket';
import type {ContactFormValues} from './types';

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

/** Accounts are deleted by hand: this sends the help desk a request and signs the customer out at once. */
const deleteAccount =
  (): Thunk =>
  (dispatch, getState, {auth}) => {
    // A second confirmation, while the customer is being signed out, sends nothing.
    if (!isLoggedUserSelector(getState())) return;
    const {name = '', email = ''} = getState().auth.currentUser ?? {};
    const description = home.DELETE_ACCOUNT_DESCRIPTION();

    const signedOut = dispatch(auth.logout());
    const onFailure = async (reason: string) => {
      // Signing out closes every dialog, and without this one the customer would wait for the e-mail.
      await signedOut;
      dispatch(showFailureMessage(`${description}\n${reason}`));
    };
    // The login is about to replace the screen that the customer confirmed this on.
    void dispatch(submitContactForm({name, email, description, attachments: []}, {form: null, onFailure}));
  };

export default {submitContactForm, deleteAccount};
