import {useState} from 'react';

import {useFailure} from '@/app/screens/Auth/useFailure';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useSubmit} from '@/app/useSubmit';
import auth from '@/store/auth/actions';
import {COUNTRY_CODE} from '@/utils/validation';

import {PhoneConfigurationForm, type Values} from './PhoneConfigurationForm';
import {apiErrors} from './apiErrors';

/** Changes a member's phone, which they confirm with their password. */
const PhoneConfiguration = () => {
  const dispatch = useDispatch();
  const user = useSelector(state => state.auth.currentUser);
  const loading = useSelector(state => state.auth.currentUserLoading);
  const error = useSelector(state => state.auth.currentUserError);
  const [initialValues] = useState(() => ({phone: user?.phone || COUNTRY_CODE, password: ''}));
  const [passwordError, setPasswordError] = useState('');

  useFailure(error, failure => setPasswordError(apiErrors(failure)));

  const update = useSubmit((values: Values) => dispatch(auth.updateUserPhone({...values, email: user?.email ?? ''})));

  return (
    <PhoneConfigurationForm
      initialValues={initialValues}
      loading={loading}
      onInputChange={() => setPasswordError('')}
      onUpdate={update}
      passwordError={passwordError}
    />
  );
};

export default PhoneConfiguration;
