import {getErrorName} from '@/platform/http/problem';
import {apiConstants, getPhoneTakenError, PHONE_TAKEN} from '@/utils/errors';
import {camelKeys} from '@/utils/keys';

import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailure} from '../failure';
import {isStaleResponse} from '../fetching';
import type {ApiResponse, FetchingAction, PlainAction, Thunk} from '../types';

import {actions, clear, fetching, set, targets} from './actionTypes';
import {registerErrorMessage} from './errorTexts';
import login from './login';
import {denormalizeCreateUser} from './normalisers';
import {authService, INVITED_USER_ID} from './service';
import {getTypedPassword, keepPassword} from './typedPassword';
import type {AuthState, ProfileValues, RawUser, SignUpValues} from './types';
import {getDenormalizedValues} from './userFlowHelpers';

const clearTarget = (target: keyof AuthState): PlainAction => clear(actions.CLEAR_TARGET_VALUES, target);

interface SignUpError {
  code?: number | string;
  message?: string;
}

/** Without a response the connection is to blame; one that doesn't say what is wrong is a failure like any other. */
const getSignUpError = ({data, status}: ApiResponse): SignUpError => {
  const error = data as SignUpError | null | undefined;
  return {...error, code: error?.code ?? (status ? 'UnknownError' : apiConstants.NetworkError)};
};

/** Registers a member, who is then sent a code. `goToCurrentOrder`: a guest does so after an order. */
const signUp =
  (values: SignUpValues, goToCurrentOrder = false): Thunk<Promise<ApiResponse>> =>
  async (dispatch, _getState, {dialog, nav}) => {
    const form = dispatch(nav.watchScreen());
    const response = await dispatch(
      fetching({
        type: actions.SIGN_UP,
        service: authService.signup,
        payload: denormalizeCreateUser(values),
        successSelector: () => null,
        failureSelector: getSignUpError,
      }),
    );
    if (response.ok) {
      keepPassword(values);
      const userData = {email: values.email.toLowerCase()};
      // A customer who has closed the form gives the code at the first sign-in.
      if (form.isShown()) dispatch(nav.navigate('CodeVerification', {userData, goToOrders: {goToCurrentOrder}}));
    } else if (goToCurrentOrder) {
      const {code, message} = getSignUpError(response);
      const text = registerErrorMessage(getPhoneTakenError(message) ? PHONE_TAKEN : code);
      dispatch(dialog.showDialog(getDialog(dialogNames.SIMPLE_DIALOG)(text)));
    }
    return response;
  };

/** If the response is lost, the next try finds the account confirmed. The sign-in tells whatever else is wrong with it. */
const confirmSignUp = async (confirmation: Parameters<typeof authService.sendCode>[0]): Promise<ApiResponse> => {
  const response = await authService.sendCode(confirmation);
  const isConfirmed = getErrorName(response.problem) === apiConstants.NotAuthorizedException;
  return isConfirmed ? {ok: true, problem: null} : response;
};

/** Confirms a sign-up with the code that was sent, and signs the new member in. */
const sendVerificationCode =
  (code: string, {email}: {email: string}): Thunk<Promise<ApiResponse>> =>
  async (dispatch, _getState, {auth, nav}) => {
    const screen = dispatch(nav.watchScreen());
    const response = await dispatch(
      fetching({
        type: actions.SEND_CODE,
        service: confirmSignUp,
        // Otherwise a late response would end the session of somebody who has signed in meanwhile.
        perCustomer: true,
        payload: {code, username: email},
      }),
    );
    if (!response.ok) return response;

    const password = getTypedPassword(email);
    // A guest stays the guest until the sign-in has succeeded.
    authService.cleanLocalStorage({keepGuest: true});
    if (password) void dispatch(login.login({email, password}, true));
    // Back to where a new password or another code can now be requested.
    else screen.close();
    return response;
  };

const resendEmail = (email: string) =>
  fetching({
    type: actions.RESEND_EMAIL,
    service: authService.resendEmail,
    payload: email,
  });

const clearCode = (): Thunk => dispatch => {
  dispatch(clearTarget(targets.sendCode));
  dispatch(clearTarget(targets.resendEmail));
};

/**
 * Requests the code for setting a new password, and opens the screen for it if the customer has stayed. An account that was
 * never confirmed takes no new password, nor can it be signed up again: it gets the code that confirms it.
 */
const recoverPassword =
  (email: string, isResend = false, isUpdatePassword = false): Thunk<Promise<ApiResponse>> =>
  async (dispatch, _getState, {nav}) => {
    const screen = dispatch(nav.watchScreen());
    const userData = {email: email.toLowerCase()};
    let isUnconfirmed = false;
    const requestCode = async (username: string): Promise<ApiResponse> => {
      const response = await authService.recoverPassword(username);
      isUnconfirmed = getErrorName(response.problem) === apiConstants.InvalidParameterException;
      return isUnconfirmed ? authService.resendEmail(username) : response;
    };
    const response = await dispatch(
      fetching({type: actions.RECOVER_PASSWORD, service: requestCode, payload: userData.email}),
    );
    if (!response.ok || isResend || !screen.isShown()) return response;
    if (isUnconfirmed) dispatch(nav.navigate('CodeVerification', {userData}));
    else dispatch(nav.navigate('RecoverPasswordCodeVerification', {email, isUpdatePassword}));
    return response;
  };

const setNewPassword =
  (email: string, password: string, code: string, isUpdatePassword = false): Thunk<Promise<ApiResponse>> =>
  async (dispatch, _getState, {nav}) => {
    const screen = dispatch(nav.watchScreen());
    const response = await dispatch(
      fetching({
        type: actions.VERIFY_RECOVER_PASSWORD_CODE,
        service: authService.setNewPassword,
        payload: {email: email.toLowerCase(), password, code},
      }),
    );
    if (!response.ok) return response;

    // An open login would go on asking for a new password.
    dispatch(set(actions.LOGIN_FAILURE, null));
    if (screen.isShown()) dispatch(nav.navigate('PasswordRecoverySuccess', {isUpdatePassword}));
    return response;
  };

const clearResetPassword = (): Thunk => dispatch => {
  dispatch(clearTarget(targets.recoverPasswordSendCode));
  dispatch(clearTarget(targets.recoverPassword));
};

const updatePassword =
  (passwords: {newPassword: string; oldPassword: string}): Thunk<Promise<ApiResponse<boolean>>> =>
  async (dispatch, _getState, {nav}) => {
    const screen = dispatch(nav.watchScreen());
    const response = await dispatch(
      fetching({
        type: actions.UPDATE_PASSWORD,
        service: authService.updatePassword,
        payload: passwords,
        successSelector: ({data}) => Boolean(data),
      }),
    );
    if (response.ok) screen.close();
    return response;
  };

type ProfileUpdate = FetchingAction<Parameters<typeof authService.updateUser>[0], RawUser>;

/** Sends what a profile form holds. The response doesn't say who signs in through a provider. */
const updateUser = (form: ProfileValues): ProfileUpdate =>
  fetching({
    type: actions.UPDATE_USER,
    service: authService.updateUser,
    perCustomer: true,
    payload: getDenormalizedValues(form),
    successSelector: ({data}, {auth: {currentUser}}) =>
      data ? {...camelKeys(data), socialLogin: currentUser?.socialLogin} : currentUser,
    failureSelector: ({data, problem}) => (data ? camelKeys(data) : problem),
  });

/** Updates the profile. After completing an incomplete one, the interrupted flow continues. */
const updateUserData =
  (form: ProfileValues): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, getState, {auth, nav}) => {
    const screen = dispatch(nav.watchScreen());
    const response = await dispatch(updateUser(form));
    if (isStaleResponse(response)) return response;
    if (!response.ok) dispatch(showFailure(response));
    else if (!form.isCompleteUserInfo) screen.close();
    else {
      await dispatch(auth.getUserInfo({redirect: screen.isShown() && !getState().auth.redirectGuestUser}));
      if (screen.isShown()) dispatch(auth.redirectGuestUser());
    }
    return response;
  };

const updateUserPhone =
  (form: {phone: string; password: string; email: string}): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, _getState, {auth, nav}) => {
    const screen = dispatch(nav.watchScreen());
    const response = await dispatch(updateUser(form));
    if (response.ok) {
      void dispatch(auth.getUserInfo({redirect: false}));
      screen.close();
    }
    return response;
  };

const resendEmailUpdatePhone = (username: string, password?: string) =>
  fetching({
    type: actions.RESEND_EMAIL,
    service: authService.resendEmailPhoneUpdate,
    payload: {username, password},
  });

const sendCodePhoneUpdate =
  (code: string): Thunk<Promise<ApiResponse>> =>
  async (dispatch, _getState, {nav}) => {
    const screen = dispatch(nav.watchScreen());
    const response = await dispatch(
      fetching({
        type: actions.SEND_CODE,
        service: authService.sendCodePhoneUpdate,
        payload: {code},
      }),
    );
    // Back to the screen that started the phone change.
    if (response.ok) screen.close(2);
    return response;
  };

/** Finds out whether this user has yet to see the tutorial of the pizza customizer. */
const getReadTutorial =
  (userId: number = INVITED_USER_ID): Thunk<Promise<void>> =>
  async dispatch => {
    const readers = (await authService.getReadTutorial()) ?? [];
    dispatch(set(actions.SET_READ_TUTORIAL, !readers.includes(userId)));
  };

export default {
  signUp,
  sendVerificationCode,
  resendEmail,
  clearCode,
  recoverPassword,
  setNewPassword,
  clearResetPassword,
  updatePassword,
  updateUserData,
  updateUserPhone,
  resendEmailUpdatePhone,
  sendCodePhoneUpdate,
  getReadTutorial,
};
