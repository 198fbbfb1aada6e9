import type {DeviceInfo} from './deviceInfo.types';

const pixel: DeviceInfo = {
  os: 'android',
  apiLevel: 35,
  model: 'Pixel 9',
  hasNotch: true,
  statusBarHeight: 24,
  width: 376,
  height: 668,
  version: '5.42.1',
  applicationId: 'app',
};
const iPhone: DeviceInfo = {...pixel, os: 'ios', apiLevel: 0, model: 'iPhone SE', hasNotch: false, statusBarHeight: 0};

const load = (deviceInfo: DeviceInfo) => {
  let device!: typeof import('./device');
  jest.isolateModules(() => {
    jest.doMock('./deviceInfo', () => ({deviceInfo}));
    device = require('./device');
  });
  return device;
};

it.each<[string, DeviceInfo, Partial<typeof import('./device')>]>([
  [
    'a current Android phone',
    pixel,
    {ACTION_BAR_HEIGHT: 64, TABBAR_WITH_NOTCH_HEIGHT: 54, VIEWPORT_HEIGHT: 550, IS_SMALL_DEVICE: false},
  ],
  ['an Android phone of old', {...pixel, apiLevel: 20}, {ACTION_BAR_HEIGHT: 74, VIEWPORT_HEIGHT: 516}],
  ['a small window', {...pixel, width: 375, height: 667}, {IS_SMALL_DEVICE: true, IS_SMALL_WINDOW: true}],
  ['an iPhone without notch', iPhone, {NOTCH: false, TABBAR_WITH_NOTCH_HEIGHT: 49, STATUS_BAR_HEIGHT: 20}],
  [
    'a new iPhone',
    {...iPhone, model: 'iPhone 15 Pro'},
    {IS_NEW_IPHONE: true, NOTCH: true, TABBAR_WITH_NOTCH_HEIGHT: 83},
  ],
  ['a mini that reports no notch', {...iPhone, model: 'iPhone 13 mini'}, {IS_NEW_IPHONE: false, NOTCH: false}],
  ['a mini that reports one', {...iPhone, model: 'iPhone 13 mini', hasNotch: true}, {NOTCH: true}],
])('measures %s', (_, deviceInfo, expected) => {
  expect(load(deviceInfo)).toMatchObject(expected);
});
