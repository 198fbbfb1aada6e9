import {watchSession} from './sessionChanges';

const MAX_AGE_MS = 10_000;

/**
 * A request that can be sent before the code that needs it runs, with `prefetch`. The next call for the same query takes
 * that response, unless it is old or belongs to another session.
 */
export const prefetchable = <Response, Query = void>(send: (query: Query) => Promise<Response>) => {
  let early: {key?: string; isUsable: () => boolean; response: Promise<Response>} | undefined;

  const request = (query: Query) => {
    const taken = early;
    early = undefined;
    return taken && taken.key === JSON.stringify(query) && taken.isUsable() ? taken.response : send(query);
  };

  const prefetch = (query: Query) => {
    const sentAt = Date.now();
    const hasSessionChanged = watchSession();
    const isUsable = () => Date.now() - sentAt < MAX_AGE_MS && !hasSessionChanged();
    early = {key: JSON.stringify(query), isUsable, response: send(query)};
  };

  return Object.assign(request, {prefetch});
};
