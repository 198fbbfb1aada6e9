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

/** The validation error for the e-mail address, or the error from the last sign-in attempt with it. */
export const getCombinedError = (
  errors: Pick<CombinedError, 'email'>,
  passwordlessLoginEmailError?: string,
): CombinedError => ({...errors, passwordlessLoginEmailError});

export const getEmailError = ({email, passwordlessLoginEmailError}: CombinedError): string | undefined =>
  email || passwordlessLoginEmailError;

export const isFormInvalid = (error: CombinedError): boolean => Boolean(getEmailError(error));
