import './mockModal';
import './timers';

import type {Notification} from 'expo-notifications';

import type {CountryCode} from '../../sandbox/countries';
import {PASSWORD} from '../../sandbox/seed/accounts';
import {type Sandbox, startSandbox} from '../../sandbox/server';
import {withoutClock} from '../clock';
import {controlOf} from '../control';
import {setBuildCountry} from '../inCountry';
import {until} from '../until';

import {device, resetDevice} from './device';
import {findFaults} from './faults';
import {storage} from './mockSystem';
import {openNotification} from './push';

export {device} from './device';
export {send, storage} from './mockSystem';

type Name = string | RegExp;

interface Options {
  /** The link that starts the app. */
  link?: string | null;
  /** The notification that starts the app. */
  notification?: Notification;
  /** What earlier visits left on the phone. */
  stored?: Record<string, string>;
}

let country: CountryCode = 'cl';
let sandbox: Sandbox;
let closeApp: (() => void) | undefined;
const faults = new Set<string>();

export const control = () => controlOf(sandbox.origin, country);

/** Runs all the tests of a file in another country than Chile. Call it at the top of the file. */
export const setCountry = (code: CountryCode) => {
  country = code;
  setBuildCountry(code);
};

/**
 * Starts the app from `index.ts`, as the system does, and waits for the splash screen to go. A second call restarts it
 * on the same phone. Each start loads fresh modules, so a test file must not import any from `src` that hold state.
 */
export const openApp = async ({link = null, notification, stored = {}}: Options = {}) => {
  closeApp?.();
  if (notification) openNotification(notification);
  for (const [key, value] of Object.entries(stored)) await storage.setItem(key, value);
  jest.resetModules();
  device.hideSplash.mockClear();
  process.env.EXPO_PUBLIC_SANDBOX_ORIGIN = sandbox.origin;

  const {AppRegistry, AppState, DeviceEventEmitter, Linking} = require('react-native') as typeof import('react-native');
  const {act, configure, fireEvent, render, waitFor} = withoutClock(
    () => require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native'),
  );
  configure({asyncUtilTimeout: 10_000});
  AppState.currentState = 'active';
  jest.mocked(Linking.getInitialURL).mockResolvedValue(link);
  jest
    .mocked(Linking.addEventListener)
    .mockImplementation((type, listener) => DeviceEventEmitter.addListener(type, listener));
  const register = jest.spyOn(AppRegistry, 'registerComponent');

  require('../../index');
  const {default: store} = require('@/store') as typeof import('@/store');
  const screen = render(require('react').createElement(register.mock.lastCall![1]()));
  const inspect = () => findFaults(screen.toJSON()).forEach(fault => faults.add(fault));
  closeApp = () => {
    inspect();
    screen.unmount();
    closeApp = undefined;
  };
  await until(() => device.hideSplash.mock.calls.length);

  const see = (role: string, name: Name) => screen.findByRole(role, {name}).finally(inspect);
  const press = async (name: Name, role = 'button') => fireEvent.press(await see(role, name));
  /** Presses the last match once no screen slides and nothing is busy with a request or guards against a double press. */
  const pressWhenReady = async (name: Name, role = 'button') => {
    const target = await waitFor(() => {
      const isBusy = store.getState().nav.isTransitioning || screen.UNSAFE_queryAllByProps({'aria-busy': true}).length;
      if (isBusy) throw new Error(`The app stays too busy for a press on ${name}.`);
      return screen.getAllByRole(role, {name, disabled: false}).at(-1)!;
    }).finally(inspect);
    fireEvent.press(target);
  };
  const type = async (label: Name, text: string) => fireEvent.changeText(await screen.findByLabelText(label), text);
  /** Sends an event from the system, such as "url" or "keyboardDidShow". */
  const emit = (event: string, details = {}) => act(() => DeviceEventEmitter.emit(event, details));

  return {
    screen,
    store,
    fireEvent,
    see,
    press,
    pressWhenReady,
    type,
    emit,
    lines: () => store.getState().cart.prices.items,
    seeText: (text: Name) => screen.findByText(text).finally(inspect),
    /** Finds a native view that has no role, such as "MapView". */
    findNative: async (name: string) => {
      const findLast = () => screen.UNSAFE_root.findAll(node => node.type === name).at(-1);
      await until(findLast);
      return findLast()!;
    },
    /** The customer leaves the app, comes back to it, or has something of the iPhone's over it. */
    moveTo: (state: 'active' | 'background' | 'inactive') =>
      act(() => {
        AppState.currentState = state;
        jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener(state));
      }),
    /** Android's back button, while no dialog is open. */
    pressBack: () => emit('hardwareBackPress'),
    /** Signs in from the home screen. */
    signIn: async (email = 'bea@sandbox.test') => {
      await press('Ingresar', 'tab');
      await type('Email', email);
      await type('Contraseña', PASSWORD);
      await press('Ingresar');
      await see('tab', 'Perfil');
    },
  };
};

beforeAll(async () => {
  sandbox = await startSandbox({port: 0});
});

// Each test gets a new phone and sandbox. It fails if the app rendered what a phone refuses.
afterEach(async () => {
  closeApp?.();
  resetDevice();
  await storage.clear();
  await control().reset();
  const found = [...faults];
  faults.clear();
  expect(found).toEqual([]);
});

afterAll(() => sandbox.close());
