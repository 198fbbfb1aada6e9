import {useState} from 'react';

import {CodeVerification} from '@/app/components/CodeVerification';
import {useFreshVisit} from '@/app/screens/Auth/useFreshVisit';
import {useResend} from '@/app/screens/Auth/useResend';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {strings as app} from '@/config/texts/app';
import {strings as home} from '@/config/texts/home';
import {getErrorName} from '@/platform/http/problem';
import auth from '@/store/auth/actions';
import {apiConstants} from '@/utils/errors';

import {strings} from '../PhoneConfiguration/texts';

/** Confirms a member's phone with the code that was sent to it. No control opens this screen. */
const PhoneUpdateVerification = () => {
  const dispatch = useDispatch();
  const email = useSelector(state => state.auth.currentUser?.email ?? '');
  const verificationLoading = useSelector(state => state.auth.verificationLoading);
  const verificationError = useSelector(state => state.auth.verificationError);
  const resendEmailLoading = useSelector(state => state.auth.resendEmailLoading);
  const [code, setCode] = useState('');

  useFreshVisit(auth.clearCode);
  const {codeSent, onResendEmail} = useResend({
    resend: () => dispatch(auth.resendEmailUpdatePhone(email)),
    error: useSelector(state => state.auth.resendEmailError),
    getMessage: name => (name === apiConstants.NetworkError ? app.TIMEOUT_ERROR() : home.E9999()),
  });

  const sendCode = (complete: string) => void dispatch(auth.sendCodePhoneUpdate(complete));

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
      verificationLoading={verificationLoading}
    />
  );
};

export default PhoneUpdateVerification;
