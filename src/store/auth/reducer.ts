import {createSliceReducer} from '../slice';

import {actions} from './actions';

export const initialState = {initialLoading: true};

export default createSliceReducer(initialState, actions);
