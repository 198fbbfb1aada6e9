import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useFreshVisit} from '@/app/screens/Auth/useFreshVisit';
import {useResend} from '@/app/screens/Auth/useResend';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';

import {recoverPasswordErrorMessage} from '../../recoverPasswordErrors';
import {strings} from '../../texts';

import {ResetPasswordForm} from './ResetPasswordForm';

/** Sets a new password with the code that was sent, after a forgotten one or from the account settings. */
const ResetPasswordCodeVerification = ({params}: ScreenProps<'RecoverPasswordCodeVerification'>) => {
  const dispatch = useDispatch();
  const {isUpdatePassword = false} = params;
  const [email] = useState(params.email);
  const [code, setCode] = useState('');
  const resendEmailLoading = useSelector(state => state.auth.recoverPasswordLoading);
  const verificationLoading = useSelector(state => Boolean(state.auth.recoverPasswordVerificationLoading));

  useFreshVisit(auth.clearResetPassword);
  const {codeSent, codeVerificationError, onResendEmail} = useResend({
    resend: () => dispatch(auth.recoverPassword(email, true)),
    error: useSelector(state => state.auth.recoverPasswordError),
    verificationError: useSelector(state => state.auth.recoverPasswordVerificationError),
    getMessage: name => recoverPasswordErrorMessage(name) ?? strings.DEFAULT_RECOVER_PASSWORD_ERROR(),
  });

  const handleSubmit = useOneAtATime((password: string) =>
    dispatch(auth.setNewPassword(email, password, code, isUpdatePassword)),
  );

  return (
    <ResetPasswordForm
      codeSent={codeSent}
      codeVerificationError={codeVerificationError}
      isCodeFulfilled={Boolean(code)}
      isUpdatePassword={isUpdatePassword}
      onFulfill={setCode}
      onResendEmail={onResendEmail}
      onSubmit={handleSubmit}
      resendEmailLoading={resendEmailLoading}
      verificationLoading={verificationLoading}
    />
  );
};

export default ResetPasswordCodeVerification;
