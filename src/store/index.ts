import {applyMiddleware, legacy_createStore as createStore, type Middleware} from 'redux';

import {provideStore} from './access';
import analytics from './analytics/actions';
import {analyticsMiddleware} from './analytics/middleware';
import {createAppReadyMiddleware} from './appReady';
import auth from './auth/actions';
import {pendingRedirectMiddleware} from './auth/pendingRedirect';
import cart from './cart/actions';
import {reopenReviewMiddleware} from './cart/reopenReview';
import {createCustomerMiddleware} from './customer';
import delivery from './delivery/actions';
import dialog from './dialog/actions';
import {fetchingMiddleware} from './fetching';
import help from './help/actions';
import loyalties from './loyalties/actions';
import menu from './menu/actions';
import nav from './nav/actions';
import offer from './offer/actions';
import order from './order/actions';
import {orderAttemptMiddleware} from './order/attempt';
import payment from './payment/actions';
import pizza from './pizza/actions';
import pushNotifications from './pushNotifications/actions';
import rootReducer from './rootReducer';
import settings from './settings/actions';
import type {Dispatch, Creators, RootState} from './types';

export const creators: Creators = {
  auth,
  cart,
  delivery,
  dialog,
  help,
  loyalties,
  menu,
  nav,
  offer,
  order,
  pizza,
  pushNotifications,
  payment,
  settings,
  analytics,
};

const functionActions: Middleware<unknown, RootState, Dispatch> =
  ({dispatch, getState}) =>
  next =>
  action =>
    typeof action === 'function' ? action(dispatch, getState, creators) : next(action);

/**
 * Builds what the store provider needs. The first middleware consumes function actions and the second fetching actions,
 * so the others only see plain ones.
 */
export const reduxStore = createStore(
  rootReducer,
  applyMiddleware(
    functionActions,
    fetchingMiddleware,
    analyticsMiddleware,
    pendingRedirectMiddleware,
    reopenReviewMiddleware,
    orderAttemptMiddleware,
    createCustomerMiddleware(),
    createAppReadyMiddleware(creators),
  ),
);

const store = {...reduxStore, dispatch: reduxStore.dispatch as unknown as Dispatch};

provideStore(store);

export default store;
