import {readFileSync} from 'node:fs';
import {join} from 'node:path';

import {toVariable} from '../env/load';

/** Turns `{KEY: value}` into the environment variables that a build reads. */
export const asVariables = (settings: Record<string, string>) =>
  Object.fromEntries(Object.entries(settings).map(([key, value]) => [toVariable(key), value]));

const readExamples = (tables: string): Record<string, string> =>
  Object.fromEntries([...tables.matchAll(/^\| `(\w+)` \| `([^`]+)`/gm)].map(([, key, value]) => [key, value]));

const [required = '', optional = ''] = readFileSync(join(__dirname, '../docs/release.md'), 'utf8').split(
  '| Optional |',
);

/** The least that a real build needs in any country, with the examples that we give to publishers. */
export const REAL_SETTINGS = readExamples(required);

export const OPTIONAL_SETTINGS = readExamples(optional);
