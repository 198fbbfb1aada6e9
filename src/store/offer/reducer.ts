import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actions';

export const initialState = withRequests({promotions: []});

export default createSliceReducer(initialState, actions);
