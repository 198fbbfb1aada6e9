import {sha256} from '@noble/hashes/sha2.js';
import {utf8ToBytes} from '@noble/hashes/utils.js';

import {getQueryParams} from '@/utils/urls';

import {randomBytes} from '../random';

import {toBase64Url} from './encoding';
import {IdentityError} from './error';
import {type Fetch, post} from './request';
import type {HostedSignIn, IdentityProvider, IdentityTokens} from './types';

const SCOPES = ['phone', 'email', 'openid', 'profile', 'aws.cognito.signin.user.admin'];
const SECRET_BYTES = 32;

const toQuery = (values: Record<string, string>) =>
  Object.entries(values)
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&');

const createSecret = () => toBase64Url(randomBytes(SECRET_BYTES));

/** What the hosted page is told in place of the verifier (PKCE). */
const toCodeChallenge = (verifier: string) => toBase64Url(sha256(utf8ToBytes(verifier)));

/** The pool's own sign-in page, on which the customer signs in through a provider. */
export const createHostedPages = ({url, clientId, send}: {url: string; clientId: string; send: Fetch}) => ({
  startHostedSignIn: async (provider: IdentityProvider, redirectUri: string): Promise<HostedSignIn> => {
    const state = createSecret();
    const verifier = createSecret();
    const query = toQuery({
      client_id: clientId,
      response_type: 'code',
      redirect_uri: redirectUri,
      identity_provider: provider,
      scope: SCOPES.join(' '),
      state,
      code_challenge: toCodeChallenge(verifier),
      code_challenge_method: 'S256',
    });
    return {url: `${url}/oauth2/authorize?${query}`, redirectUri, state, verifier};
  },

  /** Exchanges the code in the page's redirect URL for tokens. */
  finishHostedSignIn: async (
    {redirectUri, state, verifier}: Omit<HostedSignIn, 'url'>,
    callbackUrl: string,
  ): Promise<IdentityTokens> => {
    const params = getQueryParams(callbackUrl.split('#')[0] ?? '');
    // Anybody can send a link with their own code, which would sign the customer in to a stranger's account.
    if (params.state !== state) throw new IdentityError('InvalidState', 'The response belongs to another sign-in.');
    if (typeof params.code !== 'string')
      throw new IdentityError(
        String(params.error ?? 'UnknownError'),
        String(params.error_description ?? 'The page gave no code.'),
      );

    const form = toQuery({
      grant_type: 'authorization_code',
      client_id: clientId,
      redirect_uri: redirectUri,
      code: params.code,
      code_verifier: verifier,
    });
    const {ok, body} = await post(send, `${url}/oauth2/token`, 'application/x-www-form-urlencoded', form);
    if (!ok) throw new IdentityError(String(body.error ?? 'UnknownError'), 'The code was not exchanged.');
    return {
      idToken: String(body.id_token),
      accessToken: String(body.access_token),
      refreshToken: String(body.refresh_token),
    };
  },
});
