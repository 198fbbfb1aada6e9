import {buildValue} from '@/config/build';
import {headers} from '@/platform/api';
import type {ApiRequest} from '@/platform/http/types';
import {createIdentityClient, type IdentityError, type IdentityTokens} from '@/platform/identity';
import {apiConstants} from '@/utils/errors';

import {noteRenewal, watchSession} from '../../sessionChanges';

import {deviceData, type SessionTokens} from './device';

const MAX_AGE_SECONDS = 3600;

/** Only with these does the identity service refuse a session. Any other failure, such as a busy service, says nothing. */
const REFUSALS: readonly string[] = [
  apiConstants.InvalidParameterException,
  apiConstants.NotAuthorizedException,
  apiConstants.PasswordResetRequiredException,
  apiConstants.UserNotConfirmedException,
  apiConstants.UserNotFoundException,
];

/** The user pool's client. It is stateless: the tokens on the device are the session. */
export const cognitoUserPool = createIdentityClient({
  url: buildValue('IDENTITY_URL'),
  domain: buildValue('DOMAIN'),
  userPoolId: buildValue('USER_POOL_ID'),
  clientId: buildValue('CLIENT_ID'),
  region: buildValue('AWS_REGION'),
});

interface Claims {
  sub?: string;
  iat?: number;
  exp?: number;
  username?: string;
  'cognito:username'?: string;
}

const readClaims = (token: string): Claims =>
  JSON.parse(atob((token.split('.')[1] ?? '').replace(/-/g, '+').replace(/_/g, '/')));

/**
 * Reads the user name from the stored tokens, and whether they are due for a refresh. Their age goes by the device's clock
 * alone: it may be hours off the service's, by which they were issued.
 */
const getUserSession = ({idToken, accessToken, username, receivedAt}: SessionTokens) => {
  const claims = [readClaims(idToken), readClaims(accessToken)];
  const isOld = ({iat = 0, exp = 0}: Claims) => {
    const age = Date.now() / 1000 - (receivedAt ? Number(receivedAt) / 1000 : iat);
    return age < 0 || age >= Math.min(exp - iat, MAX_AGE_SECONDS);
  };
  return {
    username: username || claims[0]?.['cognito:username'] || claims[1]?.username || '',
    isDue: claims.some(isOld),
  };
};

const renew = async (refreshToken: string): Promise<IdentityTokens> => {
  try {
    const tokens = await cognitoUserPool.refresh(refreshToken);
    noteRenewal(true);
    return tokens;
  } catch (error) {
    noteRenewal(REFUSALS.includes((error as IdentityError).code));
    throw error;
  }
};

const renewStored = async (stored: SessionTokens, username: string): Promise<SessionTokens> => {
  const hasSessionChanged = watchSession();
  const renewed = {...(await renew(stored.refreshToken)), username};
  // A late response must not undo a logout or somebody else's sign-in, in this window or another.
  const current = await deviceData.getTokens();
  if (current?.idToken === stored.idToken && !hasSessionChanged()) deviceData.renewTokens(renewed);
  return renewed;
};

/** The renewals that are under way, by the old token. The first requests of a start all wait for the same one. */
const renewals = new Map<string, Promise<SessionTokens>>();

/** Renews the session when it is due. Fails when the identity service does. */
const refresh = async (stored: SessionTokens): Promise<SessionTokens> => {
  const {username, isDue} = getUserSession(stored);
  if (!isDue) return stored;

  const {idToken} = stored;
  const renewal = renewals.get(idToken) ?? renewStored(stored, username).finally(() => renewals.delete(idToken));
  renewals.set(idToken, renewal);
  return renewal;
};

/** The signed-in member's session, refreshed if necessary. */
export const getSession = async (): Promise<SessionTokens | null> => {
  const stored = await deviceData.getTokens();
  return stored && refresh(stored);
};

/** Whether these tokens belong to the member whose session is stored. */
export const isSameMember = (stored: SessionTokens | null, {idToken}: IdentityTokens): boolean => {
  try {
    const {sub} = readClaims(idToken);
    return Boolean(stored && sub && sub === readClaims(stored.idToken).sub);
  } catch {
    return false;
  }
};

/** Whether the stored token is this one, or has replaced it: another browser window may have refreshed the session. */
const isSameSession = (token: string, {idToken}: SessionTokens): boolean => {
  if (token === idToken) return true;
  const [sent, stored] = [readClaims(token), readClaims(idToken)];
  // A sign-in in progress sends a newer token, which isn't stored yet.
  return sent.sub === stored.sub && (sent.iat ?? 0) < (stored.iat ?? 0);
};

/** Refreshes the session before a request to the back end. Whatever fails, the request is sent as it is. */
export const checkSession = async (request: ApiRequest): Promise<void> => {
  const stored = await deviceData.getTokens();
  const token = request.headers[headers.AUTHORIZATION]?.replace('Bearer ', '');
  try {
    if (!stored || !token || !isSameSession(token, stored)) return;
    const {idToken} = await refresh(stored);
    request.headers[headers.AUTHORIZATION] = `Bearer ${idToken}`;
  } catch {
    // A guest's token has no claims, and a refresh can fail: the back end decides whether it accepts the token.
  }
};
