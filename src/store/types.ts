import type {ApiResponse, SuccessResponse} from '@/platform/http/types';

import type {Creators} from './creators';
import type {RootState} from './rootReducer';

export type {ApiResponse, Creators, RootState, SuccessResponse};

declare const checked: unique symbol;
declare const changed: unique symbol;

/** A key of a slice's state. Only the creators of `actionsOf` make one, so no action skips their type check. */
export type Target = string & {[checked]: true};

/** An action type that is tied to one key of its slice's state. `createActionTypes` makes them. */
export type KeyedType<Key extends string> = string & {[changed]: Key};

/** Any other action type. A mere string is neither, so no type loses its key on the way. */
export type KeylessType = `@@${string}`;

/** Reaches the reducers: stores `payload` under the slice's key `target`. */
export interface PlainAction {
  type: string;
  target?: Target;
  payload?: unknown;
}

/** An action that does several things. Other slices' action creators arrive as its third argument. */
export type Thunk<Result = void> = (dispatch: Dispatch, getState: () => RootState, creators: Creators) => Result;

type Step<Response> = (dispatch: Dispatch, response: Response, state: RootState) => unknown;

/** Hooks that replace or follow the usual steps of a request. None of them is awaited. */
export interface Injections<Data> {
  /** Replaces the action that sets the loading flag. */
  withPreFetch?: (dispatch: Dispatch) => unknown;
  /** Whether the request succeeded; by default the response's `ok`. */
  withFlowDetermination?: (response: ApiResponse<Data>) => boolean;
  /** Replaces NAME_SUCCESS; `withPostSuccess` then runs only when this returns true. */
  withSuccess?: Step<SuccessResponse<Data>>;
  withPostSuccess?: Step<SuccessResponse<Data>>;
  /** Replaces NAME_FAILURE; `withPostFailure` then runs only when this returns true. */
  withFailure?: Step<ApiResponse<Data>>;
  withPostFailure?: Step<ApiResponse<Data>>;
}

/**
 * When a response comes too late to count. A dropped response changes no data and runs no hook, its loading flag ends,
 * and the caller gets the problem "STALE_RESPONSE".
 */
export interface StalenessRules<Payload> {
  /** Drop the response once another request of this type has started. With a string, only one with the same string. */
  latest?: boolean | string;
  /** Drop the response once a later request for this target has succeeded. With `latest`, slow polls would all be dropped. */
  inOrder?: boolean;
  /** Drop the response once somebody has signed in or out. */
  perCustomer?: boolean;
  /** Drop the response when this holds on its arrival. */
  isStale?: (state: RootState, payload: Payload, stateAtStart: RootState) => boolean;
}

export interface Request<Payload, Data, Value> extends StalenessRules<Payload> {
  service: (payload: Payload) => Promise<ApiResponse<Data>>;
  /** A value, or derived from the state when the request starts. */
  payload?: NoInfer<Payload> | ((state: RootState) => NoInfer<Payload>);
  /** What the slice stores; by default the response's data. */
  successSelector?: (response: SuccessResponse<Data>, state: RootState) => Value;
  failureSelector?: (response: ApiResponse<Data>, state: RootState) => unknown;
  injections?: Injections<NoInfer<Data>>;
}

/** A request to the back end and what becomes of its response. Made by `fetching` of `actionsOf`. */
export interface FetchingAction<Payload, Data> extends Request<Payload, Data, unknown> {
  type: string;
  /** The slice's key that holds the result, with "Loading" and "Error" beside it. Without it only `type` is dispatched. */
  target?: Target;
  [checked]: true;
}

export interface Dispatch {
  <Result>(thunk: Thunk<Result>): Result;
  <Payload, Data>(action: FetchingAction<Payload, Data>): Promise<ApiResponse<Data>>;
  (action: PlainAction & {service?: never}): PlainAction;
}
