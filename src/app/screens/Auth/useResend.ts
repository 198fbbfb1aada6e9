import {useState} from 'react';

import {showAlert} from '@/platform/alert';
import {getErrorName} from '@/platform/http/problem';
import type {AuthError} from '@/store/auth/types';
import type {ApiResponse} from '@/store/types';

import {useFailure} from './useFailure';

interface Options {
  /** Requests another code. */
  resend: () => Promise<ApiResponse>;
  /** Why the last try failed. */
  error: AuthError;
  getMessage: (errorName?: string) => string;
}

/** Lets a customer who didn't receive a code ask again, until another one has been sent. */
export const useResend = ({resend, error, getMessage}: Options) => {
  const [codeSent, setCodeSent] = useState(false);
  useFailure(error, failure => showAlert(getMessage(getErrorName(failure))));

  const onResendEmail = async () => {
    const {ok} = await resend();
    if (ok) setCodeSent(true);
  };
  return {codeSent, onResendEmail};
};
