import type {PlainAction} from '../types';

import {actions, targets} from './actionTypes';

const setAppReady = (): PlainAction => ({type: actions.FINISH_INITIAL_LOADING, target: targets.initial});

export default {setAppReady};
