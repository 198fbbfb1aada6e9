import type {Middleware} from 'redux';

import {bugsnagClient} from '@/platform/monitoring';

import {getProblem, watchSession} from './sessionChanges';
import type {ApiResponse, Dispatch, FetchingAction, RootState, SuccessResponse, Thunk} from './types';

export const STALE_RESPONSE = {ok: false, problem: 'STALE_RESPONSE'} as const;

/** Whether the response was dropped as too late. Its caller should stop without telling the customer. */
export const isStaleResponse = ({problem}: Pick<ApiResponse, 'problem'>): boolean => problem === STALE_RESPONSE.problem;

const isFetching = (action: unknown): action is FetchingAction<unknown, unknown> =>
  typeof action === 'object' && action !== null && 'service' in action;

interface Outcome<Data> {
  response: ApiResponse<Data>;
  succeeded: boolean;
  /** What the slice stores of a successful response. */
  selected?: unknown;
}

/** A response that can't be read is a failure too, or the customer would wait for ever. */
const send = async <Payload, Data>(
  {service, payload, successSelector = ({data}) => data, injections = {}}: FetchingAction<Payload, Data>,
  getState: () => RootState,
  isStale: (payload: Payload) => boolean,
): Promise<Outcome<Data>> => {
  let response: ApiResponse<Data> = {ok: false, problem: null};
  try {
    const value = typeof payload === 'function' ? (payload as (state: RootState) => Payload)(getState()) : payload;
    response = await service(value as Payload);
    if (isStale(value as Payload)) return {response: STALE_RESPONSE, succeeded: false};

    const succeeded = injections.withFlowDetermination?.(response) ?? response.ok;
    if (!succeeded) return {response, succeeded};
    return {response, succeeded, selected: successSelector(response as SuccessResponse<Data>, getState())};
  } catch (error) {
    bugsnagClient.notify(error);
    return {response: {...response, ok: false, problem: 'UNKNOWN_ERROR'}, succeeded: false};
  }
};

/** Requests are numbered in the order in which they start. */
interface History {
  count: number;
  /** By action type and by loading flag. */
  lastStarted: Map<string, number>;
  /** By loading flag. */
  lastSucceeded: Map<string, number>;
}

const request =
  <Payload, Data>(action: FetchingAction<Payload, Data>, history: History): Thunk<Promise<ApiResponse<Data>>> =>
  async (dispatch, getState) => {
    const {type, target, failureSelector = getProblem, injections = {}} = action;
    const {withPreFetch = () => dispatch({type, target}), withPostSuccess, withPostFailure} = injections;
    const {lastStarted, lastSucceeded} = history;
    const id = ++history.count;
    const flag = `${type.split('/')[0]}.${target}`;
    const hasSessionChanged = watchSession();
    const stateAtStart = getState();
    const series = typeof action.latest === 'string' ? `${type}.${action.latest}` : type;
    lastStarted.set(series, id).set(flag, id);
    withPreFetch(dispatch);

    const isStale = (payload: Payload) =>
      Boolean(
        (action.latest && lastStarted.get(series) !== id) ||
        (action.inOrder && (lastSucceeded.get(flag) ?? 0) > id) ||
        (action.perCustomer && hasSessionChanged()) ||
        action.isStale?.(getState(), payload, stateAtStart),
      );
    /** The usual end of a request. An action can replace it, and what follows runs only if it returns true. */
    const complete = (result: 'SUCCESS' | 'FAILURE', payload: unknown) => {
      if (target) dispatch({type: `${type}_${result}`, target, payload});
      return true;
    };

    const {response, succeeded, selected} = await send(action, getState, isStale);
    if (isStaleResponse(response)) {
      // The flag and the error belong to the newer request, if there is one.
      if (lastStarted.get(flag) === id) complete('FAILURE', null);
    } else if (succeeded) {
      lastSucceeded.set(flag, id);
      const success = response as SuccessResponse<Data>;
      const {withSuccess = () => complete('SUCCESS', selected)} = injections;
      if (withSuccess(dispatch, success, getState()) === true) withPostSuccess?.(dispatch, success, getState());
    } else {
      const {withFailure = () => complete('FAILURE', failureSelector(response, getState()))} = injections;
      if (withFailure(dispatch, response, getState()) === true) withPostFailure?.(dispatch, response, getState());
    }
    return response;
  };

/** Turns a fetching action into a function action, which starts again at the head of the chain. */
export const fetchingMiddleware: Middleware<unknown, RootState, Dispatch> = ({dispatch}) => {
  const history: History = {count: 0, lastStarted: new Map(), lastSucceeded: new Map()};
  return next => action => (isFetching(action) ? dispatch(request(action, history)) : next(action));
};
