import {isIberia} from '@/config/country';
import {getTypedPassword} from '@/store/auth/typedPassword';
import type {KnownCustomer, SignUpValues} from '@/store/auth/types';
import {PRIVACY_POLICIES_INITIAL_VALUE} from '@/store/help/policies';
import {dateFormat} from '@/utils/dates';
import {COUNTRY_CODE} from '@/utils/validation';

/** The initial consents for every form that asks for them. */
export const INITIAL_VALUE_NEWSLETTER_SUBSCRIPTION = !isIberia;
export const INITIAL_VALUE_ACCEPT_POLL = true;

export const signUpInitialValues = (userData?: KnownCustomer | null): Required<SignUpValues> => ({
  name: userData?.name || '',
  email: userData?.email || '',
  phone: userData?.phone || COUNTRY_CODE,
  birthdate: dateFormat(userData?.birthdate),
  password: getTypedPassword(userData?.email) ?? '',
  newsletterSubscription: INITIAL_VALUE_NEWSLETTER_SUBSCRIPTION,
  privacyPolicies: PRIVACY_POLICIES_INITIAL_VALUE,
});
