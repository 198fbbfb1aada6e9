import type {Middleware} from 'redux';

import {setEmailHeader} from '@/platform/api';

import {updateAdvertisingId} from './analytics/advertising';
import {retryLater} from './apiSetup';
import {actions as authActions} from './auth/actionTypes';
import {isLoggedUserSelector} from './auth/selectors';
import {getItems} from './cart/selectors';
import {actions as settingsActions} from './settings/actions';
import {shouldShowLoyalty} from './settings/flags';
import type {Dispatch, PlainAction, RootState, Thunk} from './types';

const customerSelector = ({auth}: RootState) => auth.currentUser?.externalId;

/** Everything that belongs to one customer. A flow that signs somebody in or out only changes the user. */
const followCustomer =
  (): Thunk =>
  (dispatch, getState, {auth, cart, loyalties, order, payment, pushNotifications}) => {
    const {currentUser} = getState().auth;
    dispatch(order.forgetOrders());
    dispatch(cart.forgetFormerCustomer());
    dispatch(loyalties.reestablishUnconfirmedPoints());
    if (!currentUser) return;

    dispatch(auth.forgetAccount());
    dispatch(auth.claimAddress());
    void dispatch(auth.restoreUserData());
    if (getState().payment.paymentMethod) dispatch(payment.savePaymentMethod(getState().payment.paymentMethod));
    // At the start, the cart of the last visit is still to be restored.
    if (getItems(getState()).length > 0 || getState().cart.slot) dispatch(cart.saveCart());
    void dispatch(order.getActiveOrders({silent: true}));
    void dispatch(order.getPastOrders());
    void dispatch(pushNotifications.refreshToken());
    void updateAdvertisingId();
    if (!isLoggedUserSelector(getState())) return;

    void dispatch(auth.checkCards());
    void dispatch(auth.getUserAddresses());
    if (shouldShowLoyalty()) void dispatch(loyalties.getLoyaltyLevels());
  };

/** The remote flags may come later than the customer, for whom what they turn on was left out. */
const followFlags =
  (): Thunk =>
  (dispatch, getState, {loyalties, pushNotifications}) => {
    const {auth, settings} = getState();
    if (auth.currentUser && settings.remoteConfigValues.forceRefreshToken)
      void dispatch(pushNotifications.refreshToken());
    if (isLoggedUserSelector(getState()) && shouldShowLoyalty()) void dispatch(loyalties.getLoyaltyLevels());
  };

/** The former customer's prices stay in the cart until it has been priced for the new one. */
const priceCart =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart}) => {
    const customer = customerSelector(getState());
    const price = async () =>
      customerSelector(getState()) !== customer || dispatch(cart.refreshPrices({isQuiet: true}));
    if (!(await price())) await retryLater(price);
  };

/** Runs whenever the customer changes, whichever flow did it. Their cart is priced once there is a store. */
export const createCustomerMiddleware = (): Middleware<unknown, RootState, Dispatch> => {
  let awaitsPrices = false;

  return ({dispatch, getState}) =>
    next =>
    action => {
      const {type} = action as PlainAction;
      const before = getState();
      const result = next(action);
      const {currentUser} = getState().auth;
      // Completing the profile can change the e-mail.
      if (currentUser?.email && currentUser !== before.auth.currentUser) setEmailHeader(currentUser.email);
      // A session can also end whose user never loaded.
      if (customerSelector(before) !== customerSelector(getState()) || type === authActions.LOGOUT) {
        dispatch(followCustomer());
        // Set last: what the former customer leaves behind changes the lines.
        awaitsPrices = true;
      }
      if (type === settingsActions.SET_REMOTE_CONFIG_VALUES) dispatch(followFlags());
      if (awaitsPrices && getState().delivery.selectedStore) {
        awaitsPrices = false;
        void dispatch(priceCart());
      }
      return result;
    };
};
