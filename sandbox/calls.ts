import {setTimeout as wait} from 'node:timers/promises';

import type {FastifyInstance, FastifyReply, FastifyRequest} from 'fastify';

import {isCountryCode, type CountryCode} from './countries';
import type {Country, ForcedResponse, ReceivedCall} from './country';
import {ApiError, placeError, sampleError} from './errors';

declare module 'fastify' {
  interface FastifyRequest {
    call: Call | null;
  }
}

/** A request to one of a country's services, with the response that a test forced for it, if any. */
interface Call {
  country: Country;
  record: ReceivedCall;
  startedAt: number;
  /** Resolves when a test ends the delay. */
  released: Promise<void>;
  forced?: ForcedResponse;
}

const V2_PATHS = /create_oneclick|webpay|sizes_and_crusts/;

const parseUrl = (url: string) => {
  const [, code, service = '', ...rest] = url.split('?')[0]!.split('/');
  return {code, service, path: `/${rest.join('/')}`};
};

const checkVersion = (path: string) => {
  const expected = V2_PATHS.test(path) ? '/v2/' : '/v1/';
  if (!path.startsWith(expected)) throw new ApiError(1002);
};

const isMatching = (forced: ForcedResponse, {service, method, path}: ReceivedCall) => {
  if (forced.service !== service || (forced.method && forced.method.toUpperCase() !== method)) return false;
  if (!forced.path) return true;
  const wanted = forced.path.split('/');
  const actual = path.split('/');
  return wanted.length === actual.length && wanted.every((part, index) => part === '*' || part === actual[index]);
};

/** The first matching forced response that has no calls left to skip. */
const takeForced = ({forced}: Country, record: ReceivedCall) => {
  for (const response of forced.filter(entry => isMatching(entry, record))) {
    if (response.skip > 0) {
      response.skip -= 1;
      continue;
    }
    if (response.times === 1) forced.splice(forced.indexOf(response), 1);
    else if (response.times > 1) response.times -= 1;
    return response;
  }
  return undefined;
};

const hasResponse = ({status, error, body, headers}: ForcedResponse) =>
  status !== undefined || error !== undefined || body !== undefined || headers !== undefined;

const toResponse = ({forced, country, record}: Call) => {
  const {status, error, body = {}, headers = {}} = forced!;
  if (error === undefined) return {status: status ?? 200, body, headers};
  const apiError = sampleError(error, country.values);
  return {status: status ?? apiError.status, body: placeError(record.method, record.path, apiError.body), headers};
};

/**
 * Ends the connection without a response. The stray byte keeps browsers from silently retrying the request, as they do
 * when a keep-alive connection closes without any data.
 */
const drop = ({raw: {socket}}: FastifyReply) => {
  socket?.end('-', () => socket.destroy());
  // The socket is gone, so the reply must never be sent.
  return new Promise<never>(() => {});
};

const KEPT_HEADERS = /^(access-control-|cache-control$)/;

/** Version check, forced responses, latency and the request log, for every service but the control interface. */
export const watchCalls = (app: FastifyInstance, countries: Record<CountryCode, Country>) => {
  app.decorateRequest('call', null);

  app.addHook('onRequest', async (request: FastifyRequest) => {
    const {code, service, path} = parseUrl(request.url);
    if (!isCountryCode(code) || service === 'control') return;

    const country = countries[code];
    const record: ReceivedCall = {
      at: new Date().toISOString(),
      service,
      method: request.method,
      path: service === 'api' ? path.replace(/^\/v\d+(?=\/)/, '') : path,
      query: request.query,
      headers: request.headers,
      body: undefined,
    };
    country.received.push(record);
    request.call = {country, record, startedAt: performance.now(), released: country.released};
    if (service === 'api') checkVersion(path);
  });

  app.addHook('preHandler', async (request, reply) => {
    const {call} = request;
    if (!call) return;
    call.record.body = Buffer.isBuffer(request.body) ? {bytes: request.body.length} : request.body;
    call.forced = takeForced(call.country, call.record);

    const {forced} = call;
    if (!forced || forced.run || !(forced.drop || hasResponse(forced))) return;
    // Skips the route handler; `onSend` fills in the forced response.
    return reply.send();
  });

  app.addHook('onSend', async (request, reply, payload) => {
    const {call} = request;
    if (!call) return payload;
    const {forced, record, startedAt, released} = call;

    const latency = Math.max(call.country.options.latency_ms, forced?.delay_ms ?? 0);
    const delay = wait(Math.max(0, startedAt + latency - performance.now()), undefined, {ref: false});
    await Promise.race([delay, released]);

    if (forced?.drop) {
      record.status = 0;
      return drop(reply);
    }
    if (forced && hasResponse(forced)) {
      const response = toResponse(call);
      for (const name of Object.keys(reply.getHeaders())) if (!KEPT_HEADERS.test(name)) reply.removeHeader(name);
      reply.code(response.status).headers(response.headers);
      record.status = response.status;
      if (response.status === 204) return null;
      if (!reply.hasHeader('content-type')) reply.type('application/json; charset=utf-8');
      return typeof response.body === 'string' ? response.body : JSON.stringify(response.body);
    }
    record.status = reply.statusCode;
    return payload;
  });
};
