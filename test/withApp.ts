import {startSandbox} from '../sandbox/server';
import type {CountryCode} from '../src/config/country';

import {inCountry} from './inCountry';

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
  const restart = () =>
    inCountry(country, () => {
      process.env.EXPO_PUBLIC_SANDBOX_ORIGIN = sandbox.origin;
      jest.doMock('@react-native-async-storage/async-storage', () => device);
      require('../src/config/i18n');
      const {default: store, neighbours} = require('../src/store') as typeof import('../src/store');
      const auth = require('../src/store/auth/service') as typeof import('../src/store/auth/service');
      return {store, creators: neighbours, auth};
    });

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
