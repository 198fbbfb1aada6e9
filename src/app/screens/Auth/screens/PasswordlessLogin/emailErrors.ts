import {string} from 'yup';

import {strings} from '@/config/texts/app';
import {GUEST_INFORMATION, validateWith} from '@/utils/validation';

export const initialValues = {[GUEST_INFORMATION.EMAIL]: ''};

export const validationSchema = {
  [GUEST_INFORMATION.EMAIL]: string()
    .required(() => strings.REQUIRED_VALIDATION())
    .email(() => strings.INVALID_EMAIL_MSG()),
};

export const validate = validateWith(validationSchema);

interface CombinedError {
  email?: string;
  passwordlessLoginEmailError?: string;
}

/** What is wrong with the address as it was typed, and what the last start of a sign-in with it said. */
export const getCombinedError = (
  errors: Pick<CombinedError, 'email'>,
  passwordlessLoginEmailError?: string,
): CombinedError => ({...errors, passwordlessLoginEmailError});

export const getEmailError = ({email, passwordlessLoginEmailError}: CombinedError): string | undefined =>
  email || passwordlessLoginEmailError;

export const isFormInvalid = (error: CombinedError): boolean => Boolean(getEmailError(error));
