import {setEmailHeader} from '@/platform/api';
import type {ApiResponse} from '@/platform/http/types';
import type {CodeChallenge, IdentityError, IdentityTokens} from '@/platform/identity';
import {apiConstants} from '@/utils/errors';

import type {ProfileValues, RawUser} from '../types';

import {backEnd} from './backEnd';
import {deviceData} from './device';
import {cognitoUserPool, getSession} from './session';

/** The answer to the start of a sign-in by code. */
export interface PasswordlessStart extends ApiResponse<IdentityTokens> {
  /** The pool has sent a code and waits for it. */
  challengeNeeded?: boolean;
  /** Whom the code is for: handed back with the code, for each try. */
  cognitoUser?: CodeChallenge;
  challengeParameters?: Record<string, string>;
}

const NO_ANSWER = {code: apiConstants.NetworkError};

/** Gives the identity service's outcome the shape of a back-end answer, so that actions treat both alike. */
const complete = async <Data>(operation: () => Promise<Data>): Promise<ApiResponse<Data>> => {
  try {
    return {ok: true, problem: null, data: await operation()};
  } catch (error) {
    const {code = 'UnknownError', message} = error as IdentityError;
    return {ok: false, problem: {code, message}};
  }
};

/** For what only the signed-in member may do. */
const completeAsMember = <Data>(operation: (accessToken: string) => Promise<Data>) =>
  complete(async () => {
    const session = await getSession();
    if (!session) throw Object.assign(new Error('Nobody is signed in.'), {code: apiConstants.NotAuthorizedException});
    return operation(session.accessToken);
  });

const loadUser = async (idToken?: string): Promise<ApiResponse<RawUser>> => {
  const answer = await backEnd.getUserInfo(idToken);
  if (!answer.ok) return answer;
  // Nobody can be shown as signed in without a record.
  if (!answer.data?.id) return {...answer, ok: false, problem: 'NETWORK_ERROR'};
  if (answer.data.email) setEmailHeader(answer.data.email);
  return answer;
};

const login = async ({Username, Password}: {Username: string; Password: string}): Promise<ApiResponse<RawUser>> => {
  const {data: session, problem} = await complete(() => cognitoUserPool.signIn(Username, Password));
  if (!session) return {ok: false, problem};
  deviceData.setTokens({...session, username: Username});
  return loadUser();
};

/** Takes the session that the hosted page ended in. */
const socialLogin = async (session?: IdentityTokens | null): Promise<ApiResponse<RawUser>> => {
  if (!session) return {ok: false, problem: null};
  // Until the back end knows the customer, a guest goes on as the guest.
  const answer = await loadUser(session.idToken);
  if (answer.ok) deviceData.setTokens({...session, username: answer.data?.email ?? ''});
  return answer;
};

const initiatePasswordlessLogin = async (username?: string): Promise<PasswordlessStart> => {
  // The back end gives a name for every e-mail, so it wasn't reached.
  if (!username) return {ok: false, problem: NO_ANSWER};
  const {data, problem} = await complete(() => cognitoUserPool.startCodeSignIn(username));
  if (!data) return {ok: false, problem};
  const {tokens, challenge} = data;
  if (tokens) return {ok: true, problem: null, data: tokens};
  return {
    ok: true,
    problem: null,
    challengeNeeded: true,
    cognitoUser: challenge,
    challengeParameters: challenge.parameters,
  };
};

/** Whose code was right. It can't be handed in again when only the customer's record didn't arrive. */
const proven = new WeakSet<CodeChallenge>();

const answerChallenge = async (cognitoUser: CodeChallenge, code: string): Promise<ApiResponse> => {
  const {data, problem} = await complete(() => cognitoUserPool.answerCode(cognitoUser, code));
  if (!data) return {ok: false, problem};
  if (!data.tokens) {
    // The pool asks again, and takes the next try only with the new question.
    Object.assign(cognitoUser, data.challenge);
    return {ok: false, problem: {message: 'The code is wrong.'}};
  }
  deviceData.setTokens({...data.tokens, username: cognitoUser.username});
  proven.add(cognitoUser);
  return {ok: true, problem: null};
};

const completePasswordlessLogin = async ({
  cognitoUser,
  code,
}: {
  cognitoUser: CodeChallenge;
  code: string;
}): Promise<ApiResponse<RawUser>> => {
  if (!proven.has(cognitoUser)) {
    const {ok, problem} = await answerChallenge(cognitoUser, code);
    if (!ok) return {ok, problem};
  }
  const answer = await loadUser();
  // Without a code the refusal would pass for a wrong one-time code.
  return answer.ok ? answer : {...answer, problem: {...NO_ANSWER, ...answer.data}};
};

/** Ends the stored session at the identity service, too. The customer needn't wait for that. */
const logout = async (): Promise<void> => {
  const session = await deviceData.getTokens();
  if (session) cognitoUserPool.signOut(session.refreshToken).catch(() => {});
};

/** Sends `values`; where the form holds e-mail and password, only once they have proven who asks. */
const updateUser = async ({
  values,
  complementaryValues: {email, password} = {},
}: {
  values: object;
  complementaryValues?: ProfileValues;
}): Promise<ApiResponse<RawUser>> => {
  if (email && password) {
    const {ok, problem} = await complete(() => cognitoUserPool.signIn(email, password));
    if (!ok) return {ok, problem};
  }
  return backEnd.updateUserData(values);
};

/** Whatever the identity service takes part in. None of these fails outright. */
export const members = {
  login,
  socialLogin,
  initiatePasswordlessLogin,
  completePasswordlessLogin,
  logout,
  updateUser,

  sendCode: ({code, username}: {code: string; username: string}) =>
    complete(() => cognitoUserPool.confirmSignUp(username, code)),
  resendEmail: (username: string) => complete(() => cognitoUserPool.resendSignUpCode(username)),
  recoverPassword: (username: string) => complete(() => cognitoUserPool.recoverPassword(username)),
  setNewPassword: ({email, password, code}: {email: string; password: string; code: string}) =>
    complete(() => cognitoUserPool.setNewPassword({username: email, password, code})),

  updatePassword: (passwords: {oldPassword: string; newPassword: string}) =>
    completeAsMember(async accessToken => {
      await cognitoUserPool.changePassword(accessToken, passwords);
      return true;
    }),
  sendCodePhoneUpdate: ({code}: {code: string}) =>
    completeAsMember(accessToken => cognitoUserPool.verifyPhone(accessToken, code)),
  /** With a password the customer signs in first. */
  resendEmailPhoneUpdate: ({username, password}: {username: string; password?: string}) =>
    password
      ? complete(async () => {
          const {accessToken} = await cognitoUserPool.signIn(username, password);
          return cognitoUserPool.sendPhoneCode(accessToken);
        })
      : completeAsMember(cognitoUserPool.sendPhoneCode),
};
