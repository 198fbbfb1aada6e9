import type {Middleware} from 'redux';

import type {ApiResponse, Dispatch, FetchingAction, RootState, Thunk} from './types';

/** Carries the type of the service's answer to the selectors and steps beside it. */
export const fetching = <Payload, Data>(action: FetchingAction<Payload, Data>): FetchingAction<Payload, Data> => action;

const isFetching = (action: unknown): action is FetchingAction<unknown, unknown> =>
  typeof action === 'object' && action !== null && 'service' in action;

const request =
  <Payload, Data>(action: FetchingAction<Payload, Data>): Thunk<Promise<ApiResponse<Data>>> =>
  async (dispatch, getState) => {
    const {type, target, service, payload, injections: steps = {}} = action;
    const {successSelector = ({data}) => data, failureSelector = ({problem}) => problem} = action;

    if (steps.withPreFetch) steps.withPreFetch(dispatch);
    else dispatch({type, target});

    const value = typeof payload === 'function' ? (payload as (state: RootState) => Payload)(getState()) : payload;
    const response = await service(value as Payload);

    const succeeded = steps.withFlowDetermination ? steps.withFlowDetermination(response) : response.ok;
    const [replacement, next, outcome, selector] = succeeded
      ? ([steps.withSuccess, steps.withPostSuccess, 'SUCCESS', successSelector] as const)
      : ([steps.withFailure, steps.withPostFailure, 'FAILURE', failureSelector] as const);

    let goOn = true;
    if (replacement) goOn = replacement(dispatch, response, getState()) === true;
    else if (target) dispatch({type: `${type}_${outcome}`, target, payload: selector(response, getState())});

    if (goOn) next?.(dispatch, response, getState());
    return response;
  };

/** Turns a fetching action into a function action, which starts again at the head of the chain. */
export const fetchingMiddleware: Middleware<unknown, RootState, Dispatch> =
  ({dispatch}) =>
  next =>
  action =>
    isFetching(action) ? dispatch(request(action)) : next(action);
