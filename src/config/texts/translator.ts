import {BUILD_COUNTRY, type CountryCode} from '../country';

import type {TextValue} from './strings';

const texts: Record<string, string> = {};
/** What the back end has replaced, which goes before the tables' own texts. */
const replacements: Record<string, string> = {};

/** Adds texts by their full keys. */
export const addTexts = (added: Record<string, string>) => {
  Object.assign(texts, added);
};

const getText = (fullKey: string): string | undefined => replacements[fullKey] ?? texts[fullKey];

/** Whether a text exists for the full key: the back end names sizes and crusts that the app doesn't know. */
export const hasText = (fullKey: string): boolean => Boolean(getText(fullKey));

/**
 * The text for a full key such as "menu:title", with "{{name}}" filled from the values. A missing text renders a
 * placeholder and never throws.
 */
export const translate = (fullKey: string, values: Record<string, TextValue> = {}): string => {
  const text = getText(fullKey);
  if (text === undefined) return `[missing "${BUILD_COUNTRY}.${fullKey}" text]`;
  return text.replace(/\{\{(\w+)\}\}/g, (_placeholder, name: string) =>
    String(values[name] ?? `[missing {{${name}}} value]`),
  );
};

/** Looks up a key that is only known at run time. Only the shared texts are always there for it. */
export const t: (fullKey: `app:${string}`, values?: Record<string, TextValue>) => string = translate;

/** Replaces or adds texts while the app runs: the back end names its own sizes and crusts. */
export const replaceTranslations = (changes: Record<string, string>, namespace: string, country: CountryCode) => {
  if (country !== BUILD_COUNTRY) return;
  for (const [key, text] of Object.entries(changes)) {
    // Values from the back end may not be strings.
    if (typeof text === 'string') replacements[`${namespace}:${key}`] = text;
  }
};
