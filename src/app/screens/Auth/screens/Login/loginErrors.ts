import type {AuthError} from '@/store/auth/types';
import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

const {NotAuthorizedException, PasswordResetRequiredException, UserNotFoundException} = apiConstants;

type Code = number | string | undefined;

/** Why the identity service refused. Failures of the back end are bare texts, and told where they happen. */
export const getErrorCode = (error: AuthError): Code => (typeof error === 'string' ? undefined : error?.code);

const messages: Partial<Record<string, () => string>> = {
  // Nobody learns here whether an e-mail has an account.
  [UserNotFoundException]: strings.NOT_AUTHORIZED,
  [NotAuthorizedException]: strings.NOT_AUTHORIZED,
  [PasswordResetRequiredException]: strings.PASSWORD_RESET_REQUIRED,
};

/** What has to be mended of what was typed; nothing for other failures. */
export const loginErrorMessage = (code: Code): string => messages[code ?? '']?.() ?? '';
