import {createSliceReducer} from '../slice';

import {actions} from './actions';
import type {DialogDescriptor} from './types';

interface DialogState {
  /** The first one is on screen while `visible` is true. */
  dialogs: DialogDescriptor[];
  visible: boolean;
}

const initialState: DialogState = {dialogs: [], visible: false};

export default createSliceReducer(initialState, actions, {
  handlers: {
    [actions.DELETE_DIALOGS]: () => ({dialogs: []}),
    [actions.SHOW_DIALOG]: () => ({visible: true}),
    [actions.CLOSE_DIALOG]: () => ({visible: false}),
  },
});
