import type {ForcedResponse} from '../sandbox/country';

import type {Control} from './control';

/** What happens to a request: the sandbox's response to it, and how long that then takes by the test's clock. */
export interface Fault extends Partial<ForcedResponse> {
  lateMs?: number;
}

const API_PATH = /\/api\/v\d([^?]*)/;
const never = () => new Promise<never>(() => {});

/**
 * Stands between the app and its timers and requests, so that a test can disturb the requests and kill the app. Create
 * it after the clock, and remove it first.
 */
export const createAppProcess = (control: Control, getFault: (method: string, path: string) => Fault | undefined) => {
  const {setTimeout, fetch} = globalThis;
  const running = new Set<Promise<unknown>>();
  let generation = 0;

  const exchange = async (url: string, options: RequestInit | undefined, forced?: Partial<ForcedResponse>) => {
    if (forced) await control.force(forced);
    const response = await fetch(url, options);
    const body = await response.text();
    // Reading a stream takes a turn of the event loop, in which the app could be killed.
    return Object.assign(response, {text: async () => body, json: async () => JSON.parse(body)});
  };

  const appFetch = async (url: string, options?: RequestInit) => {
    const path = API_PATH.exec(url)?.[1];
    if (/\/(control|gateway)\//.test(url)) return fetch(url, options);
    const started = generation;
    const method = options?.method ?? 'GET';
    const {lateMs, ...forced} = (path && getFault(method, path)) || {};

    const response = exchange(url, options, Object.keys(forced).length ? {...forced, method, path} : undefined);
    const ended = response.catch(() => {});
    running.add(ended);
    await ended;
    running.delete(ended);
    if (lateMs) await new Promise(resolve => setTimeout(resolve, lateMs));
    return started === generation ? response : never();
  };

  const appSetTimeout = (callback: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) => {
    const started = generation;
    return setTimeout(() => started === generation && callback(...args), delay);
  };

  Object.assign(globalThis, {fetch: appFetch, setTimeout: appSetTimeout});

  return {
    /** Resolves once the app can do nothing more until time passes. */
    idle: async () => {
      do {
        await Promise.all(running);
        await new Promise(setImmediate);
      } while (running.size > 0);
    },
    /** No timer of the app fires any more, and it gets no response. What it has sent still reaches the sandbox. */
    kill: async () => {
      await new Promise(setImmediate);
      generation += 1;
    },
    remove: () => void Object.assign(globalThis, {fetch, setTimeout}),
  };
};
