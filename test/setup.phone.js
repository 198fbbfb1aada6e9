require('../env/load').loadCountry();
require('react-native-gesture-handler/jestSetup');

// The preset's mock keeps a record of each call, and React's scheduler makes thousands.
performance.now = Date.now;

// The preset calls itself React Native 1000, for which libraries fall back to what a phone no longer has.
for (const system of ['IOS', 'Android'])
  jest.doMock(`react-native/Libraries/Utilities/NativePlatformConstants${system}`, () => {
    const {version} = require('react-native/Libraries/Core/ReactNativeVersion');
    return {__esModule: true, default: {getConstants: () => ({reactNativeVersion: version})}};
  });

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
require('react-native-reanimated').setUpTests();
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-webview', () => {
  const react = require('react');
  const {View} = require('react-native');
  const WebView = ({ref, ...props}) => {
    react.useImperativeHandle(ref, () => ({stopLoading: () => {}}));
    return react.createElement(View, props);
  };
  return {WebView};
});
require('./phone/mockLibraries');
require('./phone/push');
// A component's test sees its modal at once. The tests in `phones` wait for it as iOS does.
jest.mock('@/app/components/BaseModal/IosModal', () => ({IosModal: require('react-native').Modal}));
