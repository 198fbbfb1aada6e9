import type {CountryCode} from '../country';

import {constantCase, type Strings, type TextFunction} from './strings';
import {t} from './translator';

export type Texts = Record<string, string>;

/** The texts of one feature, in each country's words. */
export type TextTable<Country extends Texts = Texts> = Record<CountryCode, Country>;

/** Any country's keys: a text that only some countries have is still a function of the table's type. */
type AnyCountry<Table> =
  Table extends Record<CountryCode, infer Country>
    ? {[Key in Country extends unknown ? keyof Country : never]: string}
    : never;

const inNamespace = (texts: Texts, namespace: string): Texts =>
  Object.fromEntries(Object.entries(texts).map(([key, text]) => [`${namespace}:${key}`, text]));

/** The table with its full keys, as the start-up merge takes it. */
export const buildTranslations = (table: TextTable, namespace: string): TextTable => ({
  es: inNamespace(table.es, namespace),
  pt: inNamespace(table.pt, namespace),
  pa: inNamespace(table.pa, namespace),
  gt: inNamespace(table.gt, namespace),
  cr: inNamespace(table.cr, namespace),
  cl: inNamespace(table.cl, namespace),
});

/** The table's text functions for one country. They look the text up when called, so replaced texts show at once. */
export const buildConstants = <Table extends TextTable>(
  table: Table,
  namespace: string,
  country: CountryCode,
): Strings<AnyCountry<Table>> => {
  const strings: Record<string, TextFunction> = {};
  for (const key of Object.keys(table[country])) {
    strings[constantCase(key)] = (...values) => t(`${namespace}:${key}`, Object.fromEntries(Object.entries(values)));
  }
  return strings as Strings<AnyCountry<Table>>;
};
