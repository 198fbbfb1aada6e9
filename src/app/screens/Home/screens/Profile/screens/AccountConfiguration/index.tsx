import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {isIos} from '@/config/device';
import auth from '@/store/auth/actions';
import type {User} from '@/store/auth/types';
import {showFailure} from '@/store/failure';
import {shouldShowPasswordless} from '@/store/settings/flags';
import {dateFormat} from '@/utils/dates';

import {AccountConfigurationForm, type Values} from './AccountConfigurationForm';

const getInitialValues = (user: User | null): Values => ({
  name: user?.name ?? '',
  email: user?.email ?? '',
  phone: user?.phone ?? '',
  birthdate: dateFormat(user?.birthdate),
  newsletterSubscription: user?.subscription,
  acceptPoll: user?.acceptPoll,
  idNumber: user?.idNumber ?? '',
});

/** A member's own data. They can add what is still missing and change their consents. */
const AccountConfiguration = ({navigation}: ScreenProps<'AccountConfiguration'>) => {
  const dispatch = useDispatch();
  const user = useSelector(state => state.auth.currentUser);
  const loading = useSelector(state => state.auth.currentUserLoading);
  const isSendingCode = useSelector(state => state.auth.recoverPasswordLoading);
  const hasPasswordless = useFlag(shouldShowPasswordless);

  // Only a new phone, which is changed on a screen above this one, resets the form.
  const [start, setStart] = useState(() => ({phone: user?.phone, initialValues: getInitialValues(user)}));
  if (user && user.phone !== start.phone) setStart({phone: user.phone, initialValues: getInitialValues(user)});

  const save = useOneAtATime(({email: _email, phone: _phone, ...changes}: Values) =>
    dispatch(auth.updateUserData(changes)),
  );
  const changePassword = useOneAtATime(async () => {
    const response = await dispatch(auth.recoverPassword(start.initialValues.email, false, true));
    if (!response.ok) dispatch(showFailure(response));
  });

  return (
    <AccountConfigurationForm
      initialValues={start.initialValues}
      isSendingCode={isSendingCode}
      loading={loading}
      onChangeDeleteAccount={() => navigation.navigate('DeleteAccount')}
      onChangePassword={changePassword}
      onChangePhone={() => navigation.navigate('PhoneConfiguration')}
      onSave={save}
      onSendContactRequest={() => navigation.navigate('ContactForm')}
      shouldShowChangePassword={!user?.socialLogin && !hasPasswordless}
      shouldShowDeleteAccount={isIos}
    />
  );
};

export default AccountConfiguration;
