import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

const {NotAuthorizedException, PasswordResetRequiredException, UserNotFoundException} = apiConstants;

const messages: Partial<Record<string, () => string>> = {
  // Don't reveal whether an e-mail has an account.
  [UserNotFoundException]: strings.NOT_AUTHORIZED,
  [NotAuthorizedException]: strings.NOT_AUTHORIZED,
  [PasswordResetRequiredException]: strings.PASSWORD_RESET_REQUIRED,
};

/** The message for a failure caused by what was typed; none for other failures. */
export const loginErrorMessage = (code?: number | string): string => messages[code ?? '']?.() ?? '';
