import {loadCountry} from '../env/load';
import {startSandbox} from '../sandbox/server';
import type {CountryCode} from '../src/config/country';

const chooseCountry = (country: CountryCode, origin: string) => {
  for (const key of Object.keys(process.env)) if (key.startsWith('EXPO_PUBLIC_')) delete process.env[key];
  loadCountry(country);
  process.env.EXPO_PUBLIC_SANDBOX_ORIGIN = origin;
};

/**
 * The app without its screens, on a sandbox of its own. `creators` are all slices' action creators, `auth` the service
 * module of the session. Close it after the tests.
 */
export const withApp = async (country: CountryCode = 'cl') => {
  const sandbox = await startSandbox({port: 0});
  // The device outlives the app that runs on it.
  const device = require('@react-native-async-storage/async-storage/jest/async-storage-mock');
  await device.clear();

  /** Starts the app again: a fresh store on the same device. */
  const restart = () => {
    chooseCountry(country, sandbox.origin);
    let store!: typeof import('../src/store');
    let auth!: typeof import('../src/store/auth/service');
    jest.isolateModules(() => {
      jest.doMock('@react-native-async-storage/async-storage', () => device);
      require('../src/config/i18n');
      store = require('../src/store');
      auth = require('../src/store/auth/service');
    });
    return {store: store.default, creators: store.neighbours, auth};
  };

  /** Prepares the sandbox or reads what reached it: `control('GET', 'received?path=/users/me')`. */
  const control = async <Answer = unknown>(method: string, path: string, body?: object): Promise<Answer> => {
    const answer = await fetch(`${sandbox.origin}/${country}/control/${path}`, {
      method,
      headers: body && {'Content-Type': 'application/json'},
      body: body && JSON.stringify(body),
    });
    return (await answer.json()) as Answer;
  };

  /** The code that the customer was sent last. */
  const readCode = async (email: string) => {
    const [mail] = await control<{code: string}[]>('GET', `mail?to=${encodeURIComponent(email)}`);
    return mail?.code ?? '';
  };

  return {...restart(), restart, device, control, readCode, close: sandbox.close};
};
