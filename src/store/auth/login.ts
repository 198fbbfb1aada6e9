import {strings as home} from '@/config/texts/home';
import {getErrorCode} from '@/platform/http/problem';
import type {CodeChallenge, IdentityProvider, IdentityTokens} from '@/platform/identity';
import {apiConstants, UNCONFIRMED} from '@/utils/errors';
import {camelKeys} from '@/utils/keys';
import {isEmptyObject} from '@/utils/records';

import {showFailure, showFailureMessage} from '../failure';
import {isStaleResponse, STALE_RESPONSE} from '../fetching';
import {findRouteByName, getScreenKey} from '../nav/model';
import {watchSession} from '../sessionChanges';
import type {ApiResponse, PlainAction, Thunk} from '../types';

import {actions, fetching, set} from './actionTypes';
import {activateAddress, restoreStore} from './addresses';
import {authDialogNames, getAuthDialog} from './dialogs';
import {getPasswordlessLoginErrorMessages, passwordlessLoginErrorTypes} from './errorTexts';
import {confirmDataGuestUser} from './guest';
import {denormalizeLogin, denormalizeValidation} from './normalisers';
import {isSignInOpenSelector} from './selectors';
import {authService, type PasswordlessStart} from './service';
import {clearTypedPassword, keepPassword} from './typedPassword';
import type {Credentials, LegacyAccount, LoginMethod, PasswordlessLoginError, RawUser, User} from './types';
import {handleCompleteUserInfo, leadsToOrder, resetToUserNotFound, shouldCompleteUserInfo} from './userFlowHelpers';

/** The device remembers who signs in through a provider, as the back end doesn't say. */
const rememberSocialLogin = async (user: number): Promise<void> => {
  const users = (await authService.getSocialLogin()) ?? [];
  if (!users.includes(user)) void authService.setSocialLogin([...users, user]);
};

interface SignIn {
  type: 'LOGIN' | 'PASSWORDLESS_LOGIN_COMPLETE';
  method: LoginMethod;
  /** Resolves to the user's record, once the session is stored. */
  service: () => Promise<ApiResponse<RawUser>>;
  /** Runs in place of the redirect if the record lacks what an order needs. */
  completeProfile?: (user: User) => void;
}

/**
 * What all ways to sign in have in common. The user is stored last, which ends the sign-in's loader. A customer who has
 * closed the sign-in is not moved.
 */
const signIn =
  ({type, method, service, completeProfile}: SignIn): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, getState, {auth}) => {
    let confirmsAddress = false;
    const signInAndPrepare = async () => {
      if (!(await dispatch(auth.confirmLosingOrder()))) return STALE_RESPONSE;
      const response = await service();
      if (!response.ok || !response.data) return response;
      const hasSessionChanged = watchSession();
      const {activeAddress, currentUser, redirectGuestUser} = getState().auth;
      // At the checkout they go on with the same order, also if they have ordered as a guest before.
      if (currentUser && leadsToOrder(redirectGuestUser))
        dispatch(activateAddress({...activeAddress, guestEmail: undefined}));
      await dispatch(auth.leaveFormerAddress(response.data));
      await dispatch(restoreStore());
      confirmsAddress = await dispatch(auth.prepareAddress(camelKeys(response.data) as User));
      if (method !== 'QZ') await rememberSocialLogin(response.data.id);
      return hasSessionChanged() ? STALE_RESPONSE : response;
    };
    const response = await dispatch(
      fetching({
        type: actions[type],
        service: signInAndPrepare,
        injections: {
          withSuccess: (_dispatch, {data}) => {
            const user = {...(camelKeys(data) as User), socialLogin: method !== 'QZ', method};
            dispatch(set(actions.LOGIN_SUCCESS, user));
          },
        },
      }),
    );
    if (!response.ok) return response;

    clearTypedPassword();
    const user = getState().auth.currentUser!;
    if (!isSignInOpenSelector(getState())) dispatch(auth.deleteRedirectGuestUser());
    else if (completeProfile && shouldCompleteUserInfo(user)) completeProfile(user);
    else {
      dispatch(auth.openMenu(confirmsAddress));
      dispatch(auth.redirectGuestUser());
    }
    return response;
  };

/** Signs in with a password. `isValidation` is the sign-in that follows a confirmed sign-up. */
const login =
  (values: Credentials, isValidation = false): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, getState, {nav}) => {
    const credentials = isValidation ? denormalizeValidation(values) : denormalizeLogin(values);
    const response = await dispatch(
      signIn({type: 'LOGIN', method: 'QZ', service: () => authService.login(credentials)}),
    );
    if (response.ok || (isStaleResponse(response) && !isValidation)) return response;

    const code = getErrorCode(response.problem);
    const isWaiting = isSignInOpenSelector(getState());
    if (code === apiConstants.UserNotConfirmedException) {
      keepPassword(values);
      const userData = {email: values.email.toLowerCase()};
      if (isWaiting) dispatch(nav.navigate('CodeVerification', {userData}));
      return response;
    }
    // An open login screen shows the identity service's errors itself, even from underneath another screen.
    if (!code || !findRouteByName(getState().nav, 'Login')) dispatch(showFailure(response));
    // The account is confirmed, so the code screen is a dead end.
    if (isValidation && isWaiting) dispatch(nav.navigate('Login'));
    return response;
  };

/** The e-mail's legacy account. Without one, the back end responds with an empty body or 404. */
const getLegacyAccount = ({ok, data}: ApiResponse<LegacyAccount>) => (ok && !isEmptyObject(data) ? data! : null);

/** Signs in with a password, unless the e-mail belongs to a legacy account. */
const loginOnboarding =
  (values: Credentials): Thunk<Promise<ApiResponse<LegacyAccount>>> =>
  async (dispatch, _getState, {dialog}) => {
    const response = await dispatch(
      fetching({
        type: actions.LOGIN_ONBOARDING,
        service: authService.onBoardingUser,
        payload: denormalizeLogin(values),
        successSelector: getLegacyAccount,
        injections: {
          withFlowDetermination: ({ok, status}) => ok || status === 404,
          // At once, or the form would take the loader's place in between.
          withPostSuccess: (_dispatch, found) => {
            const account = getLegacyAccount(found);
            if (!account || account.cognito_status === UNCONFIRMED) {
              void dispatch(login(values));
              return;
            }
            const createDialog = getAuthDialog(authDialogNames.ONBOARDING_USER);
            dispatch(dialog.showDialog(createDialog(account.name, values.email.toLowerCase(), values.password)));
          },
        },
      }),
    );
    if (!response.ok && response.status !== 404) dispatch(showFailure(response));
    return response;
  };

/** Signs in with the tokens that a provider's page returned. */
const socialLogin =
  (session: IdentityTokens | null | undefined, provider: IdentityProvider): Thunk<Promise<ApiResponse<RawUser>>> =>
  async dispatch => {
    const response = await dispatch(
      signIn({type: 'LOGIN', method: provider, service: () => authService.socialLogin(session)}),
    );
    if (!response.ok && !isStaleResponse(response)) dispatch(showFailureMessage(home.SOCIAL_LOGIN_ERROR()));
    return response;
  };

const setPasswordlessLoginError = (error: PasswordlessLoginError | null): PlainAction =>
  set(actions.SET_PASSWORDLESS_LOGIN_ERROR, error);

const setPasswordlessLoginLoading = (isLoading: boolean): PlainAction =>
  set(actions.SET_PASSWORDLESS_LOGIN_LOADING, isLoading);

/** Requests a code for the e-mail. The response holds the challenge to submit it with. */
const passwordlessLoginInitiate =
  (email: string): Thunk<Promise<PasswordlessStart>> =>
  async (dispatch, _getState, {auth, nav}) => {
    const screen = dispatch(nav.watchScreen());
    // As typed: who has registered by code, or completed their profile, may be known with capital letters.
    const {ok, data} = await authService.signIn(email);
    const response = await authService.initiatePasswordlessLogin(ok ? data?.username : undefined);
    const refusal = getErrorCode(response.problem);
    const isIncomplete =
      refusal === apiConstants.UserNotConfirmedException || refusal === apiConstants.PasswordResetRequiredException;
    // Opens what the account needs before it takes a code: its confirmation, or a new password.
    if (isIncomplete && screen.isShown() && (await dispatch(auth.recoverPassword(email))).ok) return response;
    // The response stays out of the store: its challenge is a secret.
    if (response.ok) dispatch({type: actions.PASSWORDLESS_LOGIN_INITIATE_SUCCESS});
    else dispatch(setPasswordlessLoginError(getPasswordlessLoginErrorMessages(response.problem)));
    return response;
  };

const passwordlessLoginComplete =
  (cognitoUser: CodeChallenge, code: string): Thunk<Promise<ApiResponse<RawUser>>> =>
  async (dispatch, getState, {nav}) => {
    const screenKey = getScreenKey(getState().nav);
    const response = await dispatch(
      signIn({
        type: 'PASSWORDLESS_LOGIN_COMPLETE',
        method: 'QZ',
        service: async () => {
          const user = await authService.completePasswordlessLogin({cognitoUser, code});
          if (user.ok) dispatch(setPasswordlessLoginLoading(true));
          return user;
        },
        completeProfile: user => {
          dispatch(nav.back({key: screenKey, count: 2}));
          handleCompleteUserInfo(user, true, dispatch);
        },
      }),
    );
    dispatch(setPasswordlessLoginLoading(false));
    if (response.ok || isStaleResponse(response) || !isSignInOpenSelector(getState())) return response;

    const {problem} = response;
    const isUnknown =
      typeof problem !== 'string' && problem?.description === passwordlessLoginErrorTypes.USER_NOT_FOUND;
    if (isUnknown) resetToUserNotFound(dispatch);
    else dispatch(setPasswordlessLoginError(getPasswordlessLoginErrorMessages(problem)));
    return response;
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
