import type {ScreenProps} from '@/app/navigation/ScreenHost';

import {PasswordlessLoginLayout} from './PasswordlessLoginLayout';
import {usePasswordlessLogin} from './usePasswordlessLogin';

/** Signs in without a password: an e-mail address first, then the code that is sent there. */
const PasswordlessLogin = ({navigation}: ScreenProps<'PasswordlessLogin'>) => (
  <PasswordlessLoginLayout {...usePasswordlessLogin(navigation)} />
);

export default PasswordlessLogin;
