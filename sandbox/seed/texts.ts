import type {CountryCode} from '../countries';

/** Spanish and Portuguese, or one string where both are the same. */
export type Text = string | [spanish: string, portuguese: string];

export const translate = (code: CountryCode, text: Text) =>
  typeof text === 'string' ? text : text[code === 'pt' ? 1 : 0];
