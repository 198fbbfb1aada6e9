import type {Address} from '@/utils/addresses';
import {getPhoneTakenError, getResponseError} from '@/utils/errors';
import {camelKeys} from '@/utils/keys';

import {setCart} from '../cart/service';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailure} from '../failure';
import {isStaleResponse} from '../fetching';
import {getScreenKey, isShown} from '../nav/model';
import type {Thunk} from '../types';

import {actions, fetching} from './actionTypes';
import {denormalizeGuestUser, withoutOrderData} from './normalisers';
import {authService, getGuestToken} from './service';
import type {GuestInformation, User} from './types';
import {redirectToCart} from './userFlowHelpers';

interface GuestData {
  guestInfo: GuestInformation;
  /** Where the order goes. */
  address?: Address | null;
}

const subscribeToNewsletter = (guestInfo: GuestInformation) =>
  fetching({
    type: actions.SUBSCRIBE_TO_NEWSLETTER,
    service: authService.subscribeToNewsletter,
    payload: guestInfo,
  });

interface Submission {
  /** The form's screen. */
  screenKey: string;
  submittedAt: number;
}

/** Confirms the order and closes the form that was filled in for it. A guest who has closed the form orders nothing. */
const createGuestOrder =
  (guestInfo: GuestInformation, {screenKey, submittedAt}: Submission): Thunk =>
  (dispatch, getState, {nav, order}) => {
    if (!isShown(getState().nav, screenKey) || dispatch(order.refuseForgotten(submittedAt))) return;
    dispatch(order.confirmOrder({...guestInfo, guestUser: guestInfo}));
    dispatch(nav.back({key: screenKey}));
  };

const askToSignIn =
  (): Thunk =>
  (dispatch, _getState, {dialog}) => {
    dispatch(dialog.showDialog(getDialog(dialogNames.GUEST_LOGIN_DIALOG)(redirectToCart)));
  };

/** Creates or updates the guest user, then continues with the order. */
const setGuestUser =
  (isNew: boolean, {guestInfo, address}: GuestData, submission: Submission): Thunk<Promise<void>> =>
  async dispatch => {
    const guest = denormalizeGuestUser(guestInfo, address);
    const response = await dispatch(
      fetching({
        type: isNew ? actions.CREATE_GUEST_USER : actions.UPDATE_GUEST_USER,
        service: () => (isNew ? authService.startGuestSession(guest) : authService.updateUser({values: guest})),
        // A new guest's token changes the session itself.
        perCustomer: !isNew,
        successSelector: ({data, headers}, {auth}) => {
          if (isNew && !getGuestToken({headers})) return auth.currentUser;
          return {...(!isNew && auth.currentUser), ...camelKeys(data), ...withoutOrderData(guestInfo)} as User;
        },
      }),
    );
    if (isStaleResponse(response)) return;
    // Without a token, these contact details belong to a member, who has to sign in.
    const isMember = response.ok
      ? isNew && !getGuestToken(response)
      : getPhoneTakenError(String(getResponseError(response).message));
    if (isMember) dispatch(askToSignIn());
    else dispatch(response.ok ? createGuestOrder(guestInfo, submission) : showFailure(response));
  };

/** Submits a guest's contact details at the checkout. */
export const confirmDataGuestUser =
  ({guestInfo, address}: GuestData): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart: cartActions}) => {
    const {auth, cart, nav} = getState();
    const {currentUser} = auth;
    const isNew = currentUser?.email?.toLowerCase() !== guestInfo.email.toLowerCase();
    const hasChanged = currentUser?.name !== guestInfo.name || currentUser.phone !== guestInfo.phone;
    const submission = {screenKey: getScreenKey(nav), submittedAt: Date.now()};

    void setCart(cart);
    dispatch(cartActions.orderLoading());
    void dispatch(subscribeToNewsletter(guestInfo));
    if (isNew || hasChanged) await dispatch(setGuestUser(isNew, {guestInfo, address}, submission));
    else dispatch(createGuestOrder(guestInfo, submission));
    // Without an order, the customer may correct the details and try again.
    if (!getState().order.attempt) dispatch(cartActions.orderLoaded());
  };
