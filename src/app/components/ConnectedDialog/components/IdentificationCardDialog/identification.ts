import {strings as app} from '@/config/texts/app';
import {onlyNumbers} from '@/utils/format';

import {strings} from './texts';

interface IdentificationRules {
  title: () => string;
  regex: RegExp;
  /** Where the pattern also allows shorter numbers. */
  minLength?: number;
  /** The message when the pattern fails. */
  message?: () => string;
  /** How the field writes the number while it is typed. */
  format?: {prefix: string; firstDashPosition: number; secondDashPosition: number};
}

const FORMATTED_LENGTH = 12;

/** Costa Rica's identity documents, in the order that they are offered. */
const identificationTypes = {
  identificationCard: {
    title: strings.IDENTIFICATION_CARD,
    regex: /^0[1-9]-\d{4}-\d{4}$/,
    message: app.INVALID_FORMAT,
    format: {prefix: '0', firstDashPosition: 2, secondDashPosition: 7},
  },
  identificationCardJuridical: {
    title: strings.IDENTIFICATION_CARD_JURIDICAL,
    regex: /^3-\d{3}-\d{6}$/,
    format: {prefix: '3', firstDashPosition: 1, secondDashPosition: 5},
  },
  identificationCardForeign: {title: strings.IDENTIFICATION_CARD_FOREIGN, regex: /^9.{1,19}$/, minLength: 20},
  identificationCardUnique: {title: strings.IDENTIFICATION_CARD_UNIQUE, regex: /^1\d{11}$/},
  identificationCardDiplomatic: {title: strings.IDENTIFICATION_CARD_DIPLOMATIC, regex: /^5\d{11}$/},
} satisfies Record<string, IdentificationRules>;

export type IdentificationType = keyof typeof identificationTypes;

export const getRules = (type: IdentificationType): IdentificationRules => identificationTypes[type];

export const getIdentificationTypeOptions = () =>
  (Object.keys(identificationTypes) as IdentificationType[]).map(id => ({id, title: getRules(id).title()}));

const insertDash = (text: string, at: number) => (text.length > at ? `${text.slice(0, at)}-${text.slice(at)}` : text);

const insertDashes = (text: string, first: number, second: number) =>
  insertDash(insertDash(onlyNumbers(text), first), second);

export const formatIdNumber = (text: string, type?: IdentificationType): string => {
  const format = type && getRules(type).format;
  if (!format || !text) return text;
  const prefixed = text.startsWith(format.prefix) ? text : format.prefix + text;
  return insertDashes(prefixed, format.firstDashPosition, format.secondDashPosition).slice(0, FORMATTED_LENGTH);
};

export const getIdNumberError = (number: string, type: IdentificationType): string | undefined => {
  const {regex, minLength = 0, message = app.INVALID_SPECIAL_CHARACTERS} = getRules(type);
  if (!number) return app.REQUIRED_VALIDATION();
  if (!regex.test(number)) return message();
  return number.length < minLength ? app.INVALID_DESCRIPTION_MIN(minLength) : undefined;
};
