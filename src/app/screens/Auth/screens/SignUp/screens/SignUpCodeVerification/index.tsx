import {useState} from 'react';

import {CodeVerification} from '@/app/components/CodeVerification';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useFreshVisit} from '@/app/screens/Auth/useFreshVisit';
import {useResend} from '@/app/screens/Auth/useResend';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {strings as app} from '@/config/texts/app';
import {strings as home} from '@/config/texts/home';
import {getErrorName} from '@/platform/http/problem';
import auth from '@/store/auth/actions';
import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

/** Confirms a new account with the code that was sent to its e-mail address. */
const SignUpCodeVerification = ({params: {userData}}: ScreenProps<'CodeVerification'>) => {
  const dispatch = useDispatch();
  const {verificationLoading, verificationError, currentUserLoading, resendEmailLoading, resendEmailError} =
    useSelector(state => state.auth);
  const [code, setCode] = useState('');

  useFreshVisit(auth.clearCode);
  const {codeSent, onResendEmail} = useResend({
    resend: () => dispatch(auth.resendEmail(userData.email)),
    error: resendEmailError,
    getMessage: name => (name === apiConstants.NetworkError ? app.TIMEOUT_ERROR() : home.E9999()),
  });

  const sendCode = (complete: string) => void dispatch(auth.sendVerificationCode(complete, userData));

  return (
    <CodeVerification
      codeSent={codeSent}
      codeVerificationError={getErrorName(verificationError)}
      isCodeFulfilled={Boolean(code)}
      onFulfill={complete => {
        setCode(complete);
        sendCode(complete);
      }}
      onResendEmail={onResendEmail}
      onSendCode={() => sendCode(code)}
      resendEmailLoading={resendEmailLoading}
      subtitle={strings.SUBTITLE()}
      title={strings.TITLE()}
      // The code is already used while the new member is being signed in, so it can't be submitted again.
      verificationLoading={verificationLoading || currentUserLoading}
    />
  );
};

export default SignUpCodeVerification;
