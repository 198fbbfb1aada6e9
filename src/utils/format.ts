import {COUNTRY_LOCALE, isChile, isCostaRica, isIberia, MONEY_SYMBOL} from '@/config/country';
import {strings} from '@/config/texts/app';

/** As the back end and form fields give it. */
type Amount = number | string | null | undefined;

const THOUSANDS = COUNTRY_LOCALE === 'pt-pt' ? ' ' : '.';
/** How many of them an amount of money has. */
export const DECIMALS = isChile || isCostaRica ? 0 : 2;

const toNumber = (value: Amount): number => {
  const number = parseFloat(String(value));
  return Number.isFinite(number) ? number : 0;
};

/** Shifts the decimal point in the number's string form, because 1.005 * 100 would round the wrong way. */
const shift = (value: number, places: number): number => {
  const [digits, exponent = 0] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
};

/** Rounds half up. */
const formatNumber = (value: number): string => {
  const rounded = shift(Math.round(shift(value, DECIMALS)), -DECIMALS);
  const [whole = '', decimals] = Math.abs(rounded).toFixed(DECIMALS).split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, THOUSANDS);
  return `${rounded < 0 ? '-' : ''}${grouped}${decimals ? `,${decimals}` : ''}`;
};

/** "$ 1.235" in Chile; " 1.234,50€", with its leading space, in Spain. */
export const formatMoney = (amount: Amount): string => {
  const number = formatNumber(toNumber(amount));
  return isIberia ? ` ${number}${MONEY_SYMBOL}` : `${MONEY_SYMBOL} ${number}`;
};

/** Without the first space: "$1.235" and "1.234,50€". */
export const formatMoneyNoSpace = (amount: Amount): string => formatMoney(amount).replace(' ', '');

export const formatDiscount = (amount: Amount): string => `- ${formatMoney(amount).trim()}`;

export const formatDelta = (amount: Amount): string => `+ ${formatMoney(amount).trim()}`;

export const formatPercentage = (value: Amount): string => `${Math.trunc(toNumber(value))}%`;

export const isOdd = (value: number): boolean => value % 2 === 1;

export const formatFornoPoints = (points: number | string): string => `★ ${strings.FORNO_POINTS_NUMBER(points)}`;

export const onlyNumbers = (text: string): string => text.replace(/[^0-9]/g, '');

export const removeNumbers = (text: string): string => text.replace(/[0-9]/g, '');

export const removeAllWhiteSpace = (text: string): string => text.replace(/ /g, '');

/** Keeps an amount or a name on one line of the sentence around it. */
export const keepTogether = (text: string): string => text.trim().replaceAll(' ', '\u00a0');

/** "ñandú" as "nandu". */
export const clearDiacritics = (text: string): string => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

export const firstToUpper = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** "BBQ" as "Bbq". */
export const capitalize = (text: string): string => firstToUpper(text.toLowerCase());

/** "order_status" as "Order Status". */
export const snakeToCapitalizedWords = (text: string): string => text.split('_').map(firstToUpper).join(' ');
