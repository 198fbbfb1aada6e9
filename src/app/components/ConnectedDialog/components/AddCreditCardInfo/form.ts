import {string} from 'yup';

import {strings as app} from '@/config/texts/app';
import type {GuestCardDetails} from '@/store/payment/types';
import {onlyNumbers} from '@/utils/format';
import {
  cardCodeValidation,
  cardExpiryRegex,
  cardNumberRegex,
  CREDIT_CARD_FORM_FIELDS,
  validateWith,
} from '@/utils/validation';

const {CARD_NUMBER, EXPIRATION_DATE, CODE} = CREDIT_CARD_FORM_FIELDS;

export const INITIAL_VALUES = {[CARD_NUMBER]: '', [EXPIRATION_DATE]: '', [CODE]: ''};

export type CardValues = typeof INITIAL_VALUES;

/** The lengths count spaces and the slash too. */
export const VALIDATION_SETTINGS = {
  [CARD_NUMBER]: {min: 16, max: 19, pattern: cardNumberRegex},
  [EXPIRATION_DATE]: {min: 4, max: 5, pattern: cardExpiryRegex},
};

const CARD_DIGITS = 16;
const EXPIRY_DIGITS = 4;
/** "12/202" is on its way to "12/2028", and not December 2020. */
const HALF_A_YEAR = /^\d\d20\d$/;

/** Tidies a field's text when it loses focus. */
export const fieldFormatter = {
  [CARD_NUMBER]: (text: string) => {
    const digits = onlyNumbers(text).slice(0, CARD_DIGITS);
    return digits.length < 4 ? text : digits.replace(/\d{4}(?=\d)/g, '$& ');
  },
  [EXPIRATION_DATE]: (text: string) => {
    // Phones fill in the whole year, and some people type it.
    const digits = onlyNumbers(text).replace(/^(\d\d?)20(\d\d)$/, '$1$2');
    const kept = HALF_A_YEAR.test(digits) ? digits : digits.slice(0, EXPIRY_DIGITS);
    return kept.replace(/^(\d\d)(\d\d)/, '$1/$2');
  },
};

/** Makes a value fit that was pasted or filled in with more blanks or dashes than the field has room for. */
export const fitTo = (name: keyof typeof fieldFormatter) => (text: string) =>
  text.length > VALIDATION_SETTINGS[name].max ? fieldFormatter[name](text) : text;

/** Turns month and year into the gateway's YYMM. */
const rearrangeExpiryNumbers = (text: string): string => {
  const digits = onlyNumbers(text);
  return digits.slice(2, 4) + digits.slice(0, 2);
};

const ruleOf = ({min, max, pattern}: {min: number; max: number; pattern: RegExp}) =>
  string()
    .required(() => app.REQUIRED_VALIDATION())
    .matches(pattern, () => app.INVALID_SPECIAL_CHARACTERS())
    .min(min, () => app.INVALID_DESCRIPTION_MIN(min))
    .max(max, () => app.INVALID_DESCRIPTION_MAX(max));

const cardRules = {
  [CARD_NUMBER]: ruleOf(VALIDATION_SETTINGS[CARD_NUMBER]),
  // "1/30" is long enough, but would be sent as month 13.
  [EXPIRATION_DATE]: ruleOf(VALIDATION_SETTINGS[EXPIRATION_DATE])
    .test(
      'digits',
      () => app.INVALID_DESCRIPTION_MIN(EXPIRY_DIGITS),
      text => onlyNumbers(text ?? '').length >= EXPIRY_DIGITS,
    )
    .test(
      'year',
      () => app.INVALID_DESCRIPTION_MAX(VALIDATION_SETTINGS[EXPIRATION_DATE].max),
      text => !HALF_A_YEAR.test(onlyNumbers(text ?? '')),
    ),
};

/** Checks the values as they will be once their fields have been left. Neither autofill nor the dialog's button does that. */
const checkTidied = (findErrors: ReturnType<typeof validateWith>) => (values: CardValues) =>
  findErrors({
    ...values,
    [CARD_NUMBER]: fieldFormatter[CARD_NUMBER](values[CARD_NUMBER]),
    [EXPIRATION_DATE]: fieldFormatter[EXPIRATION_DATE](values[EXPIRATION_DATE]),
  });

export const validate = checkTidied(validateWith(cardRules));
export const validateWithCode = checkTidied(validateWith({...cardRules, [CODE]: cardCodeValidation}));

export const toCardDetails = (values: CardValues): GuestCardDetails => ({
  cardNumber: onlyNumbers(values[CARD_NUMBER]),
  expiryDate: rearrangeExpiryNumbers(values[EXPIRATION_DATE]),
  creditCardCode: onlyNumbers(values[CODE]),
});
