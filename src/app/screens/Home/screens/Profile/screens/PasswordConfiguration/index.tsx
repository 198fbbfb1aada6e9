import {useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {showAlert} from '@/platform/alert';
import {getErrorName} from '@/platform/http/problem';
import auth from '@/store/auth/actions';

import {PasswordConfigurationForm, type Values} from './PasswordConfigurationForm';
import {isPasswordInvalid, passwordErrorMessage} from './passwordErrorMessage';

/** Takes a new password for the current one. No control opens this screen: the account settings send a code instead. */
const PasswordConfiguration = () => {
  const dispatch = useDispatch();
  const loading = useSelector(state => Boolean(state.auth.isPasswordUpdatedLoading));
  const [passwordError, setPasswordError] = useState('');

  const submitPassword = useOneAtATime(async (values: Values) => {
    const {ok, problem} = await dispatch(auth.updatePassword(values));
    if (ok) return;
    const code = getErrorName(problem);
    if (isPasswordInvalid(code)) setPasswordError(passwordErrorMessage(code));
    else showAlert(passwordErrorMessage(code));
  });

  return (
    <PasswordConfigurationForm
      loading={loading}
      onChangePassword={() => setPasswordError('')}
      onSubmitPassword={submitPassword}
      passwordError={passwordError}
    />
  );
};

export default PasswordConfiguration;
