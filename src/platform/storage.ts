import AsyncStorage from '@react-native-async-storage/async-storage';

import {inOrder} from './inOrder';

// Treat an unreadable record as missing; otherwise it would crash the app at every start.
const read = async <Value>(key: string): Promise<Value | null> => {
  try {
    return JSON.parse((await AsyncStorage.getItem(key)) ?? 'null');
  } catch {
    return null;
  }
};

// A failed write only means that the value is missing at the next start, so don't interrupt the customer.
const keep = async (change: () => Promise<void>) => {
  try {
    await change();
  } catch (error) {
    console.warn('The device storage refused a change.', error);
  }
};

const write = (key: string, value: unknown) => keep(() => AsyncStorage.setItem(key, JSON.stringify(value)));

/** Records on the device, as JSON strings. Changes to one key are applied in call order, awaited or not. */
export const storage = {
  get: <Value>(key: string) => inOrder(key, () => read<Value>(key)),
  set: (key: string, value: unknown) => inOrder(key, () => write(key, value)),
  /** Updates the record atomically and returns the new value. */
  update: <Value>(key: string, change: (stored: Value | null) => Value) =>
    inOrder(key, async () => {
      const value = change(await read<Value>(key));
      await write(key, value);
      return value;
    }),
  remove: (key: string) => inOrder(key, () => keep(() => AsyncStorage.removeItem(key))),
};
