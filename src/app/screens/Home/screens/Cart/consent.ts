import {createContext, useContext, useMemo, useState} from 'react';
import {useStore} from 'react-redux';

import {useSelector} from '@/app/useSelector';
import {hasAcceptPrivacyPoliciesSelector, isLoggedUserSelector} from '@/store/auth/selectors';
import {PRIVACY_POLICIES_INITIAL_VALUE} from '@/store/help/policies';
import type {RootState} from '@/store/types';

type Consent = readonly [isGiven: boolean, setGiven: (isGiven: boolean) => void];

/** Consent to the privacy policy and the terms of sale. While it is missing, it shows its error. */
export const ConsentContext = createContext<Consent | null>(null);

export const useConsent = (): Consent => {
  const consent = useContext(ConsentContext);
  if (!consent) throw new Error('A checkout card was rendered outside the checkout');
  return consent;
};

/** What the user's record says, if anything; else whether signing up implied it; else the country's default. */
const getInitialConsent = (state: RootState): boolean => {
  const user = state.auth.currentUser;
  const hasConsented = user?.socialLogin
    ? hasAcceptPrivacyPoliciesSelector(state)
    : isLoggedUserSelector(state) && Boolean(user?.email && user.phone);
  return user?.acceptPrivacyPolicies ?? (hasConsented || PRIVACY_POLICIES_INITIAL_VALUE);
};

/** Each visit to the checkout begins with the consent on record, and follows it. */
export const useRecordedConsent = (): Consent => {
  const {getState} = useStore<RootState>();
  const [isGiven, setGiven] = useState(() => getInitialConsent(getState()));

  // Not the whole record: reloading it for its points must not undo a consent that was just given.
  const userId = useSelector(({auth}) => auth.currentUser?.id);
  const recorded = useSelector(({auth}) => auth.currentUser?.acceptPrivacyPolicies);
  const [followed, setFollowed] = useState({userId, recorded});
  if (followed.userId !== userId || followed.recorded !== recorded) {
    setFollowed({userId, recorded});
    if (typeof recorded === 'boolean') setGiven(recorded);
  }

  return useMemo(() => [isGiven, setGiven], [isGiven]);
};
