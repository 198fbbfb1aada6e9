import {FIELDS} from './fields';
import {COUNTRY_CODE, COUNTRY_CODE_SYMBOL, PHONE_LENGTH} from './limits';

const LOCAL_LENGTH = PHONE_LENGTH - COUNTRY_CODE.length;

/** The calling code that the field already holds, and again that of the number that was put behind it. */
const REPEATED_CODE = RegExp(`^\\${COUNTRY_CODE}(00)?${COUNTRY_CODE.slice(1)}`);

/**
 * What a phone field keeps of its text. A number that was pasted or filled in has blanks, may begin with "00" for "+", and
 * may bring the calling code that the field already holds. A surplus digit stays for validation to report: without one of
 * its digits, it would be somebody else's number.
 */
export const cleanPhone = (text: string): string => {
  const digits = text.replace(/\D/g, '');
  const isInternational = /^\D*(\+|00)/.test(text);
  const phone = isInternational ? COUNTRY_CODE_SYMBOL + digits.replace(/^00/, '') : digits;
  const withoutRepeat = phone.replace(REPEATED_CODE, COUNTRY_CODE);
  return withoutRepeat.length === PHONE_LENGTH ? withoutRepeat : phone;
};

/** Prefixes the calling code to a number that was typed without it. */
export const withCountryCode = (phone: string): string => {
  if (phone.includes(COUNTRY_CODE)) return phone;

  const digits = phone.replace(COUNTRY_CODE_SYMBOL, '');
  const whole = COUNTRY_CODE_SYMBOL + digits;
  if (whole.startsWith(COUNTRY_CODE) && whole.length === PHONE_LENGTH) return whole;

  // A "+" and more digits than a local number means a foreign number.
  if (phone.startsWith(COUNTRY_CODE_SYMBOL) && digits.length > LOCAL_LENGTH) return phone;
  return COUNTRY_CODE + digits;
};

/** Completes the number when the phone field loses focus. */
export const handlePhoneFormatChange = (
  phone: string | null | undefined,
  setFieldValue: (field: string, value: string) => unknown,
) => {
  const formatted = withCountryCode(phone ?? '');
  if (formatted !== phone) setFieldValue(FIELDS.PHONE, formatted);
};

/** A form's values as they would be after blur, because its button can be pressed before that happens. */
export const tidyContactDetails = <Values extends {name: string; phone: string}>(values: Values): Values => ({
  ...values,
  name: values.name.trim(),
  phone: withCountryCode(values.phone),
});
