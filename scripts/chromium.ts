import {spawn} from 'node:child_process';
import {accessSync, constants, existsSync, readFileSync} from 'node:fs';
import {delimiter, join} from 'node:path';

import {chromium} from 'playwright-core';

import {finish, runInSight} from './tools';

/** The shell has no windows to manage, and opens the app at half the cost. */
const SHELL = 'chromium-headless-shell';
const NAMES = [SHELL, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'chrome.exe'];

const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

const isProgram = (path: string) => {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** The browser that the tests drive: CHROMIUM's, one on the PATH, or the test tool's own. */
export const findChromium = (): string | undefined => {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = folders.flatMap(folder => NAMES.map(name => join(folder, name)));
  return [process.env.CHROMIUM ?? '', ...onPath, ...PLACES, chromium.executablePath()].find(isProgram);
};

const isDebian = () =>
  existsSync('/etc/os-release') &&
  /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8')) &&
  isProgram('/usr/bin/apt-get');

const apt = async (...args: string[]) =>
  (
    await finish(
      spawn('apt-get', ['-qq', ...args], {
        stdio: ['ignore', 'pipe', 'pipe'],
        env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'},
      }),
    )
  ).ok;

const installPackage = async () =>
  isDebian() && process.getuid?.() === 0 && (await apt('update')) && apt('install', '--no-install-recommends', SHELL);

/** Finds Chromium or installs it, and throws a sentence that says what to do when neither works. */
export const provideChromium = async (): Promise<string> => {
  const found = findChromium();
  if (found) return found;

  console.log('Installing Chromium for the browser tests...');
  if (!(await installPackage())) await runInSight('playwright', ['install', 'chromium']);
  const installed = findChromium();
  if (installed) return installed;
  throw new Error('The browser tests need Chromium: install it, or set CHROMIUM to the path of one, and start again.');
};
