import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actions';

export const initialState = withRequests({menuList: [], banners: []});

export default createSliceReducer(initialState, actions);
