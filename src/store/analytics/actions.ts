import {createActionTypes} from '../slice';
import type {PlainAction} from '../types';

import type {AnalyticsEvent} from './events';

export const actions = createActionTypes('@@ANALYTICS', [], ['LOG_EVENT', 'BEGIN_CHECKOUT', 'VIEW_CART']);

const logEvent = (event: AnalyticsEvent): PlainAction => ({type: actions.LOG_EVENT, target: 'event', payload: event});

export default {logEvent};
