import {strings as app} from '@/config/texts/app';
import {strings as home} from '@/config/texts/home';
import {getErrorCode} from '@/platform/http/problem';
import type {ApiResponse} from '@/store/types';
import {apiConstants, getPhoneTakenError, getProblemMessage, getResponseError} from '@/utils/errors';

import {strings} from './texts';

const messages: Record<string, () => string> = {
  [apiConstants.NotAuthorizedException]: strings.NOT_AUTHORIZED,
  [apiConstants.NetworkError]: app.TIMEOUT_ERROR,
};

/** Why the phone wasn't changed. A back end that didn't respond leaves only the name of the problem. */
export const apiErrors = (response: ApiResponse): string => {
  const {data, problem} = response;
  if (typeof problem === 'string' && !data) return getProblemMessage(problem);
  if (getPhoneTakenError(String(getResponseError(response).message))) return home.E1037();
  return (messages[getErrorCode(problem) ?? ''] ?? strings.DEFAULT_UPDATE_ERROR)();
};
