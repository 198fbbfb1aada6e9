import {readdirSync, statSync, utimesSync} from 'node:fs';
import {join} from 'node:path';

import {countries} from '../env/load';

import {run} from './tools';

const SOURCES = ['src', 'env', 'public', 'assets', 'index.ts', 'app.config.ts', 'babel.config.js', 'metro.config.js'];

export const buildFolder = (country: string) => `dist/web/${country}`;

/** Expo asks nothing, reports nothing and fetches nothing. */
export const QUIET = {EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1'};

/** The environment of a build that talks to the sandbox, whatever real values the caller's holds. */
export const sandboxEnvironment = (country: string): NodeJS.ProcessEnv => {
  if (!countries.includes(country)) throw new Error(`"${country}" isn't one of ${countries.join(', ')}.`);
  const own = Object.entries(process.env).filter(([name]) => !name.startsWith('EXPO_PUBLIC_'));
  return {...(Object.fromEntries(own) as NodeJS.ProcessEnv), ...QUIET, EXPO_PUBLIC_COUNTRY: country};
};

const changedAt = (path: string): number => {
  const entry = statSync(path, {throwIfNoEntry: false});
  if (!entry) return 0;
  // A folder's own time tells of files that were removed.
  const inside = entry.isDirectory() ? readdirSync(path).map(name => changedAt(join(path, name))) : [];
  return Math.max(entry.mtimeMs, ...inside);
};

const isFresh = (index: string) => {
  const builtAt = changedAt(index);
  return [...SOURCES, 'package-lock.json'].every(path => changedAt(path) < builtAt);
};

/** Exports a country's browser build for the sandbox, unless nothing has changed since the last time. */
export const buildForBrowser = async (country: string) => {
  const env = {...sandboxEnvironment(country), CI: '1'};
  const folder = buildFolder(country);
  const index = join(folder, 'index.html');
  if (isFresh(index)) return {ok: true, output: ''};

  const startedAt = new Date();
  const result = await run('expo', ['export', '--platform', 'web', '--output-dir', folder], env);
  // What is changed while the build runs isn't surely in it.
  if (result.ok) utimesSync(index, startedAt, startedAt);
  return result;
};
