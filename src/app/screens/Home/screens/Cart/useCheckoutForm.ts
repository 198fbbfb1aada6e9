import {useEffect, useState} from 'react';
import {useStore} from 'react-redux';

import {usePaymentMethodValid} from '@/app/usePaymentMethodValid';
import {useSelector} from '@/app/useSelector';
import {isPortugal} from '@/config/country';
import {hasAcceptPrivacyPoliciesSelector, isLoggedUserSelector} from '@/store/auth/selectors';
import {PRIVACY_POLICIES_INITIAL_VALUE} from '@/store/help/policies';
import type {RootState} from '@/store/types';

import {createFormState, type FormState} from './formState';
import {useWithElectronicBill} from './useWithElectronicBill';

/** What the user's record says, if anything; else whether signing up implied it; else the country's default. */
const getInitialConsent = (state: RootState): boolean => {
  const user = state.auth.currentUser;
  const hasConsented = user?.socialLogin
    ? hasAcceptPrivacyPoliciesSelector(state)
    : isLoggedUserSelector(state) && Boolean(user?.email && user.phone);
  return user?.acceptPrivacyPolicies ?? (hasConsented || PRIVACY_POLICIES_INITIAL_VALUE);
};

/** Creates the checkout's values, and keeps them in step with the user and the cart. */
export const useCheckoutForm = (): FormState => {
  const {getState} = useStore<RootState>();
  const [form] = useState(() => createFormState({privacyPolicies: getInitialConsent(getState())}));

  // Not the whole record: reloading it for its points must not undo a consent that was just given.
  const userId = useSelector(({auth}) => auth.currentUser?.id);
  const recordedConsent = useSelector(({auth}) => auth.currentUser?.acceptPrivacyPolicies);
  useEffect(() => {
    if (typeof recordedConsent === 'boolean') form.setValue('privacyPolicies', recordedConsent);
  }, [form, recordedConsent, userId]);

  // A ticked checkbox that is no longer shown would keep the price button disabled.
  const withElectronicBill = useWithElectronicBill();
  const {onlyGiftCardsInCart} = usePaymentMethodValid();
  const isBillOffered = isPortugal ? !onlyGiftCardsInCart : withElectronicBill;
  useEffect(() => {
    if (!isBillOffered) form.setValue('electronicBillRequired', false);
  }, [form, isBillOffered]);

  return form;
};
