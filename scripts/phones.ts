import assert from 'node:assert/strict';
import {mkdtempSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

import {sandboxEnvironment} from './build';
import {
  checkIncompleteSettings,
  checkReleaseProjects,
  checkRuntimeVersions,
  checkSandboxProjects,
} from './nativeProjects';
import {run} from './tools';

// Both phone builds as far as they go without the Android and Apple tools: the bundles and the native projects.
// `node scripts/run.mjs phones release` runs only the checks with that word in their name.

const exportBundles = async (folder: string) => {
  const args = ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', folder];
  const {ok, output} = await run('expo', args, {...sandboxEnvironment('cl'), CI: '1'});
  assert(ok, output);
};

const CHECKS = {
  'Bundles for Android and iOS': exportBundles,
  'Native projects for the sandbox': checkSandboxProjects,
  'Native projects of a store release': checkReleaseProjects,
  'Native projects are refused without their settings': checkIncompleteSettings,
  'Updates reach only their own country and native code': checkRuntimeVersions,
};

const report = async (name: string, check: (folder: string) => Promise<void>) => {
  const folder = mkdtempSync(join(tmpdir(), 'crustline-'));
  try {
    await check(join(folder, 'app'));
    console.log(`✓ ${name}`);
  } catch (error) {
    console.log(`✗ ${name}\n${(error as Error).message.trim()}`);
    process.exitCode = 1;
  } finally {
    rmSync(folder, {recursive: true, force: true});
  }
};

const word = process.argv[2] ?? '';
const chosen = Object.entries(CHECKS).filter(([name]) => name.includes(word));
assert(chosen.length, `No check has "${word}" in its name.`);
for (const [name, check] of chosen) void report(name, check);
