import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actions';

export const initialState = withRequests({});

export default createSliceReducer(initialState, actions);
