import {strings as app} from '@/config/texts/app';
import {getErrorCode} from '@/platform/http/problem';
import type {ApiResponse} from '@/store/types';
import {apiConstants, getProblemMessage} from '@/utils/errors';

import {strings} from './texts';

const messages: Record<string, () => string> = {
  [apiConstants.NotAuthorizedException]: strings.NOT_AUTHORIZED,
  [apiConstants.NetworkError]: app.TIMEOUT_ERROR,
};

/** Why the phone wasn't changed. A back end that didn't respond leaves only the name of the problem. */
export const apiErrors = ({data, problem}: ApiResponse): string =>
  typeof problem === 'string' && !data
    ? getProblemMessage(problem)
    : (messages[getErrorCode(problem) ?? ''] ?? strings.DEFAULT_UPDATE_ERROR)();
