import type {Middleware} from 'redux';

import {bugsnagClient} from '@/platform/monitoring';

import type {ApiResponse, Dispatch, FetchingAction, RootState, Thunk} from './types';

/** Carries the type of the service's answer to the selectors and steps beside it. */
export const fetching = <Payload, Data>(action: FetchingAction<Payload, Data>): FetchingAction<Payload, Data> => action;

const isFetching = (action: unknown): action is FetchingAction<unknown, unknown> =>
  typeof action === 'object' && action !== null && 'service' in action;

interface Outcome<Data> {
  response: ApiResponse<Data>;
  succeeded: boolean;
  /** What the slice keeps of a good answer. */
  selected?: unknown;
}

/** An answer that can't be made sense of is a failure, too: otherwise the customer would wait for ever. */
const send = async <Payload, Data>(
  {service, payload, successSelector = ({data}) => data, injections = {}}: FetchingAction<Payload, Data>,
  getState: () => RootState,
): Promise<Outcome<Data>> => {
  let response: ApiResponse<Data> = {ok: false, problem: null};
  try {
    const value = typeof payload === 'function' ? (payload as (state: RootState) => Payload)(getState()) : payload;
    response = await service(value as Payload);
    const succeeded = injections.withFlowDetermination?.(response) ?? response.ok;
    return succeeded ? {response, succeeded, selected: successSelector(response, getState())} : {response, succeeded};
  } catch (error) {
    bugsnagClient.notify(error);
    return {response: {...response, ok: false, problem: 'UNKNOWN_ERROR'}, succeeded: false};
  }
};

const request =
  <Payload, Data>(action: FetchingAction<Payload, Data>): Thunk<Promise<ApiResponse<Data>>> =>
  async (dispatch, getState) => {
    const {type, target, failureSelector = ({problem}) => problem, injections: steps = {}} = action;

    if (steps.withPreFetch) steps.withPreFetch(dispatch);
    else dispatch({type, target});

    const {response, succeeded, selected} = await send(action, getState);
    // Nobody waits for it any more: only the loading ends.
    if (response.problem === 'SESSION_ENDED') {
      if (target) dispatch({type: `${type}_FAILURE`, target, payload: null});
      return response;
    }
    const [replacement, next] = succeeded
      ? [steps.withSuccess, steps.withPostSuccess]
      : [steps.withFailure, steps.withPostFailure];

    let goOn = true;
    if (replacement) goOn = replacement(dispatch, response, getState()) === true;
    else if (target && succeeded) dispatch({type: `${type}_SUCCESS`, target, payload: selected});
    else if (target) dispatch({type: `${type}_FAILURE`, target, payload: failureSelector(response, getState())});

    if (goOn) next?.(dispatch, response, getState());
    return response;
  };

/** Turns a fetching action into a function action, which starts again at the head of the chain. */
export const fetchingMiddleware: Middleware<unknown, RootState, Dispatch> =
  ({dispatch}) =>
  next =>
  action =>
    isFetching(action) ? dispatch(request(action)) : next(action);
