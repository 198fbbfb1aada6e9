import type {CountryCode} from '@/config/country';

import {chile, costaRica, guatemala, panama} from './america';
import {portugal} from './portugal';
import {spain} from './spain';

/** The terms of sale, in Markdown. A link has a line of its own, or it leaves wide gaps in the justified text. */
export const documents: Record<CountryCode, string> = {
  cl: chile,
  es: spain,
  pt: portugal,
  pa: panama,
  cr: costaRica,
  gt: guatemala,
};
