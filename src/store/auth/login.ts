import {strings as home} from '@/config/texts/home';
import {getErrorCode} from '@/platform/http/problem';
import type {CodeChallenge, IdentityProvider, IdentityTokens} from '@/platform/identity';
import {apiConstants, UNCONFIRMED} from '@/utils/errors';
import {camelKeys} from '@/utils/keys';
import {isEmptyObject} from '@/utils/records';

import {updateAdvertisingId} from '../analytics/advertising';
import {attempt} from '../attempt';
import {showFailure, showFailureMessage} from '../failure';
import {findRouteByName, getPlace} from '../nav/model';
import {watchSession} from '../sessionChanges';
import type {ApiResponse, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set, targets} from './actionTypes';
import {authDialogNames, getAuthDialog} from './dialogs';
import {getPasswordlessLoginErrorMessages, passwordlessLoginErrorTypes} from './errorTexts';
import {confirmDataGuestUser} from './guest';
import {denormalizeLogin, denormalizeValidation} from './normalisers';
import {isSignInOpenSelector} from './selectors';
import {authService, type PasswordlessStart} from './service';
import {forgetPassword, keepPassword} from './typedPassword';
import type {Credentials, LegacyAccount, LoginMethod, PasswordlessLoginError, RawUser, User} from './types';
import {handleCompleteUserInfo, resetToUserNotFound, shouldCompleteUserInfo} from './userFlowHelpers';

/** Restores what the device stores for this member. Resolves to whether they have confirmed being of legal age. */
const prepareSession =
  ({id}: User): Thunk<Promise<boolean>> =>
  async (dispatch, _getState, {auth, delivery}) => {
    const adults = await authService.getLegalAge();
    await attempt(() => dispatch(delivery.setUp()));
    dispatch(auth.getRecentAddresses(id));
    return Boolean(adults?.[id]);
  };

const loginSuccess = (user: User, method: LoginMethod): PlainAction =>
  set(actions.LOGIN_SUCCESS, targets.user, {...user, socialLogin: method !== 'QZ', method});

const completeSession =
  (isOfAge: boolean): Thunk =>
  (dispatch, _getState, {auth, pushNotifications}) => {
    forgetPassword();
    dispatch(set(actions.SET_LEGAL_AGE, targets.legalAge, isOfAge));
    dispatch(pushNotifications.refreshToken());
    dispatch(auth.getCards());
    void updateAdvertisingId();
  };

/** The device remembers who signs in through a provider, as the back end doesn't say. */
const rememberSocialLogin = async (user: number): Promise<void> => {
  const users = (await authService.getSocialLogin()) ?? [];
  if (!users.includes(user)) authService.setSocialLogin([...users, user]);
};

/** Runs the pending redirect only if the sign-in screen was still open; otherwise discards it. */
const settleRedirect =
  (hasNavigated: boolean): Thunk =>
  (dispatch, _getState, {auth}) => {
    if (hasNavigated) dispatch(auth.redirectGuestUser());
    else dispatch(auth.deleteRedirectGuestUser());
  };

/** Opens the menu, then runs the pending redirect. A customer who has closed the sign-in is not moved. */
const finishLogin =
  (record: RawUser, state: RootState, method: LoginMethod): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    const user = camelKeys(record) as User;
    const hasSessionChanged = watchSession();
    const isOfAge = await dispatch(prepareSession(user));
    // Navigate first: storing the user ends the sign-in screen's loader.
    const hasNavigated = isSignInOpenSelector(getState()) && (await dispatch(auth.redirectWithAddress(user, state)));
    if (method !== 'QZ') await rememberSocialLogin(user.id);
    if (hasSessionChanged()) return;
    dispatch(loginSuccess(user, method));
    dispatch(completeSession(isOfAge));
    dispatch(settleRedirect(hasNavigated));
  };

/** Signs in with a password. `isValidation` is the sign-in that follows a confirmed sign-up. */
const login =
  (values: Credentials, isValidation = false): Thunk<Promise<ApiResponse<RawUser>>> =>
  (dispatch, getState, {nav}) =>
    dispatch(
      fetching({
        type: actions.LOGIN,
        target: targets.user,
        service: authService.login,
        payload: isValidation ? denormalizeValidation(values) : denormalizeLogin(values),
        injections: {
          withSuccess: (_dispatch, {data}, state) => dispatch(finishLogin(data!, state, 'QZ')),
          withPostFailure: (_dispatch, response) => {
            const code = getErrorCode(response.problem);
            const isWaiting = isSignInOpenSelector(getState());
            if (code === apiConstants.UserNotConfirmedException) {
              keepPassword(values);
              const userData = {email: values.email.toLowerCase()};
              if (isWaiting) dispatch(nav.navigate('CodeVerification', {userData}));
              return;
            }
            // An open login screen shows the identity service's errors itself, even from underneath another screen.
            if (!code || !findRouteByName(getState().nav, 'Login')) dispatch(showFailure(response));
            // The account is confirmed, so the code screen is a dead end.
            if (isValidation && isWaiting) dispatch(nav.navigate('Login'));
          },
        },
      }),
    );

/** The e-mail's legacy account. Without one, the back end responds with an empty body or 404. */
const getLegacyAccount = ({ok, data}: ApiResponse<LegacyAccount>) => (ok && !isEmptyObject(data) ? data! : null);

/** Signs in with a password, unless the e-mail belongs to a legacy account. */
const loginOnboarding =
  (values: Credentials): Thunk<Promise<ApiResponse<LegacyAccount>>> =>
  (dispatch, _getState, {dialog}) =>
    dispatch(
      fetching({
        type: actions.LOGIN_ONBOARDING,
        target: targets.onboardingUser,
        service: authService.onBoardingUser,
        payload: denormalizeLogin(values),
        successSelector: getLegacyAccount,
        injections: {
          withFlowDetermination: ({ok, status}) => ok || status === 404,
          withPostSuccess: (_dispatch, response) => {
            const account = getLegacyAccount(response);
            if (!account || account.cognito_status === UNCONFIRMED) {
              dispatch(login(values));
              return;
            }
            const createDialog = getAuthDialog(authDialogNames.ONBOARDING_USER);
            dispatch(dialog.showDialog(createDialog(account.name, values.email.toLowerCase(), values.password)));
          },
          withPostFailure: (_dispatch, response) => dispatch(showFailure(response)),
        },
      }),
    );

/** Signs in with the tokens that a provider's page returned. */
const socialLogin =
  (session: IdentityTokens | null | undefined, provider: IdentityProvider): Thunk<Promise<ApiResponse<RawUser>>> =>
  dispatch =>
    dispatch(
      fetching({
        type: actions.LOGIN,
        target: targets.user,
        service: authService.socialLogin,
        payload: session,
        injections: {
          withSuccess: (_dispatch, {data}, state) => dispatch(finishLogin(data!, state, provider)),
          withPostFailure: () => dispatch(showFailureMessage(home.SOCIAL_LOGIN_ERROR())),
        },
      }),
    );

const setPasswordlessLoginError = (error: PasswordlessLoginError | null): PlainAction =>
  set(actions.SET_PASSWORDLESS_LOGIN_ERROR, targets.passwordlessLoginError, error);

const setPasswordlessLoginLoading = (isLoading: boolean): PlainAction =>
  set(actions.SET_PASSWORDLESS_LOGIN_LOADING, targets.passwordlessLoginLoading, isLoading);

/** Requests a code for the e-mail. The response holds the challenge to submit it with. */
const passwordlessLoginInitiate =
  (email: string): Thunk<Promise<PasswordlessStart>> =>
  async dispatch => {
    const {ok, data} = await authService.signIn(email);
    const response = await authService.initiatePasswordlessLogin(ok ? data?.username : undefined);
    // The response stays out of the store: its challenge is a secret.
    if (response.ok) dispatch({type: actions.PASSWORDLESS_LOGIN_INITIATE_SUCCESS});
    else dispatch(setPasswordlessLoginError(getPasswordlessLoginErrorMessages(response.problem)));
    return response;
  };

/** Like `finishLogin`, but an incomplete profile opens its form first. */
const finishLoginByCode =
  (record: RawUser, state: RootState, place: string): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, nav}) => {
    const user = camelKeys(record) as User;
    const hasSessionChanged = watchSession();
    const isOfAge = await dispatch(prepareSession(user));
    if (hasSessionChanged()) return;
    dispatch(loginSuccess(user, 'QZ'));
    dispatch(completeSession(isOfAge));

    const isWaiting = isSignInOpenSelector(getState());
    if (isWaiting && shouldCompleteUserInfo(user)) {
      dispatch(nav.back({key: place, count: 2}));
      handleCompleteUserInfo(user, true, dispatch);
      return;
    }
    dispatch(settleRedirect(isWaiting && (await dispatch(auth.redirectWithAddress(user, state)))));
  };

const passwordlessLoginComplete =
  (cognitoUser: CodeChallenge, code: string): Thunk<Promise<ApiResponse<RawUser>>> =>
  (dispatch, getState) => {
    const place = getPlace(getState().nav);
    return dispatch(
      fetching({
        type: actions.PASSWORDLESS_LOGIN_COMPLETE,
        target: targets.user,
        service: authService.completePasswordlessLogin,
        payload: {cognitoUser, code},
        injections: {
          withSuccess: async (_dispatch, {data}, state) => {
            dispatch(setPasswordlessLoginLoading(true));
            await dispatch(finishLoginByCode(data!, state, place));
            dispatch(setPasswordlessLoginLoading(false));
          },
          withPostFailure: (_dispatch, {problem}) => {
            if (!isSignInOpenSelector(getState())) return;
            const isUnknown =
              typeof problem !== 'string' && problem?.description === passwordlessLoginErrorTypes.USER_NOT_FOUND;
            if (isUnknown) resetToUserNotFound(dispatch);
            else dispatch(setPasswordlessLoginError(getPasswordlessLoginErrorMessages(problem)));
          },
        },
      }),
    );
  };

export default {
  login,
  loginOnboarding,
  socialLogin,
  passwordlessLoginInitiate,
  passwordlessLoginComplete,
  setPasswordlessLoginError,
  confirmDataGuestUser,
};
