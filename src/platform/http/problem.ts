import type {ApiResponse} from './types';

type Failure = ApiResponse['problem'];

const UNAUTHORIZED = 401;

/** Why an external service rejected a call. Problems of back-end calls are plain strings without a code. */
export const getErrorCode = (problem?: Failure): number | string | undefined =>
  typeof problem === 'string' ? undefined : problem?.code;

/** The name of the service's error, or else of the transport problem. */
export const getErrorName = (problem?: Failure): string | undefined =>
  typeof problem === 'string' ? problem : problem?.code?.toString();

/** Whether the back end, or a firewall in front of it, has refused the request, which then has done nothing. */
export const isRequestRefused = ({status = 0}: Pick<ApiResponse, 'status'>): boolean => status >= 400 && status < 500;

export const isSessionRefused = ({status}: Pick<ApiResponse, 'status'>): boolean => status === UNAUTHORIZED;

/** For requests whose client errors mean "there is none", which a refused session doesn't. */
export const getLookupProblem = (response: ApiResponse): Failure =>
  isSessionRefused(response) ? 'UNKNOWN_ERROR' : response.problem;
