import type {SystemAlert} from '../alert.types';

const mockAlert = jest.fn<void, [SystemAlert]>();
const mockLocation = {
  Accuracy: {},
  getForegroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
};
jest.mock('../alert', () => ({showSystemAlert: mockAlert}));
jest.mock('expo-location', () => mockLocation);

const PERMISSIONS = {
  granted: {status: 'granted', granted: true, canAskAgain: true},
  'not asked': {status: 'undetermined', granted: false, canAskAgain: true},
  refused: {status: 'denied', granted: false, canAskAgain: true},
  'refused for good': {status: 'denied', granted: false, canAskAgain: false},
};
type Permission = keyof typeof PERMISSIONS;

const openOn = (os: string, permission: Permission, choice: Permission = 'granted') => {
  jest.resetModules();
  jest.clearAllMocks();
  jest.doMock('@/config/device', () => ({isIos: os === 'ios', isAndroid: os === 'android'}));
  require('@/config/i18n');
  mockLocation.getForegroundPermissionsAsync.mockResolvedValue(PERMISSIONS[permission]);
  mockLocation.requestForegroundPermissionsAsync.mockResolvedValue(PERMISSIONS[choice]);
  return require('.') as typeof import('.');
};

afterEach(() => jest.useRealTimers());

it.each<[string, Permission, Permission, string[]]>([
  ['ios', 'granted', 'refused', ['reads']],
  ['ios', 'not asked', 'granted', ['asks', 'reads']],
  ['ios', 'not asked', 'refused', ['asks']],
  ['ios', 'refused for good', 'granted', ['No', 'Abrir configuración']],
  ['android', 'refused', 'granted', ['asks', 'reads']],
  ['android', 'refused', 'refused for good', ['asks']],
  ['android', 'refused for good', 'granted', ['asks', 'reads']],
  ['android', 'refused for good', 'refused', ['asks']],
  ['android', 'refused for good', 'refused for good', ['asks', 'No', 'Abrir configuración']],
])('on %s, %s so far and %s if asked: %j', async (os, permission, choice, expected) => {
  const read = jest.fn();

  await openOn(os, permission, choice).safeLocationRequest(read);

  expect([
    ...mockLocation.requestForegroundPermissionsAsync.mock.calls.map(() => 'asks'),
    ...read.mock.calls.map(() => 'reads'),
    ...mockAlert.mock.calls.flatMap(([{buttons = []}]) => buttons.map(({text}) => text)),
  ]).toEqual(expected);
});

it("doesn't ask at start-up", async () => {
  expect(await openOn('android', 'not asked').getKnownPosition()).toBeNull();
  expect(mockLocation.requestForegroundPermissionsAsync).not.toHaveBeenCalled();
  expect(mockLocation.getCurrentPositionAsync).not.toHaveBeenCalled();
});

it('takes an area for the position only of a customer who asks for it', async () => {
  const position = {latitude: -33.4, longitude: -70.6};
  mockLocation.getCurrentPositionAsync.mockResolvedValue({coords: {...position, accuracy: 5000}});
  const {getCurrentPosition, getKnownPosition} = openOn('ios', 'granted');

  expect(await getCurrentPosition()).toEqual(position);
  expect(await getKnownPosition()).toBeNull();
});

it('gives up on a phone that gets no fix', async () => {
  jest.useFakeTimers();
  mockLocation.getCurrentPositionAsync.mockReturnValue(new Promise(() => {}));

  const position = openOn('ios', 'granted').getCurrentPosition();
  await jest.advanceTimersByTimeAsync(20_000);

  expect(await position).toBeNull();
});
