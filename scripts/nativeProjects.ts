import assert from 'node:assert/strict';
import {spawn} from 'node:child_process';
import {cpSync, existsSync, readFileSync, symlinkSync, writeFileSync} from 'node:fs';
import {basename, join, resolve} from 'node:path';

import {devDependencies, version} from '../package.json';
import {DEEP_LINK_PATHS} from '../src/utils/deepLink';
import {asVariables, REAL_SETTINGS} from '../test/realSettings';

import {sandboxEnvironment} from './build';
import {finish, run} from './tools';

// Generates the native projects and reads them as a store's reviewer would. Each check throws when it finds a fault.

type Settings = Record<string, string>;

const NOT_COPIED = ['.git', '.expo', 'node_modules', 'dist', 'android', 'ios'];

const PLATFORMS = ['android', 'ios'];

const FILES = {
  manifest: 'android/app/src/main/AndroidManifest.xml',
  gradle: 'android/app/build.gradle',
  strings: 'android/app/src/main/res/values/strings.xml',
  info: 'ios/Crustline/Info.plist',
  entitlements: 'ios/Crustline/Crustline.entitlements',
  updates: 'ios/Crustline/Supporting/Expo.plist',
  privacy: 'ios/Crustline/PrivacyInfo.xcprivacy',
  xcode: 'ios/Crustline.xcodeproj/project.pbxproj',
  pods: 'ios/Podfile',
  start: 'ios/Crustline/AppDelegate.swift',
};

/** A new one needs a feature that uses it. The two network states are read to notice a lost connection. */
const ANDROID_PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'CAMERA',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'RECEIVE_BOOT_COMPLETED',
  'WAKE_LOCK',
  'AD_ID',
];
/** The location library links the motion sensors, which the app doesn't use. Apple requires a text all the same. */
const IOS_PERMISSIONS = ['Camera', 'LocationWhenInUse', 'Motion', 'PhotoLibrary', 'UserTracking'];

/** What only a build with keys may hold. */
const KEYED =
  /newrelic|sentry|geo\.API_KEY|applinks|google-services|FirebaseApp|facebook\.sdk|selligent|aps-environment/i;
const KEYED_PACKAGES = [
  '@react-native-firebase/analytics',
  '@react-native-firebase/app',
  '@react-native-firebase/in-app-messaging',
  '@react-native-firebase/remote-config',
  '@selligent-marketing-cloud/selligent-react-native',
  'react-native-fbsdk-next',
];

const CERTIFICATE = 'a made-up certificate';

/** The smallest files that the plugins accept. */
const KEY_FILES = {
  'certificate.pem': CERTIFICATE,
  'google-services.json': '{}',
  'GoogleService-Info.plist': '<plist version="1.0"><dict/></plist>',
  'selligent.json': '{}',
};

const RELEASE = {
  ...REAL_SETTINGS,
  COUNTRY: 'pt',
  APPLICATION_ID: 'test.pizza.app',
  DEEP_LINK_HOST: 'links.pizza.test',
  BUILD_NUMBER: '731',
  APPLE_TEAM_ID: 'TEAM123456',
  ANDROID_MAPS_KEY: 'maps-key',
  NEW_RELIC_API_KEY_ANDROID: 'android-agent-key',
  NEW_RELIC_API_KEY_IOS: 'ios-agent-key',
  SENTRY_DSN: 'https://key@reports.pizza.test/1',
  UPDATES_URL: 'https://updates.pizza.test',
  UPDATES_CERTIFICATE: 'certificate.pem',
  FIREBASE_FOLDER: '.',
  FACEBOOK_APP_ID: '4711',
  FACEBOOK_CLIENT_TOKEN: 'client-token',
  SELLIGENT_FILE: 'selligent.json',
};

const sandboxEnv = {...sandboxEnvironment('cl'), CI: '1', EXPO_NO_GIT_STATUS: '1'};

export const realEnv = (settings: Settings): NodeJS.ProcessEnv => ({
  ...sandboxEnv,
  SANDBOX_BUILD: '',
  ...asVariables(settings),
});

/** Projects are generated inside the folder that describes them, so each check works on a copy. */
const copyApp = (folder: string) => {
  cpSync('.', folder, {recursive: true, filter: path => !NOT_COPIED.includes(basename(path))});
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  for (const [name, content] of Object.entries(KEY_FILES)) writeFileSync(join(folder, name), content);
};

const prebuild = (folder: string, env: NodeJS.ProcessEnv) => run('expo', ['prebuild', folder, '--no-install'], env);

const generate = async (folder: string, env: NodeJS.ProcessEnv) => {
  copyApp(folder);
  const {ok, output} = await prebuild(folder, env);
  assert(ok, output);
  const read = ([name, path]: [string, string]) => [name, readFileSync(join(folder, path), 'utf8')];
  return Object.fromEntries(Object.entries(FILES).map(read)) as typeof FILES;
};

const readJson = async (args: string[], cwd: string, env: NodeJS.ProcessEnv) => {
  const {ok, output} = await finish(spawn(process.execPath, args, {cwd, env, stdio: ['ignore', 'pipe', 'inherit']}));
  assert(ok, `${args.join(' ')} failed.`);
  return JSON.parse(output);
};

const findAll = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, found]) => found!).sort();

const plistValue = (plist: string, key: string) =>
  new RegExp(`<key>${key}</key>\\s*<string>([^<]*)`).exec(plist)?.[1] ?? '';

const assertHolds = (files: typeof FILES, expected: Partial<Record<keyof typeof FILES, string[]>>) => {
  for (const [name, parts] of Object.entries(expected) as [keyof typeof FILES, string[]][]) {
    for (const part of parts) assert(files[name].includes(part), `${FILES[name]} lacks ${part}`);
  }
};

/** Since iOS 27 an app has to start in a scene, which by default starts another component than index.ts registers. */
const assertStarts = ({info, start}: typeof FILES) => {
  assert.match(info, /<key>UISceneDelegateClassName<\/key>\s*<string>EXExpoAppSceneDelegate</);
  const registered = findAll(readFileSync('index.ts', 'utf8'), /registerComponent\('(\w+)'/g);
  assert.deepEqual(findAll(start, /reactNativeFactoryModuleName: String \{ "(\w+)"/g), registered);
  // Swift rejects a module that Expo's generated list of modules imports in another way.
  assert.doesNotMatch(start, /^import (Expo|EX)/m);
};

/** A permission whose text the app doesn't set gets an English one. */
const assertPermissionTexts = (info: string, inLanguage: RegExp) => {
  const texts = findAll(info, /UsageDescription<\/key>\s*<string>([^<]*)/g);
  assert.equal(texts.length, IOS_PERMISSIONS.length);
  for (const text of texts) assert.match(text, inLanguage);
};

/** The packages whose native code is compiled into the app. */
const findLinked = async (folder: string, platform: string, env: NodeJS.ProcessEnv): Promise<string[]> => {
  const autolink = (command: string) =>
    readJson(['node_modules/expo/bin/autolinking', command, '--platform', platform, '--json'], folder, env);
  const [{dependencies}, {modules}] = await Promise.all([autolink('react-native-config'), autolink('resolve')]);
  return [...Object.keys(dependencies), ...modules.map(({packageName}: {packageName: string}) => packageName)];
};

/** Gradle merges each library's manifest into the app's. Those of libraries that it downloads can't be read here. */
const findAndroidPermissions = (manifest: string, packages: string[]) => {
  const libraries = packages
    .map(name => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter(existsSync)
    .map(path => readFileSync(path, 'utf8'));
  const asked = findAll([manifest, ...libraries].join(), /<uses-permission\s[^>]*?android:name="([^"]+)"/g);
  const removed = findAll(manifest, /<uses-permission android:name="([^"]+)"[^>]*tools:node="remove"/g);
  return [...new Set(asked)].filter(name => !removed.includes(name)).map(name => name.split('.').at(-1));
};

export const checkSandboxProjects = async (folder: string) => {
  const files = await generate(folder, sandboxEnv);
  const linked = await findLinked(folder, 'android', sandboxEnv);

  assertHolds(files, {
    gradle: ["applicationId 'example.crustline.cl'"],
    manifest: ['ENABLED" android:value="false"'],
  });
  assertStarts(files);
  assertPermissionTexts(files.info, /tu ubicación|la cámara|tus fotos|mostrarte|de movimiento/);
  const keyed = KEYED.exec(Object.values(files).join());
  assert(!keyed, `A build without keys holds "${keyed}".`);
  assert.deepEqual(
    linked.filter(name => KEYED_PACKAGES.includes(name)),
    [],
  );
};

export const checkReleaseProjects = async (folder: string) => {
  const env = realEnv({...RELEASE, FIREBASE_FOLDER: folder, SELLIGENT_FILE: join(folder, RELEASE.SELLIGENT_FILE)});
  const files = await generate(folder, env);
  const {manifest, info} = files;
  const [android = [], ios = []] = await Promise.all(PLATFORMS.map(platform => findLinked(folder, platform, env)));

  assertHolds(files, {
    gradle: [
      "applicationId 'test.pizza.app'",
      'versionCode 731',
      `versionName "${version}"`,
      'newrelic',
      'sentry',
      'google-services',
    ],
    manifest: [
      '"maps-key"',
      'RESTRICTED_RESIZABILITY" android:value="true"',
      '"com.facebook.katana"',
      '"com.whatsapp"',
      '@drawable/notification_icon',
      'ExpoFirebaseMessagingService',
      RELEASE.UPDATES_URL,
      CERTIFICATE,
      'keyid',
    ],
    strings: ['file:fingerprint', RELEASE.FACEBOOK_APP_ID, RELEASE.FACEBOOK_CLIENT_TOKEN],
    info: ['<string>fb</string>', '<string>whatsapp</string>', RELEASE.FACEBOOK_APP_ID, RELEASE.FACEBOOK_CLIENT_TOKEN],
    entitlements: [`applinks:${RELEASE.DEEP_LINK_HOST}`],
    updates: [RELEASE.UPDATES_URL, 'file:fingerprint', CERTIFICATE, 'keyid'],
    xcode: [
      'test.pizza.app',
      `DEVELOPMENT_TEAM = ${RELEASE.APPLE_TEAM_ID}`,
      'sentry-xcode',
      'GoogleService-Info.plist in Resources',
      'selligent.json in Resources',
    ],
    pods: ["use_expo_modules!(exclude: ['react-native-fbsdk-next'])"],
    privacy: ['NSPrivacyCollectedDataTypePhysicalAddress'],
    start: ['FirebaseApp.configure()', 'RNSelligent', 'addDelegate(OpenedPushListener())'],
  });
  assertStarts(files);
  assert.equal(plistValue(info, 'CFBundleVersion'), '731');
  assert.match(info, /<key>ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/);
  assert.match(manifest, /<queries>.*android:scheme="https".*<\/queries>/s, 'The in-app browser needs this query.');

  const links = findAll(manifest, /<data ([^>]*android:host[^>]*)\/>/g);
  const paths = Object.values(DEEP_LINK_PATHS).flatMap(path => [`path="/${path}"`, `pathPrefix="/${path}/"`]);
  const site = `android:scheme="https" android:host="${RELEASE.DEEP_LINK_HOST}"`;
  assert.deepEqual(links, paths.map(path => `${site} android:${path}`).sort());

  assert.deepEqual(findAndroidPermissions(manifest, android), ANDROID_PERMISSIONS);
  assert.deepEqual(findAll(info, /<key>NS(\w+)UsageDescription</g), IOS_PERMISSIONS);
  assert.deepEqual(findAll(files.entitlements, /<key>([^<]+)/g), [
    'aps-environment',
    'com.apple.developer.associated-domains',
  ]);
  assert.doesNotMatch(info, /<key>UIBackgroundModes<\/key>\s*<array>\s*<string>/);
  assertPermissionTexts(info, /a tua localização|a câmara|as tuas fotos|mostrar promoções|de movimento/);

  const embedded = await readJson(['node_modules/expo/bin/cli', 'config', '--type', 'public', '--json'], folder, env);
  assert(!JSON.stringify(embedded).includes(folder), "The app names the publisher's folders.");

  for (const linked of [android, ios]) {
    for (const name of ['react-native-maps', 'expo-location', ...KEYED_PACKAGES]) {
      assert(linked.includes(name), `${name} isn't linked.`);
    }
    assert.deepEqual(
      linked.filter(name => name in devDependencies),
      [],
    );
  }
};

export const checkIncompleteSettings = async (folder: string) => {
  copyApp(folder);
  const {ok, output} = await prebuild(folder, realEnv({...RELEASE, CLIENT_ID: '', BUILD_NUMBER: ''}));

  assert(!ok && !existsSync(join(folder, 'android')), 'A project was generated without all of its settings.');
  assert.match(output, /BUILD_NUMBER is missing\s+EXPO_PUBLIC_CLIENT_ID is missing/);
};

/** An app takes only updates with its own runtime version. */
export const checkRuntimeVersions = async (folder: string) => {
  copyApp(folder);
  const resolveVersion = async (settings: Settings): Promise<string> => {
    const args = ['node_modules/expo-updates/bin/cli.js', 'runtimeversion:resolve', '--platform', 'android'];
    return (await readJson([...args, '--workflow', 'managed'], folder, realEnv({...RELEASE, ...settings})))
      .runtimeVersion;
  };
  const edit = (file: string, before: string, after: string) =>
    writeFileSync(join(folder, file), readFileSync(join(folder, file), 'utf8').replace(before, after));

  // The packages' files are the same each time, and hashing them takes long.
  edit('fingerprint.config.js', "'env/**/*'", "'env/**/*', '**/node_modules/**/*'");

  // Two countries with one language, so that only the country differs.
  const [chile, spain] = await Promise.all([resolveVersion({COUNTRY: 'cl'}), resolveVersion({COUNTRY: 'es'})]);
  assert.notEqual(spain, chile, "An update would reach another country's app.");

  edit('package.json', `"version": "${version}"`, '"version": "99.0.0"');
  const later = await resolveVersion({COUNTRY: 'cl', BUILD_NUMBER: '732'});
  assert.equal(later, chile, 'An update would miss apps with the same native code.');

  edit(
    'react-native.config.js',
    'dependencies: {',
    "dependencies: {'react-native-share': {platforms: {android: null}},",
  );
  assert.notEqual(await resolveVersion({COUNTRY: 'cl'}), chile, 'An update would reach apps with other native code.');
};
