import {FIELDS} from './fields';
import {COUNTRY_CODE, COUNTRY_CODE_SYMBOL, PHONE_LENGTH} from './limits';

const LOCAL_LENGTH = PHONE_LENGTH - COUNTRY_CODE.length;

/** Prefixes the calling code to a number that was typed without it. */
export const withCountryCode = (phone: string): string => {
  if (phone.includes(COUNTRY_CODE)) return phone;

  const digits = phone.replace(COUNTRY_CODE_SYMBOL, '');
  const whole = COUNTRY_CODE_SYMBOL + digits;
  if (whole.startsWith(COUNTRY_CODE) && whole.length === PHONE_LENGTH) return whole;

  // A "+" and more digits than a local number means a foreign number; truncating it would make it somebody else's.
  if (phone.startsWith(COUNTRY_CODE_SYMBOL) && digits.length > LOCAL_LENGTH) return phone;
  return (COUNTRY_CODE + digits).slice(0, PHONE_LENGTH);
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
export const tidyContactDetails = <Values extends {name: string; email: string; phone: string}>(
  values: Values,
): Values => ({
  ...values,
  name: values.name.trim(),
  email: values.email.trim(),
  phone: withCountryCode(values.phone),
});
