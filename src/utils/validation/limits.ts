import {buildValue} from '@/config/build';
import {isCentralAmerica, isChile, isPanama, isPortugal} from '@/config/country';

/** "+" and the calling code: what a phone field starts with. */
export const COUNTRY_CODE = buildValue('COUNTRY_CODE');
export const COUNTRY_CODE_SYMBOL = '+';
/** The length of a whole phone value, "+" and calling code included. */
export const PHONE_LENGTH = Number(buildValue('PHONE_LENGTH'));

export const NAME_MIN_LENGTH = 3;
export const NAME_MAX_LENGTH = 60;
export const PASSWORD_MIN_LENGTH = 8;
export const PASSWORD_MAX_LENGTH = 15;
export const COUPON_LENGTH = 50;
export const CARD_CODE_MIN_LENGTH = 3;
export const CARD_CODE_MAX_LENGTH = 4;
export const POSTCODE_LENGTH = 8;
export const DISPATCH_NOTES_MAX_LENGTH = isCentralAmerica ? 300 : 45;

const idNumberLengths = () => {
  if (isChile) return {MIN: 3, MAX: 12};
  if (isPanama) return {MIN: 3, MAX: 16};
  if (isPortugal) return {MIN: 3, MAX: 9};
  return {MIN: 3, MAX: 15};
};

export const ID_NUMBER_VALIDATION = idNumberLengths();
/** Whether the account settings ask for the customer's identity number. */
export const SHOW_FIELD_ID_NUMBER = isChile;
