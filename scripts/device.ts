import {createHash} from 'node:crypto';
import {existsSync, readdirSync, readFileSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';

import {startSandbox} from '../sandbox/server';

import {sandboxEnvironment, sandboxSettings} from './build';
import {findNetworkHost, findTools, forwardPorts, type Platform} from './deviceTools';
import {findBundlerPort, finish, startProgram} from './tools';

interface Options {
  platform: Platform;
  country: string;
  /** Asks which device to use, instead of taking the default one. */
  chooseDevice?: boolean;
}

/** What a native project is generated from, besides the country. */
const NATIVE_SOURCES = [
  'app.config.ts',
  'react-native.config.js',
  'package-lock.json',
  'env/sandbox.json',
  ...readdirSync(__dirname).flatMap(name => (name.startsWith('with') ? `scripts/${name}` : [])),
  'assets/icon.png',
  'assets/icon-foreground.png',
  'assets/splash.png',
];

const SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'] as const;

/** Runs Expo in this terminal, where it can ask questions, and ends it when this process is told to end. */
const runExpo = async (args: string[], env: NodeJS.ProcessEnv) => {
  const expo = startProgram('expo', args, {env, stdio: 'inherit'});
  let isInterrupted = false;
  const stop = () => {
    isInterrupted = true;
    expo.kill();
  };
  for (const signal of SIGNALS) process.on(signal, stop);
  const {ok} = await finish(expo);
  for (const signal of SIGNALS) process.off(signal, stop);
  // Expo exits with 0 when it is interrupted, and a half-generated project must not count as done.
  return ok && !isInterrupted;
};

/** Xcode's own Run button doesn't know this terminal's variables, but its build steps read this file. */
const describeBuildToXcode = (country: string) => {
  const settings = Object.entries(sandboxSettings(country)).map(setting => setting.join('='));
  // A release must not get the sandbox's settings.
  const lines = [
    `export NODE_BINARY="${process.execPath}"`,
    `[ "$CONFIGURATION" != Debug ] || export ${settings.join(' ')}`,
  ];
  writeFileSync(join('ios', '.xcode.env.local'), `${lines.join('\n')}\n`);
};

/** Expo reuses whatever project it finds, even another country's or a real build's. */
const generateProject = async ({platform, country}: Options, env: NodeJS.ProcessEnv) => {
  const hash = createHash('sha256');
  for (const source of NATIVE_SOURCES) hash.update(readFileSync(join(__dirname, '..', source)));
  const stamp = `${country} ${hash.digest('hex')}`;
  const stampFile = join(platform, '.generated-for');
  if (existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return true;

  const ok = await runExpo(['prebuild', '--clean', '--no-install', '--platform', platform], env);
  if (ok) writeFileSync(stampFile, stamp);
  return ok;
};

/** Installs a debug build and serves it the bundle and the sandbox until it is interrupted. */
export const runOnDevice = async (options: Options) => {
  const {platform, country, chooseDevice} = options;
  const tools = findTools(platform);
  const env: NodeJS.ProcessEnv = {...sandboxEnvironment(country), ...tools, EXPO_NO_GIT_STATUS: '1'};
  // With it, the bundler doesn't watch for changes.
  delete env.CI;
  // A simulator shares this computer's ports and Android forwards them, but an iPhone has to come over the network.
  const networkHost = platform === 'ios' && chooseDevice ? findNetworkHost() : undefined;

  if (!(await generateProject(options, env))) return false;
  if (platform === 'ios') describeBuildToXcode(country);

  const sandbox = await startSandbox({host: networkHost && '0.0.0.0'});
  const port = Number(new URL(sandbox.origin).port);
  // The second port serves the payment pages.
  const stopForwarding = tools.ANDROID_HOME ? forwardPorts(tools.ANDROID_HOME, [port, port + 1]) : undefined;
  try {
    const origin = `http://${networkHost ?? 'localhost'}:${port}`;
    console.log(`The app (${country}) will use the sandbox at ${origin}`);
    // On a port in use, Expo would share the bundler of `npm start`, which has settings of its own.
    const args = [`run:${platform}`, '--port', String(await findBundlerPort())];
    return await runExpo(chooseDevice ? [...args, '--device'] : args, {...env, EXPO_PUBLIC_SANDBOX_ORIGIN: origin});
  } finally {
    stopForwarding?.();
    await sandbox.close();
  }
};
