import {startSandbox} from '../sandbox/server';
import type {CountryCode} from '../src/config/country';

import {controlOf} from './control';
import {inCountry} from './inCountry';

type Store = typeof import('../src/store');

/** `creators` are all slices' action creators, `auth` the service module of the session. */
export type StartedApp<Modules extends object = object> = Modules & {
  store: Store['default'];
  creators: Store['creators'];
  auth: typeof import('../src/store/auth/service');
};

/**
 * The app without its screens, on a sandbox of its own. Every start loads the app's modules anew, so a test that needs
 * another stateful one requires it in `load`. Close the app after the tests.
 */
export const withApp = async <Modules extends object = object>(country: CountryCode = 'cl', load?: () => Modules) => {
  const sandbox = await startSandbox({port: 0});
  // The device's storage survives a restart of the app.
  const device = require('@react-native-async-storage/async-storage/jest/async-storage-mock');
  await device.clear();

  /** Starts the app again: a fresh store on the same device. */
  const restart = () =>
    inCountry(country, (): StartedApp<Modules> => {
      process.env.EXPO_PUBLIC_SANDBOX_ORIGIN = sandbox.origin;
      jest.doMock('@react-native-async-storage/async-storage', () => device);
      require('../src/config/i18n');
      const {default: store, creators}: Store = require('../src/store');
      return {store, creators, auth: require('../src/store/auth/service'), ...(load?.() as Modules)};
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

type App<Modules extends object> = Awaited<ReturnType<typeof withApp<Modules>>>;

/**
 * Gives each test of the file a newly started app on a clean device and sandbox. The result is that app, and `onStart`
 * receives it too, at each `restart` as well.
 */
export const withFreshApp = <Modules extends object = object>(
  onStart?: (started: StartedApp<Modules>) => void,
  country?: CountryCode,
  load?: () => Modules,
): App<Modules> => {
  const app = {} as App<Modules>;

  beforeAll(async () => {
    const {restart, ...rest} = await withApp(country, load);
    Object.assign(app, rest, {
      restart: () => {
        const started = restart();
        Object.assign(app, started);
        onStart?.(started);
        return started;
      },
    });
  });
  afterAll(() => app.close());
  beforeEach(async () => {
    await app.clear();
    app.restart();
  });

  return app;
};
