import {strings as app} from '@/config/texts/app';
import {apiConstants, PHONE_TAKEN} from '@/utils/errors';

import {strings} from './texts';

const messages: Record<string, () => string> = {
  [apiConstants.UsernameExistsException]: strings.USERNAME_EXISTS,
  [apiConstants.NetworkError]: app.TIMEOUT_ERROR,
  [PHONE_TAKEN]: strings.USER_PHONE_EXISTS,
};

export const signUpErrorMessage = (code?: number | string | null): string | null =>
  code ? (messages[code] ?? strings.DEFAULT_REGISTER_ERROR)() : null;
