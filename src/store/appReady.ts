import type {Middleware} from 'redux';

import {EVENTS} from './analytics/events';
import {isMenuLoadingSelector} from './menu/selectors';
import type {Dispatch, Creators, RootState} from './types';

/** Ends the initial loading once the first menu and its promotions have arrived. */
export const createAppReadyMiddleware = ({
  analytics,
  auth,
}: Pick<Creators, 'analytics' | 'auth'>): Middleware<unknown, RootState, Dispatch> => {
  let wasLoading = false;

  return ({dispatch, getState}) =>
    next =>
    action => {
      // This is the state before the action, so the end of loading is only detected on the following action.
      const state = getState();
      const ended = wasLoading && !isMenuLoadingSelector(state);
      wasLoading = isMenuLoadingSelector(state);
      if (ended && state.auth.initialLoading) {
        dispatch(analytics.logEvent(EVENTS.APP_START_MENU));
        dispatch(auth.setAppReady());
      }
      return next(action);
    };
};
