import {existsSync, mkdirSync, readFileSync, rmSync} from 'node:fs';

import {BUILDS} from '../e2e/setup';

import {buildForBrowser} from './build';
import {check, failures} from './check';
import {provideChromium} from './chromium';
import {checkPhoneBuilds} from './phoneBuilds';
import {run} from './tools';

// Every check: types, lint and format, then the unit and phone tests, then the customer's flows in a browser. With the
// argument `withPhoneBuilds` also those of the phone builds.

const REPORTS = 'dist/tests';

const findChromium = async () => {
  process.env.CHROMIUM = await provideChromium();
  return {ok: true, output: ''};
};

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  numPendingTests: number;
  /** Files that broke before they could run a test. */
  numRuntimeErrorTestSuites: number;
}

const runTests = async (name: string, projects: string[], ...options: string[]): Promise<Report | undefined> => {
  const file = `${REPORTS}/${projects.join('-')}.json`;
  const report = ['--reporters=summary', '--json', `--outputFile=${file}`];
  await check(name, run('jest', ['--selectProjects', ...projects, ...report, ...options]));
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
};

const main = async () => {
  rmSync(REPORTS, {recursive: true, force: true});
  mkdirSync(REPORTS, {recursive: true});

  // These take longest, so they start first.
  const phoneBuilds = process.argv.includes('withPhoneBuilds') && checkPhoneBuilds();
  const builds = Promise.all([
    check('Chromium', findChromium()),
    ...BUILDS.map(([country, page]) => check(`Build of the ${page} (${country})`, buildForBrowser(country, page))),
  ]);
  const others = Promise.all([
    check('Types', run('tsc', ['--noEmit'])),
    check('Types of the phone builds', run('tsc', ['--noEmit', '--project', 'tsconfig.native.json'])),
    check('Lint', run('eslint', ['.', '--max-warnings=0'])),
    check('Format', run('prettier', ['--check', '.'])),
    phoneBuilds,
  ]);

  // The other checks may go on beside the tests: the longest keep a single core busy.
  const isReadyForBrowser = (await builds).every(Boolean);
  console.log('Running the tests, this takes some ten minutes...');
  const reports = [await runTests('Unit and phone tests', ['phone', 'node', 'ios', 'android'])];
  // Each worker has a browser beside it.
  if (isReadyForBrowser) reports.push(await runTests('Browser tests', ['browser'], '--maxWorkers=75%'));
  else failures.push('Browser tests (not run)');
  await others;
  if (reports.some(report => report?.numPendingTests)) failures.push('Skipped tests');

  const count = (...keys: (keyof Report)[]) =>
    reports.reduce((sum, report) => keys.reduce((total, key) => total + (report?.[key] ?? 0), sum), 0);
  if (failures.length) console.log(`\nFailed: ${failures.join(', ')}.`);
  console.log(`\n${count('numPassedTests')} passed, ${count('numFailedTests', 'numRuntimeErrorTestSuites')} failed`);
  process.exitCode = failures.length ? 1 : 0;
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
