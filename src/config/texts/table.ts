import {COUNTRY, type CountryCode} from '../country';

import {constantCase, type Strings, type TextFunction} from './strings';
import {addTexts, translate} from './translator';

export type Texts = Record<string, string>;

/** The texts of one feature, in each country's words. */
export type TextTable<Country extends Texts = Texts> = Record<CountryCode, Country>;

type KeysOfAll<Country> = keyof Country;
type KeysOfAny<Country> = Country extends unknown ? keyof Country : never;
type TextOfAny<Country, Key> = Country extends unknown ? Country[Key & keyof Country] : never;

/** A text that only some countries have may be missing, so callers have to check for it first. */
type AnyCountry<Country> = {[Key in KeysOfAll<Country>]: Country[Key]} & {
  [Key in Exclude<KeysOfAny<Country>, KeysOfAll<Country>>]?: TextOfAny<Country, Key>;
};

/** A build shows one country, so the other countries' texts are built lazily. */
const byCountry = <Country extends Texts>(textsOf: (country: CountryCode) => Country): TextTable<Country> => {
  const table = {} as TextTable<Country>;
  for (const country of Object.values(COUNTRY)) {
    Object.defineProperty(table, country, {enumerable: true, get: () => textsOf(country)});
  }
  return table;
};

/** Merges several parts into one table; a later part's text replaces an earlier one's. */
export const joinTables = <Parts extends TextTable[]>(
  ...parts: Parts
): TextTable<{[Key in KeysOfAny<Parts[number][CountryCode]>]: TextOfAny<Parts[number][CountryCode], Key>}> =>
  byCountry(country => Object.assign({}, ...parts.map(part => part[country])));

/** The table with its full keys. */
export const buildTranslations = (table: TextTable, namespace: string): TextTable =>
  byCountry(country => {
    const texts: Texts = {};
    for (const [key, text] of Object.entries(table[country])) texts[`${namespace}:${key}`] = text;
    return texts;
  });

/**
 * The table's text functions for one country. They look the text up when called, so replaced texts show at once. The
 * first access loads the table's texts.
 */
export const buildConstants = <Table extends TextTable>(
  table: Table,
  namespace: string,
  country: CountryCode,
): Strings<AnyCountry<Table[CountryCode]>> => {
  const makeFunctions = () => {
    addTexts(buildTranslations(table, namespace)[country]);
    const functions: Record<string, TextFunction> = {};
    for (const key of Object.keys(table[country])) {
      functions[constantCase(key)] = (...values) =>
        translate(`${namespace}:${key}`, Object.fromEntries(Object.entries(values)));
    }
    return functions;
  };

  let functions: Record<string, TextFunction> | undefined;
  const get = (_target: object, name: string) => (functions ??= makeFunctions())[name];
  return new Proxy({}, {get}) as Strings<AnyCountry<Table[CountryCode]>>;
};
