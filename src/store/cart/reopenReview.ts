import type {Middleware} from 'redux';

import {actions as navActions} from '../nav/actions';
import {findRoute, getScreenKey, isShown} from '../nav/model';
import type {Dispatch, RootState, Thunk} from '../types';

/** How long the screen beneath an offer's editor shows before the cart review opens over it. */
export const REVIEW_DELAY = 500;

const WAYS_BACK: unknown[] = [navActions.BACK, navActions.POP, navActions.CLOSED];

/** Opens the cart review over the current screen, unless the customer leaves that during the delay. */
export const reopenReview =
  ({isDelayed = false}): Thunk =>
  (dispatch, getState, {nav}) => {
    const screenKey = getScreenKey(getState().nav);
    const open = () => isShown(getState().nav, screenKey) && dispatch(nav.navigate('CheckOrder'));
    if (isDelayed) setTimeout(open, REVIEW_DELAY);
    else open();
  };

/** Opening an offer's editor closes the cart review. This brings it back, whichever way the customer backs out. */
export const reopenReviewMiddleware: Middleware<unknown, RootState, Dispatch> =
  ({dispatch, getState}) =>
  next =>
  action => {
    if (!WAYS_BACK.includes((action as {type: string}).type)) return next(action);
    const before = getState().nav;
    const result = next(action);
    const shown = findRoute(before, getScreenKey(before));
    if (shown?.params?.backToReview && !findRoute(getState().nav, shown.key)) dispatch(reopenReview({isDelayed: true}));
    return result;
  };
