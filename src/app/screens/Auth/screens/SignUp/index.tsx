import {useMemo, useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useFailure} from '@/app/screens/Auth/useFailure';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {showAlert} from '@/platform/alert';
import {openWebPage} from '@/platform/webPage';
import auth from '@/store/auth/actions';
import type {SignUpValues} from '@/store/auth/types';
import {PRIVACY_POLICIES} from '@/store/help/policies';
import type {RootState} from '@/store/types';
import {apiConstants, getPhoneTakenError, PHONE_TAKEN} from '@/utils/errors';

import {SignUpForm} from './SignUpForm';
import {signUpInitialValues} from './initialValues';
import {signUpErrorMessage} from './signUpErrors';

interface SignUpError {
  code?: number | string;
  message?: string;
}

const SignUp = ({navigation, params: {isGuestUser = false, userData}}: ScreenProps<'SignUp'>) => {
  const dispatch = useDispatch();
  const error = useSelector(({auth: {registeredUserError}}: RootState) => registeredUserError as SignUpError | null);
  const loading = useSelector(state => state.auth.registeredUserLoading);
  const hasOnboardingUser = useSelector(state => Boolean(state.auth.onboardingUser));
  const initialValues = useMemo(() => signUpInitialValues(userData), [userData]);
  const [emailError, setEmailError] = useState('');
  const [phoneError, setPhoneError] = useState('');

  useFailure(error, ({code, message}) => {
    const text = signUpErrorMessage(code) ?? '';
    if (code === apiConstants.UsernameExistsException) setEmailError(text);
    else if (getPhoneTakenError(message)) setPhoneError(signUpErrorMessage(PHONE_TAKEN) ?? '');
    else if (text) showAlert(text);
  });

  const handleSignUp = useOneAtATime((values: SignUpValues) => dispatch(auth.signUp(values)));

  return (
    <SignUpForm
      emailError={emailError}
      goToLogin={() => navigation.navigate('Login', {isGuestUser})}
      goToPrivacyPolicies={() => openWebPage(PRIVACY_POLICIES)}
      hideButton={isGuestUser}
      initialValues={initialValues}
      isOnboardingUser={hasOnboardingUser && Boolean(userData?.email)}
      loading={loading}
      onEmailChange={() => setEmailError('')}
      onOrderAsAGuest={() => navigation.navigate('EnterAddress')}
      onPhoneChange={() => setPhoneError('')}
      onSignUp={handleSignUp}
      phoneError={phoneError}
    />
  );
};

export default SignUp;
