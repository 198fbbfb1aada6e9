import {isSessionRefused} from '@/platform/http/problem';

import {isSignInOpenSelector} from './auth/selectors';
import type {ApiResponse, RootState} from './types';

let changes = 0;
let isRenewalMissing = false;

/** Somebody has signed in or out. Renewing the tokens is not a change. */
export const noteSessionChange = (): void => {
  changes += 1;
};

/** Call before an `await`. The result tells afterwards whether somebody has signed in or out in between. */
export const watchSession = (): (() => boolean) => {
  const start = changes;
  return () => changes !== start;
};

/** Whether the identity service has renewed or refused the session that was due. */
export const noteRenewal = (isDecided: boolean): void => {
  isRenewalMissing = !isDecided;
};

/** The back end refuses a session that couldn't be renewed in time, too. That one is still good. */
export const isRenewalOverdue = (): boolean => isRenewalMissing;

/** The problem of a request that failed because the customer has to sign in again. */
export const SESSION_ENDED = 'SESSION_ENDED';

/** The problem as the customer should see it: a refused session isn't the app's error. */
export const getProblem = (response: Pick<ApiResponse, 'problem' | 'status'>, state: RootState) => {
  if (!isSessionRefused(response)) return response.problem;
  if (isRenewalMissing) return 'CONNECTION_ERROR';
  // A visitor has no session, and a sign-in is refused for other reasons.
  return state.auth.currentUser && !isSignInOpenSelector(state) ? SESSION_ENDED : response.problem;
};

export const hasSessionEnded = (response: ApiResponse, state: RootState): boolean =>
  getProblem(response, state) === SESSION_ENDED;
