import {createActionTypes} from '../slice';
import type {PlainAction, Thunk} from '../types';

import type {DialogDescriptor} from './types';

export const actions = createActionTypes(
  '@@DIALOG',
  [],
  ['SET_DIALOGS', 'DELETE_DIALOGS', 'SHOW_DIALOG', 'CLOSE_DIALOG'],
);

const DELAY_DIALOGS_STACK = 0;

const setDialogs = (dialogs: DialogDescriptor[]): PlainAction => ({
  type: actions.SET_DIALOGS,
  target: 'dialogs',
  payload: dialogs,
});
const hide = (): PlainAction => ({type: actions.CLOSE_DIALOG, target: 'visible'});
const show = (): PlainAction => ({type: actions.SHOW_DIALOG, target: 'visible'});

const clearAndShowDialogs = (): Thunk => dispatch => {
  dispatch(hide());
  setTimeout(() => dispatch(show()), DELAY_DIALOGS_STACK);
};

/** Shows this dialog and drops all others. */
const showDialog =
  (descriptor: DialogDescriptor): Thunk =>
  dispatch => {
    dispatch({type: actions.DELETE_DIALOGS, target: 'dialogs'});
    dispatch(setDialogs([descriptor]));
    dispatch(clearAndShowDialogs());
  };

/** Shows these dialogs one after the other, behind those that already wait. */
const showDialogs =
  (descriptors: DialogDescriptor[]): Thunk =>
  (dispatch, getState) => {
    dispatch(setDialogs([...getState().dialog.dialogs, ...descriptors]));
    dispatch(clearAndShowDialogs());
  };

/**
 * Hides the shown dialog, drops it at once or after the delay, and shows the next. With a descriptor it closes that one
 * alone: a dialog that its button's callback has put in its place stays.
 */
const closeDialog =
  (delay = 0, descriptor?: DialogDescriptor): Thunk =>
  (dispatch, getState) => {
    const {dialogs} = getState().dialog;
    const closing = descriptor ?? dialogs[0];
    if (descriptor && !dialogs.includes(descriptor)) return;

    const drop = () => {
      const queue = getState().dialog.dialogs;
      const at = closing ? queue.indexOf(closing) : -1;
      if (at < 0) return;
      dispatch(setDialogs(queue.filter((_dialog, index) => index !== at)));
      if (queue.length > 1) dispatch(clearAndShowDialogs());
    };

    dispatch(hide());
    if (delay) setTimeout(drop, delay);
    else drop();
  };

export default {showDialog, showDialogs, closeDialog};
