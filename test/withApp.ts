import {startSandbox} from '../sandbox/server';
import type {CountryCode} from '../src/config/country';

import {controlOf} from './control';
import {inCountry} from './inCountry';

/**
 * The app without its screens, on a sandbox of its own. `creators` are all slices' action creators, `auth` the service
 * module of the session. Every start loads the app's modules anew, so a test that needs another stateful one
 * requires it in `load`. Close the app after the tests.
 */
export const withApp = async <Modules extends object = object>(country: CountryCode = 'cl', load?: () => Modules) => {
  const sandbox = await startSandbox({port: 0});
  // The device's storage survives a restart of the app.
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
      return {store, creators: neighbours, auth, ...(load?.() as Modules)};
    });

  const control = controlOf(sandbox.origin, country);

  /** Resets the device and the sandbox. Call `restart` afterwards. */
  const clear = async () => {
    await device.clear();
    await control.reset();
  };

  try {
    return {...restart(), restart, clear, device, control, close: sandbox.close};
  } catch (error) {
    // An open sandbox would keep Jest from exiting.
    await sandbox.close();
    throw error;
  }
};
