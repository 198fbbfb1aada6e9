import type {FastifyPluginAsync, FastifyRequest} from 'fastify';

import {sendPage} from '../html';
import {originOf} from '../origins';

import {PoolFailure} from './failure';
import {isProvider, renderHostedPage} from './hostedPage';
import {TOKEN_LIFE} from './tokens';
import type {Pool} from './types';

const JSON_TYPE = 'application/x-amz-json-1.1';
const FORM_TYPE = 'application/x-www-form-urlencoded';
const APP_URL = 'crustline://social';

type Query = Record<string, string | undefined>;

const isReturnUrl = (url: string | undefined, request: FastifyRequest): url is string =>
  url === APP_URL || url === `${originOf(request)}/social`;

const withQuery = (url: string, query: Query) => {
  const present = Object.entries(query).filter((entry): entry is [string, string] => entry[1] !== undefined);
  return `${url}?${new URLSearchParams(present)}`;
};

export const identityRoutes =
  (pool: Pool): FastifyPluginAsync =>
  async app => {
    const {hosted} = pool;

    // The parent server may have registered its own parsers for these content types.
    app.removeContentTypeParser([JSON_TYPE, FORM_TYPE]);
    app.addContentTypeParser(JSON_TYPE, {parseAs: 'string'}, async (_: FastifyRequest, body: string) => {
      try {
        return JSON.parse(body);
      } catch {
        return undefined;
      }
    });
    app.addContentTypeParser(FORM_TYPE, {parseAs: 'string'}, async (_: FastifyRequest, body: string) =>
      Object.fromEntries(new URLSearchParams(body)),
    );

    app.post('/', async (request, reply) => {
      const operation = String(request.headers['x-amz-target']).split('.').pop() ?? '';
      reply.type(JSON_TYPE);
      try {
        return JSON.stringify(pool.run(operation, request.body, originOf(request)));
      } catch (failure) {
        if (!(failure instanceof PoolFailure)) throw failure;
        const {type, message} = failure;
        return reply
          .code(400)
          .header('x-amzn-errortype', type)
          .send(JSON.stringify({__type: type, message}));
      }
    });

    app.get<{Querystring: Query}>('/oauth2/authorize', async (request, reply) => {
      const {query} = request;
      const {identity_provider: provider, redirect_uri: redirectUri, state, code_challenge: challenge, choice} = query;
      const isKnown = query.client_id === hosted.clientId && query.response_type === 'code';
      if (!isKnown || !isProvider(provider) || !isReturnUrl(redirectUri, request))
        return reply.code(400).type('text/plain').send('invalid_request');

      const socialUser = hosted.socialUser();
      if (choice === 'refuse') {
        const refusal = {error: 'access_denied', error_description: 'User denied access', state};
        return reply.redirect(withQuery(redirectUri, refusal));
      }
      const user = choice === 'new' ? hosted.addSocialUser(provider) : choice === 'social' ? socialUser : undefined;
      if (user) {
        const code = hosted.grantCode({username: user.username, redirectUri, challenge});
        return reply.redirect(withQuery(redirectUri, {code, state}));
      }

      const choices = [
        ...(socialUser ? [{id: 'social', text: socialUser.email}] : []),
        {id: 'new', text: 'Cuenta nueva'},
        {id: 'refuse', text: 'Rechazar'},
      ];
      const links = choices.map(({id, text}) => ({id, text, url: withQuery('authorize', {...query, choice: id})}));
      return sendPage(reply, renderHostedPage(provider, links));
    });

    app.post<{Body: Query | undefined}>('/oauth2/token', async (request, reply) => {
      const {grant_type: type, client_id: clientId, code, redirect_uri: redirectUri, ...rest} = request.body ?? {};
      const tokens =
        type === 'authorization_code' && clientId === hosted.clientId && code && redirectUri
          ? hosted.exchangeCode({code, redirectUri, verifier: rest.code_verifier}, originOf(request))
          : undefined;
      if (!tokens) return reply.code(400).send({error: 'invalid_grant'});
      return {
        id_token: tokens.idToken,
        access_token: tokens.accessToken,
        refresh_token: tokens.refreshToken,
        expires_in: TOKEN_LIFE,
        token_type: 'Bearer',
      };
    });

    app.get<{Querystring: Query}>('/logout', async (request, reply) => {
      const {logout_uri: url, client_id: clientId} = request.query;
      if (clientId !== hosted.clientId || !isReturnUrl(url, request))
        return reply.code(400).type('text/plain').send('invalid_request');
      return reply.redirect(url);
    });
  };
