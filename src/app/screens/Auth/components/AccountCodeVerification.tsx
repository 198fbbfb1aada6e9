import {useState} from 'react';

import {CodeVerification} from '@/app/components/CodeVerification';
import {useSelector} from '@/app/useSelector';
import {strings as app} from '@/config/texts/app';
import {strings as home} from '@/config/texts/home';
import auth from '@/store/auth/actions';
import type {ApiResponse} from '@/store/types';
import {apiConstants} from '@/utils/errors';

import {useFreshVisit} from '../useFreshVisit';
import {useResend} from '../useResend';

interface Props {
  title: string;
  subtitle: string;
  /** The code was accepted, and what follows is still running. */
  isFinishing?: boolean;
  /** Requests another code. */
  resend: () => Promise<ApiResponse>;
  sendCode: (code: string) => void;
}

/** Confirms an account's e-mail address or phone. The code is sent as soon as it is complete. */
export const AccountCodeVerification = ({title, subtitle, isFinishing = false, resend, sendCode}: Props) => {
  const verificationLoading = useSelector(state => state.auth.verificationLoading);
  const resendEmailLoading = useSelector(state => state.auth.resendEmailLoading);
  const [code, setCode] = useState('');

  useFreshVisit(auth.clearCode);
  const {codeSent, codeVerificationError, onResendEmail} = useResend({
    resend,
    error: useSelector(state => state.auth.resendEmailError),
    verificationError: useSelector(state => state.auth.verificationError),
    getMessage: name => (name === apiConstants.NetworkError ? app.TIMEOUT_ERROR() : home.E9999()),
  });

  return (
    <CodeVerification
      codeSent={codeSent}
      codeVerificationError={codeVerificationError}
      isCodeFulfilled={Boolean(code)}
      onFulfill={complete => {
        setCode(complete);
        sendCode(complete);
      }}
      onResendEmail={onResendEmail}
      onSendCode={() => sendCode(code)}
      resendEmailLoading={resendEmailLoading}
      subtitle={subtitle}
      title={title}
      verificationLoading={verificationLoading || isFinishing}
    />
  );
};
