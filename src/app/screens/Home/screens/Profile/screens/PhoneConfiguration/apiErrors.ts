import {strings as app} from '@/config/texts/app';
import {apiConstants, getProblemMessage} from '@/utils/errors';

import {strings} from './texts';

const messages: Record<string, () => string> = {
  [apiConstants.NotAuthorizedException]: strings.NOT_AUTHORIZED,
  [apiConstants.NetworkError]: app.TIMEOUT_ERROR,
};

/** Why the phone wasn't changed. A back end that didn't respond leaves only the name of the problem. */
export const apiErrors = (failure: string | {code?: number | string}): string =>
  typeof failure === 'string'
    ? getProblemMessage(failure)
    : (messages[failure.code ?? ''] ?? strings.DEFAULT_UPDATE_ERROR)();
