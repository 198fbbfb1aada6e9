import {useState} from 'react';

import {showAlert} from '@/platform/alert';
import {getErrorName} from '@/platform/http/problem';
import type {AuthError} from '@/store/auth/types';
import type {ApiResponse} from '@/store/types';

import {useFailure} from './useFailure';

interface Options {
  /** Has another code sent. */
  resend: () => Promise<ApiResponse>;
  /** Why the last try failed. */
  error: AuthError;
  getMessage: (errorName?: string) => string;
}

/** For customers whom a code didn't reach: they can ask until another one is on its way. */
export const useResend = ({resend, error, getMessage}: Options) => {
  const [codeSent, setCodeSent] = useState(false);
  useFailure(error, failure => showAlert(getMessage(getErrorName(failure))));

  const onResendEmail = async () => {
    const {ok} = await resend();
    if (ok) setCodeSent(true);
  };
  return {codeSent, onResendEmail};
};
