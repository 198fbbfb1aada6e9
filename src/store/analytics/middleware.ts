import type {Middleware} from 'redux';

import {logEvent, setUserProperty} from '@/platform/analytics';

import {actions as auth} from '../auth/actions';
import {actions as delivery} from '../delivery/actions';
import type {Store} from '../delivery/types';
import {actions as nav} from '../nav/actions';
import type {Dispatch, PlainAction, RootState} from '../types';

import {actions as analytics} from './actions';
import type {AnalyticsEvent} from './events';
import {screenViewSerializer} from './locations';

type Report = (payload: never, state: RootState) => void;

/** Reports the screen being left, so it reads the state from before the action. */
const screenView: Report = (_payload, state) => logEvent('screen_view', screenViewSerializer(state.nav));

const reports: Record<string, Report> = {
  [nav.NAVIGATE]: screenView,
  [nav.BACK]: screenView,
  [nav.RESET]: screenView,
  [delivery.SET_STORE]: ({name}: Store) => setUserProperty('store', name),
  [auth.LOGIN_SUCCESS]: ({method}: {method?: string}) => logEvent('login', {method}),
  [auth.SIGN_UP_SUCCESS]: () => logEvent('sign_up', {method: 'QZ'}),
  [analytics.LOG_EVENT]: ({eventName, ...details}: AnalyticsEvent) => logEvent(eventName, details),
};

/** Reports what the customer does. A report that fails is skipped and never blocks the action. */
export const analyticsMiddleware: Middleware<unknown, RootState, Dispatch> =
  ({getState}) =>
  next =>
  action => {
    const {type, payload} = action as PlainAction;
    try {
      reports[type]?.(payload as never, getState());
    } catch (error) {
      console.warn(`Nothing was reported for ${type}.`, error);
    }
    return next(action);
  };
