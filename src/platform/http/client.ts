import {LATE, within} from '@/utils/within';

import {isOffline} from './connection';
import {isSessionRefused} from './problem';
import type {ApiRequest, ApiResponse, Problem, Query} from './types';
import {buildUrl, toQueryString} from './url';

/** Runs before a request is sent and may change it. */
export type Transform = (request: ApiRequest) => void | Promise<void>;
/** Sees every response before the caller does. */
export type Monitor = (response: ApiResponse) => void;
/** Returns what the caller gets from a server that is unavailable. `repeat` sends the request again, if that is safe. */
export type RefusalHandler = (refused: ApiResponse, repeat?: () => Promise<ApiResponse>) => Promise<ApiResponse>;

interface ClientOptions {
  baseUrl: string;
  /** Timeout for the whole response, in milliseconds. */
  timeout: number;
  /** Sent with every request. */
  headers?: Record<string, string>;
}

interface RequestOptions {
  /** Whether it may be sent again, as a GET always may. */
  isRepeatable?: boolean;
  /** Added to the default headers; null leaves one of those out. */
  headers?: Record<string, string | null>;
}

const failure = (problem: Problem): ApiResponse => ({ok: false, problem});

const parseJson = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

const TOO_MANY_REQUESTS = 429;
export const UNAVAILABLE = 503;

const problemOf = (status: number, readable: boolean): Problem | null => {
  if (status >= 500) return 'SERVER_ERROR';
  // A limit, or a page in place of JSON, comes from something in between, such as a firewall. Only the back end refuses a
  // session, so that always counts.
  if (status === TOO_MANY_REQUESTS || (!readable && !isSessionRefused({status}))) return 'UNKNOWN_ERROR';
  if (status >= 200 && status < 300) return null;
  return status >= 400 ? 'CLIENT_ERROR' : 'UNKNOWN_ERROR';
};

const readResponse = async (response: Response): Promise<ApiResponse> => {
  const text = await response.text();
  const data = text.trim() ? parseJson(text) : null;
  const problem = problemOf(response.status, data !== undefined);
  const headers: Record<string, string> = {};
  response.headers.forEach((value, name) => {
    headers[name] = value;
  });
  const received = {status: response.status, data: data ?? null, headers};
  return problem ? {ok: false, problem, ...received} : {ok: true, problem: null, ...received};
};

// An e-mail address may contain characters that are invalid in a header, which would make the request throw.
const headerText = (value: string) => value.replace(/[^\x20-\x7E]+/g, encodeURIComponent);

const compose = ({method, path, query, body, headers}: ApiRequest, baseUrl: string) => {
  const hasBody = body !== undefined && body !== null;
  const isJson = hasBody && !(body instanceof Uint8Array);
  const sent = {Accept: 'application/json', ...(isJson && {'Content-Type': 'application/json'}), ...headers};
  return {
    url: buildUrl(baseUrl, path, toQueryString(query)),
    options: {
      method,
      headers: Object.fromEntries(Object.entries(sent).map(([name, value]) => [name, headerText(value)])),
      body: isJson ? JSON.stringify(body) : ((body ?? undefined) as BodyInit | undefined),
    },
  };
};

/** A client for one server. Its requests always resolve with a response and never reject. */
export const createClient = ({baseUrl, timeout, headers = {}}: ClientOptions) => {
  const defaultHeaders = {...headers};
  const transforms: Transform[] = [];
  const monitors: Monitor[] = [];
  // A busy server refuses a request now and then.
  let handleRefusal: RefusalHandler = async (refused, repeat) => repeat?.() ?? refused;

  const exchange = async (request: ApiRequest): Promise<ApiResponse> => {
    let composed;
    try {
      const prepared = await within(timeout, async () => {
        for (const transform of transforms) await transform(request);
      });
      // Don't send a request that has already timed out: the caller has been told that it failed.
      if (prepared === LATE) return failure('TIMEOUT_ERROR');
      composed = compose(request, baseUrl);
    } catch {
      return failure('UNKNOWN_ERROR');
    }

    const {url, options} = composed;
    try {
      const response = await within(timeout, async signal => readResponse(await fetch(url, {...options, signal})));
      return response === LATE ? failure('TIMEOUT_ERROR') : response;
    } catch (error) {
      if (error instanceof Error && error.name === 'AbortError') return failure('CANCEL_ERROR');
      return failure((await isOffline()) ? 'NETWORK_ERROR' : 'CONNECTION_ERROR');
    }
  };

  const send = async <Data>(
    request: Omit<ApiRequest, 'headers'>,
    options: RequestOptions = {},
  ): Promise<ApiResponse<Data>> => {
    const sent = Object.entries({...defaultHeaders, ...options.headers}).filter(
      (header): header is [string, string] => header[1] !== null,
    );
    const {isRepeatable = request.method === 'GET'} = options;
    const attempt = () => exchange({...request, headers: Object.fromEntries(sent)});
    let response = await attempt();
    if (response.status === UNAVAILABLE) response = await handleRefusal(response, isRepeatable ? attempt : undefined);
    for (const monitor of monitors) {
      try {
        monitor(response);
      } catch (error) {
        console.error(error);
      }
    }
    return response as ApiResponse<Data>;
  };

  return {
    get: <Data = unknown>(path: string, query?: Query, options?: RequestOptions) =>
      send<Data>({method: 'GET', path, query}, options),
    delete: <Data = unknown>(path: string, query?: Query, options?: RequestOptions) =>
      send<Data>({method: 'DELETE', path, query}, options),
    post: <Data = unknown>(path: string, body?: unknown, options?: RequestOptions) =>
      send<Data>({method: 'POST', path, body}, options),
    put: <Data = unknown>(path: string, body?: unknown, options?: RequestOptions) =>
      send<Data>({method: 'PUT', path, body}, options),
    patch: <Data = unknown>(path: string, body?: unknown, options?: RequestOptions) =>
      send<Data>({method: 'PATCH', path, body}, options),
    /** Changes a default header for the requests sent from now on. */
    setHeader: (name: string, value: string) => {
      defaultHeaders[name] = value;
    },
    hasHeader: (name: string) => name in defaultHeaders,
    removeHeader: (name: string) => {
      delete defaultHeaders[name];
    },
    /** Transforms run in the order in which they were added, each after the one before has ended. */
    addTransform: (transform: Transform) => {
      transforms.push(transform);
    },
    addMonitor: (monitor: Monitor) => {
      monitors.push(monitor);
    },
    onRefusal: (handler: RefusalHandler) => {
      handleRefusal = handler;
    },
  };
};
