import {useState} from 'react';

import {showAlert} from '@/platform/alert';
import {getErrorName} from '@/platform/http/problem';
import type {AuthError} from '@/store/auth/types';
import type {ApiResponse} from '@/store/types';
import {apiConstants} from '@/utils/errors';

import {useFailure} from './useFailure';

interface Options {
  /** Requests another code. */
  resend: () => Promise<ApiResponse>;
  /** Why the last try failed. */
  error: AuthError;
  /** Why the last code was refused. */
  verificationError?: AuthError;
  getMessage: (errorName?: string) => string;
}

/** Lets a customer who didn't receive a code, or whose code has expired, ask for another one. */
export const useResend = ({resend, error, verificationError, getMessage}: Options) => {
  const [codeSent, setCodeSent] = useState(false);
  const [formerError, setFormerError] = useState<Options['verificationError']>();
  useFailure(error, failure => showAlert(getMessage(getErrorName(failure))));

  const onResendEmail = async () => {
    const {ok} = await resend();
    if (!ok) return;
    setCodeSent(true);
    setFormerError(verificationError);
  };
  const codeVerificationError = verificationError === formerError ? undefined : getErrorName(verificationError);
  const isExpired = codeVerificationError === apiConstants.ExpiredCodeException;
  return {codeSent: codeSent && !isExpired, codeVerificationError, onResendEmail};
};
