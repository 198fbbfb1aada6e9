import AsyncStorage from '@react-native-async-storage/async-storage';

import {inOrder} from './inOrder';

// A record that can't be read counts as none: otherwise one broken record would stop the app at every start.
const read = async <Value>(key: string): Promise<Value | null> => {
  try {
    return JSON.parse((await AsyncStorage.getItem(key)) ?? 'null');
  } catch {
    return null;
  }
};

// What the device refuses to keep is missing at the next start, which is no reason to stop the customer now.
const keep = async (change: () => Promise<void>) => {
  try {
    await change();
  } catch (error) {
    console.warn('The device storage refused a change.', error);
  }
};

const write = (key: string, value: unknown) => keep(() => AsyncStorage.setItem(key, JSON.stringify(value)));

/** Records on the device, as JSON texts. Changes to one key happen in the order in which they were started, awaited or not. */
export const storage = {
  get: <Value>(key: string) => inOrder(key, () => read<Value>(key)),
  set: (key: string, value: unknown) => inOrder(key, () => write(key, value)),
  /** Gives the new value. Nothing else changes the record between its reading and its writing. */
  update: <Value>(key: string, change: (stored: Value | null) => Value) =>
    inOrder(key, async () => {
      const value = change(await read<Value>(key));
      await write(key, value);
      return value;
    }),
  remove: (key: string) => inOrder(key, () => keep(() => AsyncStorage.removeItem(key))),
};
