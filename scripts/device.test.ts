import {execFileSync} from 'node:child_process';
import {appendFileSync, existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

import {runOnDevice} from './device';
import * as deviceTools from './deviceTools';

type Expo = (args: string[], env: NodeJS.ProcessEnv) => Promise<boolean>;

// The native tools are stand-ins; the sandbox is the real one.
const mockExpo = jest.fn<ReturnType<Expo>, Parameters<Expo>>();
jest.mock('./tools', () => ({
  ...jest.requireActual('./tools'),
  startProgram: (_: string, args: string[], {env}: {env: NodeJS.ProcessEnv}) => mockExpo(args, env),
  finish: async (ok: Promise<boolean>) => ({ok: await ok}),
}));
jest.mock('./deviceTools', () => ({__esModule: true, ...jest.requireActual('./deviceTools')}));

const ADB = `#!/bin/sh
cd "$(dirname "$0")/.."
if [ "$1" = devices ]; then cat devices; elif [ "$4" != --list ]; then echo "$2 $4 $5" >> forwarded; fi
`;

const ownTools = {ANDROID_HOME: process.env.ANDROID_HOME ?? '', JAVA_HOME: process.env.JAVA_HOME ?? ''};
const ownFolder = process.cwd();
let root: string;
let generated: string[];
let whileRunning: (origin: URL) => Promise<void>;

const addProgram = (folder: string, name: string, script: string) => {
  mkdirSync(join(root, folder));
  writeFileSync(join(root, folder, name), script, {mode: 0o755});
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  root = mkdtempSync(join(tmpdir(), 'crustline-'));
  process.chdir(root);
  addProgram('platform-tools', 'adb', ADB);
  addProgram('bin', 'java', '#!/bin/sh\n');
  writeFileSync(join(root, 'devices'), 'List of devices attached\nlocked\tunauthorized\n');
  Object.assign(process.env, {ANDROID_HOME: root, JAVA_HOME: root});

  generated = [];
  whileRunning = async () => {};
  mockExpo.mockReset().mockImplementation(async (args, env) => {
    if (args[0] === 'prebuild') {
      mkdirSync(join(root, args.at(-1)!), {recursive: true});
      generated.push(env.EXPO_PUBLIC_COUNTRY!);
    } else await whileRunning(new URL(env.EXPO_PUBLIC_SANDBOX_ORIGIN!));
    return true;
  });
});

afterEach(() => {
  jest.restoreAllMocks();
  process.chdir(ownFolder);
  rmSync(root, {recursive: true});
  Object.assign(process.env, ownTools);
});

const readForwarded = async (lines: number, deadline = Date.now() + 10_000): Promise<string[]> => {
  const file = join(root, 'forwarded');
  const found = existsSync(file) ? readFileSync(file, 'utf8').trim().split('\n') : [];
  if (found.length >= lines || Date.now() > deadline) return found.slice(0, lines);
  await new Promise(resolve => setTimeout(resolve, 50));
  return readForwarded(lines, deadline);
};

it('forwards both ports of the sandbox to an emulator that starts later', async () => {
  expect.assertions(2);
  whileRunning = async origin => {
    appendFileSync(join(root, 'devices'), 'emulator-5554\tdevice\n');
    const ports = [Number(origin.port), Number(origin.port) + 1];

    expect(await readForwarded(2)).toEqual(ports.map(port => `emulator-5554 tcp:${port} tcp:${port}`));
    expect((await fetch(new URL('/pt/remote', origin))).status).toBe(200);
  };

  await runOnDevice({platform: 'android', country: 'pt'});
});

it('lets an iPhone reach both ports over the network', async () => {
  expect.assertions(3);
  jest.spyOn(deviceTools, 'findTools').mockReturnValue({});
  // On Linux this is a second address of the machine, which a server on 127.0.0.1 doesn't respond at.
  const host = process.platform === 'linux' ? '127.0.0.2' : '127.0.0.1';
  jest.spyOn(deviceTools, 'findNetworkHost').mockReturnValue(host);
  whileRunning = async ({hostname, port}) => {
    expect(hostname).toBe(host);
    for (const each of [Number(port), Number(port) + 1]) {
      expect((await fetch(`http://${host}:${each}/cl/remote`)).status).toBe(200);
    }
  };

  await runOnDevice({platform: 'ios', country: 'cl', chooseDevice: true});
});

it("gives the sandbox's settings to what Xcode's own Run button builds, and never to a release", async () => {
  jest.spyOn(deviceTools, 'findTools').mockReturnValue({});
  await runOnDevice({platform: 'ios', country: 'pt'});

  const readSettings = (CONFIGURATION: string) => {
    const script =
      '. ios/.xcode.env.local && "$NODE_BINARY" -p "[process.env.SANDBOX_BUILD, process.env.EXPO_PUBLIC_COUNTRY]"';
    return execFileSync('sh', ['-euc', script], {encoding: 'utf8', env: {CONFIGURATION} as never}).trim();
  };
  expect(readSettings('Debug')).toBe("[ '1', 'pt' ]");
  expect(readSettings('Release')).toBe('[ undefined, undefined ]');
});

it('regenerates the project only when the country has changed', async () => {
  for (const country of ['cl', 'cl', 'pt', 'cl']) await runOnDevice({platform: 'android', country});

  expect(generated).toEqual(['cl', 'pt', 'cl']);
});

it('does not build, or later reuse, a project that failed to generate', async () => {
  mkdirSync(join(root, 'android'));
  mockExpo.mockResolvedValueOnce(false);

  expect(await runOnDevice({platform: 'android', country: 'cl'})).toBe(false);
  await runOnDevice({platform: 'android', country: 'cl'});

  expect(mockExpo.mock.calls.map(([[command]]) => command)).toEqual(['prebuild', 'prebuild', 'run:android']);
});

it.each([
  ['platform-tools', 'The Android SDK is missing'],
  ['bin', 'Java is missing'],
])('says what is missing without %s, before it changes anything', async (folder, message) => {
  rmSync(join(root, folder), {recursive: true});

  await expect(runOnDevice({platform: 'android', country: 'cl'})).rejects.toThrow(message);
  expect(mockExpo).not.toHaveBeenCalled();
});
