import {execFile, spawnSync} from 'node:child_process';
import {existsSync} from 'node:fs';
import {homedir, networkInterfaces} from 'node:os';
import {join} from 'node:path';
import {promisify} from 'node:util';

import {isLowerVersion} from '../src/utils/versions';

export type Platform = 'android' | 'ios';

/** Where Android Studio puts the SDK on macOS, Linux and Windows. */
const SDK_FOLDERS = ['Library/Android/sdk', 'Android/Sdk', 'Android/sdk', 'AppData/Local/Android/Sdk'];

const POLL_MS = 1000;

/** The first Xcode with the Swift that Expo's packages demand. Their makers use 26.4. */
const OLDEST_XCODE = '26';

const works = (command: string) => spawnSync(command, ['-version'], {stdio: 'ignore'}).status === 0;

const findAndroidSdk = () => {
  const chosen = process.env.ANDROID_HOME || process.env.ANDROID_SDK_ROOT;
  const folders = chosen ? [chosen] : SDK_FOLDERS.map(folder => join(homedir(), folder));
  return folders.find(folder => existsSync(join(folder, 'platform-tools')));
};

/** The variables that tell the native build where its tools are. Throws one sentence if a tool is missing. */
export const findTools = (platform: Platform): {ANDROID_HOME?: string} => {
  if (platform === 'ios') {
    if (process.platform !== 'darwin') throw new Error('The iOS app can only be built on a Mac with Xcode.');
    const {stdout} = spawnSync('xcodebuild', ['-version'], {encoding: 'utf8'});
    const [, xcode] = /^Xcode (\S+)/.exec(stdout) ?? [];
    if (!xcode) throw new Error('Xcode is missing: install it from the App Store and open it once.');
    if (isLowerVersion(xcode, OLDEST_XCODE)) throw new Error(`Xcode ${xcode} is too old: install the newest one.`);
    return {};
  }
  const sdk = findAndroidSdk();
  if (!sdk) throw new Error('The Android SDK is missing: install Android Studio, or set ANDROID_HOME to your SDK.');
  const jdk = process.env.JAVA_HOME;
  if (!works(jdk ? join(jdk, 'bin', 'java') : 'java')) {
    throw new Error('Java is missing: install JDK 17, or set JAVA_HOME to your JDK.');
  }
  return {ANDROID_HOME: sdk};
};

/** This computer's IP address on the local network. */
export const findNetworkHost = () => {
  const network = Object.values(networkInterfaces())
    .flat()
    // A link-local address belongs to a cable or a bridge, not to the Wi-Fi.
    .find(entry => entry?.family === 'IPv4' && !entry.internal && !entry.address.startsWith('169.254.'));
  if (!network) throw new Error('This computer is on no network, so an iPhone could not reach the sandbox.');
  return network.address;
};

/**
 * Makes these ports of `localhost` on every Android device lead to this computer, until the returned function is called.
 * It keeps checking, since an emulator may start later and a phone loses its forwarding when it is unplugged.
 */
export const forwardPorts = (sdk: string, ports: number[]) => {
  const adb = async (...args: string[]) =>
    (await promisify(execFile)(join(sdk, 'platform-tools', 'adb'), args, {timeout: 10_000})).stdout;

  const forwardTo = async (serial: string) => {
    const forwarded = (await adb('-s', serial, 'reverse', '--list')).split(/\s+/);
    for (const port of ports.map(number => `tcp:${number}`)) {
      if (!forwarded.includes(port)) await adb('-s', serial, 'reverse', port, port);
    }
  };

  let isStopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const poll = async () => {
    // A device that is still booting refuses; the next round tries again.
    const devices = await adb('devices').catch(() => '');
    await Promise.allSettled((devices.match(/^\S+(?=\tdevice\b)/gm) ?? []).map(forwardTo));
    if (!isStopped) timer = setTimeout(poll, POLL_MS);
  };
  void poll();

  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
};
