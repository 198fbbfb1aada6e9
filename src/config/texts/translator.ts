import {BUILD_COUNTRY, type CountryCode} from '../country';

import type {TextValue} from './strings';

let texts: Record<string, string> = {};

/** Called once at start, with the merged texts of the build country. */
export const loadTexts = (merged: Record<string, string>) => {
  texts = merged;
};

/** Whether a text exists for the full key: the back end names sizes and crusts that the app doesn't know. */
export const hasText = (fullKey: string): boolean => Boolean(texts[fullKey]);

/**
 * The text for a full key such as "app:back", with "{{name}}" filled from the values. A missing text renders a
 * placeholder and never throws.
 */
export const t = (fullKey: string, values: Record<string, TextValue> = {}): string => {
  const text = texts[fullKey];
  if (text === undefined) return `[missing "${BUILD_COUNTRY}.${fullKey}" text]`;
  return text.replace(/\{\{(\w+)\}\}/g, (_placeholder, name: string) =>
    String(values[name] ?? `[missing {{${name}}} value]`),
  );
};

/** Replaces or adds texts while the app runs: the back end names its own sizes and crusts. */
export const replaceTranslations = (changes: Record<string, string>, namespace: string, country: CountryCode) => {
  if (country !== BUILD_COUNTRY) return;
  for (const [key, text] of Object.entries(changes)) {
    // Values from the back end may not be strings.
    if (typeof text === 'string') texts[`${namespace}:${key}`] = text;
  }
};
