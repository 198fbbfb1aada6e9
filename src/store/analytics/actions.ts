import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState} from '../types';

import type {AnalyticsEvent} from './events';

export const actions = createActionTypes('@@ANALYTICS', [], ['LOG_EVENT', 'BEGIN_CHECKOUT', 'VIEW_CART']);

const {set} = actionsOf<RootState['analytics']>();

const logEvent = (event: AnalyticsEvent): PlainAction => set(actions.LOG_EVENT, 'event', event);

export default {logEvent};
