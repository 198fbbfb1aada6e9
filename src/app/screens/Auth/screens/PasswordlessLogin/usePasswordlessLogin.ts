import {useRef, useState} from 'react';

import type {ScreenNavigation} from '@/app/navigation/screenNavigation';
import {useFreshVisit} from '@/app/screens/Auth/useFreshVisit';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import type {CodeChallenge} from '@/platform/identity';
import auth from '@/store/auth/actions';
import {getPasswordlessLoginErrorMessages} from '@/store/auth/errorTexts';
import type {Thunk} from '@/store/types';
import {apiConstants} from '@/utils/errors';

const clearError = (): Thunk => dispatch => void dispatch(auth.setPasswordlessLoginError(null));

/** What the sign-in by code shows and does. */
export const usePasswordlessLogin = ({goBack}: Pick<ScreenNavigation, 'goBack'>) => {
  const dispatch = useDispatch();
  const error = useSelector(state => state.auth.passwordlessLoginError);
  const isCodeSubmitting = useSelector(state => state.auth.passwordlessLoginLoading);
  const [userEmail, setUserEmail] = useState('');
  const [showVerification, setShowVerification] = useState(false);
  const [isLoading, setLoading] = useState(false);
  // Who the last code was sent to. Every attempt needs the same record, which the service keeps up to date.
  const cognitoUser = useRef<CodeChallenge>(undefined);
  const starts = useRef(0);
  useFreshVisit(clearError);

  /** Also reports failures that end without a response. */
  const tryTo = async (work: () => Promise<unknown>) => {
    try {
      await work();
    } catch {
      const failure = {code: apiConstants.NetworkError};
      dispatch(auth.setPasswordlessLoginError(getPasswordlessLoginErrorMessages(failure)));
    }
  };

  const run = useOneAtATime(async (work: () => Promise<unknown>) => {
    setLoading(true);
    await tryTo(work);
    setLoading(false);
  });

  /** Requests a code, and returns whether the customer has to type it. */
  const start = async (email: string): Promise<boolean> => {
    starts.current += 1;
    const number = starts.current;
    const {ok, challengeNeeded, cognitoUser: user} = await dispatch(auth.passwordlessLoginInitiate(email));
    // A late response to an earlier request is for an outdated code, or even for another e-mail address.
    if (!ok || !challengeNeeded || number !== starts.current) return false;
    cognitoUser.current = user;
    return true;
  };

  const handleClearError = () => {
    if (error) dispatch(clearError());
  };

  return {
    error,
    isCodeSubmitting,
    isLoading,
    showVerification,
    userEmail,
    handleCodeSubmitting: (email: string) =>
      run(async () => {
        if (!(await start(email))) return;
        setUserEmail(email);
        setShowVerification(true);
      }),
    handleVerifyCode: (code: string) =>
      run(async () => {
        if (cognitoUser.current) await dispatch(auth.passwordlessLoginComplete(cognitoUser.current, code));
      }),
    handleResendCode: () => tryTo(() => start(userEmail)),
    handleGoback: goBack,
    handleInputChangeAndClearError: handleClearError,
    handleTryOtherEmail: () => {
      handleClearError();
      setShowVerification(false);
    },
  };
};
