import {strings as app} from '@/config/texts/app';
import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

const {NotAuthorizedException, InvalidParameterException, LimitExceededException, NetworkError} = apiConstants;

const messages: Record<string, () => string> = {
  [NotAuthorizedException]: strings.INVALID_PASSWORD,
  [InvalidParameterException]: strings.INVALID_PASSWORD,
  [LimitExceededException]: strings.LIMIT_EXCEEDED,
  [NetworkError]: app.TIMEOUT_ERROR,
};

/** Whether the current password is to blame, so that the message belongs under its field. */
export const isPasswordInvalid = (code?: string) =>
  code === NotAuthorizedException || code === InvalidParameterException;

export const passwordErrorMessage = (code = ''): string => (messages[code] ?? strings.DEFAULT_CHANGE_PASSWORD_ERROR)();
