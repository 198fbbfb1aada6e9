import type {ErrorModel} from '../models';

import {API_ERROR_CODES, PHONE_TAKEN} from './codes';

/** The raw error: a client problem has only a code, and the message of "UNPROCESSABLE_ITEMS" is an object. */
export type ApiError = Partial<Omit<ErrorModel, 'message'>> & {message?: unknown};

interface FailedResponse {
  data?: unknown;
  problem?: unknown;
}

const withCode = (value: unknown): ApiError | undefined =>
  (value as ApiError | null | undefined)?.code ? (value as ApiError) : undefined;

/** The error that the back end reports, or one with only the code of the network problem. */
export const getResponseError = ({data, problem}: FailedResponse): ApiError =>
  withCode(data) ??
  withCode((data as {errors?: unknown} | null | undefined)?.errors) ?? {
    code: API_ERROR_CODES[problem as keyof typeof API_ERROR_CODES],
  };

/** Whether the identity service refused a phone number because it belongs to another account. */
export const getPhoneTakenError = (message?: string | null): boolean => Boolean(message?.includes(PHONE_TAKEN));
