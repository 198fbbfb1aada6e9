import {watchSession} from './sessionChanges';

const MAX_AGE_MS = 10_000;

/**
 * A request that can be sent before the code that needs it runs, with `prefetch`. The next call for the same query takes
 * that response, unless it is old or belongs to another session. One that a slow back end still owes isn't old, but a failure
 * that took long is.
 */
export const prefetchable = <Response extends {ok: boolean}, Query = void>(
  send: (query: Query) => Promise<Response>,
) => {
  let early: {key?: string; isUsable: () => boolean; response: Promise<Response>} | undefined;

  const request = (query: Query) => {
    const taken = early;
    early = undefined;
    return taken && taken.key === JSON.stringify(query) && taken.isUsable() ? taken.response : send(query);
  };

  const prefetch = (query: Query) => {
    const sentAt = Date.now();
    let usableUntil = Infinity;
    const hasSessionChanged = watchSession();
    const isUsable = () => Date.now() < usableUntil && !hasSessionChanged();
    const response = send(query);
    void response.then(({ok}) => (usableUntil = (ok ? Date.now() : sentAt) + MAX_AGE_MS));
    early = {key: JSON.stringify(query), isUsable, response};
  };

  return Object.assign(request, {prefetch});
};
