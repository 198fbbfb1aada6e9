import assert from 'node:assert/strict';
import {mkdtempSync, readdirSync, readFileSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

import {REAL_SETTINGS} from '../test/realSettings';

import {exportForPhones} from './build';
import {check} from './check';
import {
  checkIncompleteSettings,
  checkReleaseProjects,
  checkRuntimeVersions,
  checkSandboxProjects,
  realEnv,
} from './nativeProjects';

const KEYS_FOLDER = '/home/publisher/keys';

const checkBundles = async (folder: string) => {
  const settings = {
    ...REAL_SETTINGS,
    CLIENT_ID: 'the-client',
    FIREBASE_FOLDER: KEYS_FOLDER,
    SELLIGENT_FILE: `${KEYS_FOLDER}/selligent.json`,
  };
  const {ok, output} = await exportForPhones(folder, realEnv(settings));
  assert(ok, output);

  const names = readdirSync(folder, {recursive: true, encoding: 'utf8'}).filter(name => name.endsWith('.hbc'));
  assert.equal(names.length, 2);
  for (const name of names) {
    const bundle = readFileSync(join(folder, name), 'latin1');
    assert(bundle.includes(settings.CLIENT_ID), `${name} lacks its settings.`);
    assert(!bundle.includes(KEYS_FOLDER), `${name} names the publisher's folders.`);
  }
};

const CHECKS = {
  'Bundles for Android and iOS': checkBundles,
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
