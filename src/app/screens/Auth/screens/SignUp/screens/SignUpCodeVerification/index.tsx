import {useEffect, useState} from 'react';
import {useSelector} from 'react-redux';

import {CodeVerification} from '@/app/components/CodeVerification';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useFailure} from '@/app/screens/Auth/useFailure';
import {useDispatch} from '@/app/useDispatch';
import {strings as app} from '@/config/texts/app';
import {strings as home} from '@/config/texts/home';
import {showAlert} from '@/platform/alert';
import auth from '@/store/auth/actions';
import type {AuthError} from '@/store/auth/types';
import type {RootState} from '@/store/types';
import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

const codeOf = (error: AuthError): string | undefined => (typeof error === 'string' ? error : error?.code?.toString());

/** Confirms a new account with the code that was sent to its e-mail address. */
const SignUpCodeVerification = ({params: {userData}}: ScreenProps<'CodeVerification'>) => {
  const dispatch = useDispatch();
  const {verificationLoading, verificationError, resendEmailLoading, resendEmail, resendEmailError} = useSelector(
    (state: RootState) => state.auth,
  );
  const [code, setCode] = useState<string | null>(null);

  // The next visit starts afresh.
  useEffect(() => () => void dispatch(auth.clearCode()), [dispatch]);

  useFailure(resendEmailError, error =>
    showAlert(codeOf(error) === apiConstants.NetworkError ? app.TIMEOUT_ERROR() : home.E9999()),
  );

  const sendCode = (complete: string | null) => {
    if (complete) void dispatch(auth.sendVerificationCode(complete, userData));
  };
  const handleFulfill = (complete: string) => {
    setCode(complete);
    sendCode(complete);
  };

  return (
    <CodeVerification
      codeSent={resendEmail !== null}
      codeVerificationError={codeOf(verificationError)}
      isCodeFulfilled={code !== null}
      onFulfill={handleFulfill}
      onResendEmail={() => dispatch(auth.resendEmail(userData.email))}
      onSendCode={() => sendCode(code)}
      resendEmailLoading={resendEmailLoading}
      subtitle={strings.SUBTITLE()}
      title={strings.TITLE()}
      verificationLoading={verificationLoading}
    />
  );
};

export default SignUpCodeVerification;
