import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store';

import {inOrder} from './inOrder';
import type {Secret, SecureStorage} from './secureStorage.types';
import {storage} from './storage';

/**
 * Saved in ordinary storage under the record's key, and lists the parts held in secure storage. On iOS those survive an
 * uninstall, so parts that aren't listed here belong to an earlier installation and are ignored.
 */
interface Manifest {
  secureParts: string[];
}

/** A string is stored as a single unnamed part. */
const WHOLE = '';

// Secure storage accepts neither "@" and ":" in keys nor long values, so each token has an entry: "Auth.token.id".
const entryName = (key: string, part: string) => {
  const name = key.replace('@', '').replace(':', '.');
  return part === WHOLE ? name : `${name}.${part.replace(/Token$/, '')}`;
};

const isManifest = (stored: unknown): stored is Manifest =>
  typeof stored === 'object' && stored !== null && 'secureParts' in stored;

const partsOf = (value: unknown) =>
  Object.entries(typeof value === 'string' ? {[WHOLE]: value} : Object(value)).filter(
    (part): part is [string, string] => typeof part[1] === 'string',
  );

const save = async (key: string, value: Secret) => {
  const parts = partsOf(value);
  try {
    for (const [part, text] of parts) await setItemAsync(entryName(key, part), text);
    await storage.set(key, {secureParts: parts.map(([part]) => part)});
  } catch {
    // The error isn't logged: it could quote the secret.
    console.warn('The secure storage refused a change.');
  }
};

const load = async (key: string): Promise<Secret | null> => {
  const stored = await storage.get<Manifest | Secret>(key);
  if (!isManifest(stored)) {
    if (!stored || !partsOf(stored).length) return null;
    // Written by a release that kept tokens in the ordinary storage.
    await save(key, stored);
    return stored;
  }
  try {
    const texts = await Promise.all(stored.secureParts.map(part => getItemAsync(entryName(key, part))));
    if (texts.some(text => text === null)) return null;
    const parts = Object.fromEntries(stored.secureParts.map((part, index) => [part, texts[index] as string]));
    return parts[WHOLE] ?? parts;
  } catch {
    return null;
  }
};

const forget = async (key: string) => {
  const stored = await storage.get<Manifest | Secret>(key);
  await storage.remove(key);
  if (!isManifest(stored)) return;
  try {
    for (const part of stored.secureParts) await deleteItemAsync(entryName(key, part));
  } catch {
    console.warn('The secure storage refused a change.');
  }
};

const inTurn = <Result>(key: string, job: () => Promise<Result>) => inOrder(`secure ${key}`, job);

export const secureStorage: SecureStorage = {
  get: <Value extends Secret>(key: string) => inTurn(key, () => load(key) as Promise<Value | null>),
  set: (key, value) =>
    inTurn(key, async () => {
      // An interrupted change must not leave one customer's token beside another's.
      await forget(key);
      await save(key, value);
    }),
  remove: key => inTurn(key, () => forget(key)),
};
