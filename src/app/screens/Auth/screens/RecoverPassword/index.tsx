import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useFailure} from '@/app/screens/Auth/useFailure';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {showAlert} from '@/platform/alert';
import {getErrorName} from '@/platform/http/problem';
import auth from '@/store/auth/actions';

import {RecoverPasswordForm} from './RecoverPasswordForm';
import {recoverPasswordErrorMessage} from './recoverPasswordErrors';
import {strings} from './texts';

const RecoverPassword = ({params: {email = ''}}: ScreenProps<'RecoverPassword'>) => {
  const dispatch = useDispatch();
  const loading = useSelector(state => state.auth.recoverPasswordLoading);
  const error = useSelector(state => state.auth.recoverPasswordError);
  const isFocused = useIsFocused();
  const [emailError, setEmailError] = useState('');

  useFailure(error, failure => {
    // The code screen, opened above this one, can request another code and reports the outcome itself.
    if (!isFocused) return;
    const message = recoverPasswordErrorMessage(getErrorName(failure));
    if (message) setEmailError(message);
    else showAlert(strings.DEFAULT_RECOVER_PASSWORD_ERROR());
  });

  const handleRecoverPassword = useOneAtATime((values: {email: string}) => {
    // Report the same failure again if it recurs.
    setEmailError('');
    return dispatch(auth.recoverPassword(values.email));
  });

  return (
    <RecoverPasswordForm
      emailError={emailError}
      initialValues={{email}}
      loading={loading}
      onInputChange={() => setEmailError('')}
      onRecoverPassword={handleRecoverPassword}
    />
  );
};

export default RecoverPassword;
