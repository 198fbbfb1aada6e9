import {strings as app} from '@/config/texts/app';
import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

const messages: Record<string, () => string> = {
  [apiConstants.UserNotFoundException]: strings.USER_DOES_NOT_EXIST,
  [apiConstants.InvalidParameterException]: strings.NOT_VERIFIED_USER,
  [apiConstants.LimitExceededException]: strings.LIMIT_EXCEEDED,
  [apiConstants.NetworkError]: app.TIMEOUT_ERROR,
};

/** The message under the e-mail address; none for unrelated failures. */
export const recoverPasswordErrorMessage = (code?: string): string | undefined => messages[code ?? '']?.();
