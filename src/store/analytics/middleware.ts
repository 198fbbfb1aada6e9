import type {Middleware} from 'redux';

import type {Dispatch, RootState} from '../types';

/** Reports what the customer does, reading the state as it was before the action. No destination is connected yet. */
export const analyticsMiddleware: Middleware<unknown, RootState, Dispatch> = () => next => action => next(action);
