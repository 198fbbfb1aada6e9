import {version} from '../../../package.json';

const KEYS = {
  EXPO_PUBLIC_NEW_RELIC_API_KEY_IOS: 'agent-key',
  EXPO_PUBLIC_NEW_RELIC_API_KEY_ANDROID: 'android-agent-key',
  EXPO_PUBLIC_SENTRY_DSN: 'https://key@reports.example/1',
  EXPO_PUBLIC_SENTRY_ENVIRONMENT: 'production',
  EXPO_PUBLIC_BUGSNAG_API_KEY: 'errors-key',
  EXPO_PUBLIC_CLARITY_ID: 'recorder-id',
};

const mockCalls: unknown[][] = [];
const mockCall =
  (name: string) =>
  (...values: unknown[]) => {
    mockCalls.push([name, ...values]);
  };

jest.mock('newrelic-react-native-agent', () => ({
  default: {LogLevel: {INFO: 'INFO'}, startAgent: mockCall('agent'), setJSAppVersion: mockCall('version')},
}));
jest.mock('@sentry/react-native', () => ({init: mockCall('crashes'), wrap: () => 'wrapped'}));
jest.mock('@bugsnag/expo', () => ({
  default: {
    start: () => {
      mockCall('errors')();
      return {notify: mockCall('error')};
    },
  },
}));
jest.mock('@microsoft/react-native-clarity', () => ({
  LogLevel: {Verbose: 'Verbose'},
  initialize: mockCall('recorder'),
  setCurrentScreenName: mockCall('screen'),
  setCustomTag: mockCall('tag'),
  pause: mockCall('pause'),
  resume: mockCall('resume'),
}));

const Root = () => null;

/** Starts the app's monitoring with these keys and uses all of it. */
const run = (keys: Partial<typeof KEYS>) => {
  mockCalls.length = 0;
  for (const key of Object.keys(KEYS)) delete process.env[key];
  Object.assign(process.env, keys);
  let wrapped: unknown;
  jest.isolateModules(() => {
    const monitoring = require('.') as typeof import('.');
    monitoring.startPerformanceAgent();
    monitoring.startMonitoring();
    wrapped = monitoring.sentryWrap(Root);
    monitoring.bugsnagClient.notify(new Error('caught'));
    monitoring.setScreenName('Menu');
    monitoring.setRecordingTag('Pago', 'Fallo');
    const shows = [monitoring.hideFromRecording(), monitoring.hideFromRecording()];
    shows.forEach(show => show());
  });
  return wrapped;
};

afterAll(() => {
  for (const key of Object.keys(KEYS)) delete process.env[key];
});

it('starts every service that the build has a key for, in order', () => {
  expect(run(KEYS)).toBe('wrapped');

  expect(mockCalls).toEqual([
    ['agent', 'agent-key', expect.objectContaining({httpResponseBodyCaptureEnabled: false, logLevel: 'INFO'})],
    ['version', version],
    [
      'crashes',
      expect.objectContaining({environment: 'production', tracesSampleRate: 1, enableNetworkBreadcrumbs: false}),
    ],
    ['errors'],
    ['recorder', 'recorder-id', {logLevel: 'Verbose'}],
    ['error', new Error('caught')],
    ['screen', 'Menu'],
    ['tag', 'Pago', 'Fallo'],
    ['pause'],
    ['resume'],
  ]);
});

it('does nothing without keys', () => {
  expect(run({})).toBe(Root);
  expect(mockCalls).toEqual([]);
});

it('carries on without a service that fails to start', () => {
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const {default: agent} = jest.requireMock('newrelic-react-native-agent');
  const {startAgent} = agent;
  agent.startAgent = () => {
    throw new Error('no native code');
  };

  run(KEYS);
  agent.startAgent = startAgent;

  expect(mockCalls.map(([name]) => name)).toEqual([
    'crashes',
    'errors',
    'recorder',
    'error',
    'screen',
    'tag',
    'pause',
    'resume',
  ]);
});
