import {setTimeout as wait} from 'node:timers/promises';

import type {FastifyInstance, FastifyReply, FastifyRequest} from 'fastify';

import {isCountryCode, type CountryCode} from './countries';
import type {Country, ForcedAnswer, ReceivedCall} from './country';
import {ApiError, placeError, sampleError} from './errors';

declare module 'fastify' {
  interface FastifyRequest {
    call: Call | null;
  }
}

/** A request to one of a country's services, with what the tests planned for it. */
interface Call {
  country: Country;
  record: ReceivedCall;
  startedAt: number;
  forced?: ForcedAnswer;
}

/** Some screens rely on a request that is still running. */
const LEAST_LATENCY_MS = 80;

const SECOND_VERSION = /create_oneclick|webpay|sizes_and_crusts/;

const readAddress = (url: string) => {
  const [, code, service = '', ...rest] = url.split('?')[0]!.split('/');
  return {code, service, path: `/${rest.join('/')}`};
};

const checkVersion = (path: string) => {
  const expected = SECOND_VERSION.test(path) ? '/v2/' : '/v1/';
  if (!path.startsWith(expected)) throw new ApiError(1002);
};

const isMatching = (forced: ForcedAnswer, {service, method, path}: ReceivedCall) => {
  if (forced.service !== service || (forced.method && forced.method.toUpperCase() !== method)) return false;
  if (!forced.path) return true;
  const wanted = forced.path.split('/');
  const actual = path.split('/');
  return wanted.length === actual.length && wanted.every((part, index) => part === '*' || part === actual[index]);
};

/** The first plan that fits and isn't waiting for its turn. */
const takeForced = ({forced}: Country, record: ReceivedCall) => {
  for (const answer of forced.filter(entry => isMatching(entry, record))) {
    if (answer.skip > 0) {
      answer.skip -= 1;
      continue;
    }
    if (answer.times === 1) forced.splice(forced.indexOf(answer), 1);
    else if (answer.times > 1) answer.times -= 1;
    return answer;
  }
  return undefined;
};

const hasAnswer = ({status, error, body, headers}: ForcedAnswer) =>
  status !== undefined || error !== undefined || body !== undefined || headers !== undefined;

const forcedAnswer = ({forced, country, record}: Call) => {
  const {status, error, body = {}, headers = {}} = forced!;
  if (error === undefined) return {status: status ?? 200, body, headers};
  const refusal = sampleError(error, country.values);
  return {status: status ?? refusal.status, body: placeError(record.method, record.path, refusal.body), headers};
};

/**
 * Ends the connection without an answer. The stray byte keeps browsers from quietly repeating the call, as they do
 * when a connection that was open already closes in silence.
 */
const drop = ({raw: {socket}}: FastifyReply) => {
  socket?.end('-', () => socket.destroy());
  // There is nobody left to answer, so the reply stays where it is.
  return new Promise<never>(() => {});
};

const KEPT_HEADERS = /^(access-control-|cache-control$)/;

/** Versions, forced answers, latency and the list of received calls, for every service but the control interface. */
export const watchCalls = (app: FastifyInstance, countries: Record<CountryCode, Country>) => {
  app.decorateRequest('call', null);

  app.addHook('onRequest', async (request: FastifyRequest) => {
    const {code, service, path} = readAddress(request.url);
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
    request.call = {country, record, startedAt: performance.now()};
    if (service === 'api') checkVersion(path);
  });

  app.addHook('preHandler', async (request, reply) => {
    const {call} = request;
    if (!call) return;
    call.record.body = Buffer.isBuffer(request.body) ? {bytes: request.body.length} : request.body;
    call.forced = takeForced(call.country, call.record);

    const {forced} = call;
    if (!forced || forced.run || !(forced.drop || hasAnswer(forced))) return;
    // What the answer says is filled in when it is sent, as for calls that take effect first.
    return reply.send();
  });

  app.addHook('onSend', async (request, reply, payload) => {
    const {call} = request;
    if (!call) return payload;
    const {forced, record, startedAt} = call;

    const latency = Math.max(LEAST_LATENCY_MS, forced?.delay_ms ?? 0);
    await wait(Math.max(0, startedAt + latency - performance.now()), undefined, {ref: false});

    if (forced?.drop) {
      record.status = 0;
      return drop(reply);
    }
    if (forced && hasAnswer(forced)) {
      const answer = forcedAnswer(call);
      for (const name of Object.keys(reply.getHeaders())) if (!KEPT_HEADERS.test(name)) reply.removeHeader(name);
      reply.code(answer.status).headers(answer.headers);
      record.status = answer.status;
      if (answer.status === 204) return null;
      if (!reply.hasHeader('content-type')) reply.type('application/json; charset=utf-8');
      return typeof answer.body === 'string' ? answer.body : JSON.stringify(answer.body);
    }
    record.status = reply.statusCode;
    return payload;
  });
};
