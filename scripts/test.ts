import {existsSync, mkdirSync, readFileSync, rmSync} from 'node:fs';

import {BUILDS} from '../e2e/setup';

import {buildFolder, buildForBrowser} from './build';
import {measureBundles} from './bundleSize';
import {provideChromium} from './chromium';
import {run, runInSight, type Result} from './tools';

// Every check: types, lint and format, then the unit tests, then the customer's flows in a browser.

const REPORTS = 'dist/tests';

const failures: string[] = [];

/** Checks run in parallel, so each prints one line when it ends, and its output only if it fails. */
const check = async (name: string, work: Promise<Result>) => {
  const startedAt = Date.now();
  const {ok, output} = await work.catch((error: Error) => ({ok: false, output: error.message}));
  console.log(`${ok ? '✓' : '✗'} ${name} (${Math.round((Date.now() - startedAt) / 1000)} s)`);
  if (ok) return true;
  failures.push(name);
  console.log(output.trim());
  return false;
};

const findChromium = async () => {
  process.env.CHROMIUM = await provideChromium();
  return {ok: true, output: ''};
};

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  /** Files that broke before they could run a test. */
  numRuntimeErrorTestSuites: number;
}

const runJest = async (name: string, projects: string[], ...options: string[]): Promise<Report | undefined> => {
  const file = `${REPORTS}/${projects.join('-')}.json`;
  console.log(`\n${name}`);
  if (!(await runInSight('jest', ['--selectProjects', ...projects, '--json', `--outputFile=${file}`, ...options]))) {
    failures.push(name);
  }
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
};

const main = async () => {
  rmSync(REPORTS, {recursive: true, force: true});
  mkdirSync(REPORTS, {recursive: true});

  const [isReadyForBrowser] = await Promise.all([
    Promise.all([
      check('Chromium', findChromium()),
      ...BUILDS.map(([country, page]) => check(`Build of the ${page} (${country})`, buildForBrowser(country, page))),
    ]).then(results => results.every(Boolean)),
    check('Types', run('tsc', ['--noEmit'])),
    check('Types of the phone builds', run('tsc', ['--noEmit', '--project', 'tsconfig.native.json'])),
    check('Lint', run('eslint', ['.', '--max-warnings=0'])),
    check('Format', run('prettier', ['--check', '.'])),
  ]);

  const reports = [await runJest('Unit tests', ['phone', 'node']), await runJest('Phone tests', ['ios', 'android'])];
  // Each worker has a browser beside it.
  if (isReadyForBrowser) reports.push(await runJest('Browser tests', ['browser'], '--maxWorkers=50%'));
  else failures.push('Browser tests (not run)');

  const count = (...keys: (keyof Report)[]) =>
    reports.reduce((sum, report) => keys.reduce((total, key) => total + (report?.[key] ?? 0), sum), 0);
  if (isReadyForBrowser) {
    const {firstBundle, sharedChunk} = measureBundles(buildFolder('cl'));
    console.log(`\nFirst bundle: ${firstBundle.toFixed(0)} kB, shared chunk: ${sharedChunk.toFixed(0)} kB (gzipped)`);
  }
  if (failures.length) console.log(`\nFailed: ${failures.join(', ')}.`);
  console.log(`\n${count('numPassedTests')} passed, ${count('numFailedTests', 'numRuntimeErrorTestSuites')} failed`);
  process.exitCode = failures.length ? 1 : 0;
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
