import assert from 'node:assert/strict';
import {mkdtempSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

import {exportForPhones} from './build';
import {check} from './check';
import {
  checkIncompleteSettings,
  checkReleaseProjects,
  checkRuntimeVersions,
  checkSandboxProjects,
} from './nativeProjects';

const exportBundles = async (folder: string) => {
  const {ok, output} = await exportForPhones(folder);
  assert(ok, output);
};

const CHECKS = {
  'Bundles for Android and iOS': exportBundles,
  'Native projects for the sandbox': checkSandboxProjects,
  'Native projects of a store release': checkReleaseProjects,
  'Native projects are refused without their settings': checkIncompleteSettings,
  'Updates reach only their own country and native code': checkRuntimeVersions,
};

const inNewFolder = async (work: (folder: string) => Promise<void>) => {
  const folder = mkdtempSync(join(tmpdir(), 'crustline-'));
  try {
    await work(join(folder, 'app'));
    return {ok: true, output: ''};
  } finally {
    rmSync(folder, {recursive: true, force: true});
  }
};

/** Checks both phone builds as far as they go without the Android and Apple tools: the bundles and the native projects. */
export const checkPhoneBuilds = (word = '') => {
  const chosen = Object.entries(CHECKS).filter(([name]) => name.includes(word));
  assert(chosen.length, `No check has "${word}" in its name.`);
  return Promise.all(chosen.map(([name, work]) => check(name, inNewFolder(work))));
};
