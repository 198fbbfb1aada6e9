import {readdirSync, renameSync, rmSync, statSync, utimesSync} from 'node:fs';
import {availableParallelism, totalmem} from 'node:os';
import {join} from 'node:path';

import {countries, isSetting} from '../env/load';

import {limitConcurrency, run} from './tools';

/** The pages made of this project, by their entries. */
const PAGES = {app: 'index.ts', catalogue: 'catalogue/index.tsx', bare: 'scripts/barePage.ts'};

export type Page = keyof typeof PAGES;

const SOURCES = [
  'src',
  'env',
  'public',
  'assets',
  'catalogue',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'scripts/drawingTransformer.js',
  'scripts/oneCountry.js',
];

/** What to allow for one export with an empty cache. With more workers, most of the work is to load the compiler in each. */
const CORES_PER_BUILD = 2;
const MEMORY_PER_BUILD = 4 * 2 ** 30;
const MAX_PARALLEL_BUILDS = Math.max(
  1,
  Math.floor(Math.min(availableParallelism() / CORES_PER_BUILD, totalmem() / MEMORY_PER_BUILD)),
);

export const buildFolder = (country: string, page: Page = 'app') => `dist/${page}/${country}`;

/** Expo asks nothing, reports nothing and fetches nothing. */
export const QUIET = {EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1'};

/** What makes a build one that talks to the sandbox. */
export const sandboxSettings = (country: string) => ({
  SANDBOX_BUILD: '1',
  EXPO_NO_DOTENV: '1',
  EXPO_PUBLIC_COUNTRY: country,
});

/** The environment of such a build, whatever real values the caller's holds. */
export const sandboxEnvironment = (country: string, page: Page = 'app'): NodeJS.ProcessEnv => {
  if (!countries.includes(country)) throw new Error(`"${country}" isn't one of ${countries.join(', ')}.`);
  const own = Object.entries(process.env).filter(([name]) => !isSetting(name));
  const ours = {...QUIET, ...sandboxSettings(country), PAGE_ENTRY: PAGES[page]};
  return {...(Object.fromEntries(own) as NodeJS.ProcessEnv), ...ours};
};

const changedAt = (path: string): number => {
  const entry = statSync(path, {throwIfNoEntry: false});
  if (!entry) return 0;
  // A folder's own time changes when a file is removed.
  const inside = entry.isDirectory() ? readdirSync(path).map(name => changedAt(join(path, name))) : [];
  return Math.max(entry.mtimeMs, ...inside);
};

const isFresh = (index: string, page: Page) => {
  const builtAt = changedAt(index);
  return [...SOURCES, PAGES[page], 'package-lock.json'].every(path => changedAt(path) < builtAt);
};

const runExport = (platforms: string[], folder: string, env: NodeJS.ProcessEnv) => {
  const options = ['--output-dir', folder, '--max-workers', String(CORES_PER_BUILD)];
  return run('expo', ['export', ...platforms.flatMap(name => ['--platform', name]), ...options], {...env, CI: '1'});
};

const exportPage = async (country: string, page: Page) => {
  const folder = buildFolder(country, page);
  const index = join(folder, 'index.html');
  if (isFresh(index, page)) return {ok: true, output: ''};

  // Built beside the old one, which may still be served.
  const fresh = `${folder}.${process.pid}`;
  const startedAt = new Date();
  const result = await runExport(['web'], fresh, sandboxEnvironment(country, page));
  rmSync(result.ok ? folder : fresh, {recursive: true, force: true});
  if (!result.ok) return result;
  // A file that changes during the build may be missing from it.
  utimesSync(join(fresh, 'index.html'), startedAt, startedAt);
  renameSync(fresh, folder);
  return result;
};

const inTurn = limitConcurrency(MAX_PARALLEL_BUILDS);

/**
 * Exports a country's browser build for the sandbox, unless nothing has changed since the last time. Builds beyond what
 * the machine can bear wait for their turn.
 */
export const buildForBrowser = (country: string, page: Page = 'app') => inTurn(() => exportPage(country, page));

/** Exports the bundles of both phone apps. */
export const exportForPhones = (folder: string, env: NodeJS.ProcessEnv) =>
  inTurn(() => runExport(['android', 'ios'], folder, env));
