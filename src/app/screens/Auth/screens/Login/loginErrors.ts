import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

const {NotAuthorizedException, PasswordResetRequiredException, UserNotFoundException} = apiConstants;

const messages: Partial<Record<string, () => string>> = {
  // Nobody learns here whether an e-mail has an account.
  [UserNotFoundException]: strings.NOT_AUTHORIZED,
  [NotAuthorizedException]: strings.NOT_AUTHORIZED,
  [PasswordResetRequiredException]: strings.PASSWORD_RESET_REQUIRED,
};

/** What has to be mended of what was typed; nothing for other failures. */
export const loginErrorMessage = (code?: number | string): string => messages[code ?? '']?.() ?? '';
