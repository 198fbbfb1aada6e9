/*
 * Turns an error into the sentence shown to the customer. The code picks the text and the
 * description picks the filler that computes the text's arguments, so the two have to belong to
 * the same error. Metadata keys are converted to camelCase first, which lets the fillers read one
 * spelling. Fields may be missing, so the fillers supply substitutes, and a missing or empty text
 * gives way to E9999.
 */
import {MIN_PRICE_FOR_INVITATION_CODE} from '@/config/country';
import type {TextFunction, TextValue} from '@/config/texts';
import {strings} from '@/config/texts/home';

import {dateFormat, dateToTime, getDay} from '../dates';
import {formatMoney} from '../format';
import {camelKeys} from '../keys';
import {concatenateCategoriesWithSeparator, getPizzaVariantText} from '../products';

import {API_ERROR_CODES} from './codes';
import type {ApiError} from './response';

interface CartItem {
  menuableId?: unknown;
  groupProducts?: readonly {menuableId?: unknown}[];
  name?: string | null;
}

/**
 * The fields of all codes together; an error carries just those of its own code. Nothing checks
 * them at run time.
 */
interface Details {
  value?: number | string;
  expiryDate?: string;
  startTime?: string;
  expiryTime?: string;
  category?: string[];
  variant?: string;
  name?: string;
  variantName?: string;
  availabilityDays?: string[];
  couponPaymentMethod?: string;
  error?: string;
  invalidOffer?: {name?: string} | null;
}

/**
 * The message is still raw here, unlike the details, so fillItems converts its keys itself.
 */
interface Context {
  details: Details;
  message: unknown;
  items: readonly CartItem[];
  store?: {name?: string | null} | null;
}

/**
 * The array's order is the order of the text function's arguments.
 */
type Fill = (context: Context) => TextValue[];

/**
 * Has to be listed for a text without placeholders, because an unlisted description gets
 * fillAmount.
 */
const none: Fill = () => [];

/**
 * The message may be a plain string or lack its list; then no id matches and the result is an
 * empty string. A combo matches through its groupProducts: id 4 inside "Combo Duo" names the
 * combo.
 */
const fillItems: Fill = ({message, items}) => {
  const listed = (camelKeys(message) as {items?: {menuableId?: unknown}[]} | null | undefined)?.items;
  const ids = Array.isArray(listed) ? listed.map(item => item?.menuableId) : [];
  return [
    items
      .filter(item => [item, ...(item.groupProducts ?? [])].some(({menuableId}) => ids.includes(menuableId)))
      .map(({name}) => name)
      .join(', '),
  ];
};

/**
 * A size is added only when pizza is the sole category: ['pizza'] with 'extra_large' gives "Pizzas
 * tamaño Extra grande", while ['pizza', 'drink'] ignores the variant.
 */
const fillCategories: Fill = ({details: {category, variant}}) => {
  const categories = category ?? [];
  const titles = concatenateCategoriesWithSeparator(categories, ', ');
  const size = categories.length === 1 && categories[0] === 'pizza' ? getPizzaVariantText(variant) : '';
  return [categories.length > 1 ? strings.CONCAT_CATEGORIES(titles) : titles, size && strings.CONCAT_SIZE(size)];
};

/**
 * "Napolitana-thin-family" splits into name, crust and size. Parts that are absent or unknown
 * become empty strings.
 */
const fillVariant: Fill = ({details}) => {
  const [name = '', crust, size] = (details.error ?? '').split('-');
  return [name, getPizzaVariantText(crust).toLowerCase(), getPizzaVariantText(size).toLowerCase()];
};

/**
 * 5000 gives "$ 5.000" in Chile. The trim drops the leading space of the Iberian format.
 */
const fillAmount: Fill = ({details: {value}}) => [value ? formatMoney(value).trim() : (value ?? '…')];

/** What fills the texts of errors whose placeholder isn't an amount of money. */
const fills: Partial<Record<string, Fill>> = {
  [API_ERROR_CODES.e1007]: none,
  [API_ERROR_CODES.e1011]: fillItems,
  [API_ERROR_CODES.e1048]: fillCategories,
  [API_ERROR_CODES.e1049]: ({details}) => [dateFormat(details.expiryDate)],
  [API_ERROR_CODES.e1062]: none,
  [API_ERROR_CODES.e1072]: ({details}) => [`${details.name ?? ''} - ${details.variantName ?? ''}`],
  [API_ERROR_CODES.e1076]: ({details}) => [dateToTime(details.startTime)],
  [API_ERROR_CODES.e1077]: ({details}) => [dateToTime(details.expiryTime)],
  [API_ERROR_CODES.e1080]: none,
  // Uses the country's own minimum and ignores any value in the metadata.
  [API_ERROR_CODES.e1083]: () => [formatMoney(MIN_PRICE_FOR_INVITATION_CODE).trim()],
  [API_ERROR_CODES.e1146]: ({details}) => [(details.availabilityDays ?? []).map(getDay).join(', ')],
  [API_ERROR_CODES.e1150]: ({details}) => [details.couponPaymentMethod ?? ''],
  [API_ERROR_CODES.e1151]: fillVariant,
  [API_ERROR_CODES.e1152]: none,
  [API_ERROR_CODES.e1154]: none,
  [API_ERROR_CODES.e1155]: ({details}) => [details.invalidOffer?.name ?? ''],
  // The name comes from the store the caller passes, not from the error.
  [API_ERROR_CODES.e1157]: ({store}) => [store?.name ?? ''],
  [API_ERROR_CODES.e1158]: none,
  [API_ERROR_CODES.e1160]: none,
  [API_ERROR_CODES.e1161]: none,
  [API_ERROR_CODES.e1163]: none,
};

/** The message shown for an error. Some messages name items of the priced cart or the selected store. */
export const getErrorMessage = (
  {code, description = '', message, metadata}: ApiError,
  items?: readonly CartItem[] | null,
  store?: {name?: string | null} | null,
): string => {
  // An error without a description also lands on fillAmount.
  const fill = fills[description] ?? fillAmount;
  const text = (strings as Partial<Record<string, TextFunction>>)[`E${code}`];
  const details: Details = camelKeys(metadata ?? {});
  // A list may turn out to be empty.
  return text?.(...fill({details, message, items: items ?? [], store})).replace(/: $/, '') || strings.E9999();
};

/** The message for the problem that a failed load left in the store, such as `NETWORK_ERROR`. */
export const getProblemMessage = (problem: unknown): string =>
  getErrorMessage({code: Number(API_ERROR_CODES[problem as keyof typeof API_ERROR_CODES])});
