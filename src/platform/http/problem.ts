import type {ApiResponse} from './types';

type Failure = ApiResponse['problem'];

/** Why an outside service refused; the problems of back-end calls are bare texts without a code. */
export const getErrorCode = (problem?: Failure): number | string | undefined =>
  typeof problem === 'string' ? undefined : problem?.code;

/** The name of what went wrong: a refusal's own, or that of the problem on the way. */
export const getErrorName = (problem?: Failure): string | undefined =>
  typeof problem === 'string' ? problem : problem?.code?.toString();
