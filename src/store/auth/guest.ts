import {setEmailHeader} from '@/platform/api';
import type {Address} from '@/utils/addresses';
import {getPhoneTakenError, getResponseError} from '@/utils/errors';
import {camelKeys} from '@/utils/keys';

import {updateAdvertisingId} from '../analytics/advertising';
import {setCart} from '../cart/service';
import {setDeliveryType, setStore} from '../delivery/service';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailure} from '../failure';
import {getPlace, isShown} from '../nav/model';
import type {ApiResponse, Thunk} from '../types';

import {actions, fetching, targets} from './actionTypes';
import {denormalizeGuestUser, withoutOrderData} from './normalisers';
import {authService} from './service';
import type {GuestInformation, RawUser, User} from './types';
import {redirectToCart} from './userFlowHelpers';

interface GuestData {
  guestInfo: GuestInformation;
  /** Where the order goes. */
  address?: Address | null;
}

const getToken = ({headers}: ApiResponse) => headers?.['x-guest-token'];

const subscribeToNewsletter = (guestInfo: GuestInformation) =>
  fetching({
    type: actions.SUBSCRIBE_TO_NEWSLETTER,
    target: targets.newsletterSubscription,
    service: authService.subscribeToNewsletter,
    payload: guestInfo,
  });

/** Confirms the order and closes the form that was filled in for it. A guest who has closed the form orders nothing. */
const createGuestOrder =
  (guestInfo: GuestInformation, place: string): Thunk =>
  (dispatch, getState, {nav, order}) => {
    if (!isShown(getState().nav, place)) return;
    dispatch(order.confirmOrder({...guestInfo, guestUser: guestInfo}));
    dispatch(nav.back({key: place}));
  };

/** From now on the device belongs to this guest: it keeps what was chosen while nobody was known. */
const startGuestSession =
  (email: string): Thunk =>
  (dispatch, getState, {payment, pushNotifications}) => {
    setEmailHeader(email);
    void updateAdvertisingId();
    dispatch(pushNotifications.refreshToken());

    const {paymentMethod} = getState().payment;
    const {selectedStore, deliveryType} = getState().delivery;
    dispatch(payment.savePaymentMethod(paymentMethod));
    if (selectedStore) void setStore(selectedStore);
    if (deliveryType) void setDeliveryType(deliveryType);
  };

const askToSignIn =
  (): Thunk =>
  (dispatch, _getState, {dialog}) => {
    dispatch(dialog.showDialog(getDialog(dialogNames.GUEST_LOGIN_DIALOG)(redirectToCart)));
  };

/** Creates or updates the guest user, then continues with the order. */
const setGuestUser =
  (isNew: boolean, {guestInfo, address}: GuestData, place: string): Thunk<Promise<ApiResponse<RawUser>>> =>
  dispatch => {
    const guest = denormalizeGuestUser(guestInfo, address);
    return dispatch(
      fetching({
        type: isNew ? actions.CREATE_GUEST_USER : actions.UPDATE_GUEST_USER,
        target: targets.user,
        service: () => (isNew ? authService.createGuestUser(guest) : authService.updateUser({values: guest})),
        perCustomer: true,
        successSelector: (response, {auth}) => {
          // These contact details belong to a member, who has to sign in.
          if (isNew && !getToken(response)) return null;
          return {...(!isNew && auth.currentUser), ...camelKeys(response.data), ...withoutOrderData(guestInfo)} as User;
        },
        injections: {
          withPostSuccess: (_dispatch, response) => {
            const token = getToken(response);
            if (isNew && !token) {
              dispatch(askToSignIn());
              return;
            }
            if (token) authService.setGuestToken(token);
            if (isNew) dispatch(startGuestSession(guestInfo.email));
            dispatch(createGuestOrder(guestInfo, place));
          },
          withPostFailure: (_dispatch, response) => {
            const {message} = getResponseError(response);
            dispatch(getPhoneTakenError(String(message)) ? askToSignIn() : showFailure(response));
          },
        },
      }),
    );
  };

/** Submits a guest's contact details at the checkout. */
export const confirmDataGuestUser =
  ({guestInfo, address}: GuestData): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart: cartActions}) => {
    const {auth, cart, nav} = getState();
    const {currentUser} = auth;
    const isNew = currentUser?.email?.toLowerCase() !== guestInfo.email.toLowerCase();
    const hasChanged = currentUser?.name !== guestInfo.name || currentUser.phone !== guestInfo.phone;
    const place = getPlace(nav);

    setCart(cart);
    dispatch(cartActions.orderLoading());
    dispatch(subscribeToNewsletter(guestInfo));
    if (isNew || hasChanged) await dispatch(setGuestUser(isNew, {guestInfo, address}, place));
    else dispatch(createGuestOrder(guestInfo, place));
    // Without an order, the customer may correct the details and try again.
    if (!getState().order.attempt) dispatch(cartActions.orderLoaded());
  };
