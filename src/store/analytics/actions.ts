import {actionsOf} from '../actionsOf';
import {createActionTypes} from '../slice';
import type {PlainAction, RootState, Thunk} from '../types';

import type {AnalyticsEvent} from './events';

export const actions = createActionTypes(
  '@@ANALYTICS',
  {},
  {
    LOG_EVENT: 'event',
    BEGIN_CHECKOUT: null,
    VIEW_CART: null,
  },
);

const {set} = actionsOf<RootState['analytics']>();

const logEvent = (event: AnalyticsEvent): PlainAction => set(actions.LOG_EVENT, event);

const reportCart =
  (type: string): Thunk =>
  (dispatch, getState) => {
    dispatch({type, payload: getState().cart.prices});
  };

const beginCheckoutEvent = (): Thunk => reportCart(actions.BEGIN_CHECKOUT);
const viewCartEvent = (): Thunk => reportCart(actions.VIEW_CART);

export default {logEvent, beginCheckoutEvent, viewCartEvent};
