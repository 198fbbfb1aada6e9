import {mkdirSync, readFileSync, rmSync} from 'node:fs';

import {buildForBrowser} from './build';
import {provideChromium} from './chromium';
import {run, runInSight, type Result} from './tools';

// Every check: types, lint and format, then the unit tests, then the customer's roads in a browser.

const REPORTS = 'dist/tests';
const ROAD_COUNTRIES = ['cl', 'pt'];

const failures: string[] = [];

/** Works while others do, so it's only heard at its end, and at length only when it fails. */
const check = async (name: string, work: Promise<Result>) => {
  const startedAt = Date.now();
  const {ok, output} = await work.catch((error: Error) => ({ok: false, output: error.message}));
  console.log(`${ok ? '✓' : '✗'} ${name} (${Math.round((Date.now() - startedAt) / 1000)} s)`);
  if (ok) return;
  failures.push(name);
  console.log(output.trim());
};

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  /** Files that broke before they could run a test. */
  numRuntimeErrorTestSuites: number;
}

const runJest = async (name: string, projects: string[], env = process.env): Promise<Report> => {
  const file = `${REPORTS}/${projects.join('-')}.json`;
  console.log(`\n${name}`);
  const args = ['--selectProjects', ...projects, '--json', `--outputFile=${file}`];
  if (!(await runInSight('jest', args, env))) failures.push(name);
  return JSON.parse(readFileSync(file, 'utf8'));
};

const main = async () => {
  rmSync(REPORTS, {recursive: true, force: true});
  mkdirSync(REPORTS, {recursive: true});

  const chromium = provideChromium();
  await Promise.all([
    check('Types', run('tsc', ['--noEmit'])),
    check('Lint', run('eslint', ['.', '--max-warnings=0'])),
    check('Format', run('prettier', ['--check', '.'])),
    check(
      'Chromium',
      chromium.then(path => ({ok: true, output: path})),
    ),
    ...ROAD_COUNTRIES.map(country => check(`Browser build ${country}`, buildForBrowser(country))),
  ]);

  const reports = [await runJest('Unit tests', ['phone', 'node'])];
  reports.push(await runJest('Browser tests', ['browser'], {...process.env, CHROMIUM: await chromium}));

  const count = (number: (report: Report) => number) => reports.reduce((sum, report) => sum + number(report), 0);
  if (failures.length) console.log(`\nFailed: ${failures.join(', ')}.`);
  const failed = count(({numFailedTests, numRuntimeErrorTestSuites}) => numFailedTests + numRuntimeErrorTestSuites);
  console.log(`\n${count(({numPassedTests}) => numPassedTests)} passed, ${failed} failed`);
  process.exitCode = failures.length ? 1 : 0;
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
