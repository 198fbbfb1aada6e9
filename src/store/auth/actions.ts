import {createActionTypes} from '../slice';
import type {PlainAction} from '../types';

export const actions = createActionTypes('@@AUTH', [], ['FINISH_INITIAL_LOADING', 'LOGOUT', 'SET_REDIRECT_GUEST_USER']);

const setAppReady = (): PlainAction => ({type: actions.FINISH_INITIAL_LOADING, target: 'initial'});

export default {setAppReady};
