import {createSliceReducer} from '../slice';

import {actions} from './actions';
import type {AnalyticsEvent} from './events';

const initialState: {event: Partial<AnalyticsEvent>} = {event: {}};

export default createSliceReducer(initialState, actions, {ignored: [actions.BEGIN_CHECKOUT, actions.VIEW_CART]});
