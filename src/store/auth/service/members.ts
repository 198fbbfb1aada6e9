import {setEmailHeader} from '@/platform/api';
import type {ApiResponse} from '@/platform/http/types';
import type {CodeChallenge, IdentityError, IdentityTokens} from '@/platform/identity';
import {apiConstants} from '@/utils/errors';

import {isStaleResponse, STALE_RESPONSE} from '../../fetching';
import {watchSession} from '../../sessionChanges';
import type {ProfileValues, RawUser} from '../types';

import {backEnd} from './backEnd';
import {deviceData} from './device';
import {cognitoUserPool, getSession, isSameMember} from './session';

/** The response to starting a sign-in by code. */
export type PasswordlessStart = ApiResponse<IdentityTokens> & {
  /** The pool has sent a code and waits for it. */
  challengeNeeded?: boolean;
  /** The challenge, passed back with the code on each try. */
  cognitoUser?: CodeChallenge;
  challengeParameters?: Record<string, string>;
};

const NO_RESPONSE = {code: apiConstants.NetworkError};

/** Wraps the identity service's outcome in the shape of a back-end response, so that actions treat both alike. */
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

/** Stores the tokens only once the back end has returned their user: until then a guest stays the guest. */
const startSession = async (tokens: IdentityTokens, username?: string): Promise<ApiResponse<RawUser>> => {
  const hasSessionChanged = watchSession();
  const receivedAt = String(Date.now());
  const former = await deviceData.getTokens();
  const response = await backEnd.getUserInfo(tokens.idToken);
  if (hasSessionChanged()) return STALE_RESPONSE;
  if (!response.ok) return response;
  // Nobody can be shown as signed in without a record.
  if (!response.data?.id) return {...response, ok: false, problem: 'NETWORK_ERROR'};
  // Whoever signs in again after the end of a session goes on with what they had begun, such as a payment.
  const store = isSameMember(former, tokens) ? deviceData.renewTokens : deviceData.setTokens;
  store({...tokens, receivedAt, username: username ?? response.data.email ?? ''});
  if (response.data.email) setEmailHeader(response.data.email);
  return response;
};

export const getGuestToken = ({headers}: Pick<ApiResponse, 'headers'>) => headers?.['x-guest-token'];

/** Creates a guest. Contact details of a member bring no token, and leave the session as it is. */
const startGuestSession = async (
  guest: Parameters<typeof backEnd.createGuestUser>[0],
): Promise<ApiResponse<RawUser>> => {
  const hasSessionChanged = watchSession();
  const response = await backEnd.createGuestUser(guest);
  if (hasSessionChanged()) return STALE_RESPONSE;
  const token = response.ok && getGuestToken(response);
  if (token) deviceData.setGuestToken(token);
  return response;
};

const login = async ({Username, Password}: {Username: string; Password: string}): Promise<ApiResponse<RawUser>> => {
  const {ok, data: tokens, problem} = await complete(() => cognitoUserPool.signIn(Username, Password));
  return ok && tokens ? startSession(tokens, Username) : {ok: false, problem};
};

/** Takes the tokens that the hosted page returned. */
const socialLogin = async (tokens?: IdentityTokens | null): Promise<ApiResponse<RawUser>> =>
  tokens ? startSession(tokens) : {ok: false, problem: null};

const initiatePasswordlessLogin = async (username?: string): Promise<PasswordlessStart> => {
  // The back end returns a name for every e-mail, so it wasn't reached.
  if (!username) return {ok: false, problem: NO_RESPONSE};
  const {ok, data, problem} = await complete(() => cognitoUserPool.startCodeSignIn(username));
  if (!ok || !data) return {ok: false, problem};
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

/** The tokens of accepted codes. A code works only once, so a retry after the user failed to load starts from these. */
const acceptedCodes = new WeakMap<CodeChallenge, IdentityTokens>();

const exchangeCode = async (cognitoUser: CodeChallenge, code: string): Promise<ApiResponse<IdentityTokens>> => {
  const accepted = acceptedCodes.get(cognitoUser);
  if (accepted) return {ok: true, problem: null, data: accepted};

  const {ok, data, problem} = await complete(() => cognitoUserPool.submitCode(cognitoUser, code));
  if (!ok || !data) return {ok: false, problem};
  if (!data.tokens) {
    // The pool issues a new challenge, and accepts the next try only with that one.
    Object.assign(cognitoUser, data.challenge);
    return {ok: false, problem: {message: 'The code is wrong.'}};
  }
  acceptedCodes.set(cognitoUser, data.tokens);
  return {ok: true, problem: null, data: data.tokens};
};

const revoke = ({refreshToken}: IdentityTokens) => cognitoUserPool.signOut(refreshToken).catch(() => {});

const completePasswordlessLogin = async ({
  cognitoUser,
  code,
}: {
  cognitoUser: CodeChallenge;
  code: string;
}): Promise<ApiResponse<RawUser>> => {
  const {ok, data: tokens, problem} = await exchangeCode(cognitoUser, code);
  if (!ok || !tokens) return {ok: false, problem};
  const response = await startSession(tokens, cognitoUser.username);
  if (response.ok || isStaleResponse(response)) return response;
  // The back end doesn't know this user, so the tokens are of no further use.
  if (response.status === 404) void revoke(tokens);
  // Without a code the failure would pass for a wrong one-time code.
  return {...response, problem: {...NO_RESPONSE, ...(response.data as object)}};
};

/**
 * Revokes the stored session in the background, once `lastRequest` has ended: that request may still need the refresh
 * token.
 */
const logout = async (lastRequest?: Promise<unknown>): Promise<void> => {
  const tokens = await deviceData.getTokens();
  if (tokens) void Promise.allSettled([lastRequest]).then(() => revoke(tokens));
};

/** Sends `values`. If the form holds an e-mail and a password, these are verified first. */
const updateUser = async ({
  values,
  complementaryValues: {email, password} = {},
}: {
  values: object;
  complementaryValues?: ProfileValues;
}): Promise<ApiResponse<RawUser>> => {
  if (email && password) {
    const hasSessionChanged = watchSession();
    const {ok, problem} = await complete(() => cognitoUserPool.signIn(email.toLowerCase(), password));
    if (!ok) return {ok, problem};
    // By now the values would be saved in somebody else's profile.
    if (hasSessionChanged()) return STALE_RESPONSE;
  }
  return backEnd.updateUserData(values);
};

/** The calls that involve the identity service. None of them rejects. */
export const members = {
  startGuestSession,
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
