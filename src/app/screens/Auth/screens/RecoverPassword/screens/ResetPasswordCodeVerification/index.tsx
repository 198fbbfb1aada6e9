import {useEffect, useState} from 'react';
import {useSelector} from 'react-redux';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import auth from '@/store/auth/actions';
import type {RootState} from '@/store/types';

import {ResetPasswordForm} from './ResetPasswordForm';

/** Sets a new password with the code that was sent, after a forgotten one or from the account settings. */
const ResetPasswordCodeVerification = ({params}: ScreenProps<'RecoverPasswordCodeVerification'>) => {
  const dispatch = useDispatch();
  const {isUpdatePassword = false} = params;
  const [email] = useState(params.email);
  const [code, setCode] = useState('');
  const [codeSent, setCodeSent] = useState(false);
  const resendEmailLoading = useSelector((state: RootState) => state.auth.recoverPasswordLoading);
  const verificationLoading = useSelector((state: RootState) => Boolean(state.auth.recoverPasswordVerificationLoading));
  const error = useSelector((state: RootState) => state.auth.recoverPasswordVerificationError);

  useEffect(() => {
    const clear = () => void dispatch(auth.clearResetPassword());
    // An answer that came after the last visit may have left its error.
    clear();
    return clear;
  }, [dispatch]);

  const handleSubmit = useOneAtATime((password: string) =>
    dispatch(auth.setNewPassword(email, password, code, isUpdatePassword)),
  );

  return (
    <ResetPasswordForm
      codeSent={codeSent}
      codeVerificationError={typeof error === 'string' ? error : error?.code?.toString()}
      isCodeFulfilled={Boolean(code)}
      isUpdatePassword={isUpdatePassword}
      onFulfill={setCode}
      onResendEmail={() => {
        setCodeSent(true);
        dispatch(auth.recoverPassword(email, true));
      }}
      onSubmit={handleSubmit}
      resendEmailLoading={resendEmailLoading}
      verificationLoading={verificationLoading}
    />
  );
};

export default ResetPasswordCodeVerification;
