import {useState} from 'react';

import {Loader} from '@/app/components/Loader';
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
  birthdate: dateFormat(user?.birthdate),
  newsletterSubscription: user?.subscription,
  acceptPoll: user?.acceptPoll,
  idNumber: user?.idNumber ?? '',
});

const Account = ({navigation}: ScreenProps<'AccountConfiguration'>) => {
  const dispatch = useDispatch();
  const user = useSelector(state => state.auth.currentUser);
  const loading = useSelector(state => state.auth.currentUserLoading);
  const isSendingCode = useSelector(state => state.auth.recoverPasswordLoading);
  const hasPasswordless = useFlag(shouldShowPasswordless);

  // What was changed here stays when the phone is changed on a screen above this one.
  const [initialValues] = useState(() => getInitialValues(user));

  const save = useOneAtATime(({email: _email, ...changes}: Values) => dispatch(auth.updateUserData(changes)));
  const changePassword = useOneAtATime(async () => {
    const response = await dispatch(auth.recoverPassword(initialValues.email, false, true));
    if (!response.ok) dispatch(showFailure(response));
  });

  return (
    <AccountConfigurationForm
      initialValues={initialValues}
      isSendingCode={isSendingCode}
      loading={loading}
      onChangeDeleteAccount={() => navigation.navigate('DeleteAccount')}
      onChangePassword={changePassword}
      onChangePhone={() => navigation.navigate('PhoneConfiguration')}
      onSave={save}
      onSendContactRequest={() => navigation.navigate('ContactForm')}
      phone={user?.phone ?? ''}
      shouldShowChangePassword={!user?.socialLogin && !hasPasswordless}
      shouldShowChangePhone={!user?.socialLogin}
      shouldShowDeleteAccount={isIos}
    />
  );
};

/** A member's own data. They can add what is still missing and change their consents. */
const AccountConfiguration = (props: ScreenProps<'AccountConfiguration'>) => {
  const loading = useSelector(state => state.auth.currentUserLoading);
  // A save of an earlier visit may still be under way. A form with the values from before it would undo it.
  const [isCurrent, setCurrent] = useState(!loading);
  if (!isCurrent && !loading) setCurrent(true);

  return isCurrent ? <Account {...props} /> : <Loader pizzaBox />;
};

export default AccountConfiguration;
