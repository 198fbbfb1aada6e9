import {useState} from 'react';

import {useFailure} from '@/app/screens/Auth/useFailure';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useSubmit} from '@/app/useSubmit';
import {showAlert} from '@/platform/alert';
import {getErrorName} from '@/platform/http/problem';
import auth from '@/store/auth/actions';

import {PasswordConfigurationForm, type Values} from './PasswordConfigurationForm';
import {isPasswordInvalid, passwordErrorMessage} from './passwordErrorMessage';

/** Takes a new password for the current one. No control opens this screen: the account settings send a code instead. */
const PasswordConfiguration = () => {
  const dispatch = useDispatch();
  const loading = useSelector(state => Boolean(state.auth.isPasswordUpdatedLoading));
  const error = useSelector(state => state.auth.isPasswordUpdatedError);
  const [passwordError, setPasswordError] = useState('');

  useFailure(error, failure => {
    const code = getErrorName(failure);
    const message = passwordErrorMessage(code);
    if (isPasswordInvalid(code)) setPasswordError(message);
    else showAlert(message);
  });

  const submitPassword = useSubmit((values: Values) => dispatch(auth.updatePassword(values)));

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
