import {once} from 'node:events';
import {type IncomingMessage, request} from 'node:http';
import {text} from 'node:stream/consumers';

import {device} from './device';

// The rest of the native code that the whole app needs. The JavaScript above it runs as it does on a phone.

export const storage = require('@react-native-async-storage/async-storage/jest/async-storage-mock');

/** Sends one request and doesn't follow a redirect. */
export const send = async (url: string, options = {}, body?: Uint8Array | null): Promise<IncomingMessage> =>
  (await once(request(url, options).end(body && Buffer.from(body)), 'response'))[0];

class NativeResponse {
  message!: IncomingMessage;
  addListener() {}
  text() {
    return text(this.message);
  }
  get status() {
    return this.message.statusCode;
  }
  get _rawHeaders() {
    return Object.entries(this.message.headers);
  }
}

class NativeRequest {
  private readonly controller = new AbortController();
  constructor(private readonly response: NativeResponse) {}
  async start(url: string, {method, headers}: {method: string; headers: [string, string][]}, body: Uint8Array | null) {
    const {signal} = this.controller;
    this.response.message = await send(url, {method, headers: Object.fromEntries(headers), signal}, body);
  }
  cancel() {
    this.controller.abort();
  }
}

jest.doMock('expo/src/winter/fetch/ExpoFetchModule', () => ({ExpoFetchModule: {NativeRequest, NativeResponse}}));
jest.doMock('expo-secure-store/build/ExpoSecureStore', () => ({
  getValueWithKeyAsync: async (key: string) => device.keychain.get(key) ?? null,
  setValueWithKeyAsync: async (value: string, key: string) => void device.keychain.set(key, value),
  deleteValueWithKeyAsync: async (key: string) => void device.keychain.delete(key),
}));
jest.doMock('@react-native-async-storage/async-storage', () => storage);
jest.doMock('expo-font', () => ({loadAsync: device.loadFont}));
jest.doMock('expo-splash-screen', () => ({hideAsync: device.hideSplash, preventAutoHideAsync: async () => {}}));
jest.doMock('expo-web-browser', () => ({openAuthSessionAsync: device.openAuthSession}));
jest.doMock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
for (const name of ['DatePicker', 'TimePicker', 'MaterialDatePicker', 'MaterialTimePicker']) {
  jest.doMock(`@react-native-community/datetimepicker/src/specs/NativeModule${name}`, () => ({
    open: () => device.openDateDialog(),
    dismiss: async () => true,
  }));
}
