// Mocks for libraries with native code, backed by `device`. Where possible only the native module is replaced, so that
// the library's own JavaScript still runs. The factories `require` React late: a restarted app has a new copy of it.
const {device} = require('./device');

// The test renderer leaves visible what an `Activity` hides.
jest.doMock('react', () => {
  const React = jest.requireActual('react');
  const Activity = ({mode, children}) => {
    const {View} = require('react-native');
    const style = {display: mode === 'hidden' ? 'none' : 'flex'};
    return React.createElement(React.Activity, {mode}, React.createElement(View, {style}, children));
  };
  return {...React, Activity};
});

// On a phone, a view keeps its tag when it goes. The test renderer's views have none, and React throws for a removed one.
jest.doMock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererImplementation'),
  findNodeHandle: instance => instance?._nativeTag ?? null,
}));

jest.doMock('expo-location/build/ExpoLocation', () => {
  const getPermission = async () => {
    const status = device.location.permission;
    return {status, granted: status === 'granted', canAskAgain: status !== 'denied', expires: 'never'};
  };
  const getPosition = async () => {
    const {permission, isEnabled, position} = device.location;
    if (permission !== 'granted') throw new Error('Not authorized to use location services');
    const details = {accuracy: 10, altitude: null, altitudeAccuracy: null, heading: null, speed: null};
    return isEnabled && position ? {coords: {...details, ...position}, timestamp: Date.now()} : null;
  };
  return {
    addListener: () => ({remove() {}}),
    hasServicesEnabledAsync: async () => device.location.isEnabled,
    getProviderStatusAsync: async () => ({locationServicesEnabled: device.location.isEnabled}),
    getForegroundPermissionsAsync: getPermission,
    requestForegroundPermissionsAsync: () => {
      // The system asks only once.
      if (device.location.permission === 'undetermined') device.location.permission = device.location.choice;
      return getPermission();
    },
    getLastKnownPositionAsync: getPosition,
    getCurrentPositionAsync: async () =>
      (await getPosition()) ?? Promise.reject(new Error('Current location is unavailable')),
  };
});

jest.doMock('expo-camera/build/ExpoCameraManager', () => {
  const getPermission = async () => {
    const status = device.camera.permission;
    return {status, granted: status === 'granted', canAskAgain: status !== 'denied', expires: 'never'};
  };
  return {
    getCameraPermissionsAsync: getPermission,
    requestCameraPermissionsAsync: async () => {
      if (device.camera.permission === 'undetermined') device.camera.permission = await device.camera.choice;
      return getPermission();
    },
  };
});

// Renders <ExpoCamera>. A test plays the camera's part by firing "barcodeScanned".
jest.doMock('expo-camera/build/ExpoCamera', () => ({__esModule: true, default: 'ExpoCamera'}));

jest.doMock('expo-image-picker/src/ExponentImagePicker', () => ({
  __esModule: true,
  default: {launchImageLibraryAsync: options => device.pickImages(options)},
}));

jest.doMock('expo-clipboard/build/ExpoClipboard', () => ({
  getStringAsync: async () => device.clipboard,
  hasStringAsync: async () => device.clipboard !== '',
  setStringAsync: async text => {
    if (typeof text !== 'string') throw new TypeError('The clipboard takes only strings');
    device.clipboard = text;
    return true;
  },
}));

jest.doMock('react-native-share/lib/commonjs/codegenSpec/NativeRNShare', () => {
  const share = async options => {
    if (device.missingApps.includes(options.social)) throw new Error('Not installed');
    // The native code takes an empty option for a value, such as a file that it then can't read.
    if (Object.values(options).includes('')) throw new Error('no data');
    device.shared.push(options);
    return {success: true, message: ''};
  };
  return {
    getConstants: () => ({}),
    open: share,
    shareSingle: share,
    isBase64File: async url => url.startsWith('data:'),
    isPackageInstalled: async name => !device.missingApps.some(app => name.includes(app)),
  };
});

// Renders <MapView>, <Marker> and so on with their props, so a test can fire their events.
jest.doMock('react-native-maps', () => {
  const {createElement, useEffect, useEffectEvent, useImperativeHandle} = require('react');
  const MOVES = ['animateCamera', 'animateToRegion', 'fitToCoordinates', 'fitToElements', 'setCamera'];
  const check = point => {
    if (!Number.isFinite(point?.latitude) || !Number.isFinite(point?.longitude)) {
      throw new TypeError(`A map crashes on the coordinate ${JSON.stringify(point)}`);
    }
  };
  const MapView = ({ref, ...props}) => {
    [props.region, props.initialRegion].filter(Boolean).forEach(check);
    useImperativeHandle(ref, () =>
      Object.fromEntries(MOVES.map(name => [name, (...values) => void device.moveMap(name, ...values)])),
    );
    const reportReady = useEffectEvent(() => props.onMapReady?.());
    useEffect(() => void reportReady(), []);
    return createElement('MapView', props);
  };
  const Marker = props => {
    check(props.coordinate);
    return createElement('Marker', props);
  };
  const shapes = {Callout: 'Callout', Circle: 'Circle', Polygon: 'Polygon', Polyline: 'Polyline'};
  return {__esModule: true, default: MapView, Marker, ...shapes, PROVIDER_GOOGLE: 'google'};
});

// Renders <VideoView>. A test plays the system's part: it fires "firstFrameRender", or calls `player.emit`.
jest.doMock('expo-video', () => {
  const {useReleasingSharedObject} = require('expo-modules-core');
  const createVideoPlayer = source => {
    const listeners = new Set();
    let isReleased = false;
    const setPlaying = isPlaying => {
      if (isReleased) throw new Error('The player has been released');
      if (player.playing === isPlaying) return;
      player.playing = isPlaying;
      player.emit('playingChange', {isPlaying, oldIsPlaying: !isPlaying});
    };
    const player = {
      source,
      status: source ? 'loading' : 'idle',
      playing: false,
      loop: false,
      muted: false,
      currentTime: 0,
      play: () => setPlaying(true),
      pause: () => setPlaying(false),
      replaceAsync: async next => void (player.source = next),
      release: () => void (isReleased = true),
      addListener: (event, listener) => {
        const entry = {event, listener};
        listeners.add(entry);
        return {remove: () => listeners.delete(entry)};
      },
      emit: (event, payload) => {
        if (event === 'statusChange') player.status = payload.status;
        listeners.forEach(entry => entry.event === event && entry.listener(payload));
      },
    };
    return player;
  };
  const useVideoPlayer = (source, setUp) =>
    useReleasingSharedObject(() => {
      const player = createVideoPlayer(source);
      setUp?.(player);
      return player;
    }, [JSON.stringify(source)]);
  return {VideoView: 'VideoView', createVideoPlayer, useVideoPlayer};
});

// A 'use dom' component runs in a web view. This renders an element with the props that would be sent there.
jest.doMock('@/platform/MapView/WebMapPage', () => ({__esModule: true, default: 'WebMapPage'}));
