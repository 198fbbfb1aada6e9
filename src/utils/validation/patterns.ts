import {COUNTRY_CODE} from './limits';

export const phoneRegex = /^\+\d+$/;
export const phoneStartsWithCodeRegex = new RegExp(`^${COUNTRY_CODE.replace('+', '\\+')}`);

const MAILBOX_EXCLUDED = '\\s"@<>|!#$%()*,.:;=?[\\\\\\]^{}~¢¨ª¬´·º¿Ç÷“”∞≠';
const MAILBOX = `[^${MAILBOX_EXCLUDED}]+(\\.[^${MAILBOX_EXCLUDED}&/]+)*`;
const DOMAIN = '([a-zA-Z\\d-]+\\.)+[a-zA-Z]{2,}';
const ADDRESS_IN_BRACKETS = '\\[\\d{1,3}(\\.\\d{1,3}){3}\\]';

export const emailRegex = new RegExp(`^(${MAILBOX}|".+")@(${ADDRESS_IN_BRACKETS}|${DOMAIN})$`);

/** A lower-case letter, a capital, a digit and a symbol, in any order. */
export const passwordRegex = /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[`@"<>|~!#$%^&*()_+[\]{};:',.?/\\-]).+$/;

export const billingNameRegex = /^[a-zA-Z\d ÑñÁáÉéÍíÓóÚúäëïöüÿÄËÏÖÜÇç"&(),;.:“”'‘’_-]*$/;
export const descriptionRegex = /\S/;
export const numberRegex = /^\d*$/;
/** A house number, such as 12, 12B or B12, or the "s/n" of a house that has none. */
export const findNumberRegex = /\d|\bs\/n\b/i;
export const cardNumberRegex = /^[\d ]*$/;
export const cardExpiryRegex = /^[\d/]*$/;
export const couponRegex = /^[a-zA-Z\d_-]+$/;
export const postcodeRegex = /^\d{4}-\d{3}$/;

/** Guatemala's and Panama's tax identifiers as they are written. */
export const nitRegex = /^\d+-[\dK]$/;
export const rucRegex = /^\d{8,9}-[A-Z\d]-(19[5-9]\d|20[0-4]\d|2050)$/;
