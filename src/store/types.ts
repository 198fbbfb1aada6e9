import type {ApiResponse} from '@/platform/http/types';

import type {Neighbours} from './neighbours';
import type {RootState} from './rootReducer';

export type {ApiResponse, Neighbours, RootState};

/** Reaches the reducers: stores `payload` under the slice's key `target`. */
export interface PlainAction {
  type: string;
  target?: string;
  payload?: unknown;
}

/** An action that does several things. Other slices' action creators arrive as its third argument. */
export type Thunk<Result = void> = (dispatch: Dispatch, getState: () => RootState, neighbours: Neighbours) => Result;

type Step<Data, Result> = (dispatch: Dispatch, response: ApiResponse<Data>, state: RootState) => Result;

/** Steps that an action puts in place of, or behind, the usual ones of a request. Nobody waits for them to end. */
export interface Injections<Data> {
  /** In place of the action that sets the loading flag. */
  withPreFetch?: (dispatch: Dispatch) => unknown;
  /** Whether the request succeeded; by default the answer's `ok`. */
  withFlowDetermination?: (response: ApiResponse<Data>) => boolean;
  /** In place of NAME_SUCCESS; the step behind it then runs only when this returns true. */
  withSuccess?: Step<Data, unknown>;
  withPostSuccess?: Step<Data, unknown>;
  /** In place of NAME_FAILURE; the step behind it then runs only when this returns true. */
  withFailure?: Step<Data, unknown>;
  withPostFailure?: Step<Data, unknown>;
}

/** A request to the back end and what becomes of its answer. Within a function action, `fetching` finds the two types. */
export interface FetchingAction<Payload, Data> {
  type: string;
  /** The slice's key that holds the answer, with "Loading" and "Error" beside it. Without it only `type` is dispatched. */
  target?: string;
  service: (payload: Payload) => Promise<ApiResponse<Data>>;
  /** A value, or worked out from the state when the request starts. */
  payload?: Payload | ((state: RootState) => Payload);
  successSelector?: (response: ApiResponse<Data>, state: RootState) => unknown;
  failureSelector?: (response: ApiResponse<Data>, state: RootState) => unknown;
  injections?: Injections<Data>;
}

export interface Dispatch {
  <Result>(thunk: Thunk<Result>): Result;
  <Payload, Data>(action: FetchingAction<Payload, Data>): Promise<ApiResponse<Data>>;
  (action: PlainAction): Promise<PlainAction>;
}
