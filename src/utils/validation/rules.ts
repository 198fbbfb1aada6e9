import {boolean, object, string, ValidationError, type ObjectShape, type Schema} from 'yup';

import {strings} from '@/config/texts/app';

import {INPUT_FOR_VALIDATION} from './fields';
import {validateRUT} from './identification';
import {
  CARD_CODE_MAX_LENGTH,
  CARD_CODE_MIN_LENGTH,
  COUNTRY_CODE,
  COUPON_LENGTH,
  NAME_MAX_LENGTH,
  NAME_MIN_LENGTH,
  PASSWORD_MAX_LENGTH,
  PASSWORD_MIN_LENGTH,
  PHONE_LENGTH,
  SHOW_FIELD_ID_NUMBER,
} from './limits';
import {
  billingNameRegex,
  couponRegex,
  emailRegex,
  numberRegex,
  passwordRegex,
  phoneRegex,
  phoneStartsWithCodeRegex,
} from './patterns';

// Messages are functions because the texts are loaded after the rules are built.
const required = () => strings.REQUIRED_VALIDATION();

export const nameValidation = string()
  .required(required)
  .min(NAME_MIN_LENGTH, () => strings.INVALID_DESCRIPTION_MIN(NAME_MIN_LENGTH))
  .max(NAME_MAX_LENGTH, () => strings.INVALID_DESCRIPTION_MAX(NAME_MAX_LENGTH));

export const billingNameValidation = nameValidation.matches(billingNameRegex, () =>
  strings.INVALID_SPECIAL_CHARACTERS(),
);

export const emailValidation = string()
  .required(required)
  .matches(emailRegex, () => strings.INVALID_EMAIL_MSG());

export const phoneValidation = string()
  .required(required)
  // A phone field is prefilled with the calling code, which on its own counts as empty.
  .min(COUNTRY_CODE.length + 1, required)
  .matches(phoneRegex, () => strings.INVALID_PHONE_MSG())
  .matches(phoneStartsWithCodeRegex, () => strings.INVALID_PHONE_CODE_MSG(COUNTRY_CODE))
  .length(PHONE_LENGTH, () => strings.INVALID_PHONE_LENGTH_MSG(PHONE_LENGTH - 1));

/** A card's security code. */
export const cardCodeValidation = string()
  .required(required)
  .matches(numberRegex, () => strings.INVALID_CARD_CODE())
  .min(CARD_CODE_MIN_LENGTH, () => strings.INVALID_DESCRIPTION_MIN(CARD_CODE_MIN_LENGTH))
  .max(CARD_CODE_MAX_LENGTH, () => strings.INVALID_DESCRIPTION_MAX(CARD_CODE_MAX_LENGTH));

const passwordValidation = string()
  .required(required)
  .min(PASSWORD_MIN_LENGTH, () => strings.INVALID_PASSWORD_MIN(PASSWORD_MIN_LENGTH))
  .max(PASSWORD_MAX_LENGTH, () => strings.INVALID_PASSWORD_MAX(PASSWORD_MAX_LENGTH))
  .matches(passwordRegex, () => strings.INVALID_PASSWORD_MSG());

const couponValidation = string()
  .nullable()
  .max(COUPON_LENGTH, () => strings.INVALID_COUPON_LENGTH(COUPON_LENGTH))
  .matches(couponRegex, () => strings.INVALID_COUPON());

const privacyPoliciesValidation = boolean()
  .nullable()
  .oneOf([true], () => strings.REQUIRED_PRIVACY_POLICIES());

const idNumberValidation = string()
  .nullable()
  .test('idNumber', () => strings.INVALID_ID_NUMBER(), validateRUT);

const rules: Record<string, Schema | undefined> = {
  [INPUT_FOR_VALIDATION.NAME]: nameValidation,
  [INPUT_FOR_VALIDATION.EMAIL]: emailValidation,
  [INPUT_FOR_VALIDATION.PHONE]: phoneValidation,
  [INPUT_FOR_VALIDATION.PASSWORD]: passwordValidation,
  [INPUT_FOR_VALIDATION.COUPON]: couponValidation,
  [INPUT_FOR_VALIDATION.PRIVACY_POLICIES]: privacyPoliciesValidation,
  // Where the field is hidden, the customer couldn't correct an invalid number.
  [INPUT_FOR_VALIDATION.ID_NUMBER]: SHOW_FIELD_ID_NUMBER ? idNumberValidation : undefined,
};

/** The rule of a field; none for a field that may hold anything. */
export const validationInputs = (field: string): Schema | undefined => rules[field];

/** The rules of a form's fields, as the shape of its schema. */
export const fieldsValidation = (fields: readonly string[]): ObjectShape => {
  const shape: ObjectShape = {};
  for (const field of fields) {
    const rule = validationInputs(field);
    if (rule) shape[field] = rule;
  }
  return shape;
};

/**
 * Builds a form's `validate` function: the first failing rule of each field gives its error text. Use it in place of
 * `validationSchema`, which treats an empty string as undefined.
 */
export const validateWith = (shape: ObjectShape) => {
  const schema = object(shape);
  return (values: unknown): Record<string, string> => {
    try {
      schema.validateSync(values, {abortEarly: false});
      return {};
    } catch (failure) {
      if (!(failure instanceof ValidationError)) throw failure;
      const errors: Record<string, string> = {};
      for (const {path, message} of failure.inner) if (path) errors[path] ??= message;
      return errors;
    }
  };
};
