import {isSpain} from '@/config/country';
import {ANY_ADDRESS_IS_VALID} from '@/utils/addresses';
import {findNumberRegex} from '@/utils/validation/patterns';

// In Spain the postcode takes the place of a missing number: "Calle Mayor 28013 Madrid".
const withoutPostcode = (text: string) => (isSpain ? text.replace(/\b\d{5}\b/, '') : text);

export const firstName = (name?: string | null): string => name?.split(' ')[0] ?? '';

/** Whether the text has a house number. The day of "5 de Abril" counts too. */
export const hasNumberAddress = (text?: string | null): boolean => findNumberRegex.test(withoutPostcode(text ?? ''));

/** Whether an address allows home delivery. A saved one needs its number like any other. */
export const isUserAddress = (text?: string | null): boolean => ANY_ADDRESS_IS_VALID || hasNumberAddress(text);
