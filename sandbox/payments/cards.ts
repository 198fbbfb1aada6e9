export const TEST_CARD = '4111 1111 1111 1111';

export const digitsOf = (number: unknown) => String(number ?? '').replace(/\D/g, '');

/** `expiry` is YYMM. */
export const isValidCard = (digits: string, expiry: unknown) =>
  digits.length >= 12 && /^\d\d(0[1-9]|1[0-2])$/.test(String(expiry));

export const isDeclined = (digits: string) => digits.endsWith('0002');

export const needsSecureValidation = (digits: string) => digits.endsWith('0003');
