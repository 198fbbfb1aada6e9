import {withClock} from '../test/clock';
import {lastVisitWithPizzaAndWater} from '../test/lastVisit';
import {control, openApp} from '../test/phone/app';
import {until} from '../test/until';

const KEYS = {
  EXPO_PUBLIC_HAS_FIREBASE: 'true',
  EXPO_PUBLIC_FACEBOOK_APP_ID: '4711',
  EXPO_PUBLIC_HAS_SELLIGENT: 'true',
  // Only the sandbox has one. Without it, the remote values are Firebase's.
  EXPO_PUBLIC_REMOTE_VALUES_URL: '',
};

const TRACKING = {ios: 'undetermined', android: 'unavailable'};

let isBroken = false;
/** What the services were told, oldest first. */
let reports: [service: string, ...values: unknown[]][] = [];

const hear = (...report: (typeof reports)[number]) => {
  if (isBroken) throw new Error(`${report[0]} is out of order`);
  reports.push(report);
};

jest.doMock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => ({
    logEvent: async (name: string, parameters: object) => hear('firebase', name, parameters),
    setUserProperty: async (name: string, value: string) => hear('firebase', name, value),
  }),
}));
jest.doMock('@react-native-firebase/remote-config', () => ({
  getRemoteConfig: () => ({}),
  fetchAndActivate: async () => hear('remote values'),
  getAll: () => ({
    points_per_share: {asString: () => '75', getSource: () => 'remote'},
    show_tip: {asString: () => '', getSource: () => 'static'},
  }),
}));
jest.doMock('@react-native-firebase/in-app-messaging', () => ({
  getInAppMessaging: () => ({}),
  setMessagesDisplaySuppressed: async (_: object, isSuppressed: boolean) => hear('messages', isSuppressed),
}));
jest.doMock('react-native-fbsdk-next', () => ({
  Settings: {initializeSDK: () => hear('facebook', 'start')},
  AppEventsLogger: {logPurchase: (amount: number, currency: string) => hear('facebook', amount, currency)},
}));
jest.doMock('@selligent-marketing-cloud/selligent-react-native', () => ({
  __esModule: true,
  default: {
    sendEvent: (_success: unknown, _failure: unknown, event: object) => hear('selligent', event),
    setFirebaseToken: (_success: unknown, _failure: unknown, token: string) => hear('selligent', token),
  },
}));
jest.doMock('expo-tracking-transparency/build/ExpoTrackingTransparency', () => ({
  __esModule: true,
  default: {
    getAdvertisingId: () => {
      hear('advertising');
      return 'advertising-id';
    },
    getPermissionsAsync: async () => ({status: 'undetermined'}),
  },
}));

const clock = withClock();

beforeEach(() => {
  Object.assign(process.env, KEYS);
  reports = [];
});

const isPurchase = (report: unknown[]) => /purchase|payment|order_generated|facebook/i.test(report.slice(0, 2).join());

/** A member orders for cash. */
const order = async () => {
  await control().options({status_seconds: 0});
  const app = await openApp({stored: lastVisitWithPizzaAndWater()});
  const fireEvent = (name: string, parameters: object | null) => hear('pixie', name, parameters);
  require('react-native').NativeModules.PixieSDKManager = {fireEvent};
  const {pressWhenReady, see, signIn} = app;
  await signIn();
  await pressWhenReady('Carrito: 2');
  await pressWhenReady(/Continuar al pago/);
  await pressWhenReady('Debes seleccionar un método de pago');
  await pressWhenReady('Efectivo');
  await pressWhenReady(/Confirmar Pedido/);
  await see('button', 'Deshacer pedido');
  clock.run();
  await see('button', 'Ir a mi pedido');
  return app;
};

it('reports a purchase to each service, once and in order', async () => {
  const {store} = await order();
  const {totalPrice} = store.getState().order.newOrder!;

  expect(reports.filter(isPurchase)).toEqual([
    ['facebook', 'start'],
    ['facebook', totalPrice, 'CLP'],
    ['firebase', 'add_payment_info', expect.objectContaining({payment_type: 'cash'})],
    ['firebase', 'purchase', expect.objectContaining({value: totalPrice})],
    ['pixie', 'Purchase', expect.objectContaining({currency: 'CLP'})],
    ['firebase', 'order_generated', expect.anything()],
  ]);
  expect(reports).toContainEqual(['messages', false]);
  expect(store.getState().settings.remoteConfigValues).toMatchObject({pointsPerShare: 75, showTip: true});

  const uploads = () => control().received({path: '/users/update_me'});
  await until(async () => (await uploads()).length);
  const {OS} = require('react-native').Platform;
  const device = {advertising_id: 'advertising-id', platform: OS, app_tracking_transparency: TRACKING[OS as 'ios']};
  expect(await uploads()).toMatchObject([{body: {user: {device_information: device}}, status: 200}]);
});

it('takes the order while every service fails', async () => {
  isBroken = true;
  jest.spyOn(console, 'warn').mockImplementation();
  await order();
  expect(reports).toEqual([]);
  expect(await control().orders()).toHaveLength(1);
});
