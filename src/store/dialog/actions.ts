import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState, Thunk} from '../types';

import type {DialogDescriptor} from './types';

export const actions = createActionTypes(
  '@@DIALOG',
  {},
  {
    SET_DIALOGS: 'dialogs',
    DELETE_DIALOGS: 'dialogs',
    SHOW_DIALOG: 'visible',
    CLOSE_DIALOG: 'visible',
  },
);

const {set, update} = actionsOf<RootState['dialog']>();

const DELAY_DIALOGS_STACK = 0;

const setDialogs = (dialogs: DialogDescriptor[]): PlainAction => set(actions.SET_DIALOGS, dialogs);
const hide = (): PlainAction => update(actions.CLOSE_DIALOG);
const show = (): PlainAction => update(actions.SHOW_DIALOG);

const clearAndShowDialogs = (): Thunk => dispatch => {
  dispatch(hide());
  setTimeout(() => dispatch(show()), DELAY_DIALOGS_STACK);
};

/** Shows this dialog and drops all others. */
const showDialog =
  (descriptor: DialogDescriptor): Thunk =>
  (dispatch, getState) => {
    const dropped = getState().dialog.dialogs;
    dispatch(update(actions.DELETE_DIALOGS));
    dispatch(setDialogs([descriptor]));
    dispatch(clearAndShowDialogs());
    dropped.forEach(({onRemoved}) => onRemoved?.());
  };

/** Queues these dialogs behind those already waiting. */
const showDialogs =
  (descriptors: DialogDescriptor[]): Thunk =>
  (dispatch, getState) => {
    dispatch(setDialogs([...getState().dialog.dialogs, ...descriptors]));
    dispatch(clearAndShowDialogs());
  };

/**
 * Hides the current dialog, removes it at once or after the delay, and shows the next. Given a descriptor, it closes
 * only that dialog, so one that a button's callback has opened in its place stays.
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
      closing?.onRemoved?.();
    };

    dispatch(hide());
    if (delay) setTimeout(drop, delay);
    else drop();
  };

export default {showDialog, showDialogs, closeDialog};
