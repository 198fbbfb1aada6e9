import {strings} from '@/config/texts/home';
import {getErrorName} from '@/platform/http/problem';
import {apiConstants, PHONE_TAKEN} from '@/utils/errors';

import type {AuthError, PasswordlessLoginError} from './types';

export const passwordlessLoginErrorTypes = {
  INVALID_CODE: 'invalidCode',
  LIMIT_CODE_ATTEMPTS: 'limitCodeAttempts',
  NETWORK_ERROR: 'networkError',
  /** Has a screen of its own. */
  USER_NOT_FOUND: 'NOT_FOUND',
} as const;

const {INVALID_CODE, LIMIT_CODE_ATTEMPTS, NETWORK_ERROR} = passwordlessLoginErrorTypes;

const messages = {
  [INVALID_CODE]: strings.INVALID_CODE,
  [LIMIT_CODE_ATTEMPTS]: strings.LIMIT_CODE_ATTEMPTS,
  [NETWORK_ERROR]: strings.NETWORK_ERROR,
};

/** A refusal without a code is a wrong one-time code. */
const typeOf = (code?: string) => {
  if (!code || code === INVALID_CODE) return INVALID_CODE;
  return code === apiConstants.NotAuthorizedException ? LIMIT_CODE_ATTEMPTS : NETWORK_ERROR;
};

/** What to tell the customer when a step of the sign-in by code fails. */
export const getPasswordlessLoginErrorMessages = (error?: AuthError): PasswordlessLoginError => {
  const type = typeOf(getErrorName(error));
  return {type, message: messages[type]()};
};

const registerMessages: Record<string, () => string> = {
  [apiConstants.UsernameExistsException]: strings.USERNAME_EXISTS,
  [apiConstants.NetworkError]: strings.TIMEOUT_ERROR,
  [apiConstants.UserLambdaValidationException]: strings.ERROR_FIELD,
  [PHONE_TAKEN]: strings.PHONE_EXISTS,
};

/** Why a sign-up failed; null without a code. */
export const registerErrorMessage = (code?: number | string | null): string | null =>
  code ? (registerMessages[code] ?? strings.DEFAULT_REGISTER_ERROR)() : null;
