import {cpSync, mkdtempSync, rmSync, symlinkSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {basename, join, resolve} from 'node:path';

import {sandboxEnvironment} from './build';
import {run, type Result} from './tools';

// Both phone builds as far as they go without a phone's own tools: the scripts, and the native projects.

const NOT_COPIED = ['.git', '.expo', 'node_modules', 'dist', 'android', 'ios'];

const env = {...sandboxEnvironment('cl'), CI: '1', EXPO_NO_GIT_STATUS: '1'};

const exportScripts = (folder: string) =>
  run('expo', ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', folder], env);

/** In a copy, since the projects are made within the folder that describes them. */
const makeProjects = (folder: string) => {
  cpSync('.', folder, {recursive: true, filter: path => !NOT_COPIED.includes(basename(path))});
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  return run('expo', ['prebuild', folder, '--no-install'], env);
};

const report = async (name: string, work: Promise<Result>) => {
  const {ok, output} = await work;
  console.log(`${ok ? '✓' : '✗'} ${name}`);
  if (ok) return;
  console.log(output.trim());
  process.exitCode = 1;
};

const main = async () => {
  const folder = mkdtempSync(join(tmpdir(), 'crustline-'));
  try {
    await Promise.all([
      report('Scripts for Android and iOS', exportScripts(join(folder, 'scripts'))),
      report('Native projects', makeProjects(join(folder, 'projects'))),
    ]);
  } finally {
    rmSync(folder, {recursive: true, force: true});
  }
};

main().catch((error: Error) => {
  console.error(error);
  process.exitCode = 1;
});
