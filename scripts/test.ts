import {existsSync, mkdirSync, readFileSync, rmSync} from 'node:fs';

import {BUILDS} from '../e2e/setup';

import {buildForBrowser} from './build';
import {check, failures} from './check';
import {provideChromium} from './chromium';
import {checkPhoneBuilds} from './phoneBuilds';
import {run, runInSight} from './tools';

// Every check: types, lint and format, then the unit tests, then the customer's flows in a browser. With the argument
// `withPhoneBuilds` also those of the phone builds.

const REPORTS = 'dist/tests';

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

  // These take longest, so they start first.
  const phoneBuilds = process.argv.includes('withPhoneBuilds') && checkPhoneBuilds();
  const [isReadyForBrowser] = await Promise.all([
    Promise.all([
      check('Chromium', findChromium()),
      ...BUILDS.map(([country, page]) => check(`Build of the ${page} (${country})`, buildForBrowser(country, page))),
    ]).then(results => results.every(Boolean)),
    check('Types', run('tsc', ['--noEmit'])),
    check('Types of the phone builds', run('tsc', ['--noEmit', '--project', 'tsconfig.native.json'])),
    check('Lint', run('eslint', ['.', '--max-warnings=0'])),
    check('Format', run('prettier', ['--check', '.'])),
    phoneBuilds,
  ]);

  const reports = [await runJest('Unit tests', ['phone', 'node']), await runJest('Phone tests', ['ios', 'android'])];
  // Each worker has a browser beside it.
  if (isReadyForBrowser) reports.push(await runJest('Browser tests', ['browser'], '--maxWorkers=50%'));
  else failures.push('Browser tests (not run)');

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
