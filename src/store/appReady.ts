import type {Middleware} from 'redux';

import {EVENTS} from './analytics/events';
import type {Dispatch, Neighbours, RootState} from './types';

const isMenuLoading = ({menu, offer}: RootState) =>
  menu.menuListLoading || menu.bannersLoading || offer.promotionsLoading;

/** Ends the initial loading once the first menu, its promotions and its banners have arrived. */
export const createAppReadyMiddleware = ({
  analytics,
  auth,
}: Pick<Neighbours, 'analytics' | 'auth'>): Middleware<unknown, RootState, Dispatch> => {
  let wasLoading = false;

  return ({dispatch, getState}) =>
    next =>
    async action => {
      // The state before this action: the end of the loading is seen at the action after the one that ended it.
      const state = getState();
      const ended = wasLoading && !isMenuLoading(state);
      wasLoading = isMenuLoading(state);
      if (ended && state.auth.initialLoading) {
        dispatch(analytics.logEvent(EVENTS.APP_START_MENU));
        dispatch(auth.setAppReady());
      }
      return next(action);
    };
};
