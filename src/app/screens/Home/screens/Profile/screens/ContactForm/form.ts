import {string} from 'yup';

import {strings} from '@/app/screens/Home/screens/Profile/texts';
import {strings as app} from '@/config/texts/app';
import {COUNTRY_CODE, descriptionRegex, phoneValidation, validateWith, withCountryCode} from '@/utils/validation';

export const CONTACT_FORM_FIELDS = {
  NAME: 'name',
  EMAIL: 'email',
  PHONE: 'phone',
  MOTIVE: 'contactMotive',
  RECEIPT: 'receiptNumber',
  DESCRIPTION: 'description',
} as const;

export interface Values {
  name: string;
  email: string;
  phone: string;
  /** The help desk's name for the reason. */
  contactMotive: string | null;
  receiptNumber: string;
  description: string;
}

export const initialValues: Values = {
  name: '',
  email: '',
  phone: COUNTRY_CODE,
  contactMotive: null,
  receiptNumber: '',
  description: '',
};

const DESCRIPTION_MIN_LENGTH = 15;
const DESCRIPTION_MAX_LENGTH = 100;

const required = () => app.REQUIRED_VALIDATION();

const findErrors = validateWith({
  email: string()
    .email(() => strings.INVALID_EMAIL_MSG())
    .required(required),
  phone: phoneValidation,
  description: string()
    .required(required)
    .matches(descriptionRegex, () => app.INVALID_SPECIAL_CHARACTERS())
    .min(DESCRIPTION_MIN_LENGTH, () => app.INVALID_DESCRIPTION_MIN(DESCRIPTION_MIN_LENGTH))
    .max(DESCRIPTION_MAX_LENGTH, () => app.INVALID_DESCRIPTION_MAX(DESCRIPTION_MAX_LENGTH)),
});

/** The phone is checked as it will be after blur, because the button can be pressed before that. */
export const validate = (values: Values) => findErrors({...values, phone: withCountryCode(values.phone)});

/** The values as the help desk gets them, without those that were left empty. */
export const toMessage = ({name, phone, receiptNumber, description, ...values}: Values) => ({
  ...values,
  name: name.trim() || undefined,
  phone: withCountryCode(phone),
  receiptNumber: receiptNumber || undefined,
  description: description.trim(),
});
