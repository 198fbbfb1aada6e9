import {useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {isSessionRefused} from '@/platform/http/problem';
import auth from '@/store/auth/actions';
import {showFailure} from '@/store/failure';
import {isStaleResponse} from '@/store/fetching';
import {COUNTRY_CODE} from '@/utils/validation';

import {PhoneConfigurationForm, type Values} from './PhoneConfigurationForm';
import {apiErrors} from './apiErrors';

/** Changes a member's phone, which they confirm with their password. */
const PhoneConfiguration = () => {
  const dispatch = useDispatch();
  const user = useSelector(state => state.auth.currentUser);
  const loading = useSelector(state => state.auth.currentUserLoading);
  const [initialValues] = useState(() => ({phone: user?.phone || COUNTRY_CODE, password: ''}));
  const [passwordError, setPasswordError] = useState('');

  const update = useOneAtATime(async (values: Values) => {
    setPasswordError('');
    const response = await dispatch(auth.updateUserPhone({...values, email: user?.email ?? ''}));
    if (response.ok || isStaleResponse(response)) return;
    if (isSessionRefused(response)) dispatch(showFailure(response));
    else setPasswordError(apiErrors(response));
  });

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
