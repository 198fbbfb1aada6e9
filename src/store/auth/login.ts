import {strings as home} from '@/config/texts/home';
import {getErrorCode} from '@/platform/http/problem';
import type {CodeChallenge, IdentityProvider, IdentityTokens} from '@/platform/identity';
import {apiConstants, UNCONFIRMED} from '@/utils/errors';
import {camelKeys} from '@/utils/keys';
import {isEmptyObject} from '@/utils/records';

import {updateAdvertisingId} from '../analytics/advertising';
import {attempt} from '../attempt';
import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailure} from '../failure';
import {getPlace, type NavigatorState} from '../nav/model';
import type {RouteName} from '../nav/routes';
import {countSessionChanges} from '../sessionChanges';
import type {ApiResponse, PlainAction, RootState, Thunk} from '../types';

import {actions, fetching, set, targets} from './actionTypes';
import {authDialogNames, getAuthDialog} from './dialogs';
import {getPasswordlessLoginErrorMessages, passwordlessLoginErrorTypes} from './errorTexts';
import {confirmDataGuestUser} from './guest';
import {denormalizeLogin, denormalizeValidation} from './normalisers';
import {authService, type PasswordlessStart} from './service';
import {forgetPassword, keepPassword} from './typedPassword';
import type {Credentials, LegacyAccount, LoginMethod, PasswordlessLoginError, RawUser, User} from './types';
import {handleCompleteUserInfo, resetToUserNotFound, shouldCompleteUserInfo} from './userFlowHelpers';

/** Takes up what the device keeps for this member, and tells whether he has said to be of age. */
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

const isOpen = ({routes}: NavigatorState, name: RouteName): boolean =>
  routes.some(route => route.name === name || (route.state && isOpen(route.state, name)));

/** Whether the customer waits to be led on. Once he has closed the sign-in, a late answer leaves him where he is. */
const isSigningIn = ({nav}: RootState): boolean =>
  isOpen(nav, 'Login') || isOpen(nav, 'PasswordlessLogin') || isOpen(nav, 'CodeVerification');

/** Where a guest wanted to go on counts only for the sign-in that he decided on there. */
const endRedirect =
  (isLedOn: boolean): Thunk =>
  (dispatch, _getState, {auth}) => {
    if (isLedOn) dispatch(auth.redirectGuestUser());
    else dispatch(auth.deleteRedirectGuestUser());
  };

/** Leads a member on who has signed in: to the menu, or back to where a guest decided to sign in. */
const enter =
  (record: RawUser, state: RootState, method: LoginMethod): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth}) => {
    const user = camelKeys(record) as User;
    const session = countSessionChanges();
    const isOfAge = await dispatch(prepareSession(user));
    // Until he has been led on, the sign-in screen has to show that he waits.
    const isLedOn = isSigningIn(getState()) && (await dispatch(auth.redirectWithAddress(user, state)));
    if (method !== 'QZ') await rememberSocialLogin(user.id);
    // He may have gone on as a guest meanwhile.
    if (session !== countSessionChanges()) return;
    dispatch(loginSuccess(user, method));
    dispatch(completeSession(isOfAge));
    dispatch(endRedirect(isLedOn));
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
          withSuccess: (_dispatch, {data}, state) => dispatch(enter(data!, state, 'QZ')),
          withPostFailure: (_dispatch, response) => {
            const code = getErrorCode(response.problem);
            if (code === apiConstants.UserNotConfirmedException) {
              keepPassword(values);
              dispatch(nav.navigate('CodeVerification', {userData: {email: values.email.toLowerCase()}}));
              return;
            }
            // The login screen tells what the identity service says, also from below another one. Nobody tells the rest.
            if (!code || !isOpen(getState().nav, 'Login')) dispatch(showFailure(response));
            // The account is confirmed, so the screen of its code leads nowhere any more.
            if (isValidation) dispatch(nav.navigate('Login'));
          },
        },
      }),
    );

/** An earlier account under the e-mail; the register answers with nothing, or "not found", when there is none. */
const getLegacyAccount = ({ok, data}: ApiResponse<LegacyAccount>) => (ok && !isEmptyObject(data) ? data! : null);

/** Signs in with a password, unless the e-mail belongs to an account of the earlier register. */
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

/** Takes the session that a provider's sign-in page ended in. */
const socialLogin =
  (session: IdentityTokens | null | undefined, provider: IdentityProvider): Thunk<Promise<ApiResponse<RawUser>>> =>
  (dispatch, _getState, {dialog}) =>
    dispatch(
      fetching({
        type: actions.LOGIN,
        target: targets.user,
        service: authService.socialLogin,
        payload: session,
        injections: {
          withSuccess: (_dispatch, {data}, state) => dispatch(enter(data!, state, provider)),
          withPostFailure: () => {
            dispatch(dialog.showDialog(getDialog(dialogNames.ON_FAILURE)(home.SOCIAL_LOGIN_ERROR())));
          },
        },
      }),
    );

const setPasswordlessLoginError = (error: PasswordlessLoginError | null): PlainAction =>
  set(actions.SET_PASSWORDLESS_LOGIN_ERROR, targets.passwordlessLoginError, error);

const setPasswordlessLoginLoading = (isLoading: boolean): PlainAction =>
  set(actions.SET_PASSWORDLESS_LOGIN_LOADING, targets.passwordlessLoginLoading, isLoading);

/** Has a code sent to the e-mail. The answer holds whom it is for. */
const passwordlessLoginInitiate =
  (email: string): Thunk<Promise<PasswordlessStart>> =>
  async dispatch => {
    const {ok, data} = await authService.signIn(email);
    const answer = await authService.initiatePasswordlessLogin(ok ? data?.username : undefined);
    // The answer itself stays out of the store: it is half of a sign-in.
    if (answer.ok) dispatch({type: actions.PASSWORDLESS_LOGIN_INITIATE_SUCCESS});
    else dispatch(setPasswordlessLoginError(getPasswordlessLoginErrorMessages(answer.problem)));
    return answer;
  };

/** Leads a member on who has signed in by code, if need be to the form for what his profile lacks. */
const enterByCode =
  (record: RawUser, state: RootState, place: string): Thunk<Promise<void>> =>
  async (dispatch, getState, {auth, nav}) => {
    const user = camelKeys(record) as User;
    const session = countSessionChanges();
    const isOfAge = await dispatch(prepareSession(user));
    if (session !== countSessionChanges()) return;
    dispatch(loginSuccess(user, 'QZ'));
    dispatch(completeSession(isOfAge));

    const isWaiting = isSigningIn(getState());
    if (isWaiting && shouldCompleteUserInfo(user)) {
      dispatch(nav.back({key: place, count: 2}));
      handleCompleteUserInfo(user, true, dispatch);
      return;
    }
    dispatch(endRedirect(isWaiting && (await dispatch(auth.redirectWithAddress(user, state)))));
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
            await dispatch(enterByCode(data!, state, place));
            dispatch(setPasswordlessLoginLoading(false));
          },
          withPostFailure: (_dispatch, {problem}) => {
            if (!isSigningIn(getState())) return;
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
