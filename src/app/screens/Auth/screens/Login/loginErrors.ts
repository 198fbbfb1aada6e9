import {strings as app} from '@/config/texts/app';
import type {AuthError} from '@/store/auth/types';
import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

const {
  NetworkError,
  NotAuthorizedException,
  PasswordResetRequiredException,
  UserNotConfirmedException,
  UserNotFoundException,
} = apiConstants;

const messages: Record<string, () => string> = {
  // Nobody learns here whether an e-mail has an account.
  [UserNotFoundException]: strings.NOT_AUTHORIZED,
  [NotAuthorizedException]: strings.NOT_AUTHORIZED,
  [NetworkError]: app.TIMEOUT_ERROR,
  [UserNotConfirmedException]: strings.NOT_CONFIRMED,
  [PasswordResetRequiredException]: strings.PASSWORD_RESET_REQUIRED,
};

type Code = number | string | undefined;

/** Why the identity service refused. Failures of the back end are bare texts, and told where they happen. */
export const getErrorCode = (error: AuthError): Code => (typeof error === 'string' ? undefined : error?.code);

export const loginErrorMessage = (code: Code): string | null =>
  code ? (messages[code] ?? strings.DEFAULT_LOGIN_ERROR)() : null;

/** Whether what was typed has to be mended. */
export const isCredentialsError = (code: Code): boolean =>
  code === NotAuthorizedException || code === UserNotFoundException || code === PasswordResetRequiredException;
