/*
 * Issues signed tokens for a pool and checks the ones that come back. `createTokens` closes over a
 * random key and a map of grants keyed by refresh token, so tokens from one call don't verify
 * against another. `open` records a grant, `refresh` and `readAccess` need it to be there still,
 * and revoking deletes it. ID tokens are judged by signature and expiry alone, so they outlive a
 * revoked grant.
 */
import {createHmac, randomBytes, randomUUID} from 'node:crypto';

import {PoolFailure} from './failure';
import type {PoolOptions, PoolUser, Tokens} from './types';

export const TOKEN_LIFE = 3600;
const REFRESH_TOKEN_LIFE = 30 * 24 * 3600;
const SCOPE = 'aws.cognito.signin.user.admin';

type Claims = Record<string, unknown> & {exp: number; token_use: 'id' | 'access'};

/** One sign-in: it lives until its refresh token is revoked or thirty days old. */
interface Grant {
  id: string;
  username: string;
  since: number;
}

const encode = (record: object) => Buffer.from(JSON.stringify(record)).toString('base64url');

export const createTokens = ({clientId, issuer, now, tokenAge}: PoolOptions) => {
  const key = randomBytes(32);
  const grants = new Map<string, Grant>();

  const seconds = () => Math.floor(now() / 1000);
  const seal = (text: string) => createHmac('sha256', key).update(text).digest('base64url');

  const sign = (claims: Claims) => {
    const text = `${encode({alg: 'HS256', typ: 'JWT'})}.${encode(claims)}`;
    return `${text}.${seal(text)}`;
  };

  // Gives undefined unless there are exactly three parts and the seal over the first two matches.
  // The body is parsed only after that check, so malformed JSON from outside never reaches
  // `JSON.parse`. Expiry is left to the callers.
  const read = (token: string): Claims | undefined => {
    const [head, body, signature, ...rest] = token.split('.');
    if (!head || !body || rest.length || signature !== seal(`${head}.${body}`)) return undefined;
    return JSON.parse(Buffer.from(body, 'base64url').toString());
  };

  // `auth_time` stays at the sign-in while `iat` and `exp` move with each refresh. `origin_jti`
  // carries the grant's id, by which `readAccess` finds out whether the sign-in still stands.
  const issue = (user: PoolUser, {id, since}: Grant, issuedAt: number, origin: string) => {
    const common = {
      sub: user.username,
      iss: issuer(origin),
      auth_time: since,
      iat: issuedAt,
      exp: issuedAt + TOKEN_LIFE,
      origin_jti: id,
    };
    return {
      idToken: sign({
        ...common,
        token_use: 'id',
        aud: clientId,
        'cognito:username': user.username,
        email: user.email,
        email_verified: true,
        name: user.name,
        phone_number: user.phone,
        identities: user.provider && [{providerName: user.provider}],
      }),
      accessToken: sign({
        ...common,
        token_use: 'access',
        client_id: clientId,
        scope: SCOPE,
        jti: randomUUID(),
        username: user.username,
      }),
    };
  };

  /** The tokens of a new sign-in, backdated if a test asks for it. */
  const open = (user: PoolUser, origin: string): Tokens => {
    // With a `tokenAge` of 4000, the tokens expired 400 seconds ago (3600 - 4000). The grant is
    // backdated too, but has thirty days, so it can still be refreshed.
    const issuedAt = seconds() - tokenAge();
    const refreshToken = randomBytes(48).toString('base64url');
    const grant = {id: randomUUID(), username: user.username, since: issuedAt};
    grants.set(refreshToken, grant);
    return {...issue(user, grant, issuedAt, origin), refreshToken};
  };

  /** Refreshed tokens are always fresh: otherwise a test's backdated session could never recover. */
  const refresh = (refreshToken: string, origin: string, find: (username: string) => PoolUser | undefined) => {
    const grant = grants.get(refreshToken);
    // A user who has been removed since the sign-in gets the same answer as an unknown refresh
    // token.
    const user = grant && find(grant.username);
    if (!user) throw new PoolFailure('NotAuthorizedException', 'Refresh Token has been revoked');
    // Counted from the sign-in: refreshing doesn't extend the thirty days.
    if (grant.since + REFRESH_TOKEN_LIFE <= seconds())
      throw new PoolFailure('NotAuthorizedException', 'Refresh Token has expired');
    return issue(user, grant, seconds(), origin);
  };

  /** The user that an access token belongs to. */
  const readAccess = (token: string): string => {
    const claims = read(token);
    if (claims?.token_use !== 'access') throw new PoolFailure('NotAuthorizedException', 'Invalid Access Token');
    if (claims.exp <= seconds()) throw new PoolFailure('NotAuthorizedException', 'Access Token has expired');
    // The map is keyed by refresh token, which an access token doesn't carry, so the grants are
    // searched by id.
    if (![...grants.values()].some(({id}) => id === claims.origin_jti))
      throw new PoolFailure('NotAuthorizedException', 'Access Token has been revoked');
    return String(claims.username);
  };

  const revokeAll = (username: string) => {
    // A Map allows entries to be deleted while it is iterated.
    for (const [token, grant] of grants) if (grant.username === username) grants.delete(token);
  };

  return {
    open,
    refresh,
    readAccess,
    revokeAll,
    /** The claims of an ID token issued by this pool; undefined for any other token. */
    readId: (token: string) => {
      const claims = read(token);
      return claims?.token_use === 'id'
        ? {
            username: String(claims['cognito:username']),
            email: String(claims.email),
            isExpired: claims.exp <= seconds(),
          }
        : undefined;
    },
    revoke: (refreshToken: string) => grants.delete(refreshToken),
    clear: () => grants.clear(),
  };
};

export type TokenDesk = ReturnType<typeof createTokens>;
