import {useEffect, useRef, useState} from 'react';
import {object, string} from 'yup';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useFailure} from '@/app/screens/Auth/useFailure';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {strings as app} from '@/config/texts/app';
import {strings as home} from '@/config/texts/home';
import {showAlert, showSystemAlert} from '@/platform/alert';
import {getErrorCode} from '@/platform/http/problem';
import type {IdentityProvider} from '@/platform/identity';
import auth from '@/store/auth/actions';
import {onHostedSignIn, startHostedSignIn} from '@/store/auth/service';
import type {AuthError, Credentials} from '@/store/auth/types';
import {shouldShowPasswordless} from '@/store/settings/flags';
import type {RootState} from '@/store/types';
import {apiConstants} from '@/utils/errors';
import {LOGIN_FIELDS, validationInputs} from '@/utils/validation';

import {LoginForm} from './LoginForm';
import {LoginLanding} from './LoginLanding';
import {loginErrorMessage} from './loginErrors';
import {strings} from './texts';

const initialValues: Credentials = {[LOGIN_FIELDS.EMAIL]: '', [LOGIN_FIELDS.PASSWORD]: ''};

// The password rules have changed over the years, so an old password may not meet them.
const validationSchema = object({
  [LOGIN_FIELDS.EMAIL]: validationInputs(LOGIN_FIELDS.EMAIL)!,
  [LOGIN_FIELDS.PASSWORD]: string().required(() => app.REQUIRED_VALIDATION()),
});

/** Ignore a second press within this time: the provider's page takes a moment to open. */
const SAME_PRESS_MS = 1000;

const showLoginFailure = (message: string) => showSystemAlert({title: strings.DEFAULT_LOGIN_ERROR(), message});

/** Reports a failure that no field can show. */
const showError = (error: AuthError) => {
  const code = getErrorCode(error);
  // An account to be confirmed opens the screen for its code.
  if (!code || loginErrorMessage(code) || code === apiConstants.UserNotConfirmedException) return;
  if (code === apiConstants.NetworkError) showAlert(app.TIMEOUT_ERROR());
  else showLoginFailure(home.E9999());
};

/** The message under the fields for the last failure, shown until something is typed. */
const useCredentialsError = (error: AuthError): [string, () => void] => {
  // Ignore a failure from before the screen opened.
  const [readError, setReadError] = useState(error);
  return [error === readError ? '' : loginErrorMessage(getErrorCode(error)), () => setReadError(error)];
};

/** The sign-in on a provider's page, which ends whenever the customer is done there. */
const useSocialLogin = () => {
  const dispatch = useDispatch();
  const lastPress = useRef(-Infinity);
  const [isReturning, setReturning] = useState(false);

  useEffect(
    () =>
      onHostedSignIn(outcome => {
        setReturning(outcome.event === 'cognitoHostedUI_return');
        if (outcome.event === 'cognitoHostedUI') void dispatch(auth.socialLogin(outcome.session, outcome.provider));
        if (outcome.event === 'cognitoHostedUI_failure') showLoginFailure(home.SOCIAL_LOGIN_ERROR());
      }),
    [dispatch],
  );

  const federatedSocialLogin = (provider: IdentityProvider) => {
    // Unlike the date, this never goes back: a provider's page has customers correct a wrong clock.
    const now = performance.now();
    if (now - lastPress.current < SAME_PRESS_MS) return;
    lastPress.current = now;
    void startHostedSignIn(provider);
  };
  return {federatedSocialLogin, isReturning};
};

const Login = ({navigation, params: {isGuestUser = false, hasSessionEnded}}: ScreenProps<'Login'>) => {
  const dispatch = useDispatch();
  const error = useSelector(state => state.auth.currentUserError);
  const isSigningIn = useSelector(
    (state: RootState) => state.auth.currentUserLoading || state.auth.onboardingUserLoading,
  );
  const isPasswordless = useFlag(shouldShowPasswordless);
  const [credentialsError, clearCredentialsError] = useCredentialsError(error);
  const {federatedSocialLogin, isReturning} = useSocialLogin();
  const loading = isSigningIn || isReturning;
  useFailure(error, showError);

  const handleLogin = useOneAtATime((values: Credentials) => dispatch(auth.loginOnboarding(values)));
  const handleOrderAsAGuest = () => dispatch(auth.continueAsGuest(hasSessionEnded));

  if (isPasswordless) {
    return (
      <LoginLanding
        gotoPasswordlessLogin={() => navigation.navigate('PasswordlessLogin')}
        loading={loading}
        onOrderAsAGuest={handleOrderAsAGuest}
        onSocialLogin={federatedSocialLogin}
      />
    );
  }
  return (
    <LoginForm
      credentialsError={credentialsError}
      gotoRecoverPassword={email => navigation.navigate('RecoverPassword', {email})}
      gotoSignUp={() => navigation.navigate('SignUp', {isGuestUser})}
      initialValues={initialValues}
      loading={loading}
      onInputChange={clearCredentialsError}
      onLogin={handleLogin}
      onOrderAsAGuest={handleOrderAsAGuest}
      onSocialLogin={federatedSocialLogin}
      showPasswordResetMessage={getErrorCode(error) === apiConstants.PasswordResetRequiredException}
      validationSchema={validationSchema}
    />
  );
};

export default Login;
